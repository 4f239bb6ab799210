namespace Marivel.Host;

/// <summary>A surface for other controls. Touches don't go through it.</summary>
public class Panel(string? name = null) : Piece(name)
{
    protected override Skin DefaultSkin => Skins.Current.Panel;
}
