using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Marivel.Host;

internal static class Processor
{
    /// <summary>Without this, everything is painted with instructions that any processor knows, which takes a fifth longer.</summary>
    [ModuleInitializer]
    [SuppressMessage("Usage", "CA2255", Justification = "Whoever paints first, be it the game, the studio or a test, must not need to know.")]
    internal static void UseAllOfIt() => SKGraphics.Init();
}
