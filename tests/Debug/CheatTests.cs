using System.Reflection;
using System.Security.Cryptography;
using Marivel.Game.Debug;
using Marivel.Game.Items;
using Marivel.Game.Rewards;

namespace Marivel.Tests.Debug;

public sealed class CheatTests : IDisposable
{
    private const string Class = "f95dd097-01b6-49fe-9173-c8303dae263c";
    private const string WithParameters = "224A15E3-1B11-46D4-A023-470ACC06A238";
    private const string Coins = "ae82e4e5-897a-4051-94b0-5549c793f627";
    private readonly Play play = new();

    public void Dispose() => play.Dispose();

    [Fact]
    public void Cheats_are_listed_in_order_with_their_parameters()
    {
        var all = play.Ask(CheatMethodInvoker.GetAllCheatMethods);
        Assert.Equal(
            [
                "OpenCheatsPopup",
                "RunCheat",
                "SubscribeUser",
                "VerifyUser",
                "DownloadSnapshot",
                "ShowPointers",
                "OpenCCPAPopup",
                "OpenGDPRPopup",
                "OpenAccessibilityGifts",
                "ExecuteMacro",
                "DownloadAndExecuteMacro",
                "StartRecordingInputs",
                "StopRecordingAndUpload",
                "CancelRecording",
                "DoSomethingA",
                "DoSomethingB",
                "DoSomethingWithParametersA",
            ],
            all.Select(static method => method.MethodName));
        Assert.Equal(new CheatMethodInfo.ParameterInfo("System.Boolean", "Boolean", "withCross", true, "False"), Assert.Single(all[5].Parameters));
    }

    [Fact]
    public void A_cheat_that_comes_as_text_changes_variables_and_calls()
    {
        Redeem($$$"""
            {"Variables":[{"idVariable":"{{{Coins}}}","value":"7","operation":2}],
             "Methods":[{"classGUID":"{{{Class}}}","methodGUID":"{{{WithParameters}}}","parameters":[{"type":"System.Int32","value":"5"},{"type":"System.String","value":"x"}]}]}
            """);
        Assert.Equal(252, play.Ask(static () => UICurrencyController.RaraCoins));
        Assert.Contains("AAA with parameters int: 5, string: x", play.Errors);
        Assert.Equal((1, """{"gift":1}"""), (play.Ask(static () => CheatsManager.GetCheatUses("gift")), play.Device.Preferences.GetText("CEMS")));
    }

    [Fact]
    public void A_cheat_that_is_not_whole_does_nothing()
    {
        Redeem($$"""{"Variables":[{"idVariable":"{{Coins}}","value":"%%1%%"},{"idVariable":"{{Coins}}","value":"%%2%%"}]}""");
        Assert.Contains(play.Log, static line => line.Text == "Missing parameters: %%1%%,%%2%% in the cheat gift");
        Redeem("not even JSON");
        Assert.Throws<TargetParameterCountException>(() => Redeem($$"""{"Methods":[{"classGUID":"{{Class}}","methodGUID":"{{WithParameters}}","parameters":[]}]}"""));
        Assert.Equal((245, 0), play.Ask(static () => (UICurrencyController.RaraCoins, CheatsManager.GetCheatUses("gift"))));
        Assert.Contains("not even JSON", Assert.Single(play.Errors));
    }

    [Fact]
    public void Only_listed_cheats_can_be_called_and_unreadable_arguments_arrive_as_nothing()
    {
        play.Do(static () => CheatMethodInvoker.Invoke(CheatMethodInvokeInfo.Of(Class, Guid.NewGuid().ToString())));
        play.Do(static () => CheatMethodInvoker.Invoke(new(Class, WithParameters, [new("System.Int32", "abc"), new("System.Diagnostics.Process", "sh")])));
        Assert.Equal(["The value cannot be parsed.", "The value cannot be parsed.", "AAA with parameters int: 0, string: "], play.Errors);
    }

    [Theory]
    [InlineData("", "")]
    [InlineData("a,b\r\n\r\n  c", "a|b/c")]
    [InlineData("a , \"b,\"\"c\"\"\" , d ", "a | b,\"c\" | d ")]
    [InlineData("a,", "a|")]
    [InlineData("\"a\nb\"", "a\nb")]
    public void Comma_separated_text_is_read(string text, string rows) =>
        Assert.Equal(rows, string.Join('/', CsvReader.Parse(text).Select(static row => string.Join('|', row))));

    [Fact]
    public void Parameters_after_a_code_are_trimmed()
    {
        Assert.Equal(["a", "b,c", "d"], HttpPasswordRequest.CleanParameters("a , \"b,c\" , d ", out var clean));
        Assert.Equal("a,b,c,d", clean);
        Assert.Null(HttpPasswordRequest.CleanParameters("", out _));
    }

    [Fact]
    public void Only_this_device_reads_what_it_wrote()
    {
        var secret = play.Ask(static () => CheatsManager.Encrypt("Señal"));
        Assert.Equal("Señal", play.Ask(() => CheatsManager.Decrypt(secret)));
        using var other = new Play();
        Assert.ThrowsAny<CryptographicException>(() => other.Ask(() => CheatsManager.Decrypt(secret)));
    }

    private void Redeem(string json) => play.Do(() => CheatsManager.RedeemJSONCheats(json, "gift"));
}
