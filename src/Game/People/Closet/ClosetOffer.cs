namespace Marivel.Game.People;

/// <summary>Something that is offered beside the mirror of the closet. Deriving one is all it takes.</summary>
public abstract class ClosetOffer
{
    /// <param name="opened">Raised with the tab whenever its page is filled anew.</param>
    public abstract Control Make(Signal<ClothSelectionType> opened);
}
