using Marivel.Game.People;

namespace Marivel.Game.Memories;

/// <summary>How a memory is arranged before it is photographed.</summary>
/// <param name="UniqueId">The name of its file in data/Moments.</param>
public sealed record CustomizedMomentData(string UniqueId, NMomentLayout Layout)
{
    public const string Folder = "Moments/";

    /// <summary>When it may come by itself. With a window it belongs to a season.</summary>
    public NDateModifier RequiredDateModifier { get; init; } = new();
}

public sealed record NMomentLayout
{
    public required FilterData Background { get; init; }

    /// <summary>Who is there.</summary>
    public IReadOnlyList<CharacterActivityData> CharacterActivities { get; init; } = [];

    /// <summary>Pieces of the room that would stand in the way.</summary>
    public IReadOnlyList<string> CarriedOut { get; init; } = [];

    /// <summary>What else there is.</summary>
    public IReadOnlyList<FilterData> Filters { get; init; } = [];

    /// <summary>Which kind of pet comes if the player has several; only the first counts.</summary>
    public IReadOnlyList<PetType> PreferredPetTypes { get; init; } = [];
}

/// <summary>The numbers are part of what is authored.</summary>
public enum FilterType
{
    /// <summary>A picture or an icon.</summary>
    Sprite = 0,

    /// <summary>A piece of furniture.</summary>
    PlaceableItemData = 4,
}

/// <summary>A place to be, or something in it.</summary>
public sealed record FilterData
{
    public FilterType FilterType { get; init; }

    /// <summary>Of a background: the path of a furnished room, a place's picture, "garden" or "home". Otherwise the picture's or the piece's name.</summary>
    public required string FilterID { get; init; }

    /// <summary>In cells from the front corner. Of a background: what lies in the middle of the picture.</summary>
    public Vector2 Position { get; init; }

    /// <summary>Of a background: how many cells the picture is wide.</summary>
    public float Width { get; init; } = 5;

    public int View { get; init; }

    /// <summary>Of a room: what its windows show. Rooms look their best whenever the picture is taken.</summary>
    public float Hour { get; init; } = 11;

    /// <summary>Of a background: the light there. In the garden it is that of today.</summary>
    public SKColor Color { get; init; } = SKColors.White;

    /// <summary>Of a place outdoors that was painted by day: whether the light of the hour falls on it.</summary>
    public bool IsUnderTodaysSky { get; init; }

    /// <summary>What must hold for it to be there, as dialogues put it; always there if empty.</summary>
    public string If { get; init; } = "";
}

/// <summary>Somebody on the stage.</summary>
public sealed record CharacterActivityData
{
    /// <summary>Who and how: "Main_Dance", "Partner_Sip", "Couple_Hug", "Pet_Sleep".</summary>
    public required string ActivityName { get; init; }

    /// <summary>That of the pose if null.</summary>
    public WispCharacterFaceExpression? FaceExpression { get; init; }

    public Gaze Gaze { get; init; }

    /// <summary>For those who stand. Whoever sits looks where the piece does.</summary>
    public WispActorOrientation CharacterOrientation { get; init; } = WispActorOrientation.FrontLeft;

    /// <summary>In cells from the front corner.</summary>
    public Vector2 LocalPosition { get; init; }

    /// <summary>The piece to sit on, with the number of the seat if it isn't the first of all such pieces: "honey-sofa/1". Empty for those who stand.</summary>
    public string Seat { get; init; } = "";

    /// <summary>1 for the other half of what the pose is about.</summary>
    public float AnimationFrame { get; init; }

    internal string Who => ActivityName[..ActivityName.IndexOf('_')];

    internal string How => ActivityName[(ActivityName.IndexOf('_') + 1)..];
}
