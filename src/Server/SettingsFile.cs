namespace Marivel.Server;

/// <summary>Reads the settings and finds what would fail only later, when somebody needs it.</summary>
internal static class SettingsFile
{
    private const string Prefix = "MARIVEL_";

    public static ServerSettings Read()
    {
        // Files of a folder that is named from here would be looked for beside the program.
        var folder = Path.GetFullPath(Environment.GetEnvironmentVariable(Prefix + "Folder")
            ?? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Marivel Server"));
        try
        {
            Directory.CreateDirectory(folder);
            var settings = new ConfigurationBuilder()
                .AddInMemoryCollection([new("Folder", folder)])
                .AddJsonFile(FileIn(folder), optional: true)
                .AddEnvironmentVariables(Prefix)
                .Build()
                .Get<ServerSettings>(static options => options.ErrorOnUnknownConfiguration = true)!;
            // The file may name another one for all that is written.
            return FaultOf(settings) is { } fault ? throw new InvalidDataException(fault) : settings with { Folder = Path.GetFullPath(settings.Folder) };
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or InvalidDataException or InvalidOperationException)
        {
            // The innermost knows the line of the file, and the outermost which setting it is.
            var reason = failure is InvalidDataException ? failure.GetBaseException() : failure;
            throw new Refusal($"The settings in '{folder}' or the environment can't be used: {reason.Message}");
        }
    }

    public static void Warn(ServerSettings settings, ILogger log)
    {
        var file = FileIn(settings.Folder);
        if (OperatingSystem.IsWindows() || !File.Exists(file) || !File.GetUnixFileMode(file).HasFlag(UnixFileMode.OtherRead))
            return;
        var written = new ConfigurationBuilder().AddJsonFile(file).Build();
        if (written["Mail:Password"] is not null || written["Database"]?.Contains("Password", StringComparison.OrdinalIgnoreCase) == true)
            log.LogWarning("Everybody on this machine can read the passwords in '{File}'. Make it yours alone: chmod 600", file);
    }

    private static string FileIn(string folder) => Path.Combine(folder, "settings.json");

    private static string? FaultOf(ServerSettings settings) => settings switch
    {
        { Listen.IsAbsoluteUri: false } => $"'{settings.Listen}' is no address to listen at, such as https://0.0.0.0:7443.",
        { Address: { IsAbsoluteUri: false } or { Scheme: not "https", IsLoopback: false } } =>
            $"'{settings.Address}' is no address that players can reach, such as https://home.example.",
        { Mail.IsWhole: false } => "Mail needs a Host, and an address as From, such as Marivel <home@home.example>.",
        _ when settings.Providers.Values.Any(
            static each => each is not { Issuer.IsAbsoluteUri: true, ClientId: not null }) => "Each of the Providers needs the address of an Issuer, and a ClientId.",
        _ => null,
    };
}
