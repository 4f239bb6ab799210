using Marivel.Game.House;
using Marivel.Game.Narrative;

namespace Marivel.Game.Rewards;

/// <summary>A word to which the game does something by itself. Deriving from it is all it takes; capitals matter.</summary>
public abstract class CodeWord(string word, Action act)
{
    private static readonly PerRun<IReadOnlyList<CodeWord>> all = new(static () =>
        [.. Found.Each<CodeWord>().Where(static each => each is not TestersWord || Device.Current.Debug)]);

    protected string Word => word;

    public static CodeWord? Find(string code) => all.Value.FirstOrDefault(each => each.Is(code));

    public void Act() => act();

    protected virtual bool Is(string code) => code == word;
}

/// <summary>A word that players don't know.</summary>
public abstract class TestersWord(string word, Action act) : CodeWord(word, act);

/// <summary>Helps where nothing in the rooms can be reached any more.</summary>
internal sealed class RefurbishAllGear() : CodeWord(nameof(RefurbishAllGear), static () =>
{
    MarivelGameManager.ClearRooms();
    MarivelGameManager.ReloadScene();
});

/// <summary>Helps where somebody is stuck.</summary>
internal sealed class RerollHouseGuests() : CodeWord(nameof(RerollHouseGuests), static () =>
{
    WispActivitiesLoader.ResetLeftTimeForGeneration();
    MarivelGameManager.ReloadScene();
});
