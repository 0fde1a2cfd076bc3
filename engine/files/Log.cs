namespace Engine;

/// <summary>Messages for developers, from any thread. They may leave the machine in a crash report: no secrets, no player's data.</summary>
public static class Log
{
    public static event Action<string> written;

    public static void Error(string message) => Write("error: " + message);

    public static void Error(string message, Exception error) => Error($"{message}: {error}");

    private static void Write(string line)
    {
        Console.Error.WriteLine(line);
        written?.Invoke(line);
    }
}
