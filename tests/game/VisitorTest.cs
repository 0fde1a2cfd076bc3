using Server;
using Viewer;

namespace Tests.Games;

/// <summary>A player who has begun, with a server behind him. He can go to any page that stands.</summary>
public abstract class VisitorTest : WorldTest
{
    private readonly string folder = Directory.CreateTempSubdirectory("players").FullName;
    protected LocalServer server { get; private set; }

    private protected readonly Visitor visitor;

    protected VisitorTest()
    {
        server = LocalServer.Start(folder, hasEditors: true);
        visitor = new Visitor(server.address);
        visitor.Arrive("Hana");
    }

    /// <summary>It knows its players then, but none of their sessions and rooms.</summary>
    protected void BeginServerAnew()
    {
        server.Dispose();
        server = LocalServer.Start(folder, hasEditors: true);
        NetworkManager.instance.kvqURL = server.address;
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
