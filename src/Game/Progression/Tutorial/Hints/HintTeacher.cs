using Marivel.Game.Dialogue;
using Marivel.Game.Narrative;
using Marivel.Game.People;

namespace Marivel.Game.Progression;

/// <summary>Lets the partner explain what is new, one thing a day at most. What the player has found alone is never explained.</summary>
internal sealed class HintTeacher : Component
{
    /// <summary>How long nothing may have been in the way: all that is announced comes first.</summary>
    private const float Quiet = 2 * Announcements.Breath;

    private static readonly DayWait wait = DayWait.Since(PersistentVariable.Of("Dates", "LastHint", default(DateTime)));

    private float quiet;

    /// <summary>Whoever is shown the way somewhere, or is looking around, isn't called elsewhere, and what is said in passing is heard out.</summary>
    private static bool IsFree => PopupNavigationController.IsPlayerThere && !Zell.PopUp.IsInTheWay && Announcements.AreOver && !Announcements.IsYearBeginning
        && !Pointer.WentDown && !ZellSayDialog.IsBeingRead && !TutorialManager.AnyTriggered() && One.Of<MarivelTutorialController>() is not { Shown: not null };

    /// <summary>Whoever clicks on what is said wants to hear the rest.</summary>
    private static bool IsReadingOn => Pointer.Hit?.FindAbove<ZellSayDialog>() is { IsInTheWay: false };

    private IEnumerable<HintStep> Hints => Owner.FindAll<HintStep>().Where(static hint => !hint.Block.Finished);

    /// <summary>Explains it now, also to those who know it.</summary>
    public void Explain(TutorialKeys key)
    {
        TutorialManager.Reset(key);
        if (!Owner.FindAll<HintStep>().Exists(hint => hint.Key == key))
            Add(All().First(hint => hint.Key == key));
        TutorialManager.Trigger(key);
    }

    /// <summary>In the order in which they have their turn. A level that was reached just now is spoken of before anything that can wait.</summary>
    public static IReadOnlyList<HintStep> All() =>
    [
        new LevelUpExtendedTutorialBlock(), new ClaimQuestExtendedTutorialBlock(), new OpenPartnerLootboxExtendedTutorialBlock(),
        new BuyPremiumLootboxExtendedTutorialBlock(), new BuyANewRoomExtendedTutorialBlock(), new BuyPetBedExtendedTutorialBlock(), new RefreshShopExtendedTutorialBlock(),
        new ExtendedEndedTutorialBlock(), new ShowTaskListTutorialBlock(), new OpenMomentListTutorialBlock(), new BuyItemFromAmazingStoreTutorialBlock(),
        new BuyClothesExtendedTutorialBlock(),
    ];

    protected override void OnCreate()
    {
        foreach (var hint in All())
            Add(hint);
    }

    private void Add(HintStep hint) => Owner.Add(new SceneObject(hint.GetType().Name).With(hint));

    protected override void OnFrame()
    {
        if (Hints.FirstOrDefault(static hint => hint.Block.Triggered) is { } running)
        {
            if (!running.KeepsOn && ((Pointer.WentDown && !IsReadingOn) || Zell.PopUp.IsAnyPopupOpen()))
                running.BreakOff();
            return;
        }
        quiet = IsFree ? quiet + Time.Delta : 0;
        if (quiet < Quiet || !MarivelTutorialController.Finished)
            return;
        quiet = 0;
        foreach (var known in Hints.Where(static hint => hint.IsKnown).ToArray())
            known.End();
        if (Couple.IsPartnerAsleep)
            return;
        if (Hints.FirstOrDefault(static hint => hint.IsTime && (hint.IsAwaited || wait.IsOver)) is not { } next)
            return;
        wait.Begin();
        TutorialManager.Trigger(next.Key);
    }

    private sealed class Variables() : SaveFamily(static () =>
    [
        new("Dates", "LastHint", PersistentTypeData.TypeData.DateTime),
        new("Tutorial", "PetBedHinted", PersistentTypeData.TypeData.Bool),
    ]);
}

internal sealed class HintsPart() : ScenePart(static () => new SceneObject("Hints").With(new HintTeacher()));
