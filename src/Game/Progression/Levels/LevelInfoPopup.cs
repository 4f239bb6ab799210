using Marivel.Game.Items;
using Marivel.Look.Art;
using Marivel.Look.Kit;

namespace Marivel.Game.Progression;

/// <summary>Shows what the next level brings.</summary>
public sealed class LevelInfoPopup : ModalWithClosePopup
{
    internal LevelInfoPopup()
    {
        NextLevelContainer = new Column
        {
            Grow = 1,
            Spacing = 20,
            Children =
            {
                new Label(style: Letters.Heading(36)) { Key = "LevelInfo_Next", TextAlign = Align.Middle },
                new ScrollList { Grow = 1, Children = { RewardsContainer } },
            },
        };
        var star = new Stack { Aligned = Align.Middle, Width = 144, Height = 144, Children = { new Icon("star", 144), NextLevel } };
        var window = new Window("LevelInfo_Title", Palette.Azure, 1320, 928)
        {
            Content = new Column { Spacing = 16, Children = { star, NextLevelContainer, MaxLevelContainer } },
        };
        Title = window.Title;
        CloseButton = window.CloseButton;
        // Over the quests, too, whose awning bears the purse.
        Surroundings = new();
        PopupScreen.Of(window, this);
    }

    public Label NextLevel { get; } = new(style: Letters.Title(72, Palette.Azure.Rich(0.9f))) { OneLine = true, TextAlign = Align.Middle, Place = Place.Middle(0, 6) };

    public Control RewardsContainer { get; } = new Grid { Columns = 7, Cell = new(164, 164), Spacing = new(18, 18) };

    public Control NextLevelContainer { get; }

    public Control MaxLevelContainer { get; } = new Column
    {
        Grow = 1,
        Spacing = 40,
        Content = Align.Middle,
        Items = Align.Middle,
        Children = { new Icon("trophy", 360), new Label(style: Letters.Heading(40)) { Key = "LevelInfo_Most", TextAlign = Align.Middle } },
    };

    public override void Open()
    {
        base.Open();
        var level = LevelProgression.PlayerLevel;
        var hasNext = level < MarivelGameManager.PlayerLevelCap;
        NextLevelContainer.Active = hasNext;
        MaxLevelContainer.Active = !hasNext;
        Title!.Key = hasNext ? "LevelInfo_Title" : "LevelInfo_Highest";
        NextLevel.Text = $"{(hasNext ? level + 1 : level)}";
        foreach (var old in RewardsContainer.Children.ToArray())
            old.Destroy();
        foreach (var item in hasNext ? WispItemsDatabase.GetLevelItems(level + 1) : [])
        {
            var display = new SimpleItemDisplay(164);
            display.SetupAsWispItem(item);
            RewardsContainer.Add(display);
        }
    }
}

internal sealed class LevelInfoWindow() : NamedPopup("LevelInfoPopup", static () => new LevelInfoPopup().Owner);
