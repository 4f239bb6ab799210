namespace Marivel.Game.Rewards;

/// <summary>A reward that is being revealed. Announcements wait until there is none.</summary>
public interface IRewardReveal;
