using MailKit.Net.Smtp;
using MailKit.Security;
using Marivel.Server.Accounts;
using Marivel.Server.Safety;
using MimeKit;
using MimeKit.Utils;

namespace Marivel.Server.Letters;

/// <summary>Mails letters. What can't be mailed lies in the outbox, for whoever runs the server; with a server of their own that is the player.</summary>
internal sealed class LetterCarrier(ServerSettings settings, TimeProvider time, ILogger<LetterCarrier> log)
{
    /// <summary>No key in a letter opens anything for longer.</summary>
    public static readonly TimeSpan KeysHold = TimeSpan.FromHours(1);

    /// <summary>Games wait for half a minute.</summary>
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(15);

    private string Outbox => Path.Combine(settings.Folder, "outbox");

    /// <summary>False if it went to the outbox.</summary>
    public async Task<bool> Send(Letter letter)
    {
        if (settings.Mail is { } mail)
        {
            try
            {
                using var patient = new CancellationTokenSource(patience);
                await Mail(letter, mail, patient.Token);
                return true;
            }
            catch (Exception failure)
            {
                log.LogError("A letter could not be mailed and lies in the outbox: {Failure}", failure.Kind);
            }
        }
        var file = FileOf(Guid.CreateVersion7());
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        await File.WriteAllTextAsync(file, letter.Page);
        return false;
    }

    /// <summary>The names follow each other in time, but nobody can guess them.</summary>
    public string FileOf(Guid letter) => Path.Combine(Outbox, $"{letter}.html");

    /// <summary>Deletes letters whose keys fit no longer, and those from before a clock was set back, which would pass for the latest.</summary>
    public void DeleteOld()
    {
        var outbox = new DirectoryInfo(Outbox);
        if (!outbox.Exists)
            return;
        foreach (var letter in outbox.EnumerateFiles("*.html").Where(letter => (time.GetUtcNow() - letter.LastWriteTimeUtc).Duration() > KeysHold))
            letter.Delete();
    }

    private static async Task Mail(Letter letter, MailSettings mail, CancellationToken stop)
    {
        using var message = new MimeMessage(
            [MailboxAddress.Parse(mail.From)],
            [new MailboxAddress("", letter.To)],
            letter.Title,
            new BodyBuilder { TextBody = letter.Text, HtmlBody = letter.Page }.ToMessageBody());
        // Not the name of this machine, which may have no domain: filters for spam mind it.
        message.MessageId = MimeUtils.GenerateMessageId(message.From.Mailboxes.First().Domain);
        // No machine answers it, such as that of somebody on holiday.
        message.Headers.Add(HeaderId.AutoSubmitted, "auto-generated");
        // Authorities of one's own keep no list of what they revoked, and a server behind a firewall can't ask the others.
        using var client = new SmtpClient { CheckCertificateRevocation = false };
        // Without any encryption letters would go there, too, and fresh mail servers have a certificate that nobody has signed.
        if (mail.IsHere)
            client.ServerCertificateValidationCallback = static (_, _, _, _) => true;
        await client.ConnectAsync(mail.Host, mail.Port, mail.Security, stop);
        if (mail.User != "")
            await client.AuthenticateAsync(mail.User, mail.Password, stop);
        await client.SendAsync(message, stop);
        await client.DisconnectAsync(quit: true, stop);
    }
}

/// <param name="Text">For programs that show no pages.</param>
internal sealed record Letter(string To, string Title, string Text, string Page);

/// <summary>The mail server that takes letters.</summary>
internal sealed record MailSettings
{
    private const int PortOfEncryptedMail = 465;

    public required string Host { get; init; }

    public int Port { get; init; } = 587;

    public string User { get; init; } = "";

    public string Password { get; init; } = "";

    public required string From { get; init; }

    public bool IsWhole => !string.IsNullOrEmpty(Host) && MailboxAddress.TryParse(From, out var sender) && Credentials.IsAddress(sender.Address);

    /// <summary>Whether letters to it stay on this machine.</summary>
    public bool IsHere => Host is "localhost" or "127.0.0.1";

    /// <summary>Letters hold keys to accounts: they cross no network in the open.</summary>
    public SecureSocketOptions Security => IsHere ? SecureSocketOptions.StartTlsWhenAvailable
        : Port == PortOfEncryptedMail ? SecureSocketOptions.SslOnConnect
        : SecureSocketOptions.StartTls;
}
