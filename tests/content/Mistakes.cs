using Content;

namespace Tests.Contents;

internal static class Mistakes
{
    /// <summary>Checks that reading fails with an error that names the file, the line and the reason.</summary>
    public static void Expect(string file, int line, string reason, Action read)
    {
        var mistake = Assert.Throws<PackException>(read);
        Assert.Equal((file, line), (mistake.File, mistake.Line));
        Assert.Contains(reason, mistake.Reason);
    }
}
