using Marivel.Game.Rewards;
using Marivel.Game.Stores;

namespace Marivel.Tests.Core;

public sealed class ZellTests
{
    [Fact]
    public void The_root_sets_up_its_managers_before_the_first_frame_of_others_and_hands_them_out()
    {
        using var play = new Play();
        var ads = new Ads();
        var hub = new Hub();
        play.Do(() => Scenes.Add(new SceneObject().With(hub)));
        play.Do(() => Scenes.Add(new SceneObject().With(new Zell(), ads)));
        play.Frame();
        Assert.True(ads.Ready);
        Assert.True(hub.FoundAdsReady);
        Assert.Same(ads, play.Ask(() => Zell.Ads));

        play.Do(ads.Owner.Destroy);
        play.Do(() => Scenes.Add(new SceneObject().With(new Zell(), new Ads())));
        Assert.NotSame(ads, play.Ask(() => Zell.Ads));
        Assert.False(play.Ask(() => Zell.IAP.IsInitialized()));
    }

    private sealed class Ads : ToolAdsManager
    {
        public bool Ready { get; private set; }

        public override void Init() => Ready = true;
    }

    private sealed class Hub : Component
    {
        public bool FoundAdsReady { get; private set; }

        protected override void OnFirstFrame() => FoundAdsReady = ((Ads)Zell.Ads).Ready;
    }
}
