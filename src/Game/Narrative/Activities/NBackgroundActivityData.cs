namespace Marivel.Game.Narrative;

/// <summary>A part of the scenery, with places where others can stand.</summary>
public sealed class NBackgroundActivityData : NActorActivityData
{
    internal NBackgroundActivityData(ActivityRow row)
        : base(row) => PointsData = row.Points ?? [];

    public override NActivityType Type => NActivityType.Background;

    public IReadOnlyList<NBackgroundPointData> PointsData { get; }

    public NBackgroundPointData? GetPointDataByGuid(Guid guid) => PointsData.FirstOrDefault(point => point.InstanceId == guid);
}

/// <summary>A place in front of the scenery.</summary>
public sealed record NBackgroundPointData(Guid InstanceId, string Name, Vector2 LocalPosition);
