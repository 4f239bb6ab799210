using System.Net.Sockets;
using MailKit;
using MailKit.Net.Smtp;
using MailKit.Security;
using MimeKit;

namespace Marivel.Server.Letters;

/// <summary>Mails letters. What can't be mailed lies in the outbox, for whoever runs the server; with a server of their own that is the player.</summary>
internal sealed class LetterCarrier(ServerSettings settings, ILogger<LetterCarrier> log)
{
    private const int MillisecondsToWait = 10_000;

    /// <summary>False if it went to the outbox.</summary>
    public async Task<bool> Send(Letter letter, CancellationToken stop)
    {
        if (settings.Mail is { } mail)
        {
            try
            {
                await Mail(letter, mail, stop);
                return true;
            }
            catch (Exception failure) when (failure is IOException or SocketException or ProtocolException or AuthenticationException or CommandException or NotSupportedException or TimeoutException)
            {
                // Messages of mail servers may name the address.
                log.LogError("A letter could not be mailed and lies in the outbox: {Failure}", failure.GetType().Name);
            }
        }
        var file = FileOf(Guid.CreateVersion7());
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        await File.WriteAllTextAsync(file, letter.Page, stop);
        return false;
    }

    /// <summary>The names follow each other in time, but nobody can guess them.</summary>
    public string FileOf(Guid letter) => Path.Combine(settings.Folder, "outbox", $"{letter}.html");

    private static async Task Mail(Letter letter, MailSettings mail, CancellationToken stop)
    {
        using var message = new MimeMessage([MailboxAddress.Parse(mail.From)], [new MailboxAddress("", letter.To)], letter.Title, new BodyBuilder { TextBody = letter.Text, HtmlBody = letter.Page }.ToMessageBody());
        using var client = new SmtpClient { Timeout = MillisecondsToWait };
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

    /// <summary>Letters hold keys to accounts: they cross no network in the open.</summary>
    public SecureSocketOptions Security => Host is "localhost" or "127.0.0.1" ? SecureSocketOptions.StartTlsWhenAvailable
        : Port == PortOfEncryptedMail ? SecureSocketOptions.SslOnConnect
        : SecureSocketOptions.StartTls;
}
