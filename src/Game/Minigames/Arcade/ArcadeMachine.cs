using Marivel.Game.House;
using Marivel.Game.Narrative;
using Marivel.Look.Kit;

namespace Marivel.Game.Minigames;

/// <summary>Puts the machine up on the lawn once the couple has heard it.</summary>
internal sealed class ArcadeMachinePart() : ScenePart(static () =>
{
    var watch = new SceneObject("ArcadeMachine");
    return watch.With(new Follow<bool>(static () => MinigamesManager.HasMachine, static hasMachine =>
    {
        if (hasMachine && MarivelGameManager.House is { } house)
            house.Outside.Background.Add(ArcadeMachine.Make());
    }));
});

/// <summary>The machine beside the house, whose screen plays by itself. A balloon tells of the tokens.</summary>
internal static class ArcadeMachine
{
    private const int Order = -1390;

    /// <summary>By the left wall, where it hides neither room nor bar.</summary>
    public static Vector2 Place { get; } = Outside.OnLawn(-2.2f, 13.5f);

    /// <summary>Its top, from its foot.</summary>
    public static Vector2 Head { get; } = new(-0.35f, 2.1f);

    /// <summary>Whether a new player is shown the way there.</summary>
    public static bool IsPointedAt => MinigamesManager.HasMachine && !TutorialManager.Finished(TutorialKeys.ExtendedTutorial_Minigames) && !Zell.PopUp.IsInTheWay;

    public static SceneObject Make()
    {
        var cabinet = new Furnishing("honey-arcade") { Order = Order };
        var machine = new SceneObject("Machine") { Children = { cabinet, Screen() } };
        // Whoever points at its top still means it while it nods.
        var standing = HitArea.Like(cabinet.Body, static () => default);
        standing.Order = Order;
        var balloon = Balloon();
        return new SceneObject("Arcade") { Position = Place, Children = { machine, standing, balloon } }.With(
            new ArcadeMachineInteractionController(machine),
            new Follow<bool>(static () => IsPointedAt, isPointedAt => balloon.Active = !isPointedAt));
    }

    /// <summary>A heart hops over the screen, and rests as long.</summary>
    private static Sprite Screen()
    {
        var player = new Sprite(Pictures.Icon("heart")) { Order = Order + 10, Scale = new Vector2(0.13f), Touchable = false };
        return player.With(new Animator { Clips = [new Clip("play", 6, part => player.Position = Along(Math.Min(1, 2 * part))) { Loops = true }] });

        // The screen leans to the lower left.
        static Vector2 Along(float part)
        {
            var along = 0.26f * MathF.Sin(part * MathF.Tau);
            return new Vector2(-0.3f + along, 1.24f - 0.44f * along + 0.15f * MathF.Abs(MathF.Sin(part * 6 * MathF.PI)));
        }
    }

    private static Balloon Balloon()
    {
        var time = new WorldText(new Label(style: Letters.Title(30))) { Position = new Vector2(0, 0.16f), Order = 2, Touchable = false };
        var countdown = new Countdown(left => time.Label.Text = MarivelGameManager.GetRemainingTimeForSpan(left), static () => { });
        var balloon = new Balloon { Position = Head, Order = Order + 20, Children = { time.With(countdown) } };
        return balloon.With(new Follow<bool>(static () => ArcadeTokens.Held > 0, hasTokens =>
        {
            balloon.Icon = hasTokens ? "token" : "clock";
            time.Active = !hasTokens;
            countdown.Restart(ArcadeTokens.Next);
        }));
    }
}
