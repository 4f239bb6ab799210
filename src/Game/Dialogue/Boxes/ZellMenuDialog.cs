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
    internal void AddOption(Func<string> text, string name, MenuDialogConfiguration config)
    {
        var look = Options.Children.Count == 0 ? Style.Main : Style.Plain;
        KitButton button = config.Cost > 0 ? new PriceButton(name, "coin", config.Cost, look) : new PushButton(name, look);
        button.Label.Source = text;
        var choice = new MenuDialogButton { Title = button.Label, Question = Title, Config = config };
        button.Clicked.Add(() =>
        {
            if (!IsOpen)
                return;
            choice.MenuDialogButtonOnClick();
            Close();
        });
        Options.Add(button.With(choice));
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
