namespace Marivel.Core;

public static partial class ZellRandom
{
    /// <summary>One stream. Its seed is renewed when its time has come; every draw is counted in the preferences.</summary>
    public sealed class Block : Random
    {
        private Random generator;

        /// <param name="key">Names the stream.</param>
        /// <param name="timeBetweenRegeneration">How long a seed lasts.</param>
        /// <param name="regenerationReached">Whether the stream has begun anew.</param>
        /// <param name="checkForRegenerationEveryStep">Also renews the seed between draws; the sequence under way goes on until the next launch.</param>
        public Block(string key, TimeSpan timeBetweenRegeneration, out bool regenerationReached, bool checkForRegenerationEveryStep = false)
        {
            Key = key;
            TimeBetweenRegeneration = timeBetweenRegeneration;
            CheckForRegenerationEveryStep = checkForRegenerationEveryStep;
            regenerationReached = LeftTimeForRegeneration == TimeSpan.Zero;
            CheckForRegeneration();
            generator = new Random(Seed);
        }

        /// <inheritdoc cref="Block(string, TimeSpan, out bool, bool)"/>
        /// <param name="timeAfter">How long a seed that was made at a date lasts.</param>
        public Block(string key, Func<DateTime, TimeSpan> timeAfter, out bool regenerationReached, bool checkForRegenerationEveryStep = false)
            : this(key, timeAfter(Saved(key).LastRegenerationDate), out regenerationReached, checkForRegenerationEveryStep)
        {
        }

        /// <inheritdoc cref="Block(string, TimeSpan, out bool, bool)"/>
        /// <param name="nextRegeneration">The moment from which the seed is to be renewed.</param>
        public Block(string key, DateTime nextRegeneration, out bool regenerationReached, bool checkForRegenerationEveryStep = false)
            : this(key, last => nextRegeneration - last, out regenerationReached, checkForRegenerationEveryStep)
        {
        }

        public string Key { get; }

        public TimeSpan TimeBetweenRegeneration { get; set; }

        public bool CheckForRegenerationEveryStep { get; set; }

        public int Seed
        {
            get => Data.Seed;
            set => Data = Data with { Seed = value };
        }

        /// <summary>Draws since the seed was set.</summary>
        public int LastStep
        {
            get => Data.LastStep;
            set => Data = Data with { LastStep = value };
        }

        public DateTime LastRegenerationDate
        {
            get => Data.LastRegenerationDate;
            set => Data = Data with { LastRegenerationDate = value };
        }

        public TimeSpan LeftTimeForRegeneration
        {
            get
            {
                var now = NTimeManager.CurrentTime;
                if (LastRegenerationDate == default || LastRegenerationDate > now)
                    return TimeSpan.Zero;
                var passed = now - LastRegenerationDate;
                return passed < TimeBetweenRegeneration ? TimeBetweenRegeneration - passed : TimeSpan.Zero;
            }
        }

        private SavedData Data
        {
            get => Saved(Key);
            set => Save(Key, value);
        }

        public void CheckForRegeneration()
        {
            if (LeftTimeForRegeneration == TimeSpan.Zero)
                Data = new SavedData(Device.Current.Random.Next(100_000_000, 1_000_000_000), 0, NTimeManager.CurrentTime);
        }

        public override int Next() => Draw().Next();

        public override int Next(int maxValue) => Draw().Next(maxValue);

        /// <summary>From 0 up to but not including 1.</summary>
        public double Value() => Sample();

        /// <summary>From <paramref name="min"/> up to but not including <paramref name="max"/>.</summary>
        public int Range(int min, int max) => min + Next(max - min);

        /// <summary>Puts the stream where it stood after so many draws.</summary>
        public void SetSeedStep(int step)
        {
            generator = new Random(Seed);
            for (var drawn = 0; drawn < step; drawn++)
                generator.Next();
            LastStep = step;
        }

        protected override double Sample() => Draw().NextDouble();

        private Random Draw()
        {
            LastStep++;
            if (CheckForRegenerationEveryStep)
                CheckForRegeneration();
            return generator;
        }
    }
}
