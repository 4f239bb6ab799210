using Marivel.Game.Items;
using Marivel.Look.Art;
using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Stores;

/// <summary>Sells some boxes of a set at once, or gives the first one.</summary>
public sealed class GachaStoreRollButton : KitButton
{
    private const float Letter = 34, SecondsBetweenShakes = 2.8f, ShakingPart = 0.2f, MostTilted = 9;

    /// <param name="price">Null for a sample.</param>
    internal GachaStoreRollButton(int boxes, Picture deal, WispCurrencies currency, int? price)
        : base($"Boxes{boxes}")
    {
        var look = price is null ? Style.Main : Style.Plain;
        Skin = Plates.Cushion(look, size: 32);
        Padding = (12, 14, 12, 24);
        DealIcon = new Thing(deal) { Grow = 1, BlocksTouches = false };
        var label = price is { } sum ? (Control)Price.Of(currency, sum)
            : new Label(style: Letters.Heading(Letter)) { Key = "Gacha_Free", TextAlign = Align.Middle, TextUpright = Align.Middle };
        Signs = new Column
        {
            Spacing = 6,
            Children =
            {
                DealIcon,
                new Label(style: Letters.On(look, 30)) { Key = $"Gacha_Tier_{boxes}", OneLine = true, TextAlign = Align.Middle },
                new Panel
                {
                    Skin = Plates.Plain(price is null ? Palette.Ivory : Palette.Plum.Fade(0.1f), 26),
                    Height = 52,
                    Padding = (8, 0, 8, 0),
                    Margin = (12, 0, 12, 0),
                    BlocksTouches = false,
                    Children = { label },
                },
            },
        };
        Add(Signs);
        if (price is null)
            DealIcon.Count(0, 1, SecondsBetweenShakes, Shake).Ease(Ease.Linear).Loop();
    }

    public Thing DealIcon { get; }

    /// <summary>What is free can hardly wait.</summary>
    private void Shake(float part) =>
        DealIcon.Angle = part < ShakingPart ? MostTilted * (1 - part / ShakingPart) * MathF.Sin(part / ShakingPart * 3 * MathF.Tau) : 0;
}
