namespace Marivel.Game.Items;

/// <summary>Keeps a title in the middle, and moves it aside as far as a full purse needs.</summary>
/// <param name="start">Where the purse begins, seen from the start of what the title stands in.</param>
internal sealed class BesidePurse(Label title, float start) : Component
{
    private const float Gap = 32;

    protected override void OnFrame()
    {
        if (MarivelGameManager.CurrencyController.Purse is not { } purse || title.Parent is not Control around)
            return;
        var end = start + purse.Size.X + Gap;
        var beside = title.Margin.Right;
        var text = title.SizeIn(new(float.PositiveInfinity)).X - title.Margin.Width;
        var covered = end - (around.Size.X - text) / 2;
        title.Margin = title.Margin with { Left = Math.Max(beside, Math.Min(beside + 2 * covered, end)) };
    }
}
