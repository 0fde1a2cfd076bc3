using static BattleLabelManager;
using static BattleRangeBlock;

namespace Tests.Battle;

/// <summary>What is shown over the field: numbers, areas, connecting lines, the camera's view and the dimming.</summary>
public sealed class FieldOverlayTests : WorldTest
{
    private readonly GameManager battle;

    public FieldOverlayTests()
    {
        battle = new SceneObject("battle").Add<GameManager>();
        var templates = new SceneObject("templates");
        templates.SetActive(false);
        battle.container.panel = battle.container.noZoomPanel = battle.container.hitPanel = new SceneObject("panel").Add<UIPanel>();
        battle.container.dcLabelTemplate = Below<DamageCountLabel>(templates);
        battle.container.connectLineTemplate = Below<ConnectLine>(templates);
    }

    private static T Below<T>(SceneObject parent) where T : Component, new()
    {
        var made = new SceneObject(typeof(T).Name);
        made.transform.SetParent(parent.transform);
        return made.Add<T>();
    }

    private List<DamageCountLabel> Step(int frames)
    {
        for (; frames > 0; frames--)
        {
            battle.labelMng.Update();
            World.Step();
        }
        return battle.container.panel.GetAllBelow<DamageCountLabel>();
    }

    // ---- numbers ------------------------------------------------------------------------------------------------

    [Fact]
    public void SimultaneousDamageNumbersDoNotOverlap()
    {
        for (int i = 0; i < 6; i++)
            battle.labelMng.AddLabel(new UniqueDamageLabel { uniqueId = 1 + i % 2, fromDamage = 1240, toDamage = 1240 + i, toUp = 50,
                labelP = new(i % 2 * 40, 0) }, 90);
        var shown = Step(50);
        Assert.Equal([1240, 1241, 1242, 1243, 1244, 1245], shown.Select(label => label.counter).Order());
        var places = shown.ConvertAll(label => label.transform.localPosition);
        for (int i = 0; i < 6; i++)
            for (int k = 0; k < i; k++) Assert.False(Math.Abs(places[i].x - places[k].x) < 90 && Math.Abs(places[i].y - places[k].y) < 60);
        Assert.Empty(Step(60));
    }

    [Fact]
    public void CountingNumberIsHiddenWhileItIsZero()
    {
        battle.labelMng.AddLabel(new HealLabel { heal = 300 }, 60);
        List<(bool isSeen, int value)> seen = [];
        for (int i = 0; i < 30; i++)
        {
            var label = Step(1).Single();
            if (label.sceneObject.GetAllBelow<MeshRenderer>().SingleOrDefault() is { } digits) seen.Add((digits.enabled, label.counter));
        }
        Assert.Contains((true, 300), seen);
        Assert.DoesNotContain((true, 0), seen);
        Assert.Contains((false, 0), seen);
    }

    [Theory]
    [InlineData(120)] // a barrier absorbs all of it
    [InlineData(0)] // the target reflects it
    public void HitWithoutDamageShowsZero(int blow)
    {
        battle.labelMng.AddLabel(new UniqueDamageLabel { fromDamage = blow }, 90);
        var digits = Step(60).Single().GetBelow<MeshRenderer>();
        Assert.Equal((true, 0), (digits.enabled, battle.container.panel.GetBelow<DamageCountLabel>().counter));
    }

    /// <summary>At the edge of the field, the word is moved inwards, where it may cover other units.</summary>
    [Fact]
    public void CriticalHitWordCoversNoOtherNumber()
    {
        battle.labelMng.AddLabel(new UniqueCriticalDamageLabel { uniqueId = 1, fromDamage = 900, toDamage = 900, labelP = new(-340, 0) },
            60, activateStrTex: true);
        battle.labelMng.AddLabel(new UniqueDamageLabel { uniqueId = 2, fromDamage = 124, toDamage = 124, labelP = new(-60, 70) }, 90);
        var number = Step(15).Single(label => label.counter == 124);
        Assert.True(Math.Abs(number.transform.localPosition.y - 70) > 80);
    }

    /// <summary>Otherwise a damage of 1 and "2 HITS" would look like 12.</summary>
    [Fact]
    public void DamageIsShownBesideTheHitCounter()
    {
        battle.labelMng.AddLabel(new UniqueDamageLabel { uniqueId = 1, fromDamage = 1031, toDamage = 1031, labelP = new(180, 390) }, 90);
        Vector2 place = Step(5).Single().transform.localPosition;
        Assert.False(battle.hitsArea.Contains(place));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void HitsAreCountedUntilTheAttackEnds(float speed)
    {
        Time.scale = speed;
        battle.labelMng.AddLabel(new HitsLabel { hits = 2 }, 60, labelHud: true);
        battle.labelMng.AddLabel(new HitsLabel { hits = 3 }, 60, labelHud: true);
        Assert.Equal([3], Step(300).Select(label => label.counter));
        battle.labelMng.AddLabel(new HitsLabel { hits = 4 }, 60, labelHud: true);
        battle.EndDamageLabel(); // before the last label has appeared
        Assert.Equal([4], Step(30).Select(label => label.counter));
        Assert.Empty(Step(60));
    }

    [Fact]
    public void InvertedHealIsShownAsDamage()
    {
        battle.labelMng.AddLabel(new HealLabel { damage = 30 }, 60);
        Assert.Equal(0, Step(10).Single().counter);
        Assert.Equal(30, Step(45).Single().counter);
        var sum = new HealLabel { heal = 100 };
        sum.AddHealLabel(new() { damage = 130 });
        Assert.Equal((-30, 100), (sum.result, sum.heal));
    }

    // ---- the camera ---------------------------------------------------------------------------------------------

    [Fact]
    public void CameraStaysOnTheField()
    {
        var root = battle.container.zoomRoot = new SceneObject("root").transform;
        var camera = battle.screenMng;
        camera.Initialize();
        Look(camera, () => camera.SetZoom(0.3f));
        Assert.Equal((0.5f, 2), (camera.zoomScale, root.localScale.x));
        Look(camera, () => camera.SetFollowTo(new(900, 0)));
        Assert.Equal(656.25f - 187.5f, camera.followPoint.x, 0.1f);
        Screen.Resize(1600, 900); // a wide window, which shows no field at its sides
        Look(camera, () => camera.SetFollowTo(new(900, 0)));
        Assert.Equal(656.25f - 250, camera.followPoint.x, 0.1f);
        Screen.Resize(750, 1334);
        Look(camera, () => camera.SetFollowTo(new(900, 0)));
        var point = new Vector2(30, 40);
        Assert.Equal(0, Vector2.Distance(point, camera.PointConvertToFollow(camera.FollowConvertToPoint(point))), 0.01f);
        Look(camera, () => camera.BossZoomSetting(-2));
        Assert.Equal((1312.5f / 1138, -57.5f), (camera.zoomScale, MathF.Round(camera.followPoint.x, 1)));
        Look(camera, camera.NormalZoomSetting);
        var rest = root.localPosition;
        camera.SetScreenShake(new(10, 0), new(3, 1), 0.5f);
        World.Step();
        camera.Update();
        Assert.NotEqual(rest, root.localPosition);
        Look(camera, () => { });
        Assert.Equal(rest, root.localPosition);
    }

    [Fact]
    public void SideShadesAreAsWideAsTheVisibleSides()
    {
        var side = new SceneObject("side").Add<UIWidget>();
        new SceneObject("viewer").Add<BattleViewerSetting>().sideUI = [side];
        foreach (var (window, width) in new[] { (750, 1), (900, 76), (1900, 126) }) // further out is the window's frame
        {
            Screen.Resize(window, 1334);
            World.Step();
            Assert.Equal(width, side.width);
        }
    }

    private static void Look(BattleScreenManager camera, Action ask)
    {
        ask();
        for (int i = 0; i < 40; i++)
        {
            World.Step();
            camera.Update();
        }
    }

    // ---- areas and connecting lines -----------------------------------------------------------------------------

    public static readonly TheoryData<BlockType, int, int, Vector2, int> Areas = new()
    {
        { BlockType.Circle, 100, 450, new(200, 100), 1 }, // 450 degrees are 90
        { BlockType.Circle, 100, 180, new(200, 100), 1 },
        { BlockType.Circle, 100, 360, new(200, 200), 4 },
        { BlockType.Box, 100, 100, new(108, 104), 4 },
        { BlockType.Box, 50, 50, new(78, 74), 4 },
        { BlockType.Cross, 60, 200, new(250, 256), 4 },
        { BlockType.Hole, 50, 100, new(200, 200), 4 },
    };

    [Theory, MemberData(nameof(Areas))]
    public void AreasHaveTheirSizeAndArrows(BlockType type, int a, int b, Vector2 size, int arrows)
    {
        var block = new SceneObject("block").Add<BattleRangeBlock>();
        (block.materialColor, block.textureList) = ([Color.white], [new()]);
        block.SetBlock(type, a, b, 1, TextureType.Normal);
        var mesh = block.Get<MeshRenderer>().mesh;
        var area = mesh.vertices.SkipLast(arrows * 4).Select(vertex => vertex.position).ToList();
        Assert.Equal(size.x, area.Max(at => at.x) - area.Min(at => at.x), 0.1f);
        Assert.Equal(size.y, area.Max(at => at.y) - area.Min(at => at.y), 0.1f);
        Assert.Equal(arrows * 6, mesh.GetTriangles(1).Length);
        BattleRangeBlock.Free();
    }

    [Fact]
    public void ConnectingLineIsRemovedPointByPoint()
    {
        var line = battle.CreateConnectLine(new(0, 0), battle.container.panel, 0.5f, 3000);
        Assert.True(line.EndRemove());
        for (int i = 1; i <= 5; i++) line.UpdatePoint(new(i * 10, 0));
        var removed = Enumerable.Range(0, 6).Select(_ => line.EndRemove()).ToList();
        Assert.Equal([false, false, false, false, false, true], removed);
        Assert.All(line.Get<MeshRenderer>().mesh.vertices, vertex => Assert.Equal(0, vertex.color.a));
    }

    [Fact]
    public void SparksGatherAndEachIsReportedOnce()
    {
        int caught = 0;
        var sparks = battle.CreateParticle(battle.container.panel, 3000);
        (sparks.maxEmit, sparks.collectP) = (10, new(100, 0));
        sparks.SetCollectCallback(() => caught++);
        World.Step(200);
        Assert.Equal((10, true), (caught, sparks.isAllStop));
        sparks.collectP = null;
        sparks.SetPlayEndDestroy(true);
        sparks.Stop();
        World.Step(400);
        Assert.True(sparks == null);
    }

    // ---- dimming ------------------------------------------------------------------------------------------------

    [Fact]
    public void SkillsDimEverythingExceptBosses()
    {
        var layers = new[] { MapObj.Layer.Sort, MapObj.Layer.BackSort, MapObj.Layer.FoeBoss };
        var standing = Array.ConvertAll(layers, layer =>
        {
            var made = new SceneObject("standing").Add<MapObjSort>();
            (made.layer, made.isBackObj, made.objTexture) = (layer, layer == MapObj.Layer.BackSort, made.sceneObject.Add<UITexture>());
            battle.mapManager.mapObjSorts.Add(made);
            return made.objTexture;
        });
        battle.SkillBeginBlind();
        Assert.Equal([GameUtility.cBlindColor.WithAlpha(0), GameUtility.cBlindColor, Color.white], standing.Select(picture => picture.color));
        battle.FinishBeginBlind();
        battle.FinishEndBlind();
        Assert.Equal(GameUtility.cBlindColor, standing[1].color); // the skill is still running
        battle.SkillEndBlind();
        Assert.All(standing, picture => Assert.Equal(Color.white, picture.color));
    }
}
