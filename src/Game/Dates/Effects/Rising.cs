namespace Marivel.Game.Dates;

/// <summary>Little signs rise between the two and fade.</summary>
internal abstract class Rising(string name, string icon) : StageEffect(name)
{
    private const int Count = 6;
    private const float Size = 0.34f, Height = 1.5f, Seconds = 1.8f, Between = 0.22f;

    private static readonly Vector2 start = new(0, 3.4f);

    public override void Play(EventRoomDisplay stage)
    {
        for (var i = 0; i < Count; i++)
        {
            // Multiples of this never come close to each other.
            var aside = (i * 0.618034f % 1 - 0.5f) * 1.7f;
            var sign = new Sprite(Pictures.Icon(icon), icon) { Touchable = false, Position = start + new Vector2(aside, 0), Scale = Vector2.Zero };
            stage.Extras.Add(sign);
            sign.ScaleTo(Size * (0.8f + 0.4f * (i % 2)), 0.3f).Ease(Ease.OutBack).After(i * Between);
            sign.MoveTo(sign.Position + new Vector2(aside * 0.3f, Height), Seconds).After(i * Between).Then(sign.Destroy);
            sign.FadeTo(0, Seconds / 2).After(i * Between + Seconds / 2);
        }
    }
}

internal sealed class Hearts() : Rising("Hearts", "heart");

internal sealed class Notes() : Rising("Notes", "music");
