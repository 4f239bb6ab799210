using Marivel.Look.Kit;

namespace Marivel.Game.Debug;

/// <summary>Asks for a room's name.</summary>
internal sealed class EventRoomSavePopup : Sheet
{
    /// <param name="save">What prevents it is said in the window, which then stays.</param>
    public EventRoomSavePopup(string name, Action<string> save, Action close)
        : base("SaveAs")
    {
        var saveNameInputField = Tool.Field("Name...", width: 480);
        saveNameInputField.Text = name;
        saveNameInputField.SelectsAtFirst = true;
        var saveButton = Tool.Key("Save it", () => save(saveNameInputField.Text), Workshop.MainKey);
        Add(new Row { Spacing = 16, Children = { saveNameInputField, saveButton, Tool.Key("Cancel", close) } });
    }
}

/// <summary>Asks before something that was furnished is gone.</summary>
internal sealed class EventRoomClearConfirmationPopup : Sheet
{
    public EventRoomClearConfirmationPopup(string question, string answer, Action confirm, Action cancel)
        : base("Confirmation")
    {
        Add(new Column
        {
            Spacing = 24,
            Children =
            {
                Tool.Say(question),
                new Row { Spacing = 16, Content = Align.End, Children = { Tool.Key(answer, confirm, Workshop.MainKey), Tool.Key("Cancel", cancel) } },
            },
        });
    }
}
