using static Marivel.Core.PersistentTypeData;
using Marivel.Look.Kit;

namespace Marivel.Game.Debug;

/// <summary>A save variable with its value, which can be changed, and its default. A tap on the row offers to copy and paste.</summary>
internal sealed class VariableUIElement : Button
{
    private const float RowHeight = 72;
    private const float Gap = 16;
    private const float EditorWidth = 420;
    private const float DefaultWidth = 300;
    private readonly VariableBase variable;
    private readonly string originalValue;
    private readonly Toggle selected = Tool.Tick("Changed");
    private readonly ValueEditor editor;

    public VariableUIElement(VariableBase variable, string title, Unfolding options)
        : base(variable.FullPath)
    {
        this.variable = variable;
        originalValue = variable.Value;
        Skin = Workshop.Line;
        Height = RowHeight;
        editor = ValueEditor.For(variable.IdType, MarkAsChanged);
        editor.Width = EditorWidth;
        var pending = PendingEdits.Current.TextOf(variable);
        editor.Show(pending ?? originalValue);
        Mark(pending is not null);
        selected.Changed.Add(OnSelectedToSave);

        var panel = new Row
        {
            Active = false,
            Spacing = 8,
            Place = Place.Right(EditorWidth + DefaultWidth + 2 * Gap),
            Children =
            {
                Tool.Key("Copy", () => Device.Current.Desktop.Clipboard = editor.Text),
                Tool.Key("Paste", Paste),
                Tool.Key("Copy default", () => Device.Current.Desktop.Clipboard = variable.DefaultValue),
            },
        };
        Clicked.Add(() => options.Toggle(panel));
        var name = variable.IdType == TypeData.DateTime ? title : $"{title} ({Short(originalValue)})";
        Add(new Row
        {
            Spacing = Gap,
            Items = Align.Middle,
            Children =
            {
                selected,
                new Column { Grow = 1, Children = { Tool.Say(name), new Stack { Active = variable.Description != "", Children = { Tool.Note(variable.Description, 18) } } } },
                editor,
                new Stack { Width = DefaultWidth, Children = { Tool.Note(Short(variable.DefaultValue), 26) } },
            },
        });
        Add(panel);
    }

    /// <summary>Names the columns.</summary>
    public static Row Heading() => new()
    {
        Margin = (80, 8, 16, 8),
        Spacing = Gap,
        Children =
        {
            new Stack { Grow = 1, Children = { Tool.Note("Name") } },
            new Stack { Width = EditorWidth, Children = { Tool.Note("Value") } },
            new Stack { Width = DefaultWidth, Children = { Tool.Note("Default") } },
        },
    };

    private static string Short(string text) => text.Length <= 32 ? text : text[..32] + "…";

    private void MarkAsChanged(string text)
    {
        PendingEdits.Current.Set(variable, text);
        Mark(true);
    }

    private void OnSelectedToSave(bool isSelected)
    {
        if (isSelected)
            return;
        PendingEdits.Current.Drop(variable);
        Mark(false);
        editor.Show(originalValue);
    }

    /// <summary>What is no such value waits as it is, so that saving refuses it.</summary>
    private void Paste()
    {
        var pasted = Device.Current.Desktop.Clipboard;
        editor.Show(pasted);
        MarkAsChanged(new PendingEdit(variable, pasted).Fits ? editor.Text : pasted);
    }

    private void Mark(bool isChanged)
    {
        selected.SetSilently(isChanged);
        selected.Interactable = isChanged;
        Selected = isChanged;
    }
}
