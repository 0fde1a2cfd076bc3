namespace Tests.Battle;

/// <summary>What stands on a map and moves.</summary>
public sealed class StandingTests : WorldTest
{
    private const uint KiteMission = 100101;

    private static GameManager battle => BareBattle.Battle;

    private static void Enter()
    {
        BareBattle.LoadTables();
        BareBattle.Enter(KiteMission, 7, 20, 10013);
        Assert.True(BareBattle.StepUntil(() => battle.GetPhase() == GameManager.Phase.Touch));
    }

    [Fact]
    public void ThingsMoveAndABossWaitsForHisTime()
    {
        Enter();
        var kite = Assert.Single(battle.mapManager.mapObjSorts, static thing => thing.format == MapObj.Format.Animation);
        Assert.True(kite.spriteController.isPlay && kite.sceneObject.isActive);

        battle.container.map.mapObjList =
        [
            new() { layer = (int)MapObj.Layer.FoeBoss, isSpriteAnim = true, mapObjId = 2 },
            new() { layer = (int)MapObj.Layer.Sort, isSpriteAnim = true, mapObjId = 999, x = 64, y = 64, isFlip = true },
        ];
        var load = battle.StartRoutine(new MapLoader(new GameManager.MapLoaderAdaptor(battle)).CreateMapObjAnimations());
        Assert.True(BareBattle.StepUntil(() => load.isDone));
        var boss = battle.mapManager.GetBossMapObjSort(BossBase.Camp.Foe);
        Assert.True(boss.spriteController != null && !boss.sceneObject.isActive);
        Assert.Null(battle.mapManager.mapObjSorts[^1].spriteController); // nobody has drawn it
        battle.mapManager.DeleteMapObject();
        World.Step(2);
        Assert.True(boss == null && battle.mapManager.mapObjSorts.Count == 0);
        Assert.Empty(errors);
    }

    [Fact]
    public void ABattleThatNobodySeesHasNone()
    {
        SpriteResourceManager.isBare = true;
        try
        {
            Enter();
            Assert.DoesNotContain(battle.mapManager.mapObjSorts, static thing => thing.format == MapObj.Format.Animation);
        }
        finally { SpriteResourceManager.isBare = false; }
    }
}
