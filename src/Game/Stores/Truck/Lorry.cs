using Marivel.Game.Narrative;
using Marivel.Game.People;
using Marivel.Look.People;

namespace Marivel.Game.Stores;

/// <summary>The lorry at the roadside, with Kai on its roof. It drives the way one reads.</summary>
internal sealed class Lorry : Group
{
    /// <summary>Larger against the furniture, so that its bed takes six by three cells.</summary>
    private const float Enlarged = 4 / 3f;

    private const float ShrinkSeconds = 0.5f, SpringSeconds = 0.45f, ShakeSeconds = 0.5f;

    private readonly Figure kai = new(CharactersAssetRecord.GetCharacter("Kai")!.Resident!.Person) { Pose = PoseSet.Find("HandOnHip")!, Order = 3 };
    private readonly int view = Screen.RightToLeft ? 0 : 3;

    public Lorry()
        : base("Lorry")
    {
        Bed = new TruckRoomController(Screen.RightToLeft ? new Cell(2, 5) : new Cell(5, 2));
        foreach (var (part, order) in new[] { ("lorry-back", 0), ("lorry-cab", 2) })
        {
            Add(new Sprite(Pictures.Find($"{part}-{view}-shadow"), "Shadow") { Scale = new Vector2(Enlarged), Order = -1, Touchable = false });
            Add(new Sprite(Pictures.Find($"{part}-{view}"), part) { Scale = new Vector2(Enlarged), Order = order, Touchable = false });
        }
        Add(new Headlights(Screen.RightToLeft) { Scale = new Vector2(Enlarged) });
        Add(new Group("Bed") { Position = At(2.24f, 0.34f, 0.83f), Order = 1 }.With(Bed));
        kai.Position = At(1.15f, 1.5f, 2.36f);
        Add(kai);
        Bed.OnFull.Add(Refuse);
        this.With(new RoadsideLight());
    }

    public TruckRoomController Bed { get; }

    /// <summary>Arrives with a bounce.</summary>
    public void Appear()
    {
        Scale = Vector2.Zero;
        this.ScaleTo(1, 0.75f).Ease(Ease.OutBounce);
    }

    /// <summary>Gives way under what has landed on it.</summary>
    /// <param name="after">Seconds until then.</param>
    public void Spring(float after) => this.Punch(new Vector2(0.008f, -0.03f), SpringSeconds).After(after);

    /// <summary>Everything on it shrinks away, Kai waves, and off they go.</summary>
    public void DriveOff(float seconds)
    {
        kai.Pose = PoseSet.Find("Wave")!;
        Bed.EnableEditMode(false);
        foreach (var piece in Bed.Pieces)
            piece.Owner.ScaleTo(0, ShrinkSeconds).Ease(Ease.InBack);
        var way = RoomOrder.Place(-24, 0);
        this.MoveTo(Position + (Screen.RightToLeft ? way with { X = -way.X } : way), seconds - ShrinkSeconds).Ease(Ease.InQuad).After(ShrinkSeconds);
    }

    /// <summary>Honks and shakes: it is full.</summary>
    private void Refuse()
    {
        Zell.AudioManager.PlaySoundOneShotByName("Horn");
        this.FinishTweens();
        var place = Position;
        this.Count(1, 0, ShakeSeconds, left => Position = place + new Vector2(0.07f * left * MathF.Sin(left * 8 * MathF.PI), 0)).Ease(Ease.Linear);
    }

    /// <param name="along">From the bumper, in cells of the lorry.</param>
    private static Vector2 At(float along, float across, float height) =>
        Enlarged * ((Screen.RightToLeft ? RoomOrder.Place(across, along) : RoomOrder.Place(along, across)) + new Vector2(0, height * Look.Drawing.Iso.Rise));
}
