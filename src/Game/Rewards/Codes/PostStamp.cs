using Marivel.Look.Kit;

namespace Marivel.Game.Rewards;

/// <summary>The clerk's stamp: it hovers over the label while an answer is on its way, and slams down on a good word.</summary>
public sealed class PostStamp : Panel
{
    public const float High = 264, SlamSeconds = 0.14f;

    private const float RiseSeconds = 0.25f, BobSeconds = 0.5f, Bob = 14, BackSeconds = 0.35f;

    private readonly Vector2 above;
    private readonly Panel mark;

    /// <param name="above">The way from where it stands to above the label.</param>
    /// <param name="mark">What it leaves there.</param>
    public PostStamp(Vector2 above, Panel mark)
        : base("Stamp")
    {
        this.above = above;
        this.mark = mark;
        Skin = PostPlates.Stamp;
        Width = 184;
        Height = High;
        BlocksTouches = false;
        mark.Active = false;
    }

    public void Hover()
    {
        mark.Active = false;
        this.StopTweens();
        this.MoveTo(above, RiseSeconds)
            .Then(() => this.Count(0, 1, BobSeconds, part => Position = above + new Vector2(0, -Bob * MathF.Sin(part * MathF.Tau))).Ease(Ease.Linear).Loop());
    }

    public void Slam()
    {
        this.StopTweens();
        this.MoveTo(above + new Vector2(0, High / 3), SlamSeconds).Ease(Ease.InCubic).Then(() =>
        {
            Zell.AudioManager.PlaySoundOneShotByName("Cardboard_Hit");
            mark.Active = true;
            mark.Punch();
            this.MoveTo(Vector2.Zero, BackSeconds).After(BackSeconds);
        });
    }

    /// <summary>The label is as good as new.</summary>
    public void PutBack()
    {
        mark.Active = false;
        this.StopTweens();
        this.MoveTo(Vector2.Zero, BackSeconds);
    }
}
