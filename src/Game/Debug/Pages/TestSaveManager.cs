using static Marivel.Core.PersistentTypeData;

namespace Marivel.Game.Debug;

/// <summary>Writes save variables that nobody plays with, and tells what came of it.</summary>
internal sealed class TestSaveManager(Action<string> tell)
{
    private const string TestersName = "Mila";

    private static readonly PersistentVariable<string?> name = new("c3ef3f30-2d12-47bb-824d-eb53d1d46b3a", "User", "Name");
    private static readonly PersistentVariable<DateTime> date = new("2b193a9e-4e8b-48db-afc0-2e3c5e04a768", "User", "Date");
    private static readonly PersistentVariable<int> days = new("3d69df4e-4e87-4b92-b3c0-9a9848945ee3", "User", "Days");

    private readonly TextField test = Tool.Field("Collection:Name", width: 360);

    public Control Build()
    {
        test.Text = $"{days.Body()}";
        return Tool.Group("Save", [Tool.Key("Write name and date", Rewrite), test, Tool.Key("Write 0", WriteZero)]);
    }

    /// <summary>Also tells whether whoever listens to the name has heard of it.</summary>
    private void Rewrite()
    {
        var (before, told, changed) = (Written(), 0, name.Body()!.ChangeVariableEvent);
        changed.Add(ChangeVar);
        date.Value = Device.Current.Clock.Now;
        name.Value = TestersName;
        changed.Remove(ChangeVar);
        tell($"{before} became {Written()}, told {told} times");

        void ChangeVar() => told++;
    }

    private void WriteZero()
    {
        var variable = SaveManager.GetPersistentVariableBase(test.Text);
        variable?.SetValue(0);
        tell(variable is null ? $"There is no {test.Text}" : $"{variable}: {variable.Value}");
    }

    private static string Written() => $"{name.Value} {DateText.Of(date.Value)}";

    private sealed class Variables() : SaveFamily(static () =>
    [
        Define(name, TypeData.String),
        Define(date, TypeData.DateTime),
        Define(days, TypeData.Int),
    ])
    {
        private static VariableBase Define<T>(PersistentVariable<T> variable, TypeData type) => new(variable.Collection, variable.Name, type, idVariable: variable.IdVariable);
    }
}
