using Marivel.Game.Items;
using Marivel.Game.People;
using Marivel.Look.People;

namespace Marivel.Game.Rewards;

/// <summary>The player's own character in something new: they turn round once, and are pleased with it.</summary>
internal sealed class NewClothes : Stack
{
    /// <summary>From the feet to the top of any hat.</summary>
    public const float High = 600;

    private const float Zoom = 280, TurnSeconds = 1.4f, PleasedSeconds = 1.2f, HopHeight = 36;
    private const int Hops = 2;

    private static readonly Facing[] round = [Facing.FrontRight, Facing.BackRight, Facing.BackLeft, Facing.FrontLeft];

    private readonly Diorama stage = new() { Place = Place.Fill, Zoom = Zoom, Look = new Vector2(0, High / 2 / Zoom), BlocksTouches = false };
    private NWispActorActivityController? model;
    private bool hasChanged;

    public NewClothes()
    {
        Place = Place.Fill;
        BlocksTouches = false;
        Add(stage);
    }

    /// <summary>Another reveal begins with what they wear by then.</summary>
    public void TakeOff() => hasChanged = false;

    /// <summary>Puts it on, over what they wear today or what this reveal has shown before it.</summary>
    public void Wear(ProductObject cloth)
    {
        if (model is null)
            stage.Ground.Add((model = Couple.MainCharacter()).Owner);
        if (!hasChanged)
            model.LoadVisualData();
        hasChanged = true;
        model.TryOn(cloth.Name);
    }

    /// <param name="after">Seconds until they can be seen.</param>
    public void Present(float after)
    {
        this.StopTweens();
        stage.Position = default;
        var figure = (Figure)model!.Owner;
        figure.Pose = Poses.Stand;
        figure.Expression = Expression.Amazed;
        figure.Facing = round[0];
        this.Count(0, round.Length, TurnSeconds, quarters => figure.Facing = round[(int)quarters % round.Length]).Ease(Ease.Linear).After(after).Then(() =>
        {
            // What they hold would rise behind the ribbon, or hide behind their arm.
            var holds = figure.Person.Item is { Right.Length: > 0 };
            figure.Pose = holds ? Poses.Stand : Poses.Cheer;
            figure.Expression = Expression.Excited;
            this.Count(0, Hops, PleasedSeconds, hops => stage.Position = new Vector2(0, -HopHeight * MathF.Abs(MathF.Sin(hops * MathF.PI))))
                .Ease(Ease.Linear)
                .Then(() => figure.Pose = holds ? Poses.Stand : Poses.HandOnHip);
        });
    }
}
