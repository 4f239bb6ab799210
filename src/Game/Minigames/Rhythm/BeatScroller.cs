using Marivel.Look.Kit;

namespace Marivel.Game.Minigames;

/// <summary>Runs from the right to a ring at the left, in every language.</summary>
internal sealed class BeatScroller : Panel
{
    private const float RingX = 232, Breath = 0.08f;

    private readonly SceneObject track = new("Track") { Active = false };
    private readonly Sprite ring = new(BeatPlates.Ring, "Ring") { Touchable = false };
    private readonly Burst sparks = new(BeatPlates.Spark, "Sparks") { Count = 18, Life = 0.45f, Speed = 3.6f, Fall = 5, Width = 0.3f, Size = (1.1f, 0.3f), Touchable = false };

    public BeatScroller()
        : base("BeatScroller")
    {
        Skin = BeatPlates.Staff;
        Height = 144;
        BlocksTouches = false;
        Add(new Diorama(ring, track, sparks) { Place = Place.Left(RingX), Width = 0, Height = 0, Zoom = BeatPlates.Zoom });
    }

    /// <summary>Units a second.</summary>
    public float BeatTempo { get; private set; }

    public IReadOnlyList<Note> Notes { get; private set; } = [];

    public void Write(BeatSheet sheet)
    {
        BeatTempo = sheet.Tempo / 30;
        Notes = [.. sheet.Read().Select(note => new Note(note.Type, note.Seconds) { Position = new Vector2(note.Seconds * BeatTempo, 0) })];
        foreach (var note in Notes)
            track.Add(note);
    }

    /// <summary>The notes begin to come.</summary>
    public void Play() => track.Active = true;

    /// <summary>Puts the notes where they belong at this time of the song.</summary>
    public void Show(double seconds)
    {
        track.Position = new Vector2((float)-seconds * BeatTempo, 0);
        var beat = (float)(seconds * BeatTempo / 2 % 1);
        ring.Scale = new Vector2(1 + Breath * (1 - beat) * (1 - beat));
    }

    /// <summary>Any press is seen, whether it hits or not.</summary>
    public void Tap() => ring.Punch(-0.12f, 0.2f);

    public void Spark(SKColor colour)
    {
        sparks.Color = colour;
        sparks.Play();
    }
}

/// <summary>One note on the track.</summary>
internal sealed class Note : Sprite
{
    private const float LeaveSeconds = 0.3f;

    public Note(NoteType type, float seconds)
        : base(type == NoteType.Left ? BeatPlates.Heart : BeatPlates.Star, "Note")
    {
        Type = type;
        Seconds = seconds;
        Touchable = false;
    }

    public NoteType Type { get; }

    /// <summary>When it is in the ring.</summary>
    public float Seconds { get; }

    public void Hit() => Active = false;

    public void Miss()
    {
        Color = Palette.Silver;
        this.MoveTo(Position + new Vector2(0, -0.5f), LeaveSeconds).Ease(Ease.InCubic);
        this.FadeTo(0, LeaveSeconds).Then(() => Active = false);
    }
}
