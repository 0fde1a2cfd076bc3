using Server;

namespace Tests.Servers;

/// <summary>The client's calls against the real server.</summary>
public sealed class RoadTests : WorldTest
{
    private readonly string folder = Directory.CreateTempSubdirectory("players").FullName;
    private LocalServer server;

    private static NetworkManager nm => NetworkManager.instance;
    private static ExternalData ed => ExternalData.instance;

    public RoadTests() => Start();

    private void Start()
    {
        server = LocalServer.Start(folder);
        nm.kvqURL = server.address;
    }

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private static int Ask(Action<Action<Net.CommonData>> call)
    {
        int status = 0;
        call(answer => status = answer.status_code);
        AnsweringServer.StepUntil(() => status != 0);
        return status;
    }

    private static void SignUp(string name)
    {
        Assert.Equal(200, Ask(heard => nm.StartUp(heard, failure => Assert.Fail(failure.Message))));
        Assert.Equal(200, Ask(heard => nm.Regist(name, heard)));
        Assert.Equal(200, Ask(nm.Auth));
    }

    [Fact]
    public void ANewPlayerGetsANameThreeScoutsAndADay()
    {
        SignUp("Hana");
        Assert.Equal(200, Ask(nm.Player));
        Assert.Equal(200, Ask(nm.Date));
        Assert.Equal(("Hana", 3, 1u), (ed.getPlayerName, (int)ed.getPlayerCharaCount, ed.getPlayerRank));
        Assert.Equal([10013u, 10014, 10113, 0, 0], ed.getCurrentTeamCharaDatas.Select(static unit => unit?.chara_id ?? 0));
        Assert.True(ed.isFinishedTutorial);
        Assert.Empty(errors);
    }

    [Fact]
    public void AServerThatWasKilledKnowsThePlayerAndHeNoticesNothing()
    {
        SignUp("Hana");
        Assert.Equal(200, Ask(nm.Player));
        server.Dispose();
        Start();
        Assert.Equal(200, Ask(nm.Player)); // his session is gone, so he is signed in again
        Assert.Equal("Hana", ed.getPlayerName);
        Assert.Empty(errors);
    }
}
