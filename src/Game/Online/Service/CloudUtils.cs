using System.Net.Mail;
using System.Net.NetworkInformation;
using System.Text;

namespace Marivel.Game.Online;

/// <summary>Small questions that the screens of the cloud ask.</summary>
public static class CloudUtils
{
    private const double SecondsToTrust = 60;
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(3);
    private static readonly PerRun<HealthCheck> last = new(static () => new HealthCheck());

    public static bool IsUserAlreadyLogged => FirebaseManager.IsLoggedIn;

    public static bool IsUserAdult => !CCPA.IsMinor;

    public static bool InternetAvailable => WebService.IsOnThisMachine || NetworkInterface.GetIsNetworkAvailable();

    /// <summary>Whether the cloud service answers. Asked at most once a minute, in the background, with little patience.</summary>
    public static Task<bool> ServerAvailable()
    {
        var now = Device.Current.Clock.Seconds;
        var (since, answer) = last.Value;
        if (answer is null || now - since >= SecondsToTrust)
            last.Value = new HealthCheck(now, answer = Task.Run(Ask));
        else if (answer.IsCompletedSuccessfully)
            Log.Info($"Server state from cache, diff: {(now - since) * 1000:0}, result: {answer.Result}");
        return answer;
    }

    /// <summary>Whether a text is a mail address and nothing else.</summary>
    public static bool IsValidEmail(string email) => MailAddress.TryCreate(email, out var address) && address.Address == email;

    private static async Task<bool> Ask()
    {
        var answers = false;
        try
        {
            if (await WebService.Find() is { } address)
            {
                using var patient = new CancellationTokenSource(patience);
                using var question = new StringContent("""{ "service":"graphql_health_check" }""", Encoding.UTF8, "application/json");
                using var answer = await WebService.Client.PostAsync(new Uri(address, "/graphql"), question, patient.Token);
                answers = answer.IsSuccessStatusCode;
            }
        }
        catch (Exception failure) when (failure is HttpRequestException or OperationCanceledException)
        {
            Log.Warning($"The cloud service does not answer: {failure.Message}");
        }
        Log.Info($"Server state check via request: {answers}");
        return answers;
    }

    private sealed record HealthCheck(double Since = 0, Task<bool>? Answer = null);
}
