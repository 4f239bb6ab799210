using Marivel.Core.Tweening;
using Marivel.Game.Items;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Debug;

/// <summary>Rows to try by hand what the game stands on: saving, countdowns, chance that goes on after a restart, and curves.</summary>
internal static class CoreRows
{
    private const string Draws = "Gallery";

    public static IReadOnlyList<Func<Control>> All { get; } = [Saving, Counting, Chance, Curves];

    /// <summary>Coins are kept even if the program is killed a few seconds later; a backup brings back exactly what it held.</summary>
    private static Row Saving()
    {
        var coins = new Price("coin", UICurrencyController.RaraCoins, 40);
        var backup = SaveManager.MakeBackup();
        return Line("Saved", coins, Button("Earn", () => Earn(1)), Button("Back up", () => backup = SaveManager.MakeBackup()),
            Button("Restore", () => Restore(backup)), Button("Restore a broken text", () => Restore("{broken")));

        void Earn(int more) => coins.Amount = UICurrencyController.RaraCoins += more;

        void Restore(string text)
        {
            SaveManager.RestoreBackup(text);
            Earn(0);
        }
    }

    private static Row Counting()
    {
        return Line("Countdowns", Clock(10), Clock(90));

        static Control Clock(int seconds)
        {
            var tag = new Tag("clock");
            var countdown = new Countdown(left => tag.Label.Text = $"{left:mm\\:ss}", () => tag.Label.Text = "Time is up");
            countdown.Until(NTimeManager.CurrentTime.AddSeconds(seconds));
            return tag.With(countdown);
        }
    }

    /// <summary>Goes on after a restart where it stopped.</summary>
    private static Row Chance()
    {
        var block = new ZellRandom.Block(Draws, TimeSpan.FromDays(1), out _);
        block.SetSeedStep(block.LastStep);
        var drawn = new Label(style: Letters.Number(36));
        return Line("Draws", Button("Draw", () => drawn.Text = $"{block.Range(0, 100)} (number {block.LastStep})"), drawn);
    }

    /// <summary>A dot for each curve, on its way from the left to the right and back.</summary>
    private static Column Curves()
    {
        const float way = 560;
        var lanes = new Grid { Columns = 2, Spacing = new Vector2(48, 4) };
        foreach (var curve in Enum.GetValues<EasingCurves.List>())
        {
            var dot = new Icon("coin", 32) { Place = Place.Left(240) };
            lanes.Add(new Stack { Height = 40, Children = { new Label($"{curve}", Letters.Note(24)) { OneLine = true, Width = 220, Place = Place.Left() }, dot } });
            dot.MoveTo(new Vector2(way, 0), 2).Ease(t => EasingCurves.GetEaseValue(curve, t)).Swing();
        }
        return new Column { Spacing = 16, Children = { new Label("Curves", Letters.Heading()), lanes } };
    }

    private static PushButton Button(string text, Action act) => new("GenericYes", Style.Plain, size: 30) { Name = text, Text = text, Height = 80, OnClick = act };

    private static Row Line(string name, params ReadOnlySpan<Control> controls)
    {
        var row = new Row { Spacing = 20, Items = Align.Middle, Children = { new Label(name, Letters.Heading()) { Width = 240 } } };
        foreach (var control in controls)
            row.Add(control);
        return row;
    }
}
