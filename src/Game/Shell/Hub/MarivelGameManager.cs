using Marivel.Game.House;
using Marivel.Game.Narrative;
using Marivel.Game.Online;
using Marivel.Game.Progression;
using Marivel.Game.Stores;

namespace Marivel.Game.Shell;

/// <summary>The hub of the main scene: sets the house going, hands out its managers and the player's counters.</summary>
public sealed partial class MarivelGameManager : Component
{
    private static readonly PerRun<TapGuard> tapGuard = new(static () => new TapGuard());

    public static MarivelGameManager? Instance => One.Of<MarivelGameManager>();

    public static HouseController? House => One.Of<HouseController>();

    /// <summary>Shows furniture sets while the house is hidden; off until a store needs it.</summary>
    public static NShowroomDisplay? ShowroomDisplay => One.Of<NShowroomDisplay>();

    /// <summary>The camera that looks at the house.</summary>
    public static WispCameraController? Camera => One.Of<WispCameraController>();

    public static UICurrencyController CurrencyController => One.Of<UICurrencyController>()!;

    public static TopLayoutController TopController => One.Of<TopLayoutController>()!;

    public static BottomLayoutController BottomController => One.Of<BottomLayoutController>()!;

    public static BackgroundLayoutController BackgroundController => One.Of<BackgroundLayoutController>()!;

    public static WispStartFlowManager? StartFlowManager => One.Of<WispStartFlowManager>();

    /// <summary>What stands around the house, such as the kennel and the letter box; shown once the player knows the house.</summary>
    public static SceneObject? WorldElements => Instance?.WorldObjects;

    /// <summary>The scenery behind the house.</summary>
    public static SceneObject? Background => Instance?.BehindHouse;

    /// <summary>The scenery in front of the house.</summary>
    public static SceneObject? Foreground => WorldElements;

    public static CurtainAnimated? Curtain => Instance?.ReloadCurtain;

    public static CurtainAnimated? ElevatorCurtain => Instance?.LiftCurtain;

    /// <summary>The guard that all buttons of both bars share.</summary>
    public static TapGuard WaitToUIControllers => tapGuard.Value;

    public SceneObject? WorldObjects { get; init; }

    public SceneObject? BehindHouse { get; init; }

    public CurtainAnimated? ReloadCurtain { get; init; }

    public CurtainAnimated? LiftCurtain { get; init; }

    /// <summary>What becomes of characters whose activity is missing: one that always exists, by name or kind of pet.</summary>
    public static IReadOnlyDictionary<string, int> CharacterFallbacks { get; } =
        new Dictionary<string, int> { ["MainCharacter"] = 1050, ["MainPartner"] = 1051, ["Cat"] = 1052, ["Dog"] = 1068 }.AsReadOnly();

    internal static bool IsWorldKnown => TutorialManager.Finished(TutorialKeys.UnlockPetMoment) || IsTutorialFinished;

    private static bool IsTutorialFinished => TutorialManager.Finished(TutorialKeys.TutorialEnded);
}
