using Marivel.Game.Dialogue;

namespace Marivel.Game.Narrative;

internal static class ActivityTemplates
{
    public static NActivityController Make(NActivityData activity) => Couple.MainCharacter(activity);
}
