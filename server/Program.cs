using System.Runtime.InteropServices;
using Server;

// The server as a separate program: PaperScoutsServer [--port 8730] [--data FOLDER] [--editors]
int port = 8730;
string? data = null;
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
    data ??= FindPlayers();
    Log.KeepIn(Path.Combine(data, "log.txt"));
    TimeUtility.serverOffset = TimeZoneInfo.Local.BaseUtcOffset; // as for a server within the game
    using var server = LocalServer.Start(data, port, hasEditors, hasLessons: !hasEditors);
    Log.Info($"Paper Scouts' server listens at {server.address}");
    Log.Info($"Players are stored in {data}");
    // Closes the store when the system ends the program.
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

// Returns the folder of the players, beside those of the game. Older versions kept them beside this program, where they are deleted together with the build.
static string FindPlayers()
{
    string here = Path.Combine(Folders.data, "hosted"), before = Path.Combine(AppContext.BaseDirectory, "server");
    if (Directory.Exists(here) || !Directory.Exists(before)) return here;
    try
    {
        Directory.CreateDirectory(Folders.data);
        Directory.Move(before, here);
        return here;
    }
    catch (Exception failure) when (failure is IOException or UnauthorizedAccessException) // for example on another disk
    {
        Log.Warning($"Players are still in {before}, which goes with the build. Please move them to {here}.");
        return before;
    }
}
