using Marivel.Game.House;
using Marivel.Game.Narrative;
using Marivel.Look;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Memories;

/// <summary>The camera: a finder over the living house. What it frames is photographed for the album.</summary>
public sealed class PictureCameraController : ModalWithClosePopup
{
    internal const string Name = "PictureCamera";
    private const float FlashSeconds = 0.15f;

    /// <summary>How near the lens can come, and how near it is at first: half the height of what is seen.</summary>
    private const float Nearest = 2, Near = 2.6f;

    private readonly FinderZoom zoom;
    private ((Vector2 Place, float Size) View, (float Min, float Max) Limits)? before;
    private bool isTaking, isExposed;
    private Pane? pane;

    internal PictureCameraController()
    {
        CloseButton = new IconButton("close") { Name = "Close", Place = Place.TopRight(40, 40) };
        Shutter = new Button("Shutter")
        {
            Skin = Plates.Cushion(Style.Main, 100),
            Width = 200,
            Height = 200,
            Sound = null,
            Place = Place.Right(104),
            Children = { new Icon("camera", 120, Style.Main) { Place = Place.Middle(0, -4) } },
            OnClick = TakePicture,
        };
        zoom = new FinderZoom(Finder);
        var field = new Stack { Place = Place.Fill, RightToLeft = false, Children = { Finder } };
        var view = new Stack { Place = Place.Fill, Children = { field, zoom, Shutter, CloseButton, Flash } };
        new Stack { Place = Place.Fill, Children = { view } }.With(this, PopupMotion.Fading(view));
    }

    public MovePictureCamera Finder { get; } = new();

    public Button Shutter { get; }

    public ColorPlane Flash { get; } = new(Palette.Ivory, name: "Flash") { Place = Place.Fill, Opacity = 0, BlocksTouches = false };

    /// <summary>Everybody goes on living behind the lens.</summary>
    public override Surroundings? Surroundings { get; init; } = new() { Bars = Bars.None };

    /// <summary>Closes all windows for a clear view.</summary>
    public static void ShowCamera()
    {
        Zell.PopUp.CloseAllWithoutTriggeringAllClosedEvent();
        Zell.PopUp.Open<PictureCameraController>(Name);
    }

    /// <summary>One shot at a time.</summary>
    public void TakePicture()
    {
        if (isTaking)
            return;
        (isTaking, isExposed) = (true, false);
        Start(TakePictureCO());
    }

    /// <summary>The player's character is what most photos are about.</summary>
    public override void Open()
    {
        base.Open();
        if (MarivelGameManager.Camera is not { } camera)
            return;
        before = (camera.Goal, camera.FreeLimits);
        camera.FreeLimits = camera.FreeLimits with { Min = Nearest };
        if (MarivelGameManager.House?.SelectedRoom.Activities.MainCharacter is { } person)
            camera.Approach(person.WorldPosition + person.Crown / 2, Near);
    }

    public override void Close()
    {
        base.Close();
        if (before is not { } seen || MarivelGameManager.Camera is not { } camera)
            return;
        before = null;
        zoom.Stop();
        camera.FreeLimits = seen.Limits;
        camera.Approach(seen.View.Place, seen.View.Size);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Scenes.Add(pane = new Pane());
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        pane?.Destroy();
        ShowThoughts(true);
    }

    protected override void OnFrame()
    {
        Finder.FollowKeys();
        ShowThoughts(false);
        if (Controller?.Top == this && Pointer.WasHit(Key.Space))
            TakePicture();
    }

    /// <summary>Whoever has heard the shutter has the photo, too.</summary>
    protected override void OnQuit()
    {
        if (isTaking && !isExposed)
            Expose();
    }

    /// <summary>They aren't on the photo either. Those that are gone just now may come back later.</summary>
    private static void ShowThoughts(bool areSeen) => Scenes.FindAll<Balloon>(inactiveToo: areSeen).ForEach(each => each.Opacity = areSeen ? 1 : 0);

    private IEnumerator<Wait> TakePictureCO()
    {
        Zell.AudioManager.PlaySoundOneShotByName("CAMERA_SHUTTER");
        Flash.Opacity = 1;
        // The flash is seen before the work begins.
        yield return Wait.NextFrame;
        yield return Wait.NextFrame;
        Expose();
        Flash.FadeTo(0, FlashSeconds).Ease(Ease.Linear);
    }

    private void Expose()
    {
        isExposed = true;
        var taken = Device.Current.Clock.Now;
        var key = PhotoMemory.KeyFor(taken);
        using var picture = Photograph();
        SystemPicture.WriteTextureFile(key, picture, isWritten => OnWritten(isWritten ? PhotoMemory.Add(key, taken, WorldspaceCapture.Size) : null));
    }

    private void OnWritten(PhotoMemory? photo)
    {
        isTaking = false;
        if (photo is null)
        {
            Zell.PopUp.Open("DiskFullPopup");
            return;
        }
        Deeds.Done.Raise(Quest.TakePicture);
        if (IsAlive && Controller?.Top == this)
            DiaryBFDModalWithClosePopup.Show(photo);
    }

    private SKImage Photograph()
    {
        var (frame, eye) = (Finder.OnScreen, Camera.Main);
        return WorldspaceCapture.Capture(eye.HousePoint(new Vector2(frame.MidX, frame.MidY)), frame.Height / 2 / eye.Zoom);
    }
}

internal sealed class CameraWindow() : NamedPopup(PictureCameraController.Name, static () => new PictureCameraController().Owner);
