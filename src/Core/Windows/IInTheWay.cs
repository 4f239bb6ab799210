namespace Marivel.Core;

/// <summary>Something that has the player's whole attention while it is in the scene, such as a talk: no window opens by itself, and the back key is its own.</summary>
public interface IInTheWay
{
    bool IsInTheWay => true;
}
