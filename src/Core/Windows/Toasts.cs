using Marivel.Look.Kit;

namespace Marivel.Core;

/// <summary>Tells of something in passing, at the top of the screen and over all windows.</summary>
public sealed class Toasts : Component
{
    /// <summary>Warnings are long, told once and unexpected: they stay until they can be read.</summary>
    private const float Seconds = 3.5f, LettersASecond = 16;

    private const float Alone = 40, BelowBars = 136;

    /// <summary>On a window's awning, where it covers no more than the window's name.</summary>
    private const float OverName = 70;

    internal Toasts()
    {
        var place = new Follow<Vector2>(Offset, offset => Strip.Place = Place.Top() with { Offset = offset });
        new Canvas("Toasts") { Layer = SortingLayer.OverUI, Order = 900, Children = { Strip } }.With(this, place);
    }

    public Toast Strip { get; } = new() { Place = Place.Top(Alone), SlidesFrom = -160 };

    /// <summary>A window that says nothing of what stands around it stands in dusk, in which no bars are seen.</summary>
    private static Vector2 Offset()
    {
        var (around, top) = (Zell.PopUp.Around, Zell.PopUp.Top);
        return new(around.Middle, top is { Surroundings: null } ? OverName : around.Bars >= Bars.Top ? BelowBars : Alone);
    }

    /// <param name="key">Of the text.</param>
    /// <param name="sign">The icon before it.</param>
    public static void Tell(string key, string sign = "accept") => One.Of<Toasts>()?.Strip.Show(key, Math.Max(Seconds, L(key).Length / LettersASecond), sign);

    /// <summary>Tells something that is no key's.</summary>
    public static void Say(string words, float seconds = Seconds, string sign = "accept") => One.Of<Toasts>()?.Strip.Say(words, seconds, sign);
}

internal sealed class ToastsPart() : ScenePart(static () => new Toasts().Owner);
