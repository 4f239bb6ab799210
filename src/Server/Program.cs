using System.Net.Sockets;
using Marivel.Server;

try
{
    await Start.Run();
    return 0;
}
catch (Exception refusal) when (refusal is Refusal or IOException or SocketException)
{
    Console.Error.WriteLine(refusal.Message);
    return 1;
}
