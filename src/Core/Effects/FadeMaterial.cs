namespace Marivel.Core;

/// <summary>Covers the screen point by point, in the order that a pattern gives.</summary>
public sealed class FadeMaterial : Control
{
    private const string Covering = """
        uniform shader pattern;
        uniform float threshold;
        uniform float border;
        uniform float negative;
        layout(color) uniform half4 color;
        half4 main(float2 at) {
            float late = pattern.eval(at).r;
            late = mix(1 - late, late, negative);
            return color * half(smoothstep(late - border, late, threshold * (1 + border) - border * (1 - threshold)));
        }
        """;

    /// <summary>Dots that grow across the screen until they join.</summary>
    private const string Dots = """
        uniform float2 size;
        half4 main(float2 at) {
            float way = (at.x / size.x * 2 + at.y / size.y) / 3;
            float2 fromDot = fract(at / 72 + float2(0.5 * mod(floor(at.y / 72), 2), 0)) - 0.5;
            return half4(half(way * 0.6 + length(fromDot) * 0.56), 0, 0, 1);
        }
        """;

    private static readonly SKRuntimeEffect covering = Compile(Covering);
    private static readonly SKRuntimeEffect dots = Compile(Dots);

    /// <summary>How much is covered, from 0 to 1.</summary>
    public float Threshold { get; set; }

    /// <summary>How softly a point is covered, as a part of the whole.</summary>
    public float FadeBorder { get; set; } = 0.08f;

    /// <summary>Whether what the pattern names first is covered first, or covered longest.</summary>
    public bool Negative { get; set; } = true;

    public SKColor TransitionColor { get; set; } = Palette.Plum;

    /// <summary>Its red says how late each point is covered. Dots unless set.</summary>
    public SKShader? TransitionTexture { get; set; }

    protected override void Draw(Pen pen)
    {
        if (Threshold <= 0)
            return;
        using var own = TransitionTexture is null ? dots.ToShader(new SKRuntimeEffectUniforms(dots) { ["size"] = new[] { Size.X, Size.Y } }) : null;
        var uniforms = new SKRuntimeEffectUniforms(covering)
        {
            ["threshold"] = Threshold,
            ["border"] = FadeBorder,
            ["negative"] = Negative ? 1f : 0f,
            ["color"] = TransitionColor.WithAlpha((byte)(TransitionColor.Alpha * pen.Opacity)),
        };
        using var shader = covering.ToShader(uniforms, new SKRuntimeEffectChildren(covering) { ["pattern"] = TransitionTexture ?? own });
        using var paint = new SKPaint { Shader = shader };
        pen.Canvas.DrawRect(0, 0, Size.X, Size.Y, paint);
    }

    private static SKRuntimeEffect Compile(string code) =>
        SKRuntimeEffect.CreateShader(code, out var errors) ?? throw new InvalidOperationException(errors);
}
