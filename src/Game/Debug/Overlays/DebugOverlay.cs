using Marivel.Look.Art;
using Marivel.Look.Kit;

namespace Marivel.Game.Debug;

/// <summary>Builds what testers see over everything else.</summary>
internal static class DebugOverlay
{
    public static SceneObject Make()
    {
        var (frames, clock) = (Tool.Say(size: 26), Tool.Say(size: 26));
        var hours = Tool.Field("hours", TextKind.Integer, 120);
        var tick = new Toggle("Show clock") { Skin = Plates.Bare, Width = 44, Height = 44, Children = { new Icon("clock", 40) { Place = Place.Middle() } } };
        hours.Name = "Offset";
        hours.Height = 40;
        clock.Name = "Clock";
        var readout = new Row { Spacing = 16, Items = Align.Middle, Active = false, Children = { clock, hours } };
        return new Canvas("Testers")
        {
            Layer = SortingLayer.OverUI,
            Order = 100,
            RightToLeft = false,
            Children =
            {
                new Stack("Pointers")
                {
                    Place = Place.Fill,
                    BlocksTouches = false,
                    Children = { new Panel { Skin = Plates.Plain(Palette.Ivory.Fade(0.8f), 8), Place = Place.Bottom(4), Children = { frames } } },
                }.With(new PointerInput { TxtFps = frames }),
                new Panel { Skin = Plates.Plain(Palette.Ivory.Fade(0.6f), 8), Padding = 0, Place = Place.Top(), Children = { new Row { Items = Align.Middle, Children = { tick, readout } } } }
                    .With(new TimeDebug { DateTimeUI = clock, Readout = readout, OverwritenHours = hours, CheckTimer = tick }),
            },
        };
    }
}
