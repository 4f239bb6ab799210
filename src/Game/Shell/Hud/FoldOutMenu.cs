using Marivel.Look.Kit;

namespace Marivel.Game.Shell;

/// <summary>The menu that folds out of the top bar.</summary>
internal sealed class FoldOutMenu : Panel
{
    private readonly Grid items = new("MenuItems") { Columns = 2, Spacing = new Vector2(8, 16), Cell = new Vector2(144, 112) };

    public FoldOutMenu(Action<string> openWindow)
        : base("FoldOut")
    {
        Skin = Plates.Sheet;
        Place = Place.TopRight(40, 152);
        Padding = (16, 24, 16, 32);
        Pivot = new Vector2(1, 0);
        foreach (var item in MenuEntry.MakeAll(static entry => entry.InBar, Item, openWindow))
            items.Add(item);
        Add(items);
    }

    public Control Entry(string words) => (Control)items.Find(words)!;

    public static Button Item(string icon, string words, Action open) => new(words)
    {
        Skin = Plates.Bare,
        OnClick = open,
        Children =
        {
            new Column { Spacing = 4, Items = Align.Middle, Children = { new Icon(icon, 72), new Label(style: Letters.Heading(28)) { Key = words, OneLine = true } } },
        },
    };

    /// <summary>Stands beside the menu, since it rests with its object.</summary>
    public Animator Folding() => new()
    {
        Clips = { new("closed", 0, _ => Show(0)), new("open", 0.25f, Unfold), new("close", 0.2f, Fold) },
        Passages = { new("open", "open"), new("close", "close") },
    };

    private void Unfold(float part)
    {
        Interactable = true;
        Show(Ease.OutBack(part));
    }

    /// <summary>Whoever folds it wants nothing of it any more.</summary>
    private void Fold(float part)
    {
        Interactable = false;
        Show(1 - Ease.InQuad(part));
    }

    private void Show(float part)
    {
        Active = part > 0;
        Opacity = Math.Min(1, part * 1.5f);
        Scale = new Vector2(0.7f + 0.3f * part);
    }
}
