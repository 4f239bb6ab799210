using Marivel.Game.Dialogue;
using Marivel.Look.Kit;

namespace Marivel.Game.Dates;

/// <summary>While the partner invites, a photo of the place develops beside them. It is taken of the place itself, which is loaded by then but not yet seen.</summary>
internal sealed class InvitationPhoto(DateManager dates) : Component
{
    private const int AboveSpeech = 11;
    private const float Shape = 16 / 10f, Height = 440, ComeSeconds = 0.4f;

    /// <summary>A whole room, or the couple in the open with what is above them.</summary>
    private const float RoomSize = 3, ViewSize = 2.6f;

    /// <summary>How large it is while it makes way for answers.</summary>
    private const float Aside = 0.62f, MoveSeconds = 0.35f;

    /// <summary>Where it lies, and what the partner and the answers take of the window's width.</summary>
    private const float Beside = 72, Above = 56, Partner = 730, Answers = 520;

    /// <summary>Everybody there looks up as the partner begins to speak, with their eyes shut for a moment.</summary>
    private const float LookUpSeconds = 0.3f;

    /// <summary>A pink one, aslant.</summary>
    private const uint Tape = 21;

    private static readonly Vector2 room = new(0, 2.8f), view = new(0, 3.7f);
    private static readonly IReadOnlySet<SortingLayer> stage = new HashSet<SortingLayer> { SortingLayer.Stage };

    private readonly Canvas table = new("Invitation") { Layer = SortingLayer.OverUI, Order = AboveSpeech, Active = false, BlocksTouches = false };
    private readonly Camera camera = new("InvitationCamera") { Layers = stage, Background = new SKColor(0x93, 0x76, 0xBE) };
    private Photo? photo;
    private Routine? taking;
    private float aside;

    /// <summary>Lays the photo beside whoever speaks, until they have said what they wanted to.</summary>
    public void Lay(EventRoomData place, ZellFlowchart talk)
    {
        Clear();
        (camera.Position, camera.Size) = place.Outdoors is null ? (room, RoomSize) : (view, ViewSize);
        photo = new Photo(Shape, Height) { Place = Place.TopRight(Beside, Above), Pivot = Screen.RightToLeft ? Vector2.Zero : Vector2.UnitX, BlocksTouches = false }.Taped(Tape);
        photo.Write(L(place.CaptionKey));
        table.Add(photo);
        photo.Add(new Follow<bool>(static () => ZellMenuDialog.IsAnyOpen, MakeWay));
        table.Active = true;
        photo.Opacity = 0;
        photo.FadeTo(1, ComeSeconds);
        taking = Start(Take(place, talk));
    }

    protected override void OnCreate()
    {
        Scenes.Add(table);
        Owner.Add(camera);
    }

    /// <summary>Answers take the side where it lay; where there's room between them and the partner, it moves there as it is.</summary>
    private void MakeWay(bool hasAnswers)
    {
        var (lying, free) = (photo!, Screen.Size.X - Partner - Answers);
        var size = free / lying.Width!.Value;
        lying.ScaleTo(!hasAnswers ? 1 : size > Aside ? Math.Min(1, size) : Aside, MoveSeconds);
        var (from, to) = (aside, hasAnswers && size > Aside ? Answers - Beside : 0);
        lying.Count(0, 1, MoveSeconds, part => lying.Place = Place.TopRight(Beside + (aside = from + (to - from) * part), Above));
    }

    private void Clear()
    {
        aside = 0;
        taking?.Stop();
        photo?.Print.Show(null);
        photo?.Destroy();
        photo = null;
        table.Active = false;
    }

    /// <summary>Its windows show its own hour, whatever time it is at home.</summary>
    private SKImage Photograph(EventRoomData place, SKSizeI pixels)
    {
        using var then = place.Hour is { } own ? new OtherHour(own) : null;
        return camera.Photograph(pixels);
    }

    private IEnumerator<Wait> Take(EventRoomData place, ZellFlowchart talk)
    {
        var print = photo!.Print;
        yield return Wait.Seconds(LookUpSeconds);
        yield return Wait.Until(() => !talk.IsTalking || camera.IsReady(print.Pixels));
        if (talk.IsTalking)
        {
            print.Show(Photograph(place, print.Pixels));
            print.Develop();
            Zell.AudioManager.PlaySoundOneShotByName("CAMERA_SHUTTER");
            yield return Wait.Until(() => !talk.IsTalking);
        }
        if (!dates.IsEventRoomLoaded)
            dates.PutOff(place);
        Clear();
    }
}
