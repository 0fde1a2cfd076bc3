using Net;
using static GameManager;

namespace Tests.Battle;

/// <summary>Battles in the arena, against the stored team of another player.</summary>
public sealed class ArenaBattleTests : WorldTest
{
    private const uint Ring = 1;

    private static GameManager battle => BareBattle.Battle;
    private static ExternalData store => ExternalData.instance;

    public ArenaBattleTests() => (SpriteResourceManager.isBare, Time.scale) = (true, 600);

    public override void Dispose()
    {
        (SpriteResourceManager.isBare, Time.scale, store.battleMode) = (false, 1, GameConfig.BattleMode.Normal);
        store.userInfo.selectMissionData?.SetInterrupted(false);
        base.Dispose();
    }

    /// <param name="levels">The levels of the player's and the opponent's units.</param>
    private static void Enter((uint own, uint other) levels, ulong phantom = 0)
    {
        BareBattle.LoadTables();
        BareBattle.Prepare(Ring, 3, levels.own, 10013, 0, 10014, 0, 10113);
        store.battleMode = GameConfig.BattleMode.PvP;
        store.userInfo.selectMissionData ??= new();
        new BattleInterruptedData
        {
            enemyPlayerName = "Koma", phantomId = phantom,
            startUnits = [.. new uint[] { 10013, 10014, 10113 }.SelectMany((id, i) => new[] { Unit(id, levels.own, i), null })],
            startEnemies = [Unit(10068, levels.other, 0), Unit(10042, levels.other, 1), Unit(10074, levels.other, 2), new()],
        }.Save();
        BareBattle.Enter(Ring, 3);
        Assert.True(BareBattle.StepUntil(static () => battle.GetPhase() == Phase.Touch), $"{battle.GetPhase()}");

        static CharaData Unit(uint id, uint level, int place) => new(id) { chara_no = (ulong)place + 1, chara_level = level };
    }

    private static Phase PlayTurn()
    {
        int turn = battle.getTurn;
        if (!battle.IsAuto) battle.ChangeAuto();
        Assert.True(BareBattle.StepUntil(() => battle.GetPhase() is Phase.GameClear or Phase.GameOver || battle.getTurn > turn
            && battle.GetPhase() == Phase.Touch), $"{battle.GetPhase()}");
        return battle.GetPhase();
    }

    private static (int turns, Phase end) Play()
    {
        for (int turns = 1; ; turns++)
        {
            if (PlayTurn() is var phase and not Phase.Touch) return (turns, phase);
        }
    }

    [Fact]
    public void StrongerTeamWinsAndAllEnemiesFallTogether()
    {
        Enter((40, 1));
        var enemies = battle.GetEmUnits().ToList();
        Assert.Equal(3, enemies.Count);
        Assert.Single(enemies.Select(static enemy => enemy.maxHp).Distinct()); // they share their HP
        Assert.Equal(Phase.GameClear, Play().end);
        Assert.DoesNotContain(battle.GetAliveAllUnits(), static unit => unit.isEnemy);
        Assert.Empty(errors);
    }

    [Fact]
    public void TeamWithLessHpLosesAfterTheLastTurn()
    {
        store.PvPParamData = null;
        Enter((1, 40));
        Assert.Equal(Phase.GameOver, Play().end);
        Enter((40, 40));
        battle.currentHP.value = battle.currentMaxHP.value = 10_000_000;
        var enemy = battle.GetEmUnits().First();
        enemy.hp = enemy.maxHp = 20_000_000;
        int power = SkillPower();
        PlayTurn();
        Assert.Equal(power + 1, SkillPower()); // only one of the opponents has acted
        Assert.Equal((store.PvPParamData.arenaTurn - 1, Phase.GameOver), Play());
        Assert.Empty(errors);

        static int SkillPower() => battle.GetEmUnits().Sum(static unit => unit.current_chakra);
    }

    [Fact]
    public void InterruptedBattleContinuesUnchangedAtEachTurn()
    {
        Enter((20, 20));
        for (int turn = 0; turn < 4; turn++)
        {
            string before = Describe();
            store.userInfo.selectMissionData.SetInterrupted(true);
            BareBattle.Enter(Ring, 3);
            Assert.True(BareBattle.StepUntil(static () => battle.GetPhase() == Phase.Touch), $"{battle.GetPhase()}");
            Assert.Equal(before, Describe());
            if (PlayTurn() != Phase.Touch) break;
        }
        Assert.Empty(errors);

        static string Describe() =>
            $"{battle.getTurn} {battle.container.networkTimer.counter.text} {battle.mapIndex} {battle.currentHP.value}/{battle.currentMaxHP.value} " +
            string.Join(" ", battle.GetAllMyUnits().Concat(battle.GetEmUnits())
                .Select(static unit => $"{unit.chara_id} {unit.hp}/{unit.maxHp} {unit.current_chakra} {unit.mapPosition.x:0} {unit._AtkTurn}"));
    }

    [Fact]
    public void PhantomFightsWithTheValuesOfAnotherUnit()
    {
        Enter((20, 1), 101);
        var akari = battle.GetEmUnits().First(static unit => unit.chara_id == 10068);
        Assert.Equal(store.GetUnit(50001, GameConfig.BattleMode.PvP).attr, akari.attribute);
        Assert.Empty(errors);
    }

    [Fact]
    public void PhantomsHaveMoreHpThanTheUnitsTheyShow()
    {
        BareBattle.LoadTables();
        foreach (var phantom in store.PvPPhantomList)
        {
            int own = phantom.eStatus_id.Sum(static id => Find(id).paramDatas[0].hp.GetS());
            Assert.True(own > phantom.chara_id.Select((id, place) => Find(id).GetHp(phantom.chara_level[place])).Sum(), phantom.userName_en);
        }

        static Unit Find(uint id) => store.GetUnit(id, GameConfig.BattleMode.PvP);
    }
}
