namespace Tests.Battle;

/// <summary>Scenery and animated objects on a map.</summary>
public sealed class MapObjectTests : WorldTest
{
    private const uint KiteMission = 100101, RockMission = 100104;

    private static GameManager battle => BareBattle.Battle;

    private static void Enter(uint mission = KiteMission)
    {
        BareBattle.LoadTables();
        BareBattle.Enter(mission, 7, 20, 10013);
        Assert.True(BareBattle.StepUntil(() => battle.GetPhase() == GameManager.Phase.Touch));
    }

    [Fact]
    public void ObjectsAreAnimatedAndBossesAppearLater()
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
        Assert.Null(battle.mapManager.mapObjSorts[^1].spriteController); // it has no picture
        battle.mapManager.DeleteMapObject();
        World.Step(2);
        Assert.True(boss == null && battle.mapManager.mapObjSorts.Count == 0);
        Assert.Empty(errors);
    }

    [Fact]
    public void RockHidesOnlyUnitsBehindIt()
    {
        const float Foot = 16;
        Enter(RockMission);
        battle.touchMng.Reset(); // the selected unit would be drawn in front of everything
        var scout = battle.GetMyUnits().First();
        var rocks = battle.mapManager.mapObjSorts.Where(static thing => thing.format == MapObj.Format.Texture).ToList();
        Assert.NotEmpty(rocks);
        foreach (var rock in rocks)
        {
            Assert.True(IsBefore(rock, -4));
            Assert.False(IsBefore(rock, 4));
        }

        bool IsBefore(MapObjSort rock, float lower)
        {
            scout.mapPosition = scout.viewPosition = rock.mapPosition + new Vector2(0, lower - Foot);
            battle.FixedCharacterUpdate();
            scout.SetDrawRank(0, 0);
            var figure = ((SpriteController)scout.callObject).sceneObject.GetAllBelow<MeshRenderer>().First(static part => part.mesh != null).material;
            Drawing.Collect();
            var list = Camera.Seeing(rock.sceneObject.layer).drawList;
            int Find(Predicate<Batch> isMeant) => Enumerable.Range(0, list.count).First(i => isMeant(list[i]));
            return Find(batch => batch.drawnTexture == rock.objTexture.mainTexture && MathF.Abs(batch.z - rock.transform.position.z) < 1e-5f)
                > Find(batch => batch.material == figure);
        }
    }

    [Fact]
    public void BattleWithoutPicturesHasNoAnimatedObjects()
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
