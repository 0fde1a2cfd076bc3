using Net;
using Tests.Contents;
using static SceneList;
using static TransitMode;

namespace Tests.Shells;

/// <summary>Changes between scenes, each of which has a single page for all modes.</summary>
public sealed class SceneTests : WorldTest
{
    private static readonly SceneList[] Scenes = [SceneHome, SceneUnitMenu, SceneUnit, SceneUnitDetail, SceneShop];

    private sealed class AnyPage(ManagerPageBase manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode != Transit_NONE;
    }

    /// <summary>Stands in for the manager of any scene. The name of its object says which one.</summary>
    public sealed class AnyScene : ManagerPageBase
    {
        public Transform page;

        protected override void OnCreated()
        {
            base.OnCreated();
            SetParam(Enum.Parse<SceneList>(name));
        }

        protected override void OnStart()
        {
            pages.AddPage(new AnyPage(this, page));
            OpenScene(Home_Home);
        }
    }

    private static SceneManager sm => SceneManager.instance;
    private static (string, TransitMode) Place => (sm.nowScene.scene, (TransitMode)sm.nowScene.to);

    private readonly PackedSources sources = new();
    private readonly Bundle own = Assets.bundle;

    public SceneTests()
    {
        foreach (var scene in Scenes)
            sources.Write($"layouts/scenes/{scene}.layout",
                $"object {scene}\n  + AnyScene\n  Camera mainCamera\n    + UICamera\n    + VirtualResolution\n  panel page\n");
        Assets.bundle = sources.Open();
        SceneManager.GoWithoutOverlay();
    }

    public override void Dispose()
    {
        Assets.bundle = own;
        sources.Dispose();
        base.Dispose();
    }

    private static void Go(TransitMode page)
    {
        sm.Go(page);
        Arrive();
    }

    private static void Arrive() => World.Step(12);

    private static void Back()
    {
        sm.GoBack();
        Arrive();
    }

    [Fact]
    public void BackLeadsToThePreviousPageAndFinallyHome()
    {
        Go(Home_Home);
        Go(Unit_Top);
        Go(UnitDetail_Status);
        Assert.True(sm.IsSceneCacheExists("SceneHome") && !sm.GetSceneCache(SceneHome).sceneObject.isActive);
        Back(); // a unit's page isn't reached from one fixed page
        Assert.Equal(("SceneUnit", Unit_Top), Place);
        Back(); // the list belongs to a menu, though the player didn't come through it
        Assert.Equal(("SceneUnitMenu", UnitMenu_Top), Place);
        Go(Shop_MenuTop);
        Assert.Equal((true, false), (sm.IsSceneCacheExists("SceneHome"), sm.IsSceneCacheExists("SceneUnitDetail")));
        Back();
        Assert.Equal(("SceneHome", Home_Home), Place);
        Assert.Empty(errors);
    }

    [Fact]
    public void ManySceneChangesLeaveNothingBehind()
    {
        Go(Home_Home);
        for (int i = 0; i < 200; i++)
        {
            sm.Go(i % 2 == 0 ? Shop_MenuTop : Home_Home);
            sm.Go(Unit_Top); // a quick second tap
            World.Step(4);
            sm.BackAction();
            World.Step(8);
        }
        Arrive();
        Assert.True(World.FindAll<AnyScene>(alsoInactive: true).Count <= 3);
        Assert.Single(World.FindAll<AnyScene>());
        Assert.False(sm.isTransiting || sm.isTransitBackButton);
        Assert.Empty(errors);
    }

    /// <summary>The second tap may come at any time.</summary>
    [Fact]
    public void TwoTapsOpenASceneAsOneDoes()
    {
        for (int frames = 0; frames < 12; frames++)
        {
            Go(Home_Home);
            sm.Go(UnitDetail_Status);
            World.Step(frames);
            Go(UnitDetail_Status);
            Assert.Equal(("SceneUnitDetail", UnitDetail_Status, false), (Place.Item1, Place.Item2, sm.isTransiting));
        }
        Assert.Empty(errors);
    }

    [Fact]
    public void SceneWithoutALayoutIsNotOpened()
    {
        Go(Home_Home);
        Go(League_Top);
        Assert.Contains("SceneLeague", Assert.Single(errors));
        Assert.Equal(("SceneHome", Home_Home), Place);
        Assert.Equal((uint)Home_Home, ExternalData.instance.transitParamTo);
        Go(Shop_MenuTop);
        Assert.Equal(("SceneShop", Shop_MenuTop), Place);
    }

    /// <summary>Teams of all kinds are sent one after the other.</summary>
    [Theory]
    [InlineData("teammission")]
    [InlineData("teampvp")]
    public void RejectedTeamKeepsThePlayerOnThePage(string rejected)
    {
        using var server = new AnsweringServer((path, _) => new CommonData { status_code = path.Contains(rejected) ? (int)StatusCode.Conflict : 200 });
        var store = ExternalData.instance;
        CharaTeamMissionData team = new() { team_no = 1, member1_chara_no = 1, main_team_flag = 1 };
        CharaTeamPvPData arenaTeam = new() { member1_chara_no = 1, main_team_flag = 1 };
        store.userInfo.playerData = new()
        {
            tutorial_id = 7, u_chara = new() { ["1"] = new(10013u) { chara_no = 1 }, ["2"] = new(10014u) { chara_no = 2 } },
            u_chara_team_mission = new() { ["1"] = team }, u_chara_team_pvp = new() { ["1"] = arenaTeam },
        };
        Go(Home_Home);
        store.CacheCharaTeamMissionData();
        store.CacheCharaTeamPvPData();
        team.member2_chara_no = arenaTeam.member2_chara_no = 2;
        sm.Go(Shop_MenuTop);
        StepUntil(() => server.Asked.Length == 2);
        Arrive();
        Assert.Equal(("SceneHome", Home_Home, false), (Place.Item1, Place.Item2, sm.isTransiting));
    }

    [Theory]
    [InlineData(1080, 1920, 750, 1334)]
    [InlineData(720, 1280, 750, 1334)]
    [InlineData(1080, 2340, 750, 1624)]
    [InlineData(1536, 2048, 1000, 1334)]
    [InlineData(1600, 2560, 833, 1334)]
    [InlineData(3000, 5336, 750, 1334)]
    public void LowResolutionStillFitsTheCanvas(int width, int height, int lowWidth, int lowHeight) =>
        Assert.Equal((lowWidth, lowHeight), ScreenUtility.GetLowSize(width, height));
}
