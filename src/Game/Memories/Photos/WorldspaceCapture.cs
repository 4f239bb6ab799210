using Marivel.Game.House;

namespace Marivel.Game.Memories;

/// <summary>Photographs the house with all that goes on in it. What people think of stays out of the picture, and nobody blinks.</summary>
public sealed class WorldspaceCapture : Component
{
    public static readonly SKSizeI Size = new(1024, 1024);

    /// <summary>Takes a picture of the selected room.</summary>
    /// <param name="onComplete">Gets the picture, which is the caller's, when this frame has been drawn.</param>
    public void CurrentRoomThumbnail(Action<SKImage> onComplete) => Start(CaptureRoom(onComplete));

    /// <param name="middle">What lies in the middle of the picture.</param>
    /// <param name="reach">How far it goes from there up and down, in units of the house.</param>
    public static SKImage Capture(Vector2 middle, float reach)
    {
        var balloons = Scenes.FindAll<Balloon>().FindAll(static each => each.Opacity > 0);
        balloons.ForEach(static each => each.Opacity = 0);
        Scenes.FindAll<Puppet>().ForEach(static each => each.OpenEyes());
        var picture = new Camera { Position = middle, Size = reach, Background = Camera.Main.Background }.Photograph(Size);
        balloons.ForEach(static each => each.Opacity = 1);
        return picture;
    }

    private static IEnumerator<Wait> CaptureRoom(Action<SKImage> onComplete)
    {
        yield return Wait.NextFrame;
        if (MarivelGameManager.House is not { SelectedRoom.Owner: var room })
            yield break;
        var (middle, reach) = HousePlan.OneRoom;
        onComplete(Capture(room.WorldPosition + middle, reach));
    }
}

internal sealed class CapturePart() : ScenePart(static () => new SceneObject("WorldspaceCapture").With(new WorldspaceCapture()));

public static class CaptureAccess
{
    extension(MarivelGameManager)
    {
        public static WorldspaceCapture WorldspaceCapture => One.Of<WorldspaceCapture>()!;
    }
}
