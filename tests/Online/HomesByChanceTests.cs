using System.Text.RegularExpressions;
using Marivel.Game.Items;
using Marivel.Game.Narrative;
using Marivel.Game.Online;
using Marivel.Tests.Server;

namespace Marivel.Tests.Online;

/// <summary>One account and three machines that do whatever chance tells them. What was lived through is still somewhere, unless the player has given it up.</summary>
public sealed partial class HomesByChanceTests(FileServer shared)
{
    private const int Steps = 60;

    private enum Deed
    {
        Live,
        Return,
        SaveNow,
        SignIn,
        LogOut,
        KeepThisHome,
        KeepTheOther,
        Quit,
        PutOlderDataBack,

        /// <summary>The home is deleted, and the connection breaks before the account is.</summary>
        DeleteHalf,
    }

    [GeneratedRegex(@"DIARY\(([\d.]*)\)")]
    private static partial Regex Diary { get; }

    [Theory]
    [InlineData(16)]
    [InlineData(24)]
    [InlineData(57)]
    public async Task No_order_of_events_loses_a_home(int seed)
    {
        var (server, chance) = (shared.Server, new Random(seed));
        var player = await server.SignUp();
        Toy[] toys = [new(server.Address, player), new(server.Address, player), new(server.Address, player)];
        var (story, lived, stored) = (new List<string>(), new HashSet<int>(), new HashSet<int>());
        try
        {
            for (var step = 1; step <= Steps; step++)
            {
                var (place, deed) = (chance.Next(toys.Length), Enum.GetValues<Deed>()[chance.Next(Enum.GetValues<Deed>().Length)]);
                var toy = toys[place];
                story.Add($"{deed} {place}");
                if (deed == Deed.Live)
                    lived.Add(step);
                // What goes by the player's own hand may go.
                HashSet<int> given = deed switch
                {
                    Deed.KeepThisHome => toy.Other,
                    Deed.KeepTheOther when toy.IsAsked => toy.Lived,
                    Deed.PutOlderDataBack => toy.Lived,
                    Deed.DeleteHalf => stored,
                    _ => [],
                };
                toy.Do(deed, step);
                stored = Read((string?)(await server.Ask(player, UserService.Read))["me"]?["raw"]);
                var lost = lived.Except(stored).Except(toys.SelectMany(static each => each.Lived)).ToArray();
                Assert.True(lost.All(given.Contains), $"{string.Join(' ', lost)} went with: {string.Join(", ", story)}");
                lived.ExceptWith(lost);
            }
        }
        finally
        {
            foreach (var toy in toys)
                toy.Dispose();
        }
    }

    private static HashSet<int> Read(string? home) =>
        home is not null && Diary.Match(home) is { Success: true } found ? [.. found.Groups[1].Value.Split('.').Select(int.Parse)] : [];

    /// <summary>A game of which only the cloud runs.</summary>
    private sealed class Toy(Uri server, Player player) : IDisposable
    {
        private Play game = new(Begin, desktop: new Machine.WithServer(server));
        private Save? older;

        public HashSet<int> Lived => Read(game.Ask(SaveManager.MakeBackup));

        public bool IsAsked => game.Ask(static () => CloudManager.Instance.Question is not null);

        /// <summary>What the other home has, while there is something to choose.</summary>
        public HashSet<int> Other => Read(game.Ask(static () => CloudManager.Instance.Question?.Data.SaveManagerData));

        public void Do(Deed deed, int step)
        {
            switch (deed)
            {
                case Deed.Live:
                    Live(step);
                    break;
                case Deed.Quit:
                    StartFrom(Older(game.Save()), step);
                    break;
                case Deed.PutOlderDataBack when older is not null:
                    StartFrom(older, step);
                    break;
                case Deed.PutOlderDataBack:
                    break;
                default:
                    game.Do(() => Choose(deed));
                    break;
            }
            for (var (still, end) = (0, DateTime.UtcNow.AddMinutes(1)); still < 3; Thread.Sleep(1))
            {
                game.Frame(1 / 60.0);
                still = game.Ask(static () => Run.Current.Stage.MainThread.IsBusy) ? 0 : still + 1;
                Assert.True(DateTime.UtcNow < end, $"Step {step} never ends.");
            }
        }

        public void Dispose() => game.Dispose();

        private static void Begin()
        {
            if (!TutorialManager.Finished(TutorialKeys.TutorialEnded))
                Play.FinishFirstDay();
            CloudManager.Instance.Enabled = true;
        }

        private void Choose(Deed deed)
        {
            var (cloud, isIn) = (CloudManager.Instance, FirebaseManager.IsLoggedIn);
            if (deed == Deed.KeepTheOther && cloud.Question is { } chosen)
            {
                cloud.KeepCloudData(chosen);
                return;
            }
            _ = deed switch
            {
                Deed.SignIn when !isIn => EmailAuthenticationManager.SignInWithEmailAndPasswordAsync(player.Email, player.Password),
                Deed.LogOut when isIn => LogOut(),
                Deed.SaveNow when isIn => cloud.UploadLocalSave(),
                Deed.DeleteHalf when isIn => GraphqlServices.ScheduleUserDelete(),
                Deed.KeepThisHome when cloud.Question is { } other => cloud.KeepLocalData(other),
                _ => (Task)cloud.Look(),
            };
        }

        private static async Task LogOut()
        {
            await CloudManager.Instance.UploadLocalSave();
            FirebaseManager.SignOut();
        }

        private void Live(int step) => game.Do(() =>
        {
            SaveManager.SetPersistentVariable("User", "LastPlayedMinigame", $"DIARY({string.Join('.', Lived.Append(step))})");
            UICurrencyController.RaraCoins = 1000 + step;
            CloudLink.IsPlayed = true;
        });

        /// <summary>A copy of what the game has left, before anybody goes on in it.</summary>
        private Save Older(Save left)
        {
            var copy = new Preferences();
            copy.CopyFrom(left.Preferences);
            older = left with { Preferences = copy };
            return left;
        }

        private void StartFrom(Save save, int step)
        {
            game.Dispose();
            game = Play.From(save, $"2024-03-05 {9 + step / 60:00}:{step % 60:00}", Begin, new Machine.WithServer(server));
        }
    }
}
