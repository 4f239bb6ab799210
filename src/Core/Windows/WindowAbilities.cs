namespace Marivel.Core;

/// <summary>A window that can be opened at one of its tabs.</summary>
public interface IHasTabs
{
    void ShowMenu(int tab);
}

/// <summary>A store that can lead back to a date.</summary>
public interface ILeadsBackToDate
{
    void SetFromEventRoom();
}
