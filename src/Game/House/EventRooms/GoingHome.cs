using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.House;

/// <summary>The way home from wherever the player is: one button above everything, also above whoever speaks. Escape presses it.</summary>
public sealed class GoingHome : Component
{
    private const int AboveSpeech = 12;

    private readonly Action<GoingHome> pressed;

    /// <param name="question">The key of what is asked by <see cref="Ask"/>.</param>
    /// <param name="leave">The player really wants to go.</param>
    /// <param name="pressed">What the button does: leave, or ask first.</param>
    private GoingHome(string question, Action leave, Action<GoingHome> pressed)
    {
        this.pressed = pressed;
        Button = new IconButton("house") { Name = "GoHome", Place = Place.TopRight(40, 40), OnClick = Press };
        Question = PopupScreen.Within(
            question,
            new PushButton("GenericNo", Style.Plain) { Name = "StayHere", OnClick = Stay },
            new PushButton("GenericYes") { Name = "LeaveNow", Costs = true, OnClick = leave });
        new Canvas("GoingHome") { Layer = SortingLayer.OverUI, Order = AboveSpeech, Children = { Button, Question } }.Add(this);
    }

    public Button Button { get; }

    /// <summary>Asks whether to leave before the end.</summary>
    public Control Question { get; }

    /// <inheritdoc cref="GoingHome(string, Action, Action{GoingHome})"/>
    public static Canvas Make(string question, Action leave, Action<GoingHome> pressed) => (Canvas)new GoingHome(question, leave, pressed).Owner;

    public void Ask() => PopupScreen.Ask(Question);

    public void Stay() => Question.Active = false;

    protected override void OnEnable()
    {
        Question.Active = false;
        Pointer.Back.Add(Press);
    }

    protected override void OnDisable() => Pointer.Back.Remove(Press);

    private void Press()
    {
        if (Question.Active)
            Stay();
        else if (Button.IsInReach)
            pressed(this);
    }
}
