using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.House;

/// <summary>The way home from wherever the player is: one button above everything, also above whoever speaks. Escape presses it.</summary>
public sealed class GoingHome : Component
{
    private const int AboveSpeech = 12;

    public required Button Button { get; init; }

    /// <summary>Asks whether to leave before the end.</summary>
    public required Control Question { get; init; }

    /// <summary>Leaves, or asks first.</summary>
    public required Action Pressed { get; init; }

    /// <param name="question">The key of what is asked by <see cref="Ask"/>.</param>
    /// <param name="leave">The player really wants to go.</param>
    /// <param name="pressed">What the button does.</param>
    public static Canvas Make(string question, Action leave, Action<GoingHome> pressed)
    {
        GoingHome? home = null;
        var button = new IconButton("house") { Name = "GoHome", Place = Place.TopRight(40, 40), OnClick = () => home!.Press() };
        var (yes, no) = (new PushButton("GenericYes") { Name = "LeaveNow" }, new PushButton("GenericNo", Style.Plain) { Name = "StayHere" });
        home = new GoingHome { Button = button, Question = PopupScreen.Within(question, no, yes), Pressed = () => pressed(home!) };
        yes.Clicked.Add(leave);
        no.Clicked.Add(home.Stay);
        return new Canvas("GoingHome") { Layer = SortingLayer.OverUI, Order = AboveSpeech, Children = { button, home.Question } }.With(home);
    }

    public void Ask()
    {
        Question.Active = true;
        Question.Get<Animator>()!.Play("open");
    }

    public void Stay() => Question.Active = false;

    protected override void OnEnable()
    {
        Question.Active = false;
        Pointer.Back.Add(Press);
    }

    protected override void OnDisable() => Pointer.Back.Remove(Press);

    private void Press()
    {
        if (!Button.IsInteractable)
            return;
        if (Question.Active)
            Stay();
        else
            Pressed();
    }
}
