using System.Globalization;

namespace Marivel.Game.Dialogue;

/// <summary>How a line is said: what writers put into the brackets behind the speaker.</summary>
internal sealed record Manner
{
    private const string Sound = "sound";

    public WispCharacterFaceExpression Face { get; private init; } = WispCharacterFaceExpression.Normal;

    /// <summary>How often it is said until the game is started anew; always if null.</summary>
    public int? ShowCount { get; private init; }

    /// <summary>What was said before stays in the box.</summary>
    public bool ExtendPrevious { get; private init; }

    /// <summary>So many seconds after its last letter the talk goes on by itself; only with a click if null.</summary>
    public float? Pause { get; private init; }

    /// <summary>Whether the box closes when a pause follows.</summary>
    public bool FadeWhenDone { get; private init; } = true;

    /// <summary>The box of this name, for those who have none of their own.</summary>
    public string? SayDialog { get; private init; }

    /// <summary>What is heard with it, by the game's list of sounds.</summary>
    public string? VoiceOverClip { get; private init; }

    /// <summary>Whether that breaks off when the talk goes on.</summary>
    public bool StopVoiceover { get; private init; } = true;

    /// <summary>Whether the talk only goes on when that is over.</summary>
    public bool WaitForVO { get; private init; }

    /// <summary>What they do on a stage; null anywhere else.</summary>
    public StageDirection? Stage { get; private init; }

    /// <param name="isOnStage">Whether there is room to do something.</param>
    /// <param name="fault">Told of each word that makes no sense.</param>
    public static Manner Read(string words, bool isOnStage, Action<string> fault)
    {
        var manner = new Manner { Stage = isOnStage ? new StageDirection() : null };
        foreach (var word in words.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            if (manner.With(word) is { } changed)
                manner = changed;
            else
                fault($"nobody can speak like this: {word}");
        }
        return manner;
    }

    private Manner? With(string word) => word.Split(' ') switch
    {
        ["more"] => this with { ExtendPrevious = true },
        ["stays"] => this with { FadeWhenDone = false },
        ["box", var box] when TalkScreens.Boxes.ContainsKey(box) => this with { SayDialog = box },
        [Sound, var clip] when AudioDatabase.GetAudioByAudioName(clip) is not null => this with { VoiceOverClip = clip },
        [Sound, var clip, "lasts"] => With($"{Sound} {clip}") is { } heard ? heard with { StopVoiceover = false } : null,
        [Sound, var clip, "first"] => With($"{Sound} {clip}") is { } heard ? heard with { WaitForVO = true } : null,
        [[.. var times, 'x']] when int.TryParse(times, out var count) && count > 0 => this with { ShowCount = count },
        [[.. var seconds, 's']] when float.TryParse(seconds, CultureInfo.InvariantCulture, out var pause) && pause >= 0 => this with { Pause = pause },
        [var face] when Enum.GetNames<WispCharacterFaceExpression>().Contains(face) => this with
        {
            Face = Enum.Parse<WispCharacterFaceExpression>(face),
            Stage = Stage?.With(face) ?? Stage,
        },
        [{ } done] when Stage?.With(done) is { } stage => this with { Stage = stage },
        _ => null,
    };
}
