using Server;
using Viewer;

namespace Speed;

/// <summary>Measures the home page without any input, since players spend the most time there.</summary>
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
