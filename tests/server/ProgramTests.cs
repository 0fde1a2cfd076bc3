using System.Diagnostics;
using Server;

namespace Tests.Servers;

/// <summary>Tests the server as a separate program.</summary>
public sealed class ProgramTests
{
    [Fact]
    public void DamagedTablesAreReportedAndSetAside()
    {
        string content = Directory.CreateTempSubdirectory("content").FullName, table = Path.Combine(content, BundleInfo.FileOf("serverbin/draws.bytes"));
        byte[] packed = BundleForm.Write([new("draws", AssetKind.Bytes, "[12]"u8.ToArray())]);
        var listed = new BundleInfo { name = "serverbin/draws.bytes", size = packed.Length, checksum = BundleForm.ChecksumOf(packed) };
        packed[^2]++; // another number, so that the text stays valid
        Directory.CreateDirectory(Path.GetDirectoryName(table));
        foreach (var (list, damaged) in new[] { (Json.Write(new[] { listed }), table), ("[{", Path.Combine(content, BundleInfo.ListName)) })
        {
            File.WriteAllText(Path.Combine(content, BundleInfo.ListName), list);
            File.WriteAllBytes(table, packed);
            Assert.StartsWith($"The game is incomplete: {damaged} is damaged.", Assert.Throws<IOException>(() => Tables.Of(content)).Message);
            Assert.True(File.Exists(damaged + ".damaged"));
            if (damaged == table) Assert.StartsWith($"The game is incomplete: {damaged} is missing.", Assert.Throws<IOException>(() => Tables.Of(content)).Message);
        }
        Directory.Delete(content, recursive: true);
    }

    [Fact]
    public void ServerStopsCleanlyAndReportsAnUnusablePort()
    {
        // The server moves the players from its former folder beside the program, if both folders are on the same disk.
        string folder = Path.Combine(AppContext.BaseDirectory, "data"), players = Path.Combine(folder, "hosted"), before = Path.Combine(AppContext.BaseDirectory, "server");
        new PlayerStore(before).Dispose();
        File.WriteAllText(Path.Combine(before, "theirs"), "");
        using var server = Begin("0");
        try
        {
            string address = server.StandardOutput.ReadLine();
            Assert.Contains("listens at http://127.0.0.1:", address);
            foreach (string port in new[] { address.Split(':')[^1].TrimEnd('/'), "99999" })
            {
                using var second = Begin(port);
                Assert.Contains($"can't start at port {port}", Assert.Single(second.StandardError.ReadToEnd().Trim().Split('\n')));
                second.WaitForExit();
                Assert.Equal(1, second.ExitCode);
            }
            Process.Start("sh", ["-c", $"kill {server.Id}"]).WaitForExit();
            Assert.True(server.WaitForExit(60_000)); // the limit is reached only if the test fails
            Assert.Equal(0, new FileInfo(Path.Combine(players, "players.db-wal")).Length); // all changes are in the main file
            Assert.True(File.Exists(Path.Combine(players, "theirs")) && !Directory.Exists(before));
            Assert.Contains(address, File.ReadAllText(Path.Combine(players, "log.txt")));
        }
        finally
        {
            if (!server.HasExited) server.Kill();
            server.WaitForExit();
            Directory.Delete(folder, recursive: true);
        }

        Process Begin(string port) =>
            Process.Start(new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "PaperScoutsServer"), ["--port", port])
        {
            RedirectStandardOutput = true, RedirectStandardError = true,
            Environment = { ["HOME"] = Environment.ProcessPath, ["PAPERSCOUTS_DATA"] = folder }, // the server needs no home folder
        });
    }
}
