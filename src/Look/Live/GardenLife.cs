using Marivel.Host;

namespace Marivel.Look;

/// <summary>What moves and shines by itself in the garden.</summary>
internal static class GardenLife
{
    /// <summary>Above all plants, as light is.</summary>
    private const int Above = 300;

    private const float GlitterSize = 0.15f;

    /// <summary>On the water, from the pond's front corner.</summary>
    private static readonly (float X, float Y)[] glitters = [(0.6f, 0.7f), (1.3f, 0.9f), (0.7f, 1.5f), (0.8f, 2.5f), (1.2f, 1.3f), (0.5f, 2)];

    /// <summary>Adds something to the garden and wakes it.</summary>
    /// <param name="onGround">The order of what lies below all plants.</param>
    public static void Begin(SceneObject into, Sprite thing, int onGround)
    {
        var kind = thing.Name.Split('-')[^1];
        if (kind == "lamp")
        {
            // It shines itself, and on what is around it.
            into.Add(new Group("Lamp") { Shines = true, Order = thing.Order, Children = { thing } });
            var foot = thing.Position + RoomOrder.Place(0.5f, 0.5f);
            into.Add(new LampLight(new(2.4f, 1.3f)) { Position = foot, Order = onGround });
            into.Add(new LampLight(new(1.3f)) { Position = foot + new Vector2(0, 3.5f * Drawing.Iso.Rise), Order = thing.Order + Above }.Flickering());
            return;
        }
        into.Add(thing);
        if (kind == "pond")
            Glitter(thing);
        else if (Swing(kind) is var degrees and > 0)
            thing.Add(Stirring.Sway(thing, degrees));
    }

    private static float Swing(string plant) => plant switch { "tree" => 0.7f, "bush" => 1.4f, "flowers" => 2.2f, _ => 0 };

    private static void Glitter(Sprite pond)
    {
        foreach (var (x, y) in glitters)
        {
            var glint = new Sprite(Pictures.Icon("sparkle", SKColors.White), "Glint") { Order = pond.Order, Scale = default, Touchable = false };
            var place = RoomOrder.Place(x, y) + new Vector2(0, 0.1f * Drawing.Iso.Rise);
            pond.Add(glint.With(new Stirring(4, 1.2f, part =>
            {
                var size = GlitterSize * MathF.Sin(part * MathF.PI);
                glint.Scale = new(size);
                glint.Position = place + new Vector2(-size, size) / 2;
            })));
        }
    }
}
