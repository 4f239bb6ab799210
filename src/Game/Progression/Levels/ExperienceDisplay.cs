using Marivel.Game.Items;
using Marivel.Game.Narrative;

namespace Marivel.Game.Progression;

/// <summary>Lets a twin of the level's pin slide in for a moment where experience is gained while the pin itself is out of sight.</summary>
internal sealed class ExperienceDisplay : Component
{
    private const float SlideSeconds = 0.35f, StaySeconds = 2.2f;
    private const int AbovePopups = 30, Stars = 5;

    private static readonly Vector2 hidden = new(0, -480);

    /// <summary>Right of the window's title.</summary>
    private static readonly Place onAwning = new(new(0.5f), new(0.5f), Vector2.Zero, new(360, -492));

    private Delay? leaving;

    private ExperienceDisplay() => new Canvas("Experience") { Order = AbovePopups, Children = { Twin } }.Add(this);

    public LevelPin Twin { get; } = new("Gain") { Place = Place.TopLeft(40, 48), Position = hidden, Opacity = 0, BlocksTouches = false, IsForPointers = true };

    /// <summary>The house's bars and the list of quests have a meter of their own.</summary>
    private static bool IsMeterInSight =>
        Zell.PopUp.Top is QuestsPopup || (Zell.PopUp.Around.Bars >= Bars.Top && TutorialManager.Finished(TutorialKeys.TutorialEnded));

    public static Canvas Make() => (Canvas)new ExperienceDisplay().Owner;

    protected override void OnEnable()
    {
        LevelProgression.OnExperienceUp.Add(DisplayExperience);
        LevelProgression.OnLevelUp.Add(DisplayExperience);
        Zell.PopUp.OnSurroundingsChanged.Add(MakeRoom);
    }

    protected override void OnDisable()
    {
        LevelProgression.OnExperienceUp.Remove(DisplayExperience);
        LevelProgression.OnLevelUp.Remove(DisplayExperience);
        Zell.PopUp.OnSurroundingsChanged.Remove(MakeRoom);
    }

    private void DisplayExperience(int amount)
    {
        if (IsMeterInSight)
            return;
        MakeRoom(Zell.PopUp.Around);
        Slide(Vector2.Zero).Ease(Ease.OutBack);
        Zell.AudioManager.PlaySoundOneShotByName("Coin_1");
        Zell.ParticleController.SpawnBunch(Stars, Owner.WorldPosition, Zell.ParticleController.ParticleSprites[2], Twin, 0.05f);
        leaving?.Cancel();
        leaving = After(StaySeconds, () => Slide(hidden).Ease(Ease.InQuad));
    }

    /// <summary>What the player owns may lie at the pin's place.</summary>
    private void MakeRoom(Surroundings around) => Twin.Place = around.Bars switch
    {
        Bars.Awning => onAwning,
        Bars.Currencies => Place.TopLeft(40, 152),
        _ => Place.TopLeft(40, 48),
    };

    private Tween Slide(Vector2 to)
    {
        var from = Twin.Position;
        return Owner.Count(0, 1, SlideSeconds, part =>
        {
            Twin.Position = Vector2.Lerp(from, to, part);
            // In a tall window there is still something to see above the awning.
            Twin.Opacity = Math.Clamp(1 - Twin.Position.Y / hidden.Y, 0, 1);
        });
    }
}

internal sealed class ExperiencePart() : ScenePart(ExperienceDisplay.Make);
