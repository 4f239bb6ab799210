namespace Marivel.Game.Dates;

/// <summary>What falls at a place as long as the evening lasts.</summary>
internal abstract class Weather(string place, Falling falling) : StageEffect(place)
{
    public override void Play(EventRoomDisplay stage) => stage.Extras.Add(FallingView.Outdoors(falling));
}

internal sealed class Petals() : Weather("DuckPond", Falling.Petals);

internal sealed class Leaves() : Weather("HarvestTable", Falling.Leaves);

internal sealed class Snow() : Weather("WinterMarket", Falling.Snow)
{
    public override void Play(EventRoomDisplay stage)
    {
        base.Play(stage);
        stage.Extras.Add(new SceneObject("Sleigh").With(new PlaysAlong("Sleigh_Bells")));
    }
}
