namespace Marivel.Game.Minigames;

/// <summary>The finished pancakes on their plate, one on top of the other.</summary>
public sealed class PancakeStack : SceneObject
{
    private const float Size = 0.64f, Thickness = 0.31f, Shift = 0.04f, Foot = -0.3f;
    private const float ButterFalls = 3, ButterSeconds = 0.35f;

    private int count;

    public void Add(PancakeStatus status) => Add(new Pancake(Pancake.CrustOf(status)) { Position = Next(), Scale = new Vector2(Size) });

    /// <summary>Takes over a pancake from wherever it is.</summary>
    public IEnumerator<Wait> Take(Pancake pancake, float seconds)
    {
        Add(pancake, keepPlace: true);
        return pancake.FlyTo(Next(), Size, seconds);
    }

    public Sprite AddButter()
    {
        var butter = new Sprite(Breakfast.Butter) { Position = Next() - new Vector2(0, Thickness) };
        Add(butter);
        return butter;
    }

    public void DropButter()
    {
        var butter = AddButter();
        var place = butter.Position;
        butter.Position += new Vector2(0, ButterFalls);
        butter.MoveTo(place, ButterSeconds).Ease(Ease.InQuad).Then(() => butter.Punch(0.3f));
    }

    private Vector2 Next() => new(count % 2 * 2 * Shift - Shift, Foot + Thickness * count++);
}
