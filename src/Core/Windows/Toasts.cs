using Marivel.Look.Kit;

namespace Marivel.Core;

/// <summary>Tells of something in passing, at the top of the screen and over all windows.</summary>
public sealed class Toasts : Component
{
    private const float Seconds = 3.5f;

    private const float Alone = 40, BelowBars = 136;

    internal Toasts()
    {
        var place = new Follow<Surroundings>(
            static () => Zell.PopUp.Around,
            around => Strip.Place = Place.Top() with { Offset = new(around.Middle, around.Bars >= Bars.Top ? BelowBars : Alone) });
        new Canvas("Toasts") { Layer = SortingLayer.OverUI, Order = 900, Children = { Strip } }.With(this, place);
    }

    public Toast Strip { get; } = new() { Place = Place.Top(Alone), SlidesFrom = -160 };

    /// <param name="key">Of the text.</param>
    /// <param name="sign">The icon before it.</param>
    public static void Tell(string key, string sign = "accept") => One.Of<Toasts>()?.Strip.Show(key, Seconds, sign);

    /// <summary>Tells something that is no key's.</summary>
    public static void Say(string words, float seconds = Seconds, string sign = "accept") => One.Of<Toasts>()?.Strip.Say(words, seconds, sign);
}

internal sealed class ToastsPart() : ScenePart(static () => new Toasts().Owner);
