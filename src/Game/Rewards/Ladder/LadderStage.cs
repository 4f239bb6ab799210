using Marivel.Game.People;
using Marivel.Look.Kit;
using Marivel.Look.People;
using Marivel.Look.Scenery;

namespace Marivel.Game.Rewards;

/// <summary>The ladder before its tree, the pet that climbs it and who cheers it on.</summary>
internal sealed class LadderStage : Stack
{
    /// <summary>How many rungs there are.</summary>
    public const int Steps = 5;

    private const float LowestRung = 860, Ground = 936, FeetOverRung = 56;
    private const float Zoom = 313, PetSize = 240, PetAside = -110, TallestPet = 0.67f, FanSize = 700;
    private const float HopSeconds = 0.55f, HopHeight = 90;

    private readonly Diorama pet = new() { Width = PetSize, Height = PetSize, Zoom = Zoom, Look = new(0, PetSize / 2 / Zoom), BlocksTouches = false };
    private readonly Diorama fan = new()
    {
        Width = FanSize / 2,
        Height = FanSize,
        Zoom = Zoom,
        Look = new(0, FanSize / 2 / Zoom),
        BlocksTouches = false,
        Place = Place.On(0.5f, 0.5f, -600, 80),
    };
    private readonly Stack steps = new() { Place = Place.Fill, BlocksTouches = false };
    private readonly Image stiles = new() { BlocksTouches = false };
    private readonly Stack ladder = new() { Width = LadderPlates.Width, Height = LadderPlates.Height, Place = Place.On(0.5f, 0.5f, Orchard.TreeX, 28), BlocksTouches = false };
    private readonly List<AdRewardElement> rewardElements = [];
    private int climbed;

    public LadderStage()
        : base("Ladder")
    {
        Place = Place.Fill;
        BlocksTouches = false;
        foreach (var part in new Control[] { steps, stiles, pet })
            ladder.Add(part);
        Add(ladder);
        Add(fan);
    }

    /// <summary>Another pet and another of the couple.</summary>
    public void Invite(PetFigure climber)
    {
        foreach (var old in pet.Ground.Children.Concat(fan.Ground.Children).ToArray())
            old.Destroy();
        var cheering = Device.Current.Random.Next(2) == 0 ? Couple.MainCharacter() : Couple.Partner();
        cheering.LoadVisualData();
        var figure = (Figure)cheering.Owner;
        figure.Facing = climber.Facing = Facings.Onwards;
        climber.Posture = "Beg";
        // On the top rung the ears are seen, too.
        climber.Scale = new Vector2(Math.Min(1, TallestPet / climber.Crown.Y));
        pet.Ground.Add(climber);
        fan.Ground.Add(figure);
    }

    /// <summary>Who stands by cheers the pet on, or gets their breath back.</summary>
    public void Cheer(bool loudly) => fan.Ground.Find<Figure>()?.Pose = loudly ? Poses.Cheer : Poses.Stand;

    /// <summary>Puts the rewards up.</summary>
    public void SetupItems(IReadOnlyList<WispReward> rewards, int step)
    {
        foreach (var old in rewardElements)
            old.Destroy();
        rewardElements.Clear();
        stiles.Picture = LadderPlates.Stiles;
        foreach (var (i, reward) in rewards.Index())
        {
            var rung = RungOf(i);
            var element = new AdRewardElement(reward, LadderPlates.RungAt(rung)) { Place = Place.AlongTop(rung - AdRewardElement.High) };
            rewardElements.Add(element);
            steps.Add(element);
        }
        climbed = step;
        Show(step);
    }

    /// <summary>The pet hops onto the step that was reached.</summary>
    public void Climb(int step)
    {
        if (step == climbed)
            return;
        var from = FeetAt(climbed);
        climbed = step;
        Show(step);
        var way = from - FeetAt(step);
        pet.Count(1, 0, HopSeconds, left => pet.Position = new Vector2(0, way * left - HopHeight * MathF.Sin(left * MathF.PI)))
            .Ease(Ease.Linear)
            .Then(() => ladder.Punch(new Vector2(0.01f), 0.3f));
    }

    public Vector2 PlaceOf(int step) => rewardElements[step].Gift.WorldPosition;

    /// <summary>The lower edge of a rung.</summary>
    private static float RungOf(int step) => LowestRung - step * AdRewardElement.High;

    /// <summary>One rung below the next gift; at first on the grass.</summary>
    private static float FeetAt(int step) => step == 0 ? Ground : RungOf(step - 1) - FeetOverRung;

    private void Show(int step)
    {
        foreach (var (i, element) in rewardElements.Index())
            element.Setup(claimed: i < step, current: i == step);
        pet.Place = Place.On(0.5f, 0, PetAside, FeetAt(step) - PetSize / 2);
    }
}
