using System.Diagnostics;
using Server;

namespace Tests.Servers;

/// <summary>The server as a program of its own.</summary>
public sealed class ProgramTests
{
    [Fact]
    public void NothingBeginsWithADamagedTable()
    {
        string content = Directory.CreateTempSubdirectory("content").FullName, table = Path.Combine(content, BundleInfo.FileOf("serverbin/draws.bytes"));
        byte[] packed = BundleForm.Write([new("draws", AssetKind.Bytes, "[12]"u8.ToArray())]);
        var listed = new BundleInfo { name = "serverbin/draws.bytes", size = packed.Length, checksum = BundleForm.ChecksumOf(packed) };
        packed[^2]++; // still a number
        Directory.CreateDirectory(Path.GetDirectoryName(table));
        foreach (var (list, damaged) in new[] { (Json.Write(new[] { listed }), table), ("[{", Path.Combine(content, BundleInfo.ListName)) })
        {
            File.WriteAllText(Path.Combine(content, BundleInfo.ListName), list);
            File.WriteAllBytes(table, packed);
            Assert.Equal($"The game is incomplete: {damaged} is damaged.", Assert.Throws<IOException>(() => Tables.Of(content)).Message);
            Assert.True(File.Exists(damaged + ".damaged"));
        }
        Directory.Delete(content, recursive: true);
    }

    [Fact]
    public void ItEndsWhenItIsAskedToAndSaysWhyItCantBegin()
    {
        string folder = Directory.CreateTempSubdirectory("players").FullName;
        using var server = Begin("0");
        try
        {
            string address = server.StandardOutput.ReadLine();
            Assert.Contains("listens at http://localhost:", address);
            foreach (string port in new[] { address.Split(':')[^1].TrimEnd('/'), "99999" })
            {
                using var second = Begin(port);
                Assert.Contains($"can't start at port {port}", Assert.Single(second.StandardError.ReadToEnd().Trim().Split('\n')));
                second.WaitForExit();
                Assert.Equal(1, second.ExitCode);
            }
            Process.Start("kill", ["-TERM", $"{server.Id}"]).WaitForExit();
            Assert.True(server.WaitForExit(60_000)); // the limit is only for a test that fails
            Assert.False(File.Exists(Path.Combine(folder, "players.db-wal"))); // all lies in the store's own file
        }
        finally
        {
            if (!server.HasExited) server.Kill();
            server.WaitForExit();
            Directory.Delete(folder, recursive: true);
        }

        Process Begin(string port) =>
            Process.Start(new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "PaperScoutsServer"), ["--port", port, "--data", folder])
        {
            RedirectStandardOutput = true, RedirectStandardError = true,
            Environment = { ["HOME"] = Environment.ProcessPath, ["PAPERSCOUTS_DATA"] = "" }, // it needs no home
        });
    }
}
