using Marivel.Look.Kit;

namespace Marivel.Game.Online;

/// <summary>The player's own room in a cloud, the same room in two windows, and a key under the doormat.</summary>
internal static class CloudTutorialPictures
{
    public static IReadOnlyList<Control> All() =>
    [
        new HomePicture(HomePicture.FirstRoom, isInCloud: true, 400) { Place = Place.Fill },
        new Well(Palette.Blush, new Row
        {
            Place = Place.Fill,
            Margin = (64, 56),
            Spacing = 20,
            Items = Align.Middle,
            Children = { Window(Palette.Azure), new Icon("heart", 88) { Floats = true }, Window(Palette.Coral) },
        }) { Place = Place.Fill },
        new Panel("Doorstep") { Skin = Plates.Doorstep, Place = Place.Fill },
    ];

    private static Panel Window(SKColor frame) => new()
    {
        Skin = Plates.Plain(frame, 28),
        Grow = 1,
        Height = 320,
        Padding = (14, 44, 14, 14),
        Children = { new HomePicture(HomePicture.FirstRoom, isInCloud: false, 220) { Place = Place.Fill } },
    };
}
