namespace Marivel.Game.Dialogue;

/// <summary>Hides what was said in passing while the player looks at another window than the one it was said in.</summary>
internal sealed class StaysInWindow(Control box) : Component
{
    private NavigationItem? window;

    protected override void OnEnable()
    {
        ZellSayDialog.OnCharacterSetup.Add(Settle);
        Settle();
    }

    protected override void OnDisable() => ZellSayDialog.OnCharacterSetup.Remove(Settle);

    protected override void OnFrame()
    {
        box.Active = Zell.PopUp.Top == window;
        // Letters only come while they can be seen: the talk would wait for the rest for ever.
        if (window is { IsClosed: true })
            Get<ZellSayDialog>()!.StoryText.ShowAll();
    }

    private void Settle()
    {
        window = Zell.PopUp.Top;
        box.Active = true;
    }
}
