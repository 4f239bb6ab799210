using Marivel.Game;
using Marivel.Game.Items;
using Marivel.Game.Minigames;
using Marivel.Game.Stores;
using Marivel.Sound.Audio;
using Marivel.Tests.Dates;
using Marivel.Tests.House;
using Clip = Marivel.Sound.Audio.Clip;

namespace Marivel.Tests.Shell;

/// <summary>Listens to moments in which much happens at once.</summary>
public sealed class LoudnessTests
{
    /// <summary>Above this the mixer rounds sounds off, which is heard as a rattle.</summary>
    private const float Clean = 0.8f;

    /// <summary>In LUFS; above it one reaches for the volume.</summary>
    private const double Loudest = -14;

    [Fact]
    public void Emptying_a_room_is_no_louder_than_it_may_be()
    {
        using var game = Home.Of(2);
        game.Click("Hud_Decorate");
        game.Pass(1.5);
        game.Click("EmptyRoom");
        game.WaitUntilQuiet();
        Listen(game, () => game.Click("Yes"));
    }

    [Fact]
    public void A_set_that_comes_into_colour_is_no_louder_than_it_may_be()
    {
        using var game = Home.Of(2);
        game.Pass(1);
        game.Do(static () =>
        {
            foreach (var piece in WispItemsDatabase.GetSetByName("Honey")!.Items)
                piece.GetInventoryItem().AddPersistent(1);
            Zell.PopUp.Open(FurnitureAlbumPopup.Name);
        });
        game.WaitUntilQuiet();
        Listen(game, () => game.Click("Honey"));
    }

    [Fact]
    public void Buying_ten_things_is_no_louder_than_it_may_be()
    {
        using var game = Home.Of(2);
        game.Pass(1);
        Listen(game, () =>
        {
            for (var thing = 0; thing < 10; thing++)
            {
                game.Do(static () => UICurrencyController.TryPay(WispCurrencies.RaraCoins, 10));
                game.Do(static () => UICurrencyController.Grant(WispCurrencies.RaraCoins, 10, default));
                game.Pass(0.2);
            }
        });
    }

    [Theory]
    [InlineData("FlipPancakes")]
    [InlineData("BoxDelivery")]
    [InlineData("Rhythm", 0)]
    [InlineData("Rhythm", 1)]
    [InlineData("Rhythm", 2)]
    public void A_game_of_the_arcade_is_no_louder_than_it_may_be(string name, int song = 0)
    {
        using var game = Home.Of(2);
        game.Pass(1);
        game.Do(() => One.Of<Match>()!.Launch(
            MinigamesManager.Find(name) is WispBeatData rhythm ? new WispBeatData { Songs = [rhythm.Songs[song]], Coins = rhythm.Coins } : MinigamesManager.Find(name)!));
        game.WaitFor(static () => One.Of<Match>()!.IsUnderWay);
        Listen(game, () =>
        {
            for (var seconds = 0.0; seconds < 60 && game.Ask(static () => One.Of<Match>()!.IsUnderWay); seconds += 0.4)
            {
                game.Strike(Key.Space);
                game.Do(static () => Pointer.Key(Key.Right));
                game.Pass(0.4);
            }
            game.Do(static () => Pointer.Key(Key.Right, down: false));
            game.Pass(8);
        });
    }

    [Theory]
    [InlineData("KiteHill")]
    [InlineData("StarCinema")]
    [InlineData("NewYearRoof")]
    public void A_date_is_no_louder_than_it_may_be(string place)
    {
        using var game = Evening.At(place);
        Listen(game, () => game.HearOut());
    }

    private static void Listen(Play game, Action happens)
    {
        var ear = new Ear();
        game.Do(() =>
        {
            // Else it could be over before it was decoded, or begin later than usual on a busy machine.
            foreach (var clip in AudioDatabase.GetAllAudios().Select(static audio => audio.AudioClip!))
                SpinWait.SpinUntil(() => clip.Decode() is var samples && samples.Ready == samples.Frames);
            Scenes.Keep(new SceneObject().With(ear));
        });
        happens();
        game.Pass(3);
        var heard = ear.Heard;
        Assert.InRange(heard.Peak, 0.01f, Clean);
        Assert.InRange(Loudness.Momentary(heard), -50, Loudest);
    }

    private sealed class Ear : Component
    {
        private readonly float[] frame = new float[2 * Mixer.SampleRate / 30];
        private readonly List<float> left = [], right = [];

        public Clip Heard => new([.. left], [.. right]);

        protected override void OnLateFrame()
        {
            Device.Current.Mixer.Fill(frame);
            for (var i = 0; i < frame.Length; i += 2)
            {
                left.Add(frame[i]);
                right.Add(frame[i + 1]);
            }
        }
    }
}
