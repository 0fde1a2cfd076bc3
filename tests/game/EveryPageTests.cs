using Server;
using Viewer;

namespace Tests.Games;

/// <summary>A player who has begun looks at everything that stands.</summary>
public sealed class EveryPageTests : WorldTest
{
    private readonly string folder = Directory.CreateTempSubdirectory("players").FullName;
    private readonly LocalServer server;

    public EveryPageTests() => server = LocalServer.Start(folder, hasEditors: true);

    public override void Dispose()
    {
        NextRun.Begin();
        server.Dispose();
        base.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void EveryPageOpensWithoutAWordInTheLog()
    {
        var visitor = new Visitor(server.address);
        visitor.Arrive("Hana");
        Assert.Empty(errors);
        var troubles = new List<string>();
        foreach (var (scene, first) in Visitor.Places)
        {
            if (scene == SceneList.SceneLeague) Visitor.HoldMatches();
            visitor.Go(first);
            foreach (var page in Visitor.PagesOf(SceneManager.instance.GetNowSceneCache()).ToList())
            {
                visitor.Go(page);
                troubles.AddRange(errors.Select(error => $"{page}: {error}"));
                errors.Clear();
                CommonManager.instance.CloseDialog();
            }
        }
        Assert.True(troubles.Count == 0, string.Join("\n", troubles));
    }
}
