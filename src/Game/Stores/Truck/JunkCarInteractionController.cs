using Marivel.Game.Dialogue;
using Marivel.Game.House;
using Marivel.Game.Narrative;

namespace Marivel.Game.Stores;

/// <summary>Kai in the street. His lorry waits behind him, where a car is parked at other times; a tap on either begins the talk.</summary>
public sealed class JunkCarInteractionController : NInteractionController
{
    private const int View = 3;

    private static readonly Vector2 kerb = Outside.OnLawn(7.4f, -5.9f);

    /// <summary>Null while he is elsewhere.</summary>
    public static JunkCarInteractionController? Instance => Scenes.Find<JunkCarInteractionController>(inactiveToo: true);

    /// <summary>Leaves with a last word.</summary>
    public void DriveOff(string lastWord)
    {
        Owner.Active = false;
        CallFlowChartWithStartingBlockName(lastWord);
    }

    protected override void OnFirstFrame()
    {
        var lorry = new Group("Lorry") { Position = kerb - Owner.Position, Order = int.MaxValue };
        foreach (var part in new[] { "lorry-back", "lorry-cab" })
        {
            lorry.Add(new Sprite(Pictures.Find($"{part}-{View}-shadow"), "Shadow") { Touchable = false });
            lorry.Add(new Sprite(Pictures.Find($"{part}-{View}"), part) { Order = part == "lorry-cab" ? 2 : 1 });
        }
        lorry.Add(new Headlights());
        Owner.Add(lorry);
    }

    protected override void OnEnable() => MarivelGameManager.House?.Outside.IsKerbTaken = true;

    /// <summary>When the street is drawn anew, the next Kai is there before this one has gone.</summary>
    protected override void OnDisable() => MarivelGameManager.House?.Outside.IsKerbTaken = Scenes.FindAll<JunkCarInteractionController>().Exists(other => other != this);
}

internal sealed class TapOnJunkCar() : TapAnswer<JunkCarInteractionController>;
