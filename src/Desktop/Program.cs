using Marivel.Desktop;

try
{
    return Start.Game(args);
}
catch (Exception failure) when (failure is Refusal or IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(failure.Message);
    return 1;
}
