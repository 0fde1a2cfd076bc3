using Server;
using Viewer;

namespace Tests.Games;

/// <summary>Base class for tests with an existing player on a local server, who can open any page.</summary>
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

    /// <summary>Restarts the server, which keeps its players but loses all sessions and rooms.</summary>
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
