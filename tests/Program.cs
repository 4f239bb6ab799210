using Marivel.Tests.Core;
using Marivel.Tests.Dates;
using Marivel.Tests.Host;
using Marivel.Tests.House;
using Marivel.Tests.Look;
using Marivel.Tests.People;
using Marivel.Tests.RealWindow;
using Marivel.Tests.Server;
using Xunit.Runner.InProc.SystemConsole;

// The games and servers that tests start clean up as often as those of players.
Environment.SetEnvironmentVariable("DOTNET_GCgen0size", null);
Environment.SetEnvironmentVariable("DOTNET_gcConcurrent", null);

if (args is not ["bench", var game, var server])
    return await ConsoleRunner.Run(args);

IEnumerable<(string Name, double Value, string Unit)> figures =
[
    .. StartBench.Measure(game),
    .. IdleBench.Measure(game),
    .. HouseBench.Measure(),
    .. FloorBench.Measure(),
    .. PeopleBench.Measure(),
    .. DateBench.Measure(),
    .. SaveSpeed.Measure(),
    .. BakeBench.Measure(),
    .. ServerBench.Measure(server),
];
foreach (var (name, value, unit) in figures)
    Console.WriteLine($"{name}: {value:0.###} {unit}");
return 0;
