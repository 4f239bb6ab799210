using Marivel.Look.Art;
using Marivel.Look.Kit;

namespace Marivel.Game.Progression;

/// <summary>A star with the player's level, and how far it is to the next.</summary>
public sealed class LevelPin : Button
{
    public LevelPin(string name = "Level")
        : base(name)
    {
        var level = new Label(style: Letters.Title(44, Palette.Azure.Rich(0.9f))) { OneLine = true, TextAlign = Align.Middle };
        var meter = new Bar(Palette.Azure) { Width = 180 };
        Pin = new TaskListPin { CurrentLevel = level, LevelMeter = meter };
        Skin = Plates.Pill;
        Height = 80;
        Padding = (112, 0, 24, 4);
        Add(meter);
        Add(new Icon("star", 120) { Floats = true, Place = Place.On(0, 0.5f, -56, -4), Children = { level } });
        Add(Pin);
    }

    public TaskListPin Pin { get; }
}
