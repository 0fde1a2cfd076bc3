using Net;
using Viewer;

namespace Tests.Games;

/// <summary>The overlay above all scenes.</summary>
public sealed class OverlayTests : WorldTest
{
    private static CommonManager cm => CommonManager.instance;

    private static void Enter(SceneList scene)
    {
        SceneManager.GoWithoutOverlay();
        ExternalData.instance.transitParam = SceneManager.instance.nowScene = new TransitParam(scene, TransitMode.Transit_Page);
    }

    [Theory]
    [InlineData(SceneList.SceneBoot, TransitMode.Common_Out, "")]
    [InlineData(SceneList.SceneTitle, TransitMode.Common_Out, "")]
    [InlineData(SceneList.SceneHome, TransitMode.Common_In, "rootPageIn")]
    public void OnlyTheBarsOfTheSceneAreSeenFromItsFirstFrame(SceneList scene, TransitMode rest, string seen)
    {
        ProjectManager.Create();
        Enter(scene);
        ProjectManager.Create().CreateCommonManager();
        for (int frame = 0; frame < 5; frame++)
        {
            World.Step();
            var roots = cm.GetAllBelow<Transform>().Where(static at => at.sceneObject.name.StartsWith("rootPage") && at.sceneObject.isActive
                && at.sceneObject.name != "rootPageOut" && at.GetAllBelow<UIWidget>().Count > 0);
            Assert.Equal(seen, string.Join(" ", roots.Select(static at => at.sceneObject.name)));
        }
        Assert.Equal(rest, cm.pageManager.transitMode);
        Assert.Empty(errors);
    }

    [Fact]
    public void WipeReportsClosingAndOpeningInOrder()
    {
        Enter(SceneList.SceneHome);
        ProjectManager.Create().CreateCommonManager();
        World.Step(2);
        List<string> told = [];
        cm.TransitionWipeOut(() => told.Add("open already"), 1);
        cm.TransitionWipeIn(() => told.Add("shut"), 0.5f);
        cm.TransitionWipeOut(() => told.Add("open"), 0);
        World.Step(20);
        Assert.Equal(["open already"], told);
        Assert.True(cm.TransitionWipe.Get<MeshRenderer>().enabled);
        World.Step(30);
        Assert.Equal(["open already", "shut", "open"], told);
        Assert.False(cm.TransitionWipe.Get<MeshRenderer>().enabled);

        cm.TransitionWipeIn(null, 0);
        World.Step(20);
        Assert.True(cm.TransitionWipe.isWipeInEnd);
        Assert.Equal(0, cm.TransitionWipe.transform.localPosition.y);
        foreach (var (width, height) in new[] { (1600, 900), (600, 1334) }) // the window is resized meanwhile
        {
            Screen.Resize(width, height);
            World.Step(2);
            var (corners, canvas) = (cm.TransitionWipe.Get<MeshRenderer>().mesh.vertices, cm.TransitionWipe.vrRoot);
            Assert.True(corners[1].position.x <= -canvas.virtualWidth / 2 && corners[2].position.x >= canvas.virtualWidth / 2);
            Assert.Equal(canvas.virtualHeight / 2, corners[1].position.y);
        }
        bool isUncovered = false;
        cm.SceneFadeOut(() => isUncovered = true); // removes whatever covers the scene
        World.Step(20);
        Assert.True(isUncovered && cm.TransitionWipe.isWipeOutEnd);
        Assert.Empty(errors);
    }

    /// <summary>Players can't mean to touch what they don't see.</summary>
    [Fact]
    public void CoveredSceneIgnoresTouchesButDialogsStillWork()
    {
        Enter(SceneList.SceneHome);
        ProjectManager.Create().CreateCommonManager();
        World.Step(10);
        var scene = new SceneObject("scene") { layer = (int)GameConfig.ObjectLayer.AppMainLayer };
        scene.Add<BoxCollider>().size = new(1000, 1700);
        scene.Add<Camera>().layers = 1 << scene.layer;
        scene.Add<UICamera>();
        Assert.Equal((scene, true), (Touched(), cm.commonCamera.enabled));
        cm.SceneFadeIn(null);
        World.Step(20);
        Assert.Equal((cm.systemFadeSprite.sceneObject, false), (Touched(), cm.commonCamera.enabled));
        cm.OpenNetwokError(null);
        World.Step(30);
        Assert.Null(Finger.Click("CommonButton(Clone)", World.Step));
        cm.SceneFadeOut(null);
        World.Step(7);
        Assert.Equal((scene, true), (Touched(), cm.commonCamera.enabled));
        Assert.Empty(errors);

        static SceneObject Touched() => TouchTarget.At(new(375, 667), out _);
    }

    private static PlayerStatusData KnowPlayer(uint energy)
    {
        var ed = ExternalData.instance;
        ed.rankTable = [new() { rank = 1, totalExp = 100, stamina = 40 }, new() { rank = 2, totalExp = 300, stamina = 50 },
            new() { rank = 3, totalExp = 600, stamina = 60 }];
        ed.userInfo.playerData = new NetworkManager.ResPlayer
        {
            player_name = "Hana",
            u_status = new PlayerStatusData
            {
                player_rank = 2, player_exp = 200, coin = 128_400, stamina = energy, stamina_recovery_time = 300, stamina_next_recovery_time = 120,
            },
        };
        ed.userInfo.BeginRecovery();
        return ed.userInfo.playerData.u_status;
    }

    [Fact]
    public void HeaderShowsThePlayersValuesAndHowTheyChange()
    {
        Enter(SceneList.SceneHome);
        ProjectManager.Create().CreateCommonManager();
        var status = KnowPlayer(energy: 40);
        World.Step(2);
        cm.HeaderInfoUpdate();
        var header = cm.pageManager.dataPageCommon.header;
        var energy = header.staminaInfo;
        int whole = energy.stamina.width * 50 / 40;
        Assert.Equal(("Hana", "128,400", "40/50"), (header.playerName.text, header.coin.text, energy.staminaLabel.text));
        Assert.Equal("header_myrank_number_2", header.rankLabelGrid.GetBelow<UISprite>().spriteName);
        Assert.InRange(header.exp.width, 43, 44); // halfway to the next rank
        Assert.True(energy.staminaParent.isActive);

        status.stamina = 30;
        int ends = 0;
        cm.HeaderStaminaInfoUpdate(10, () => ends++);
        World.Step((int)energy.barSpeed / 2);
        Assert.InRange(energy.stamina.width, whole * 34 / 50, whole * 36 / 50);
        World.Step(40);
        Assert.Equal((1, "30/50"), (ends, energy.staminaLabel.text));
        Assert.InRange(energy.stamina.width, whole * 30 / 50 - 1, whole * 30 / 50 + 1);

        cm.HeaderStaminaInfoUpdate(5, () => ends++);
        cm.ConnectOpen();
        World.Step(3);
        Assert.Equal(2, ends); // opening a page doesn't wait for the animation

        status.stamina = 60;
        World.Step();
        Assert.Equal("[FF4500FF]60[-]/50", energy.staminaLabel.text);
        Assert.False(energy.staminaParent.isActive);
        Assert.Empty(errors);
    }

    [Fact]
    public void BackgroundFollowsTheSceneAndCanBeBlurred()
    {
        Enter(SceneList.SceneHome);
        ProjectManager.Create().CreateCommonManager();
        World.Step(2);
        cm.SetEnableBackground(true, new TransitParam(SceneList.SceneUnit, TransitMode.Unit_TowerSelectOne));
        var tower = cm.background.mainTexture;
        Assert.Equal("backgroundTower", tower.name);
        Screen.Resize(1600, 900);
        World.Step(2);
        Assert.True(cm.background.width >= cm.universal.virtualWidth);
        cm.SetBackgroundBlur(true);
        Assert.True(cm.background.mainTexture.width < tower.width / 10);
        cm.SetEnableBackground(true, new TransitParam(SceneList.SceneUnit, TransitMode.Unit_TowerConfirmSelectOne));
        cm.SetBackgroundBlur(false);
        Assert.Equal("backgroundCommon", cm.background.mainTexture.name);
        Assert.True(cm.commonBgObject.footerCloudParent.isActive);
        cm.SetEnableBackground(false, new TransitParam(SceneList.SceneBattle, TransitMode.Transit_Page));
        Assert.Null(cm.background.mainTexture);
        Assert.False(cm.background.sceneObject.isActive || cm.commonBgObject.footerCloudParent.isActive);
        Assert.Empty(errors);
    }

    [Fact]
    public void ShopButtonShowsItsBadgesInTurn()
    {
        Enter(SceneList.SceneHome);
        ProjectManager.Create().CreateCommonManager();
        World.Step(2);
        var shop = (CommonFooterShopObject)cm.pageManager.dataPageCommon.footer.footerObjects[3];
        shop.ShowBadges(false, false, true, false, false, false);
        Assert.Equal(2, shop.nowBadgeIndex);
        shop.ShowNextBadge();
        Assert.Equal(2, shop.nowBadgeIndex);
        shop.ShowBadges(true, false, true, false, false, false);
        Assert.Equal(0, shop.nowBadgeIndex);
        World.Step(190);
        Assert.Equal(2, shop.nowBadgeIndex);
        Assert.True(shop.badgeTextures[2].sceneObject.isActive);
        shop.ShowBadges(false, false, false, false, false, false);
        World.Step(190);
        Assert.Equal(-1, shop.nowBadgeIndex);
        Assert.DoesNotContain(shop.badgeTextures, static badge => badge.sceneObject.isActiveSelf);
    }

    /// <summary>Expects the size of the canvas for each of the three ways to fit it into the window.</summary>
    [Theory]
    [InlineData(1080, 1920, "750x1334 750x1334 750x1334")]
    [InlineData(1536, 2048, "750x1334 1000x1334 1000x1334")]
    [InlineData(1080, 1620, "750x1334 889x1334 889x1334")]
    [InlineData(1080, 2400, "750x1334 750x1334 750x1667")]
    [InlineData(900, 2100, "750x1334 750x1334 750x1700")]
    public void CanvasesGrowWithTheWindow(int width, int height, string expected)
    {
        Screen.Resize(width, height);
        VirtualResolution[] kinds = [Fit<VirtualResolution>(), Fit<UniversalResolution>(), Fit<VerticalResolution>()];
        World.Step();
        Assert.Equal(expected, string.Join(" ", kinds.Select(static kind => $"{kind.VirtualWidthInt}x{kind.VirtualHeightInt}")));
        foreach (var kind in kinds)
        {
            var middle = new Vector3(kind.virtualWidth / 2, -kind.virtualHeight / 2, 0);
            Assert.InRange((kind.VirtualToScreen(middle) - new Vector3(width / 2f, height / 2f, 0)).length, 0, 0.5f);
            Assert.InRange((kind.GetMousePosition(new Vector2(width / 2f, height / 2f)) - middle).length, 0, 0.5f);
            Assert.InRange((kind.TransformToVirtual(Vector3.zero) - middle).length, 0, 0.5f);
        }
    }

    private static T Fit<T>() where T : VirtualResolution, new() => new SceneObject("camera").Add<Camera>().sceneObject.Add<T>();
}
