using BattleCompute;
using static GameManager;

namespace Tests.Battle;

/// <summary>Battles that continue after an interruption or a defeat.</summary>
public sealed class ResumedBattleTests : WorldTest
{
    private static GameManager battle => BareBattle.Battle;
    private static ExternalData store => ExternalData.instance;

    public ResumedBattleTests() => SpriteResourceManager.isBare = true;

    public override void Dispose()
    {
        (SpriteResourceManager.isBare, Time.scale) = (false, 1);
        store.userInfo.selectMissionData?.SetInterrupted(false);
        base.Dispose();
    }

    private static string Describe()
    {
        var units = battle.GetAllMyUnitPlate().Concat(battle.GetEmUnits()).Select(static unit =>
            $"{unit.chara_id} {unit.hp}/{unit.maxHp} {unit.current_chakra} {unit._AtkTurn} {(unit.isFieldMount ? $"{unit.mapPosition.x:0.#},{unit.mapPosition.y:0.#}" : "behind")} {StateOf(unit.getAIController)} " +
            string.Join(" ", unit.buff.Where(static buff => buff.isActive).Select(static buff => $"{buff.buffType}:{buff.getInt}:{buff.getTurn}")));
        return $"turn {battle.getTurn} map {battle.mapIndex} HP {battle.currentHP.value}/{battle.currentMaxHP.value}, {battle.gimmicks.Count} on the ground, chance {Net.BattleInterruptedData.Load().turnRand}, {battle.itemMng.Count()} potions, goals {string.Join(' ', store.subMissionAchievementInfo.subMissionValues.Values)}\n{string.Join("\n", units)}";

        static int? StateOf(AIPattern.AIPatternController mind) => mind == null ? null : Enumerable.Range(0, 100).First(mind.IsState);
    }

    private static Phase PlayTurn()
    {
        int turn = battle.getTurn;
        if (!battle.IsAuto) battle.ChangeAuto();
        Assert.True(BareBattle.StepUntil(() => battle.GetPhase() is Phase.GameClear or Phase.GameOver || battle.getTurn > turn
            && battle.GetPhase() == Phase.Touch), $"{battle.GetPhase()}");
        return battle.GetPhase();
    }

    [Fact]
    public void DefeatedTeamCanContinueAgainAndAgain()
    {
        Time.scale = 600;
        BareBattle.LoadTables();
        Net.BattleInterruptedData.gAutoType = (int)(CharacterBase.AutoType.Skill | CharacterBase.AutoType.Secret);
        BareBattle.Enter(100303, 5, 4, 10013, 10014, 10113, 10496);
        Assert.True(BareBattle.StepUntil(() => battle.GetPhase() == Phase.Touch));
        for (int times = 0; times < 4; times++)
        {
            while (PlayTurn() == Phase.Touch) { }
            Assert.Equal((Phase.GameOver, 0), (battle.GetPhase(), battle.currentHP.value));
            World.Step(20); // the defeat is shown
            var gains = battle.GetAllMyUnitPlate().ToList().ConvertAll(static unit => (unit, energy: Math.Min(unit.current_chakra + 1, 2 * unit.max_chakra)));
            battle.connecter.SendContinue();
            World.Step();
            Assert.All(gains, static gain => Assert.Equal(gain.energy, gain.unit.current_chakra));
            Assert.True(BareBattle.StepUntil(() => battle.GetPhase() == Phase.Touch), $"{battle.GetPhase()}");
            Assert.True(battle.currentHP.value > battle.currentMaxHP.value / 2);
        }
        Assert.Equal("", string.Join("\n", errors));
    }

    [Fact]
    public void MissionThatWasClosedBeforeItsFirstTurnKeepsItsGoals()
    {
        BareBattle.LoadTables();
        BareBattle.Prepare(100303, 5, 4, 10013);
        BareBattle.PrepareWay(100303);
        (store.userInfo.selectMissionData ??= new()).SetInterrupted(true);
        store.subMissionAchievementInfo = new([]); // as after a restart
        SceneManager.instance.Go(TransitMode.Battle_Main);
        Assert.True(BareBattle.StepUntil(static () => battle?.GetPhase() == Phase.Touch));
        Assert.NotEmpty(store.subMissionAchievementInfo.subMissionInfoList);
    }

    [Theory]
    [InlineData(100202u)]
    [InlineData(100303u)]
    public void InterruptedBattleContinuesUnchangedAtEachTurn(uint mission)
    {
        Time.scale = 600;
        BareBattle.LoadTables();
        Net.BattleInterruptedData.gAutoType = (int)(CharacterBase.AutoType.Skill | CharacterBase.AutoType.Secret);
        BareBattle.Enter(mission, 5, 16, 10013, 10014, 10113, 10496, 10031, 10042);
        store.userInfo.selectMissionData ??= new();
        var phase = Phase.Start;
        Assert.True(BareBattle.StepUntil(() => battle.GetPhase() == Phase.Touch));
        int turns = 0;
        for (; phase is not (Phase.GameClear or Phase.GameOver); turns++)
        {
            string before = Describe();
            store.userInfo.selectMissionData.SetInterrupted(true);
            BareBattle.Enter(mission, 5);
            Assert.True(BareBattle.StepUntil(() => battle.GetPhase() == Phase.Touch), $"{battle.GetPhase()}");
            Assert.Equal(before, Describe());
            phase = PlayTurn();
        }
        Assert.True(turns > 4);
        Assert.Equal("", string.Join("\n", errors));
    }
}
