namespace Marivel.Game.House;

/// <summary>A room to look at, where nobody lives.</summary>
public sealed class ModelRoom() : NRoomBase(RoomGrid.House)
{
    /// <summary>From its front corner to the top of its walls.</summary>
    public const float High = 5.75f;

    /// <summary>With its walls, its floor and a little air around them.</summary>
    private static readonly Vector2 whole = new(7.8f, 6.6f);

    /// <summary>A furnished room as a part of screens, as large as its place allows.</summary>
    public static Diorama Picture(NRoomLayout layout)
    {
        var picture = Picture(layout, 0);
        picture.Shows = whole;
        return picture;
    }

    /// <param name="zoom">Units of the screen for each of the house.</param>
    public static Diorama Picture(NRoomLayout layout, float zoom)
    {
        var model = new Group("Model");
        model.Add(new ModelRoom()).LoadLayout(layout);
        return new Diorama(model) { Zoom = zoom, Look = new Vector2(0, High / 2), BlocksTouches = false };
    }
}
