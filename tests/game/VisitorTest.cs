using Server;
using Viewer;

namespace Tests.Games;

/// <summary>A player who has begun, with a server behind him. He can go to any page that stands.</summary>
public abstract class VisitorTest : WorldTest
{
    private readonly string folder = Directory.CreateTempSubdirectory("players").FullName;
    protected readonly LocalServer server;

    private protected readonly Visitor visitor;

    protected VisitorTest()
    {
        server = LocalServer.Start(folder, hasEditors: true);
        visitor = new Visitor(server.address);
        visitor.Arrive("Hana");
    }

    public override void Dispose()
    {
        NextRun.Begin();
        server.Dispose();
        Clock.Ahead = default;
        base.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
