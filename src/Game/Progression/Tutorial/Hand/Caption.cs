using Marivel.Game.Dialogue;
using Marivel.Game.People;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Progression;

/// <summary>Shows a line once more beside what it is about, with whoever said it.</summary>
internal sealed class Caption
{
    private const float Width = 1000, PlateHeight = 208, Behind = 24, Edge = 40;

    /// <summary>The portrait is the one of the speech box, but smaller.</summary>
    private const float BustWidth = 760, BustHeight = 752, BustScale = 0.5f;

    private readonly Dictionary<string, Figure> speakers = [];
    private readonly Label text = new(style: Letters.Body(42)) { TextUpright = Align.Middle };
    private readonly Label name = new(style: Letters.On(Style.Calm)) { OneLine = true };
    private readonly Bust portrait = new() { Width = BustWidth, Height = BustHeight, Scale = new Vector2(BustScale), Place = Place.Middle() };
    private readonly Panel plate;
    private SaidLine? line;

    public Caption()
    {
        plate = new Panel { Skin = Plates.Speech, Height = PlateHeight, Place = Place.AlongBottom(), Children = { text } };
        var tag = new Panel { Skin = Plates.Name(Style.Calm.Body), Height = 76, Place = Place.BottomLeft(32, PlateHeight - 38), Children = { name } };
        var speaker = new Stack { Width = BustWidth * BustScale, Height = BustHeight * BustScale, Place = Place.BottomLeft(24, PlateHeight - Behind), Children = { portrait } };
        Control = new Stack("Caption") { Width = Width, Place = Place.TopLeft(), BlocksTouches = false, Pivot = default, Children = { speaker, plate, tag } };
        NamePlate = tag;
    }

    public Control Control { get; }

    private Control NamePlate { get; }

    /// <summary>What is shown; null for nothing.</summary>
    public SaidLine? Line
    {
        get => line;
        set
        {
            line = value;
            Control.Active = value is not null;
            if (value is null)
                return;
            text.Source = value.Text;
            name.Source = value.Name;
            NamePlate.Active = name.Text.Length > 0;
            portrait.Shown = value.Speaker is { Name: not "Pet" } speaker ? Person(speaker, value.Face) : null;
        }
    }

    /// <summary>Goes where it covers no opening, and not the hand either if there is room; without the portrait if there is too little.</summary>
    public void StandBeside(IReadOnlyList<SKRect> openings, SKRect hand = default)
    {
        var tall = portrait.Shown is null ? PlateHeight + Edge : BustHeight * BustScale - Behind + PlateHeight;
        var place = Free(tall, hand)
            ?? Free(PlateHeight + Edge, hand)
            ?? Free(PlateHeight + Edge, default)
            ?? SKRect.Create((Screen.Size.X - Width) / 2, Edge, Width, PlateHeight + Edge);
        portrait.Active = place.Height > PlateHeight + Edge;
        Control.Height = place.Height;
        Control.WorldPosition = Camera.Main.HousePoint(new Vector2(place.Left, place.Top));

        SKRect? Free(float height, SKRect hand)
        {
            var (right, bottom) = (Screen.Size.X - Edge - Width, Screen.Size.Y - Edge - height);
            foreach (var y in (ReadOnlySpan<float>)[bottom, bottom - 160, Edge])
            {
                foreach (var x in (ReadOnlySpan<float>)[(Edge + right) / 2, right, Edge])
                {
                    var place = SKRect.Create(x, y, Width, height);
                    if (!place.IntersectsWith(hand) && !openings.Any(place.IntersectsWith))
                        return place;
                }
            }
            return null;
        }
    }

    private Figure Person(ZellCharacter speaker, WispCharacterFaceExpression face)
    {
        if (!speakers.TryGetValue(speaker.Name, out var figure))
            speakers[speaker.Name] = figure = DialogActivityCharacter.Make(speaker);
        figure.Get<NWispActorActivityController>()?.LoadVisualData();
        figure.Expression = face;
        return figure;
    }
}
