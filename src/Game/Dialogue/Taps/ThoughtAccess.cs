namespace Marivel.Game.Dialogue;

public static class ThoughtAccess
{
    extension(MarivelGameManager)
    {
        /// <summary>Lets everybody in the house think of something else.</summary>
        public static void UpdateThoughBalloons(EThoughtBalloon current, EThoughtBalloon next, string? miniGame, bool hide, bool activateInteraction)
        {
            foreach (var character in Scenes.FindAll<WispCharacterInteractionController>(inactiveToo: true))
                character.OverrideMiniGameThoughBalloon(current, next, miniGame, hide, activateInteraction);
        }
    }
}
