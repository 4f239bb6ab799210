/*
 * Numbers the tutorial steps and declares the saved Bool variables, one per step and state, in
 * which TutorialBlock keeps whether a step runs or is done.
 */
using static Marivel.Core.PersistentTypeData;

namespace Marivel.Game.Narrative;

/// <summary>The steps in which the game is taught. The numbers are part of what is saved.</summary>
public enum TutorialKeys
{
    /// <summary>
    /// Stands for no step: a block that names it as its predecessor can start without one, and no
    /// variables are declared for it.
    /// </summary>
    None = 0,
    CharacterSelection = 7359,
    BoxOpening = 5756,
    ItemsPlacement = 9662,
    BedOrder = 9571,
    BedPlacement = 3195,
    FirstPartnerLootBox = 7473,
    UnlockPetMoment = 5241,
    BuyCloths = 6509,
    ShowTaskList = 5534,
    TutorialEnded = 5922,
    ExtendedTutorial_ClaimQuestReward = 7947,
    ExtendedTutorial_BuyPedBed = 7266,
    ExtendedTutorial_ChangeClothes = 5965,
    ExtendedTutorial_LevelUp = 4803,
    ExtendedTutorial_RefreshShop = 3602,
    ExtendedTutorial_CleanUpRoom = 9719,
    ExtendedTutorial_OpenPartnerLootbox = 8594,
    ExtendedTutorial_BuyClothes = 4021,
    ExtendedTutorial_BuyPremiumLootbox = 5759,
    ExtendedTutorial_CreateAMemory = 7938,
    ExtendedTutorial_BuyANewRoom = 1711,
    ExtendedTutorial_BuyItemFromStore = 2950,
    ExtendedTutorial_ExtendedEnded = 4405,
    ExtendedTutorial_Minigames = 5983,
}

/// <summary>
/// BoxOpening, for example, gets Triggered_5756 and Finished_5756, the names TutorialBlock builds
/// from state and Id to find its flags. Renaming a state or changing a number would leave saved
/// progress under the old name.
/// </summary>
internal sealed class TutorialVariables() : SaveFamily(() =>
    from key in Enum.GetValues<TutorialKeys>()
    where key != TutorialKeys.None
    from state in Enum.GetValues<TutorialBlockStateType>()
    select new VariableBase("Tutorial", $"{state}_{(int)key}", TypeData.Bool, owner: VarOwner.Tutorial, description: $"{state} {(int)key}"));
