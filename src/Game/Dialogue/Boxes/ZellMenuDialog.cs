using Marivel.Game.Items;
using Marivel.Look.Art;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Dialogue;

/// <summary>The answers that a player can choose from in a conversation. While it is open, nothing beside it can be touched.</summary>
public sealed class ZellMenuDialog : Component, IInTheWay
{
    private const float Spacing = 18, MostHeight = 560, UsualHeight = 96, PictureSize = 72;

    /// <summary>Lets long answers take two lines.</summary>
    private readonly bool isSlim;

    /// <summary>Whether there is an answer already that can be given.</summary>
    private bool hasFirst;

    /// <summary>Can be read over any picture.</summary>
    private readonly Panel heading;

    /// <summary>What the player has of all that the answers are paid with: whoever speaks hides the bars.</summary>
    private readonly Row purse = new() { Spacing = 20 };

    private ZellMenuDialog(Column column)
    {
        isSlim = column.Width is null;
        Title = new Label(style: Letters.Heading(isSlim ? 36 : 42, SKColors.White)) { OneLine = !isSlim, TextAlign = Align.Middle, Grow = 1 };
        heading = new Panel
        {
            Skin = Plates.Plain(Palette.Plum.Fade(0.82f), 30),
            Padding = (24, 10, 24, 14),
            Children = { new Row { Spacing = 24, Items = Align.Middle, Children = { Title, purse } } },
        };
        column.Spacing = 20;
        column.Add(heading);
        column.Add(Options);
        UIAnimator = TalkScreens.Motion(static _ => { }, column);
        new Canvas
        {
            Layer = SortingLayer.OverUI,
            Order = 11,
            Active = false,
            Children = { new ColorPlane(SKColors.Transparent, name: "Beside") { Place = Place.Fill }, column },
        }.With(UIAnimator, this);
    }

    public static bool IsAnyOpen => NarrativeAssets.MenuDialogs.Any(static dialog => dialog.IsOpen);

    public Label Title { get; }

    /// <summary>Holds the buttons.</summary>
    public Control Options { get; } = new Column { Spacing = Spacing };

    public Animator UIAnimator { get; }

    public bool IsOpen => Owner.IsActive && Options.Interactable;

    /// <param name="column">Where the answers stand. One without a fixed width takes no more room than they need.</param>
    internal static SceneObject Make(Column column) => new ZellMenuDialog(column).Owner;

    /// <param name="title">Asked again whenever the language changes; null for none.</param>
    public void SetTitleString(Func<string>? title)
    {
        heading.Active = title is not null;
        Title.Source = title;
    }

    /// <summary>What costs more than the player has is grey, but whoever sells it has a word to say about that.</summary>
    /// <param name="isInteractable">Others are only shown.</param>
    internal void AddOption(MenuOption option, bool isInteractable, MenuDialogConfiguration config)
    {
        var canBeHad = isInteractable && config.Cost <= option.Purse;
        var look = !canBeHad ? Style.Resting : hasFirst ? Style.Plain : Style.Main;
        hasFirst |= canBeHad;
        KitButton button = config.Cost > 0
            ? Priced(option, config.Cost, look)
            : new PushButton(option.Text, look, option.Icon == "" ? null : option.Icon) { Costs = option.IsForGood(config.Flowchart) };
        button.Interactable = isInteractable;
        button.Label.OneLine = !isSlim;
        button.Label.Source = () => option.Say(config.Flowchart);
        var choice = new MenuDialogButton { Title = button.Label, Config = config };
        button.Clicked.Add(() =>
        {
            if (!IsOpen)
                return;
            choice.MenuDialogButtonOnClick();
            Close();
        });
        Options.Add(button.With(choice));
    }

    /// <summary>Many answers stand closer, so that all of them find room above what was said.</summary>
    public void Open()
    {
        var height = Math.Min(UsualHeight, (MostHeight + Spacing) / Options.Children.Count - Spacing);
        foreach (var button in Options.Children.Cast<Control>())
        {
            button.Height = isSlim ? null : height;
            button.MinHeight = height;
        }
        // Empty, it would still push the question aside.
        purse.Active = purse.Children.Count > 0;
        Options.Interactable = true;
        Owner.Active = true;
        UIAnimator.Play("open");
    }

    public void Clear()
    {
        hasFirst = false;
        purse.Clear();
        foreach (var button in Options.Children)
            button.Destroy();
    }

    public void Close()
    {
        Options.Interactable = false;
        Clear();
        Owner.Active = false;
    }

    private PriceButton Priced(MenuOption option, int cost, Style look)
    {
        var button = new PriceButton(option.Text, option.Currency, cost, look);
        if (option.Offer?.Piece is { } piece)
        {
            var picture = new SimpleItemDisplay(PictureSize);
            picture.SetupAsWispItem(piece);
            button.Label.Parent!.Insert(0, picture);
        }
        if (!purse.Children.OfType<Price>().Any(price => price.Icon.Shown == option.Currency))
            purse.Add(new Price(option.Currency, option.Purse, 40, Letters.Heading(40, SKColors.White)));
        return button;
    }
}
