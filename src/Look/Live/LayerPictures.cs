using System.Collections.Concurrent;
using Marivel.Host;
using Marivel.Look.Rig;

namespace Marivel.Look;

/// <summary>The layers of people and pets as pictures, each painted once for all who wear the same.</summary>
internal static class LayerPictures
{
    /// <summary>How far a layer may reach from its joint.</summary>
    private const int Reach = 260;

    private static readonly PerDevice<Unseen> unseen = new(() => new Unseen());

    /// <param name="layer">What is painted.</param>
    /// <param name="kind">What the layer's source does not tell, such as the side it is seen from.</param>
    /// <param name="scale">At which it will be seen first.</param>
    /// <returns>Null for an empty layer.</returns>
    public static Picture? Get(Cutout layer, object kind, float scale) =>
        Pictures.Painted((layer.Layer, layer.Source, kind), _ => Make(layer, kind, Picture.SharpScale(scale)));

    public static Picture Shadow(float radius) => Pictures.Painted(("shadow", radius), static key =>
    {
        var radius = (((string, float))key).Item2;
        var (wide, high) = ((int)(radius * 3), (int)(radius * 1.2f));
        return new Picture("shadow", new SKSizeI(wide, high), scale => Paper.Draw((int)MathF.Ceiling(wide * scale), (int)MathF.Ceiling(high * scale), canvas =>
        {
            canvas.Scale(scale);
            Figures.Shade(canvas, wide / 2f, high / 2f, radius, 1.4f);
        }), new SKPoint(wide / 2f, high / 2f));
    })!;

    private static Picture? Make(Cutout layer, object kind, float scale)
    {
        if (Device.Current.Once(("room", layer.Layer, layer.Source, kind), () => Silhouette.Room(layer.Paint, Reach)) is not { } room)
            return null;
        var first = unseen.Value.Add(Paint(layer, kind, room, scale));
        return new Picture(
            layer.Layer, room.Size, wanted => wanted == scale && first.Take() is { } ready ? ready : Paint(layer, kind, room, wanted), new SKPoint(-room.Left, -room.Top));
    }

    private static SKImage Paint(Cutout layer, object kind, SKRectI room, float scale) =>
        Device.Current.Image((layer.Layer, layer.Source, kind, room, scale), () => Paint(layer, room, scale));

    private static SKImage Paint(Cutout layer, SKRectI room, float scale) =>
        Paper.DrawSoon((int)MathF.Ceiling(room.Width * scale), (int)MathF.Ceiling(room.Height * scale), canvas =>
        {
            canvas.Scale(scale);
            canvas.Translate(-room.Left, -room.Top);
            layer.Paint(canvas);
        });

    /// <summary>An image until somebody takes it.</summary>
    private sealed class Held(SKImage image)
    {
        private SKImage? image = image;

        public SKImage? Take() => Interlocked.Exchange(ref image, null);
    }

    /// <summary>The images painted last. Most are seen in the next frame; those of clothes that were changed again before never are.</summary>
    private sealed class Unseen
    {
        private const int Most = 256;
        private readonly ConcurrentQueue<Held> latest = [];

        public Held Add(SKImage image)
        {
            var held = new Held(image);
            latest.Enqueue(held);
            if (latest.Count > Most && latest.TryDequeue(out var old))
                old.Take()?.Dispose();
            return held;
        }
    }
}
