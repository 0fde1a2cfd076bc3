using Server;
using Viewer;
using static SceneList;
using static TransitMode;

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

    /// <summary>Where one comes through a battle, a purchase or a lost connection, other tests go.</summary>
    private static readonly (SceneList scene, TransitMode first)[] Places =
        [(SceneHome, Home_Home), (SceneMission, Mission_Story_Stage_Normal), (SceneFriend, Friend_Top_Support), (SceneLocation, Location_Top),
            (SceneMix, Mix_Top), (SceneEvolve, Evolve_Top),
            (SceneUnitMenu, UnitMenu_Top), (SceneUnit, Unit_Top), (SceneUnitDetail, UnitDetail_Status), (ScenePresentBox, PresentBox_Top), (SceneMailBox, MailBox_MailEdit), (SceneGacha, Gasha_Top),
            (SceneOtherMenu, OtherMenu_Top), (SceneAchievements, Achievements_PageTopMenu), (ScenePanelMission, PanelMission_Top), (SceneDebugAPI, Debug_APITop)];

    [Fact]
    public void EveryPageOpensWithoutAWordInTheLog()
    {
        var visitor = new Visitor(server.address);
        visitor.Arrive("Hana");
        Assert.Empty(errors);
        var troubles = new List<string>();
        foreach (var (scene, first) in Places)
        {
            visitor.Go(scene, first);
            foreach (var page in Visitor.PagesOf(SceneManager.instance.GetNowSceneCache()).ToList())
            {
                visitor.Go(scene, page);

                troubles.AddRange(errors.Select(error => $"{page}: {error}"));
                errors.Clear();
                CommonManager.instance.CloseDialog();
            }
        }
        Assert.Empty(troubles);
    }
}
