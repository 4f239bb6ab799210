using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Dialogue;

/// <summary>The answers that a player can choose from in a conversation. While it is open, nothing beside it can be touched.</summary>
public sealed class ZellMenuDialog : Component
{
    public static bool IsAnyOpen => NarrativeAssets.MenuDialogs.Any(static dialog => dialog.IsOpen);

    public required Label Title { get; init; }

    /// <summary>Holds the buttons.</summary>
    public required Control Options { get; init; }

    public required Animator UIAnimator { get; init; }

    public bool IsOpen => Owner.IsActive && Options.Interactable;

    /// <param name="title">Asked again whenever the language changes; null for none.</param>
    public void SetTitleString(Func<string>? title)
    {
        Title.Active = title is not null;
        Title.Source = title;
    }

    /// <param name="name">Of the button.</param>
    /// <param name="price">In coins; none if 0.</param>
    public void AddOption(Func<string> text, string name, int price, Action choose)
    {
        var look = Options.Children.Count == 0 ? Style.Main : Style.Plain;
        KitButton button = price > 0 ? new PriceButton(name, "coin", price, look) : new PushButton(name, look);
        button.Label.Source = text;
        button.Clicked.Add(() =>
        {
            if (!IsOpen)
                return;
            Close();
            choose();
        });
        Options.Add(button);
    }

    public void Open()
    {
        Options.Interactable = true;
        Owner.Active = true;
        UIAnimator.Play("open");
    }

    public void Clear()
    {
        foreach (var button in Options.Children)
            button.Destroy();
    }

    public void Close()
    {
        Options.Interactable = false;
        Clear();
        Owner.Active = false;
    }
}
