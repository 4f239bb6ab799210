using Marivel.Game.Dialogue;

namespace Marivel.Game.Dates;

/// <summary>Something that happens at a place and that its file can't describe. Deriving one is all it takes; one named like a place begins with the evening.</summary>
public abstract class StageEffect(string name)
{
    private readonly string name = name;

    internal static StageEffect? Find(string name) => Found.Each<StageEffect>().FirstOrDefault(each => each.name == name);

    /// <param name="stage">What it adds there goes when the place does.</param>
    public abstract void Play(EventRoomDisplay stage);
}

/// <summary>Lets a talk change the stage.</summary>
internal sealed class StageCommands() : GameCommands(new()
{
    ["Stage"] = AtOnce(@"\w+", static call => One.Of<DateManager>()?.Stage.Display.Change(call.Settings[0])),
});
