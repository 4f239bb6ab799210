namespace Marivel.Game.Narrative;

/// <summary>Leads the stage that is shown. In the house there is none.</summary>
public sealed class NSceneController : Component
{
    public static NSceneController? Current => One.Of<NSceneController>();

    /// <summary>Null where the activity does not take place.</summary>
    public NActivityController? GetGeneratedActivityControllerById(int id) => Owner.FindAll<NActivityController>().Find(each => each.Id == id);
}
