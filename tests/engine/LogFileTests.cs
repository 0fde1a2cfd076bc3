namespace Tests.Engines;

public sealed class LogFileTests
{
    [Fact]
    public void LogFileIsSharedLimitedAndContainsNoKeys()
    {
        string folder = Directory.CreateTempSubdirectory("log").FullName, path = Path.Combine(folder, "new", "log.txt");
        string[] keys = ["5D41402ABC4B", $"{Guid.NewGuid()}", $"{Guid.NewGuid():N}".ToUpperInvariant()]; // for a transfer, a player and a session
        Parallel.For(0, 2, game =>
        {
            for (int line = 0; line < 100; line++) new LogFile(path).Write($"game {game} says {line}, not {string.Join(' ', keys)}");
        });
        string[] lines = File.ReadAllLines(path);
        Assert.Equal(200, lines.Length);
        Assert.All(lines, static line => Assert.EndsWith(", not … … …", line));

        string text = new('x', 100_000);
        for (int line = 0; line < 20; line++) new LogFile(path).Write($"{line} {text}");
        lines = File.ReadAllLines(path);
        Assert.InRange(lines.Length, 5, 12);
        Assert.All(lines, line => Assert.EndsWith(text, line));
        Assert.Contains(" 19 x", lines[^1]);
        Directory.Delete(folder, recursive: true);
    }
}
