using System.Diagnostics;

namespace Tests.Servers;

/// <summary>The server as a program of its own.</summary>
public sealed class ProgramTests
{
    [Fact]
    public void ItEndsWhenItIsAskedTo()
    {
        string folder = Directory.CreateTempSubdirectory("players").FullName;
        using var server = Process.Start(new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "PaperScoutsServer"), ["--port", "0", "--data", folder]) { RedirectStandardOutput = true });
        try
        {
            Assert.Contains("listens at http://localhost:", server.StandardOutput.ReadLine());
            Process.Start("kill", ["-TERM", $"{server.Id}"]).WaitForExit();
            Assert.True(server.WaitForExit(20_000)); // the limit is only for a test that fails
        }
        finally
        {
            if (!server.HasExited) server.Kill();
            server.WaitForExit();
            Directory.Delete(folder, recursive: true);
        }
    }
}
