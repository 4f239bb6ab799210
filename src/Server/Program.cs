using Marivel.Server;

try
{
    await Start.Run();
    return 0;
}
catch (Exception refusal) when (refusal is Refusal or IOException)
{
    Console.Error.WriteLine(refusal.Message);
    return 1;
}
