using Marivel.Tests.Dates;
using Marivel.Tests.Dialogue;
using Marivel.Tests.Host;
using Marivel.Tests.Narrative;
using Marivel.Tests.RealWindow;
using Marivel.Tests.Server;
using Marivel.Tests.Shell;
using Xunit.Sdk;
using Xunit.v3;

[assembly: TestCollectionOrderer(typeof(Marivel.Tests.LongestFirst))]

namespace Marivel.Tests;

/// <summary>Begins with the tests that take longest, so that nobody waits for one of them when all others are done.</summary>
public sealed class LongestFirst : ITestCollectionOrderer
{
    private static readonly Type[] longest =
    [
        typeof(WindowTests), typeof(ContentTests), typeof(EveryPlayTests), typeof(EveryEveningTests), typeof(SurroundingsTests),
        typeof(SeveralServersTests), typeof(CastingTests), typeof(LastPictureTests), typeof(StorageTests),
    ];

    public IReadOnlyCollection<T> OrderTestCollections<T>(IReadOnlyCollection<T> testCollections)
        where T : ITestCollection =>
        [.. testCollections.OrderBy(static each => !Array.Exists(longest, type => each.TestCollectionDisplayName.Contains($" {type.FullName} ", StringComparison.Ordinal)))];
}
