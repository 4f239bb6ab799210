using Marivel.Game.Narrative;

namespace Marivel.Game.Dialogue;

internal sealed class PlainTap() : TapAnswer<NInteractionController>;

internal sealed class SimpleTap() : TapAnswer<CharacterInteractionController>;

internal sealed class TapOnSomebody() : TapAnswer<WispCharacterInteractionController>;

internal sealed class TapOnSeller() : TapAnswer<BuyRoomInteractionController>;

internal sealed class TapOnStray() : TapAnswer<RandomStreetPetInteractionController>(RandomStreetPetInteractionController.MakeFigure);
