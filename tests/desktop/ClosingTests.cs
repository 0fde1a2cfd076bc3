using System.Diagnostics;

namespace Tests.OnDesktop;

/// <summary>Starts the program itself on a virtual screen.</summary>
public sealed class ClosingTests
{
    private const int Patience = 60_000; // in milliseconds; reached only if the test fails

    /// <summary>The position of the window is saved only if the program ends normally: first by its close button, then by a signal.</summary>
    [Fact]
    public void GameEndsWithItsWindowAndReopensAtTheSamePosition()
    {
        if (!OperatingSystem.IsLinux()) return; // elsewhere there is no virtual screen
        string folder = Directory.CreateTempSubdirectory("closed").FullName, silence = Path.Combine(folder, "asound.conf");
        File.WriteAllText(silence, "pcm.!default { type null }"); // silent output, so that no missing sound device is logged
        File.WriteAllText(Path.Combine(folder, "preferences.json"), """{"window/place": "0,0,750,1700,0"}"""); // a position from a larger screen
        using var screen = new VirtualScreen();
        foreach (bool isFirst in (bool[])[true, false])
        {
            using var game = Process.Start(new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "PaperScouts"))
            {
                RedirectStandardOutput = true, RedirectStandardError = true,
                Environment = { ["DISPLAY"] = screen.name, ["PAPERSCOUTS_DATA"] = folder, ["ALSA_CONFIG_PATH"] = silence },
            });
            try
            {
                using var window = NativeWindow.Find(screen, Patience);
                if (isFirst)
                {
                    Assert.NotEqual((0, 0), window.place);
                    window.place = (110, 120);
                    window.Close();
                }
                else
                {
                    Assert.Equal((110, 120), window.place);
                    Process.Start("sh", ["-c", $"kill {game.Id}"]).WaitForExit();
                }
                Assert.True(game.WaitForExit(Patience));
                Assert.Equal(0, game.ExitCode);
            }
            finally { game.Kill(); }
        }
        Assert.DoesNotMatch("Warning|Error|The end", File.ReadAllText(Path.Combine(folder, "log.txt")));
        Directory.Delete(folder, recursive: true);
    }
}
