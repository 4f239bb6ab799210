namespace Marivel.Game.Debug;

/// <summary>Takes an argument of a cheat.</summary>
internal sealed class ParameterUIElement : Column
{
    private readonly CheatMethodInfo.ParameterInfo parameter;
    private readonly TextField text;
    private readonly Toggle flag = Tool.Tick("Argument");

    public ParameterUIElement(CheatMethodInfo.ParameterInfo parameter)
        : base(parameter.Name)
    {
        this.parameter = parameter;
        var (hint, kind) = parameter.Type switch
        {
            "Int32" => ("int", TextKind.Integer),
            "Double" => ("double", TextKind.Decimal),
            "Single" => ("float", TextKind.Decimal),
            "DateTime" => ("yyyy-MM-dd HH:mm:ss", TextKind.Any),
            _ => ("string", TextKind.Any),
        };
        text = Tool.Field(hint, kind, 260);
        text.Name = $"Argument {parameter.Name}";
        Add(Tool.Note(parameter.Name));
        Add(IsFlag ? flag : text);
        ResetValues();
    }

    private bool IsFlag => parameter.Type == "Boolean";

    public void ResetValues()
    {
        flag.IsOn = false;
        text.Text = parameter.Type is "Int32" or "Double" or "Single" ? "0" : "";
    }

    public bool TryRead(out object? value) => new CheatArgument(parameter.InternalType, IsFlag ? $"{flag.IsOn}" : text.Text).TryRead(out value);
}
