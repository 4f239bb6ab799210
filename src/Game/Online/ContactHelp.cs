using System.Runtime.InteropServices;

namespace Marivel.Game.Online;

/// <summary>What a mail to support is about.</summary>
public enum EInquiryHelp
{
    None = 0,
    Bug = 1,
    Purchase = 2,
    Suggestion = 3,
    Other = 4,
}

/// <summary>Shows the support id and the version, and prepares a mail to support that the player sends.</summary>
public sealed class ContactHelp : Component
{
    private const string Introduction =
        "The next information will help the team understand your concerns, if you don't feel happy sharing any of this information you can delete it.";

    private const float SecondsToNote = 8;

    private EInquiryHelp inquiryType;

    public Label? UserIDText { get; init; }

    public Label? GameVersionText { get; init; }

    public static string MyEscapeURL(string text) => Uri.EscapeDataString(text);

    public void SetInquiry(int inquiry) => inquiryType = (EInquiryHelp)inquiry;

    public void SendEmail()
    {
        var subject = $"{KeysFile.ProjectName} - :{GameVersion.Text}";
        if (inquiryType != EInquiryHelp.None)
            subject += $" - {inquiryType.ToString().ToUpperInvariant()}";
        // One letter is enough for whoever clicks twice.
        Pointer.EndDoubleClick();
        Device.Current.Desktop.Open(new Uri(
            $"mailto:{KeysFile.SupportAddress}?subject={MyEscapeURL(subject)}&body={MyEscapeURL(Body())}"));
        // Not everybody has a program for mail, and nothing tells whether one has opened.
        Toasts.Say(L("Support_Address", KeysFile.SupportAddress), SecondsToNote, "mail");
    }

    protected override void OnFirstFrame()
    {
        UserIDText?.Text = $"ID: {FirebaseManager.UserID}";
        GameVersionText?.Text = GameVersion.Text;
    }

    private static string Body()
    {
        var device = Device.Current;
        var ageMark = CCPA.IsOfAge ? "+" : "-";
        string[] lines =
        [
            Introduction,
            "",
            $"System: {RuntimeInformation.OSArchitecture} - {RuntimeInformation.OSDescription}",
            $"Language: {device.Desktop.Languages.FirstOrDefault()}::{Localization.Selected.Code}::{Localization.Chosen.Value}",
            $"Battery Level: unknown {ageMark}",
            $"Memory: {GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / 1_000_000}",
            $"ID: {FirebaseManager.UserID}",
        ];
        return string.Join("\r\n", lines) + "\r\n";
    }
}
