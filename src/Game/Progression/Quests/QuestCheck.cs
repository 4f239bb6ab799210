namespace Marivel.Game.Progression;

/// <summary>Players must be able to read what is asked of them.</summary>
internal sealed class QuestCheck() : DataCheck(static () =>
    from quest in QuestDatabase.AllQuests
    where !Localization.KeyExist(quest.Title)
    select $"{Place("Data/Quests", quest.Title)}: there is no text '{quest.Title}'.");
