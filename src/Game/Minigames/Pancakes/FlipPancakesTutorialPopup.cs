using Marivel.Look.Kit;
using Marivel.Look.Scenery;

namespace Marivel.Game.Minigames;

/// <summary>Explains the pancakes in three pictures.</summary>
internal sealed class FlipPancakesTutorialPopup : ModalWithClosePopup
{
    public const string Name = "MinigameFlipPancakesTutorialPopup";

    protected override void OnOpenAnimationEnds()
    {
        base.OnOpenAnimationEnds();
        Screen.Focus = AcceptButton;
    }

    internal static Control Make()
    {
        var start = new PushButton("Pancakes_Start", size: 48) { Name = "Start", Width = 440, Height = 120, Aligned = Align.Middle, TakesEnter = true };
        var steps = new Row
        {
            Spacing = 24,
            Children = { Step(1, Crust.Batter, Breakfast.Bubbles), Step(2, Crust.Batter, Breakfast.Bubbles, Breakfast.BrownRim), Step(3, Crust.Golden, Breakfast.Butter) },
        };
        var window = new Window("Minigame_FlipPancakes", Palette.Orange, 1320, 684) { Content = new Column { Spacing = 32, Children = { steps, start } } };
        window.CloseButton.Active = false;
        return new Stack { Place = Place.Fill, Children = { window } }.With(new FlipPancakesTutorialPopup { AcceptButton = start }, PopupMotion.For(window));
    }

    private static Column Step(int number, Crust crust, params ReadOnlySpan<Picture> marks)
    {
        var pancake = new SceneObject { Children = { new Sprite(Breakfast.Pancake(crust)) } };
        foreach (var mark in marks)
            pancake.Add(new Sprite(mark));
        return new Column
        {
            Grow = 1,
            Spacing = 16,
            Children =
            {
                new Panel { Skin = Plates.Well(Palette.Sunny, 36), Height = 260, Children = { new Diorama(pancake) { Place = Place.Fill, Zoom = 62 } } },
                new Label(style: Letters.Heading(36)) { Key = $"Pancakes_Step{number}", TextAlign = Align.Middle },
            },
        };
    }
}

internal sealed class FlipPancakesTutorialWindow() : NamedPopup(FlipPancakesTutorialPopup.Name, FlipPancakesTutorialPopup.Make);
