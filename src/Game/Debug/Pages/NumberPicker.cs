using System.Globalization;
using Marivel.Look.Art;
using Marivel.Look.Kit;

namespace Marivel.Game.Debug;

/// <summary>Asks for a few numbers over everything else. One that is out of its range keeps it open.</summary>
internal static class NumberPicker
{
    public static void Open(Control asker, IReadOnlyList<(string Name, int Value, int Least, int Most)> numbers, Action<int[]> picked)
    {
        var screen = new Stack("Picker") { Place = Place.Fill, RightToLeft = false };
        var fields = numbers.Select(static number => Tool.Field(number.Name, TextKind.Integer, 140)).ToArray();
        var row = new Row { Spacing = 16, Items = Align.End };
        foreach (var (field, number) in fields.Zip(numbers))
        {
            field.Text = $"{number.Value}";
            row.Add(new Column { Children = { Tool.Note(number.Name), field } });
        }
        row.Add(Tool.Key("OK", Pick, Workshop.MainKey));
        screen.Add(new Button("Beside") { Skin = Plates.Plain(Palette.Plum.Fade(0.3f), 0), Place = Place.Fill, OnClick = screen.Destroy });
        screen.Add(new Panel { Skin = Workshop.Sheet, Padding = 24, Place = Place.Middle(), Children = { row } });
        asker.Canvas?.Add(screen);

        void Pick()
        {
            var values = new int[fields.Length];
            for (var i = 0; i < fields.Length; i++)
            {
                if (!int.TryParse(fields[i].Text, CultureInfo.InvariantCulture, out values[i]) || values[i] < numbers[i].Least || values[i] > numbers[i].Most)
                    return;
            }
            screen.Destroy();
            picked(values);
        }
    }
}
