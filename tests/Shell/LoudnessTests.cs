using Marivel.Game;
using Marivel.Game.Items;
using Marivel.Game.Stores;
using Marivel.Tests.House;

namespace Marivel.Tests.Shell;

/// <summary>Listens to moments in which much happens at once.</summary>
public sealed class LoudnessTests
{
    /// <summary>Above this the mixer rounds sounds off, which is heard as a rattle.</summary>
    private const float Clean = 0.8f;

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

    private static void Listen(Play game, Action happens)
    {
        var ear = new Ear();
        game.Do(() =>
        {
            // Else it could be over before it was decoded.
            foreach (var clip in AudioDatabase.GetAllAudios().Select(static audio => audio.AudioClip!).Where(static clip => clip.Seconds < 5))
                SpinWait.SpinUntil(() => clip.Decode() is var samples && samples.Ready == samples.Frames);
            Scenes.Keep(new SceneObject().With(ear));
        });
        happens();
        game.Pass(3);
        Assert.InRange(ear.Peak, 0.01f, Clean);
    }

    private sealed class Ear : Component
    {
        private readonly float[] heard = new float[2 * Mixer.SampleRate / 30];

        public float Peak { get; private set; }

        protected override void OnLateFrame()
        {
            Device.Current.Mixer.Fill(heard);
            Peak = Math.Max(Peak, heard.Max(Math.Abs));
        }
    }
}
