using Marivel.Game.People;
using Marivel.Look.Pets;

namespace Marivel.Game.Dialogue;

/// <summary>The stray in the street: it comes back each day until it has been fed often enough to move in.</summary>
public sealed class RandomStreetPetInteractionController : NInteractionController
{
    private const int FirstGoal = 2, LaterGoal = 3, DaysBetweenStrays = 5;
    private const float HeartSize = 0.3f, HeartSeconds = 1.8f, WalkSeconds = 5;

    private static readonly Vector2 bowlsPlace = new(0.35f, -0.3f);

    /// <summary>Past the pond.</summary>
    private static readonly Vector2 wayHome = new(-1.4f, -3.7f);

    private static readonly PersistentVariable<RandomPetStatusData> pet = new("7216b982-5f4e-4072-8f38-c76d3aea832d", "System", "1735_NewPetStatus");

    private Sprite Bowls { get; } = new(Pictures.Find("honey-pet-bowls-0"), "Bowls") { Touchable = false };

    private static RandomPetStatusData Status => SavedRecord.Read<RandomPetStatusData>(pet.Collection, pet.Name) ?? new(DateTime.MinValue, FirstGoal, 0, PetType.Cat);

    /// <summary>A little dirty, as one is out there.</summary>
    internal static PetFigure MakeFigure() =>
        Status.PetType == PetType.Dog ? new PetFigure(Dog.Kind, Dog.Kind.Coats[0] with { Dirt = true, Collar = null }) : new PetFigure(Cat.Kind, Cat.Stray);

    /// <summary>The talk knows how far the friendship has come.</summary>
    public override void OnPointerClick(PointerEvent touch)
    {
        var status = Status;
        Flowchart?.SetVariable("CurrentInteractions", '=', $"{status.CurrentInteractions}");
        Flowchart?.SetVariable("GoalInteractions", '=', $"{status.GoalInteractions}");
        Flowchart?.SetVariable("InteractionBeforeUnlock", '=', $"{status.GoalInteractions - 1}");
        base.OnPointerClick(touch);
    }

    public void OnUserResponse(bool petFeeded)
    {
        var status = Status;
        var meals = status.CurrentInteractions + (petFeeded ? 1 : 0);
        if (meals < status.GoalInteractions)
        {
            pet.Value = status with { CurrentInteractions = meals, RefreshTime = NTimeManager.Today.AddDays(1) };
            if (IsRunning)
                Start(Leave(meals, status.GoalInteractions));
            return;
        }
        PetStoreHelper.UpdatePetLimit();
        // Where there is no room for it, it waits with all that was won.
        if (PetStoreHelper.PetLimitReached)
            return;
        if (Zell.PopUp.GetPopup<StreetPetSelectionPopup>("StreetPetSelectorPopup") is { } popup)
        {
            popup.Configure(status.PetType, static () => pet.Value = new(NTimeManager.Today.AddDays(DaysBetweenStrays), LaterGoal, 0, PetType.Cat));
            Zell.PopUp.PushNavigationItem(popup);
        }
    }

    protected override void OnFirstFrame()
    {
        if (!NTimeManager.IsDue(Status.RefreshTime, TimeSpan.FromDays(DaysBetweenStrays)))
        {
            Owner.Active = false;
            return;
        }
        Owner.Add(new Balloon { Icon = "fish", Position = ((Puppet)Owner).Crown, Order = int.MaxValue });
        Owner.Parent!.Add(Bowls);
        Bowls.Position = Owner.Position + bowlsPlace;
        Bowls.Order = ((Puppet)Owner).Order - 1;
    }

    protected override void OnDestroy() => Bowls.Destroy();

    /// <summary>Shows how many of the meals it has had, and trots off.</summary>
    private IEnumerator<Wait> Leave(int meals, int goal)
    {
        var stray = (PetFigure)Owner;
        SetInteractionState(false);
        // Also if the house is hidden meanwhile.
        After(HeartSeconds + WalkSeconds, () => Owner.Active = false);
        Owner.Children.OfType<Balloon>().First().Active = false;
        var hearts = new Group("Hearts") { Shines = true, Order = int.MaxValue, Position = stray.Crown };
        for (var meal = 0; meal < goal; meal++)
        {
            hearts.Add(new Sprite(Pictures.Icon("heart"), meal < meals ? "Heart" : "Pale heart")
            {
                Scale = new(HeartSize),
                Position = new((meal - goal / 2f) * HeartSize * 1.1f, HeartSize),
                Opacity = meal < meals ? 1 : 0.55f,
                Look = meal < meals ? SpriteLook.Plain : SpriteLook.Grey,
            });
        }
        Owner.Add(hearts);
        hearts.MoveTo(hearts.Position + new Vector2(0, 0.3f), HeartSeconds);
        yield return Wait.Seconds(HeartSeconds);
        hearts.Destroy();
        stray.Facing = Facing.FrontLeft;
        stray.Posture = PetFigure.FirstStep;
        stray.MoveTo(stray.Position + wayHome, WalkSeconds).Ease(Ease.Linear);
    }
}
