using Server;
using Viewer;

namespace Speed;

/// <summary>The page at which players look longest, while nobody touches it.</summary>
internal sealed class HomeAtRest : SpeedCase
{
    private LocalServer server;

    public override string name => "home at rest";

    public override double mostBesideDrawing => 2;

    public override bool mayAllocate => false;

    public override void Begin(SceneObject canvas)
    {
        server = LocalServer.Start(Directory.CreateTempSubdirectory("players").FullName, hasEditors: true);
        new Visitor(server.address).Arrive("Hana");
    }
}
