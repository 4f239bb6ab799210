using Microsoft.Data.Sqlite;

namespace Marivel.Server.Safety;

/// <summary>What a log may take of an exception: its type, and where it began. The message can hold what was sent, at any length; only SQLite's never does.</summary>
internal static class Failures
{
    extension(Exception failure)
    {
        public string Kind => failure.InnerException is { } cause ? $"{failure.GetType().Name}, {cause.Kind}" : $"{failure.GetType().Name} {failure.Place}";

        private string Place => failure is SqliteException ? failure.Message : failure.StackTrace?.Split('\n')[0].Trim() ?? "";
    }
}
