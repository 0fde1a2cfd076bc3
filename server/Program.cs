using System.Runtime.InteropServices;
using Server;

// The server by itself: PaperScoutsServer [--port 8730] [--data FOLDER] [--editors]
int port = 8730;
string data = Path.Combine(AppContext.BaseDirectory, "server");
bool hasEditors = false;
for (int i = 0; i < args.Length; i++)
{
    if (args[i] == "--port" && i + 1 < args.Length && int.TryParse(args[i + 1], out port)) i++;
    else if (args[i] == "--data" && i + 1 < args.Length) data = args[++i];
    else if (args[i] == "--editors") hasEditors = true;
    else
    {
        Console.Error.WriteLine("PaperScoutsServer [--port 8730] [--data FOLDER] [--editors]");
        return 2;
    }
}
try
{
    using var server = LocalServer.Start(data, port, hasEditors, hasLessons: !hasEditors);
    Log.Info($"Paper Scouts' server listens at {server.address}");
    // Asked to end, it closes the store.
    using var end = new ManualResetEvent(false);
    using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
    using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
    end.WaitOne();
    return 0;

    void End(PosixSignalContext signal)
    {
        signal.Cancel = true;
        end.Set();
    }
}
catch (Exception failure) when (failure is IOException or ArgumentOutOfRangeException)
{
    Console.Error.WriteLine($"The server can't start at port {port}: {failure.Message.Split('\n')[0]}");
    return 1;
}
