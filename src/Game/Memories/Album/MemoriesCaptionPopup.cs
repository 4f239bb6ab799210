using Marivel.Look.Interface;
using Marivel.Look.Kit;

namespace Marivel.Game.Memories;

/// <summary>Lets the player write on a photo. What is typed is seen there at once, and counts unless it is refused.</summary>
public sealed class MemoriesCaptionPopup : Row
{
    private const int MostLetters = 40;
    private readonly CaptionField field = new() { Width = 720 };
    private (Memory Memory, Photo Photo, string Before, string Offered)? edited;

    public MemoriesCaptionPopup()
        : base("CaptionPopup")
    {
        Spacing = 16;
        Active = false;
        field.Changed.Add(text => edited?.Photo.Write(text));
        field.Ended.Add(Keep);
        field.Entered.Add(OnSubmit);
        field.Refused.Add(OnCancel);
        Add(field);
        Add(new IconButton("close") { Name = "Cancel", OnClick = OnCancel });
        Add(new IconButton("check", Style.Fresh) { Name = "Accept", OnClick = OnSubmit });
    }

    /// <summary>Raised when the player is done, whatever came of it.</summary>
    public Signal Closed { get; } = new();

    /// <summary>Begins with what stands there already, or with what the memory could be called.</summary>
    public void OnCaptionEdit(Memory memory, Photo photo)
    {
        var offered = memory.Caption != "" ? memory.Caption : memory.Suggestion;
        edited = (memory, photo, memory.Caption, offered);
        Active = true;
        // Dates are longer in some languages, and letters that are deleted there can be put back.
        field.MaxLength = Math.Max(MostLetters, offered.Length);
        field.Text = offered;
        photo.Write(field.Text);
        field.Focus();
    }

    public void OnSubmit() => End(field.Text.Trim());

    public void OnCancel() => End(edited?.Before ?? "");

    /// <summary>The player has turned to another photo.</summary>
    public void Leave()
    {
        if (field.HasFocus)
            Screen.Focus = null;
        End(edited?.Memory.Caption ?? "");
    }

    /// <summary>However the field is left, also with its window or the game. What was only offered has to be accepted.</summary>
    private void Keep(string text)
    {
        if (edited is { } now)
            now.Memory.Caption = text == now.Offered ? now.Before : text.Trim();
    }

    private void End(string caption)
    {
        if (edited is not { } done)
            return;
        edited = null;
        Active = false;
        done.Memory.Caption = caption;
        done.Photo.Write(caption);
        Closed.Raise();
    }

    /// <summary>A field that tells when it is left with Escape.</summary>
    private sealed class CaptionField : TextField
    {
        public CaptionField()
            : base("Caption")
        {
            Height = 96;
            SelectsAtFirst = true;
            Style = Letters.Body(36);
        }

        public Signal Refused { get; } = new();

        protected override bool OnKey(KeyStroke stroke)
        {
            var isTaken = base.OnKey(stroke);
            if (stroke.Key is Key.Escape)
                Refused.Raise();
            return isTaken;
        }
    }
}
