namespace Marivel.Game.Minigames;

/// <summary>The hot pan. Its steam and its sizzle tell how far the pancake in it has come.</summary>
public sealed class Stove : SceneObject
{
    private const int Wisps = 4;
    private const float WispSeconds = 2, WispsApart = 0.95f, Rise = 1.1f, Thickest = 0.9f, LowPitch = 0.8f, HighPitch = 1.5f;
    private static readonly Vector2 middle = new(-0.09f, -0.02f);
    private static readonly SKColor smoky = new(0x6E, 0x62, 0x74);

    private readonly Sprite pan = new(Breakfast.Pan);
    private readonly SceneObject content = new("Content") { Position = middle };
    private readonly Sprite[] steam = [.. Enumerable.Range(0, Wisps).Select(static _ => new Sprite(Breakfast.Steam) { Touchable = false })];
    private readonly Burst cloud = new(Puff.Picture) { Count = 16, Life = 1.2f, Speed = 2.4f, Spread = 150, Width = 1 };
    private readonly SoundSource sizzle = Source("Pancake_Sizzle"), chime = Source("Count_Beep");

    private float heat;

    public Stove()
    {
        foreach (var part in (SceneObject[])[pan, content, .. steam, cloud, new SceneObject("Sizzle").With(sizzle), new SceneObject("Chime").With(chime)])
            Add(part);
        sizzle.Loops = true;
        this.With(new Animator { Clips = [new Clip("steam", WispSeconds, LetSteamRise) { Loops = true }] });
    }

    /// <summary>Of the side below, 0 to 1; null for an empty pan.</summary>
    public float? Heat
    {
        set
        {
            heat = value ?? 0;
            sizzle.Pitch = float.Lerp(LowPitch, HighPitch, heat);
            sizzle.Volume = value is null ? 0 : 1;
        }
    }

    /// <summary>A new pancake runs out over the pan.</summary>
    public Pancake Pour()
    {
        var pancake = new Pancake { Scale = new Vector2(0.15f) };
        content.Add(pancake);
        pancake.ScaleTo(1, 0.5f).Ease(Ease.OutBack);
        Zell.AudioManager.PlaySoundOneShotByName("Pancake_Plop");
        sizzle.Play();
        return pancake;
    }

    /// <summary>Jerks the pan up, so that what lies in it flies.</summary>
    public void Jerk()
    {
        pan.Position = new Vector2(0, 0.28f);
        pan.MoveTo(default, 0.35f).Ease(Ease.OutBack);
        Zell.AudioManager.PlaySoundOneShotByName("Pancake_Flip");
    }

    /// <summary>Cooked sides in a row climb a scale; others give a puff of smoke or a wet plop.</summary>
    public void Tell(PancakeStatus side, int inRow)
    {
        if (side == PancakeStatus.Cooked)
        {
            // C, D, E, G and A over the G of the beep.
            ReadOnlySpan<float> scale = [4 / 3f, 3 / 2f, 5 / 3f, 2, 9 / 4f];
            chime.Pitch = scale[inRow % scale.Length] * (1 + inRow / scale.Length);
            chime.Play();
            return;
        }
        var isBurnt = side == PancakeStatus.Burnt;
        (cloud.Color, cloud.Size, cloud.Fall) = isBurnt ? (smoky, (3f, 6f), -0.6f) : (Palette.Butter, (1f, 0.6f), 7f);
        cloud.Play();
        Zell.AudioManager.PlaySoundOneShotByName(isBurnt ? "Pancake_Burnt" : "Pancake_Raw");
    }

    private void LetSteamRise(float part)
    {
        foreach (var (place, wisp) in steam.Index())
        {
            var way = (part + place * 0.382f) % 1;
            wisp.Position = new Vector2((place - (Wisps - 1) / 2f) * WispsApart, 0.3f + Rise * way);
            wisp.Scale = new Vector2(place % 2 == 0 ? 1 : -1, 0.7f + 0.6f * way);
            wisp.Opacity = Thickest * heat * MathF.Sin(way * MathF.PI);
        }
    }

    private static SoundSource Source(string sound) => new()
    {
        Clip = AudioDatabase.GetAudioByAudioName(sound)?.AudioClip,
        Group = Zell.AudioManager.Engine?.GetAudioGroupFromTrackName(nameof(ACollectionGroup.SFX)),
    };
}
