using Marivel.Look.Kit;

namespace Marivel.Game.Debug;

/// <summary>A cheat. A tap unfolds its parameters and the key that runs it.</summary>
internal sealed class MethodUIElement : Column
{
    private readonly CheatMethodInfo cheat;
    private readonly List<ParameterUIElement> parameters;
    private readonly Action<string> complain;

    /// <param name="panels">Folds the others.</param>
    public MethodUIElement(CheatMethodInfo cheat, Unfolding panels, Action<string> complain)
        : base(cheat.MethodName)
    {
        this.cheat = cheat;
        this.complain = complain;
        parameters = [.. cheat.Parameters.Select(static parameter => new ParameterUIElement(parameter))];
        var panel = new Row { Spacing = 16, Items = Align.End, Margin = (32, 8, 16, 16), Active = false };
        foreach (var parameter in parameters)
            panel.Add(parameter);
        panel.Add(Tool.Key("Apply", OnSave, Workshop.MainKey));
        Add(new Button("Unfold " + cheat.MethodName)
        {
            Skin = Workshop.Line,
            OnClick = () =>
            {
                panels.Toggle(panel);
                OnCancel();
            },
            Children = { new Column { Children = { Tool.Say(cheat.MethodName), Tool.Note(cheat.MethodDescription) } } },
        });
        Add(panel);
    }

    private void OnCancel()
    {
        foreach (var parameter in parameters)
            parameter.ResetValues();
    }

    private void OnSave()
    {
        var arguments = new List<object?>();
        foreach (var parameter in parameters)
        {
            if (!parameter.TryRead(out var value))
            {
                complain($"{parameter.Name} takes another kind of value");
                return;
            }
            arguments.Add(value);
        }
        CheatMethodInvoker.Invoke(CheatMethodInvoker.GetInvokeInfo(cheat, arguments));
        OnCancel();
    }
}
