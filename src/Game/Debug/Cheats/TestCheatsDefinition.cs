namespace Marivel.Game.Debug;

/// <summary>Cheats by which testers see that calls and arguments arrive.</summary>
public static class TestCheatsDefinition
{
    public static CheatDefinition Definition { get; } = new(
        "F95DD097-01B6-49FE-9173-C8303DAE263C",
        nameof(TestCheatsDefinition),
        "Test Cheats Class Description",
        new CheatMethod("8416BA85-7998-49ED-A2A2-C4D50A981F28", "Do Something A Description", DoSomethingA),
        new CheatMethod("FF902D69-69D3-4F5C-A259-EF62DD380F1A", "Do Something B Description", DoSomethingB),
        new CheatMethod("224A15E3-1B11-46D4-A023-470ACC06A238", "Do Something With Parameters A Description", DoSomethingWithParametersA));

    public static void DoSomethingA() => Log.Error("AAA");

    public static void DoSomethingB() => Log.Error("BBB");

    public static void DoSomethingWithParametersA(int integer, string text) => Log.Error($"AAA with parameters int: {integer}, string: {text}");
}
