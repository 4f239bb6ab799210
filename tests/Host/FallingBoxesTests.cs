namespace Marivel.Tests.Host;

public sealed class FallingBoxesTests
{
    private static readonly Vector2[] sizes = [new(1.3f, 0.85f), new(1.1f, 0.72f), new(1.2f, 0.8f), new(0.9f, 0.66f)];

    [Fact]
    public void Boxes_of_a_tower_soon_lie_flat_and_beside_each_other()
    {
        const int falls = 200;
        var random = new Random(3);
        var (flat, all) = (0, 0);
        for (var fall = 0; fall < falls; fall++)
        {
            var (boxes, air) = (Tower(random), new FallingBoxes(20, 0));
            for (var step = 0; step < 100; step++)
                air.Step(boxes, 0.02f);
            all += boxes.Length;
            flat += boxes.Count(static box => Math.Abs(MathF.IEEERemainder(box.Angle, 90)) < 4 && box.HasLanded);
            for (var i = 0; i < boxes.Length; i++)
            {
                Assert.InRange(boxes[i].Position.Y, 0.3f, 2);
                for (var j = 0; j < i; j++)
                    Assert.True(Vector2.Distance(boxes[i].Position, boxes[j].Position) > 0.8f, $"Two boxes lie in each other after fall {fall}.");
            }
        }
        Assert.True(flat > 0.95f * all, $"Only {flat} of {all} lie flat.");
    }

    private static FallingBox[] Tower(Random random) =>
    [
        .. sizes.Select((size, place) => new FallingBox(size)
        {
            Position = new Vector2(0.2f * place, 2.2f + 0.8f * place),
            Angle = -8 * place,
            Velocity = new Vector2(random.NextSingle() * 5 - 2.5f, 5),
            Spin = random.NextSingle() * 400 - 200,
        }),
    ];
}
