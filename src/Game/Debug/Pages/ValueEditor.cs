using static Marivel.Core.PersistentTypeData;

namespace Marivel.Game.Debug;

/// <summary>Edits the text of a save variable in a way that suits its type.</summary>
internal abstract class ValueEditor : Row
{
    protected ValueEditor()
    {
        Spacing = 8;
        Items = Align.Middle;
    }

    /// <summary>The value as it would be saved.</summary>
    public abstract string Text { get; }

    /// <param name="changed">Told of each change by hand.</param>
    public static ValueEditor For(TypeData type, Action<string> changed) => type switch
    {
        TypeData.Bool => new FlagEditor(changed),
        TypeData.DateTime => new DateEditor(changed),
        _ => new TextEditor(type, changed),
    };

    /// <summary>Shows a value without telling of a change.</summary>
    public abstract void Show(string text);

    private sealed class FlagEditor : ValueEditor
    {
        private readonly Toggle value = Tool.Tick("Value");

        public FlagEditor(Action<string> changed)
        {
            value.Changed.Add(_ => changed(Text));
            Add(value);
        }

        public override string Text => value.IsOn ? "True" : "False";

        public override void Show(string text) => value.SetSilently(bool.TryParse(text, out var isOn) && isOn);
    }

    private sealed class TextEditor : ValueEditor
    {
        /// <summary>Whole houses are saved as one text; nobody types in that.</summary>
        private const int MostLetters = 400;

        private readonly TextField value;
        private string text = "";

        public TextEditor(TypeData type, Action<string> changed)
        {
            value = Tool.Field("", type switch { TypeData.Int => TextKind.Integer, TypeData.Float or TypeData.Double => TextKind.Decimal, _ => TextKind.Any });
            value.Name = "Value";
            value.Grow = 1;
            value.Changed.Add(typed => changed(text = typed));
            Add(value);
        }

        public override string Text => text;

        public override void Show(string text)
        {
            this.text = text;
            value.ReadOnly = text.Length > MostLetters;
            value.SetSilently(value.ReadOnly ? text[..MostLetters] + "…" : text);
        }
    }
}
