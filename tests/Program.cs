using Marivel.Tests.Core;
using Marivel.Tests.Host;
using Marivel.Tests.House;
using Marivel.Tests.RealWindow;
using Xunit.Runner.InProc.SystemConsole;

if (args is not ["bench", var game])
    return await ConsoleRunner.Run(args);

foreach (var (name, value, unit) in StartBench.Measure(game).Concat(HouseBench.Measure()).Concat(FloorBench.Measure()).Concat(SaveSpeed.Measure()))
    Console.WriteLine($"{name}: {value:0.###} {unit}");
return 0;
