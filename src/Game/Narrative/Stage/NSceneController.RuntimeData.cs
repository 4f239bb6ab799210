namespace Marivel.Game.Narrative;

public sealed partial class NSceneController
{
    /// <summary>The chance that casts of all scenes are drawn from. It changes with each full hour.</summary>
    public static class RuntimeData
    {
        private const string ActivitiesRandomBlockKey = "Activities";

        private static readonly PerRun<Dictionary<FilterType, FilteredActivitiesResult>> filterResults = new(static () => []);

        /// <summary>What each step of the last choice left over and left out, for testers.</summary>
        public static IDictionary<FilterType, FilteredActivitiesResult> FilterResults => filterResults.Value;

        internal static ZellRandom.Block Chance => ZellRandom.GetBlock(ActivitiesRandomBlockKey) ?? CheckForSeedRegeneration();

        /// <summary>With a new hour, scenes forget whom they had drawn.</summary>
        internal static ZellRandom.Block CheckForSeedRegeneration()
        {
            var chance = new ZellRandom.Block(ActivitiesRandomBlockKey, static last => TimeSpan.FromHours(1) - new TimeSpan(0, last.Minute, last.Second), out var isNew);
            return Use(chance, isNew);
        }

        /// <summary>Draws everybody anew, as if an hour had passed and nobody had been called for.</summary>
        public static void RegenerateSeed()
        {
            foreach (var scene in NActivityDatabase.Scenes)
                scene.RuntimeData.PriorityActivities = [];
            Use(new ZellRandom.Block(ActivitiesRandomBlockKey, TimeSpan.Zero, out _), isNew: true);
        }

        private static ZellRandom.Block Use(ZellRandom.Block chance, bool isNew)
        {
            ZellRandom.SetBlock(chance);
            foreach (var scene in isNew ? NActivityDatabase.Scenes : [])
                scene.RuntimeData.ResetData();
            return chance;
        }
    }
}
