using Marivel.Game.People;

namespace Marivel.Game.Dialogue;

/// <summary>What happens on the stage beside what is said.</summary>
public sealed partial class Theatre
{
    private const float FallSeconds = 0.7f, BowSeconds = 2.8f, ReadSeconds = 5.5f, StrollSeconds = 5.5f, DoubleClickSeconds = 0.5f;
    private const int Flowers = 18, Bows = 2;

    /// <summary>What the couple takes of the first row, at both its ends.</summary>
    private const float CoupleSeats = 3.4f;

    /// <summary>The pet wants to know what the fuss is about. Nobody remembers their lines meanwhile.</summary>
    internal IEnumerator<Wait> StrollPet()
    {
        if (Owner.Find<NWispActorPetActivityController>() is not { } pet)
            yield break;
        var (from, to) = (frame.Left - 0.5f, frame.Right + 0.5f);
        pet.Owner.Position = new Vector2(from, -0.06f);
        // It passes before everybody's shoes, but comes and goes behind the wings.
        ((PetFigure)pet.Owner).Order = PlayStage.BeforePeople - 1;
        ((PetFigure)pet.Owner).Facing = Facing.FrontRight;
        ((PetFigure)pet.Owner).Posture = PetFigure.FirstStep;
        pet.Owner.MoveTo(new Vector2(to, -0.06f), StrollSeconds).Ease(Ease.Linear);
        Zell.AudioManager.PlaySoundOneShotByName(pet.PetType == PetType.Dog ? "Dog" : "Cat");
        foreach (var actor in actors)
            actor.ListenTo(frame.Left);
        yield return Wait.Seconds(StrollSeconds / 3);
    }

    /// <summary>Title and cast, until they can be read or the player goes on. The second click of those who clicked the welcome away is none.</summary>
    internal IEnumerator<Wait> ShowProgramme()
    {
        var (wait, guard) = (new Interval(), new TapGuard(DoubleClickSeconds));
        var popup = Zell.PopUp.GetPopup<NotificationPopup>(Programme.Name)!;
        Zell.PopUp.PresentNavigationItem(popup);
        popup.Configure(new NotificationData(Programme.Cast(actors.Select(static actor => actor.Actor.Data!)), null, ReadSeconds, wait, StoryAlertOpenMode.waitToAutoClose));
        guard.Begin();
        yield return Wait.Until(() => wait.IsOver || ((Pointer.WentDown || Pointer.WasHit(Key.Space) || Pointer.WasHit(Key.Enter)) && guard.Accepts()));
        yield return Wait.Until(() => !popup.Animating);
        Zell.PopUp.PopPresentedNavigationItem();
    }

    /// <summary>Falls and rises. Behind it all come together for the bow. The story is told: all have met the player now, whatever happens next.</summary>
    internal IEnumerator<Wait> ShowCurtain(float seconds)
    {
        isTold = true;
        foreach (var speaker in actors.Select(static actor => actor.Actor.Character!.Speaker))
            SaveManager.SetPersistentVariable("Friendship", speaker, SaveManager.GetPersistentVariable("Friendship", speaker, 0) + 1);
        SaveManager.Serialize();
        var curtain = Zell.PopUp.GetPopup<CurtainObject>(StageCurtain.Name)!;
        Zell.PopUp.PresentNavigationItem(curtain);
        curtain.EnterExitOnTime(seconds);
        yield return Wait.Seconds(FallSeconds);
        Speaker = null;
        stage.Light(null);
        Look(null);
        foreach (var (i, actor) in actors.Index())
            actor.LineUp((i + 1f) / (actors.Count + 1));
        yield return Wait.Seconds(seconds);
        Zell.PopUp.PopPresentedNavigationItem();
    }

    internal IEnumerator<Wait> TakeBow()
    {
        var audience = new Audience(MathF.Max(0, frame.Width - CoupleSeats)) { Position = new Vector2(0, frame.Top - 1) };
        Owner.Add(audience);
        audience.MoveTo(audience.Position + Vector2.UnitY, 0.5f).Ease(Ease.OutCubic);
        audience.Applaud();
        Owner.ThrowFlowers(Flowers);
        Zell.AudioManager.PlaySoundOneShotByName("Applause");
        for (var seconds = 0f; seconds < BowSeconds; seconds += Time.Delta)
        {
            foreach (var actor in actors)
                actor.Bow((1 - MathF.Cos(seconds / BowSeconds * Bows * MathF.Tau)) / 2);
            yield return Wait.NextFrame;
        }
        foreach (var actor in actors)
            actor.Rest();
        audience.MoveTo(audience.Position - Vector2.UnitY, 0.5f).Then(audience.Destroy);
        IsOver = true;
    }

    private sealed class Interval : IPopupHandler
    {
        public bool IsOver { get; private set; }

        public void OnPopupFinish() => IsOver = true;
    }
}
