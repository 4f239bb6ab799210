using Marivel.Server;

try
{
    await Start.Run();
    return 0;
}
catch (Refusal refusal)
{
    Console.Error.WriteLine(refusal.Message);
    return 1;
}
