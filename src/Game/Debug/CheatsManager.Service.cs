using Marivel.Game.Online;

namespace Marivel.Game.Debug;

/// <summary>Makes this device a tester's, and gets testers' words and macros from the server.</summary>
public sealed partial class CheatsManager
{
    private const float ShortToast = 2, LongToast = 3.5f;

    /// <summary>What the server knows to a word that brings no gift.</summary>
    public static async void CallZellCheat(string cheat, string parameters)
    {
        List<(string, string)> form = [("key", cheat.ToLowerInvariant()), ("localRedeemCounter", $"{GetCheatUses(cheat)}")];
        if (TestersService.IsEnrolled)
            form.AddRange([("deviceUniqueIdentifier", Device.Current.Id), ("token", TestersService.Token)]);
        if (parameters != "")
            form.Add(("parameters", parameters));
        if (await TestersService.Ask<List<Redeemed>>("public/Redeem", form) is { Success: 1, Message: [{ Json: { } json }, ..] })
            RedeemJSONCheats(json, cheat);
    }

    /// <summary>Asks for a key by letter.</summary>
    public static async void SubscribeMe(string username)
    {
        var (pixels, rate) = (Device.Current.Desktop.Pixels, Device.Current.Desktop.RefreshRate);
        var answer = await TestersService.Ask<string>(
            "cheats/AddDevice",
            ("uniqueDeviceId", Device.Current.Id),
            ("deviceDescription", Environment.MachineName),
            ("OS", System.Runtime.InteropServices.RuntimeInformation.RuntimeIdentifier),
            ("mailAddress", username),
            ("resH", $"{pixels.Height}"),
            ("resW", $"{pixels.Width}"),
            ("aspect", $"{pixels.Width / pixels.Height}"),
            ("framerate", $"{rate:0}"));
        if (answer is not { Success: not 0 })
        {
            Tell($"SubscribeMe: Not subscribed ({answer?.Message})");
            return;
        }
        TestersService.IsEnrolled = true;
        Tell($"SubscribeMe: {answer.Message}");
        // Nobody mails the letters of the game's own server.
        if (WebService.IsOwn && await WebService.FindLetter(username) is { } letter)
            Device.Current.Desktop.Open(letter);
    }

    /// <summary>Proves that the letter has arrived.</summary>
    public static async void VerifyMe(string key)
    {
        var answer = await TestersService.Ask<string>("cheats/VerifyDevice", ("uniqueDeviceId", Device.Current.Id), ("key", key));
        if (answer is { Success: not 0, Reply: { } token })
        {
            TestersService.Token = token;
            Tell("Verified");
        }
        else
        {
            Tell($"VerifyMeError: Not subscribed ({answer?.Message})");
        }
    }

    /// <param name="onSuccess">Is given the macro's number on the server.</param>
    public static async void UploadMacro(string name, string description, string macro, DateTime creationTime, Action<int> onSuccess)
    {
        var answer = macro == "" ? null : await TestersService.AskVerified<MacroResponce>(
            "public/AddMacro",
            ("macro", macro),
            ("name", name),
            ("description", description),
            ("version", GameVersion.Text),
            ("creationTime", DateText.Of(creationTime)));
        if (answer is { Success: 1, Message: { } added })
            onSuccess(added.IdMacro);
        else
            Tell($"Error uploading macro: {answer?.Reply}");
    }

    public static async void DownloadMacro(int idMacro, Action<Macro> onSuccess)
    {
        var answer = await TestersService.AskVerified<Macro>("public/GetMacro", ("idMacro", $"{idMacro}"));
        if (answer is { Success: 1, Message: { } macro })
            onSuccess(macro);
        else
            Tell($"Error downloading macro: {answer?.Reply}");
    }

    internal static void Tell(string words, float seconds = ShortToast)
    {
        Log.Info(words);
        Toasts.Say(words, seconds);
    }

    private sealed record Redeemed(string? Json);

    private sealed record MacroResponce(int IdMacro);
}

/// <summary>What somebody's hands have done, as the server keeps it.</summary>
/// <param name="Text">Its lines.</param>
public sealed record Macro(
    int IdMacro,
    string? Name,
    string? Description,
    string? Version,
    string? CreationTime,
    [property: System.Text.Json.Serialization.JsonPropertyName("macro")] string Text);
