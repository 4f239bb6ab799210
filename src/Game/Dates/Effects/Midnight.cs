namespace Marivel.Game.Dates;

/// <summary>For a moment nobody says anything at all, not even the band. It lasts until the first rocket.</summary>
internal sealed class Midnight() : StageEffect("Midnight")
{
    internal const string Silence = "Silence";

    public override void Play(EventRoomDisplay stage) => stage.Extras.Add(new SceneObject(Silence).With(new Hush()));

    private sealed class Hush : Component
    {
        protected override void OnEnable() => Zell.AudioManager.Engine?.IsHushed = true;

        protected override void OnDisable() => Zell.AudioManager.Engine?.IsHushed = false;
    }
}
