using Net;
using Utility;

namespace Tests.Battle;

public sealed class WaveTests : WorldTest
{
    public override void Dispose()
    {
        Time.scale = 1;
        base.Dispose();
    }

    [Fact]
    public void EachEnemyAppearsInItsWaveOnFreeGround()
    {
        BareBattle.LoadTables();
        var stages = ExternalData.instance.stageInfo;
        foreach (uint mission in new[] { StageInfo.Type.Storys, StageInfo.Type.Hards }.SelectMany(type => stages[type].stageList)
            .SelectMany(stage => stage.missionList))
        {
            Time.scale = 100;
            BareBattle.Enter(mission, mission, 20, 10013, 10014, 10113, 0, 10023);
            Assert.True(BareBattle.StepUntil(() => BareBattle.Battle.GetPhase() == GameManager.Phase.Touch), $"{mission} doesn't begin");
            var maps = BareBattle.Battle.mapManager;
            while (true)
            {
                // These commands don't wait for a whole wave.
                bool isTimed = maps.enemySet.enemySet.Exists(static entry => entry.id is (int)WaveInfo.Command.WaitFrame or (int)WaveInfo.Command.WaitDestroyWave);
                for (int seed = 0; seed < 8 && !isTimed; seed++) Assert.Equal(Planned(maps.enemySet), Come(maps, seed));
                if (isTimed) CheckThatEnemiesAppearOnAnEmptyField(maps);
                if (!maps.ExistNextMap()) break;
                maps.GoToNextMap();
                maps.StartLoadMap();
                Assert.True(BareBattle.StepUntil(() => maps.isFinishedLoadMap));
            }
        }
        Assert.Empty(errors);
    }

    [Fact]
    public void BossThatTransformsIsNotCountedAsDefeated()
    {
        BareBattle.LoadTables();
        BareBattle.Enter(100001, 7, 20, 10013);
        var (battle, maps) = (BareBattle.Battle, BareBattle.Battle.mapManager);
        Assert.True(BareBattle.StepUntil(() => battle.GetPhase() == GameManager.Phase.Touch));
        while (!battle.GetEmUnits().Any(enemy => enemy.isBoss)) ComeNext(maps);
        var boss = battle.GetEmUnits().First(enemy => enemy.isBoss);
        battle.ChangeEmUnit(boss, boss.chara_id, 3);
        Assert.True(BareBattle.StepUntil(() => !battle.waveMng.IsWave));
        Assert.Equal((2, 1, false, false), (maps.GetBossCount(), maps.GetActiveBossCount(), boss.isAlive, maps.CheckAllAttackerDestroy()));
    }

    [Fact]
    public void SummonedEnemyAppearsOnFreeGround()
    {
        BareBattle.LoadTables();
        BareBattle.Enter(100201, 7, 20, 10013);
        var battle = BareBattle.Battle;
        Assert.True(BareBattle.StepUntil(() => battle.GetPhase() == GameManager.Phase.Touch));
        var (caller, others) = (battle.GetEmUnits().First(), battle.GetEmUnits().Count());
        caller.mapPosition = GameManager.MapToAreaCenter(Map.ToPosition(new(4, 5))); // between a rock and the field's upper edge
        for (int i = 0; i < 20; i++)
        {
            battle.CreateEmUnit(caller, caller.chara_id, 5, 1);
            Assert.True(BareBattle.StepUntil(() => battle.GetEmUnits().Count() > others));
            var called = battle.GetEmUnits().Last();
            CheckPlace(called);
            called.hp = 0;
            called.CheckAlive();
            Assert.True(BareBattle.StepUntil(() => !battle.waveMng.IsWave));
        }
    }

    /// <summary>Returns the planned enemies of each wave.</summary>
    private static List<string> Planned(EnemySetData set)
    {
        List<List<int>> waves = [[]];
        foreach (var entry in set.enemySet)
        {
            if (entry.isCommand) waves.Add([]);
            else waves[^1].Add(entry.id);
        }
        return waves.ConvertAll(Names);
    }

    private static string Names(IEnumerable<int> ids) => string.Join(' ', ids.Order());

    /// <summary>Defeats each wave as soon as it has appeared. Returns the enemies of each wave.</summary>
    private static List<string> Come(MapManager maps, int seed)
    {
        var battle = BareBattle.Battle;
        maps.seed = seed;
        maps.CreateWaveList();
        List<string> waves = [];
        do
        {
            ComeNext(maps);
            battle.PushCharacterUpdate();
            waves.Add(Names(battle.GetEmUnits().Select(enemy => (int)enemy.chara_id)));
            Assert.Equal(waves.Count, maps.waveIndex);
            foreach (var unit in battle.GetAliveAllUnits())
            {
                CheckPlace(unit);
                Assert.Equal(unit.mapPosition, unit.viewPosition); // also if a newcomer has pushed the unit
            }
        }
        while (maps.waveIndex < maps.waveCount);
        RemoveEnemies();
        return waves;
    }

    /// <summary>Enemies that come after some turns, or after the defeat of others, appear at once if the field is empty.</summary>
    private static void CheckThatEnemiesAppearOnAnEmptyField(MapManager maps)
    {
        maps.CreateWaveList();
        for (int left = maps.enemySet.enemySet.Where(static entry => !entry.isCommand).Sum(static entry => entry.GetCount()); left > 0;)
        {
            ComeNext(maps);
            int come = BareBattle.Battle.GetEmUnits().Count();
            Assert.True(come > 0, $"{left} enemies don't come in {maps.missionId}");
            left -= come;
        }
        Assert.False(maps.CheckAllAttackerDestroy());
        RemoveEnemies();
    }

    private static void RemoveEnemies()
    {
        var enemies = BareBattle.Battle.process.enemyList;
        foreach (var enemy in enemies)
        {
            enemy.RemoveSpriteController();
            LiveObject.Destroy(enemy.sceneObject);
        }
        enemies.Clear();
    }

    private static void CheckPlace(CharacterUnit unit)
    {
        var (map, point) = (BareBattle.Battle.container.map, unit.mapPosition + GameManager.halfScreen + GameUtility.cMapGridOffset);
        Assert.True(!map.isHit(point) && map.isHitCircle(point, unit.radius - 1).length < 1, $"{unit.chara_id} stands in a wall at {unit.mapPosition}");
    }

    private static void ComeNext(MapManager maps)
    {
        foreach (var enemy in BareBattle.Battle.GetEmUnits().ToList())
        {
            enemy.hp = 0;
            enemy.CheckAlive();
        }
        maps.CreateEnemyAtTurnStart();
        Assert.True(BareBattle.StepUntil(() => !BareBattle.Battle.waveMng.IsWave));
    }

    [Fact]
    public void CardsAndTokensAreAssignedToExistingEnemies()
    {
        var mission = new MissionInfo { mapList = [11, 12, 13], minCoin = 100, maxCoin = 100 };
        Assert.Equal([33, 33, 33], mission.DistributeMapCoins());

        // A boss counts as one enemy, since the count of its entry is its hit points.
        var enemies = new EnemySetData([
            new() { id = 1, count = 4 }, new() { id = -2 }, new() { id = 2, type = (int)WaveInfo.Type.Boss, count = 90000 }, new() { id = 3, count = 0 },
        ]);
        var cards = mission.DistributeMapEggs(12, enemies,
            [new() { map_id = 11, enemy = [1] }, new() { map_id = 12, enemy = [0, 1, 2, 3, 4, 5] }], new RandomMT(5));
        Assert.Equal([0, 2], cards.eggs.Select(card => card.waveIndex));
        Assert.InRange(cards.eggs[0].index, 0, 3);
        Assert.NotNull(cards.Search(2, 0));

        var gems = mission.DistributeMapGems(12, enemies, [new() { map_id = 12, enemy = [1, 3, 1], rarity = [2, 3, 1] }]);
        Assert.Equal((2, 1, 3), (gems.Search(0, 0).rarity, gems.Search(0, 1).rarity, gems.Search(2, 0).rarity));
        Assert.Empty(mission.DistributeMapEggs(12, null, [new() { map_id = 12, enemy = [1] }], new RandomMT(5)).eggs);
    }
}
