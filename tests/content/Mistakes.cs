using Content;

namespace Tests.Contents;

internal static class Mistakes
{
    /// <summary>Whoever writes sources must see where a mistake is and what is wrong.</summary>
    public static void Expect(string file, int line, string reason, Action read)
    {
        var mistake = Assert.Throws<PackException>(read);
        Assert.Equal((file, line), (mistake.File, mistake.Line));
        Assert.Contains(reason, mistake.Reason);
    }
}
