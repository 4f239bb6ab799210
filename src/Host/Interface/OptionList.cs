namespace Marivel.Host;

/// <summary>The open list of a drop-down, over everything else on its canvas. A tap beside it closes it.</summary>
internal sealed class OptionList : Control, IClickHandler
{
    private const float Gap = 8;

    public OptionList(DropDown owner)
    {
        RightToLeft = owner.IsMirrored;
        var options = new ScrollList();
        for (var i = 0; i < owner.Options.Count; i++)
        {
            var choice = i;
            var line = new Button(owner.Options[i])
            {
                Skin = Skins.Current.Option,
                Text = owner.Options[i],
                Selected = i == owner.Index,
                OnClick = () =>
                {
                    owner.Index = choice;
                    Destroy();
                },
            };
            line.Label.TextAlign = Align.Start;
            options.Add(line);
        }
        options.ScrollTo(owner.Index);

        var field = owner.OnScreen;
        var sheet = new Panel { Skin = Skins.Current.Options, Width = field.Width, Children = { options } };
        var room = Math.Max(field.Top, Screen.Size.Y - field.Bottom) - 2 * Gap;
        sheet.Height = Math.Min(room, sheet.SizeIn(new Vector2(float.PositiveInfinity)).Y);
        var goesUp = field.Bottom + Gap + sheet.Height > Screen.Size.Y && field.Top > Screen.Size.Y - field.Bottom;
        sheet.Place = Place.TopLeft(
            owner.IsMirrored ? Screen.Size.X - field.Right : field.Left,
            goesUp ? field.Top - Gap - sheet.Height.Value : field.Bottom + Gap);
        Add(sheet);
    }

    void IClickHandler.OnClick(PointerEvent touch) => Destroy();

    protected internal override bool Covers(Vector2 point) => true;

    protected internal override bool OnKey(KeyStroke stroke)
    {
        if (stroke.Key == Key.Escape)
            Destroy();
        return stroke.Key is not (Key.Tab or Key.Enter or Key.Space);
    }
}
