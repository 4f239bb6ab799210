using Marivel.Look.Art;
using Marivel.Look.Kit;

namespace Marivel.Game.House;

/// <summary>The old-fashioned hand over the lift's door that shows the floor.</summary>
public sealed class LiftDial : Control
{
    private const float Radius = 144;
    private readonly Image hand = new(HousePlates.DialHand) { Place = Place.On(0.5f, 1, 0, -24), Width = 36, Height = 208 };
    private readonly Label[] numbers;

    public LiftDial()
    {
        Width = 2 * Radius;
        Height = Radius + 24;
        Add(new Image(HousePlates.Dial));
        numbers = [.. Enumerable.Range(0, HousePlan.Floors).Select(floor =>
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * floor / (HousePlan.Floors - 1));
            return new Label { OneLine = true, RightToLeft = false, Place = Place.On(0.5f, 1, -cos * 106, -26 - sin * 98) };
        })];
        foreach (var number in numbers)
            Add(number);
        Add(hand);
    }

    /// <summary>Floors from the built ones on are pale.</summary>
    public void PointAt(int floor, int built)
    {
        for (var i = 0; i < numbers.Length; i++)
        {
            numbers[i].Text = FloorLabel.Of(i);
            numbers[i].Style = Letters.Number(30, i == floor ? Palette.Coral.Rich(0.4f) : Palette.Plum.Pale(i >= built ? 0.55f : 0));
        }
        hand.Angle = 90 - 180f * floor / (HousePlan.Floors - 1);
    }
}
