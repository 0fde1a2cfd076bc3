using BattleScript;
using static GameManager;

namespace Tests.Battle;

/// <summary>
/// Battles in which skills of all kinds have random effects. They must never get stuck, and must continue unchanged after each interruption. Other seeds and
/// more battles can find further faults.
/// </summary>
public sealed class RandomEffectTests : WorldTest
{
    private const int Seed = 1, Battles = 8, Turns = 20;

    private static readonly string[] Arguments =
        ["100%:2:2", "60%:1", "x1.5:100%:2:2", "x0.5", "2:3", "-1:1", "300", "50/400", "300:1001:50", "1001", "4:x2:x0", "8:2", "5", "0",
            "x1:x1:x1", "100%:3:1:h50%"];

    private static readonly ScriptType[] Effects = Enum.GetValues<ScriptType>();

    private readonly Random random = new(Seed);

    private static GameManager battle => BareBattle.Battle;
    private static ExternalData store => ExternalData.instance;

    public RandomEffectTests() => (Time.scale, SpriteResourceManager.isBare) = (600, true);

    public override void Dispose()
    {
        (Time.scale, SpriteResourceManager.isBare) = (1, false);
        store.userInfo.selectMissionData?.SetInterrupted(false);
        base.Dispose();
    }

    private T Any<T>(IReadOnlyList<T> of) => of[random.Next(of.Count)];

    private string Script() =>
        string.Join('&', Enumerable.Range(0, random.Next(1, 4)).Select(_ => $"{Any(Effects)}{(random.Next(4) == 0 ? "_" : "")}:{Any(Arguments)}"));

    private void Scramble()
    {
        foreach (var skill in store.skills.Values)
            (skill.script, skill.type, skill.turn) = (Script(), random.Next((int)Skill.TargetType.Max), random.Next(1, 4));
        foreach (var ability in store.abilitySkills.Values) ability.script = Script();
        foreach (var passive in store.fieldSkills.Values.Concat(store.buddySkills.Values)) passive.script = Script();
        foreach (var bond in store.connectSkillDataList) bond.script = Script();
    }

    private static string Describe() => $"{battle.getTurn} {battle.mapIndex} {battle.currentHP.value} {battle.gimmicks.Count} {battle.GetMaxJutu()}\n" + string.Join("\n", battle.GetAllMyUnitPlate().Concat(battle.GetEmUnits()).Select(static unit =>
        $"{unit.chara_id} {unit.hp}/{unit.maxHp} {unit.current_chakra} {unit._AtkTurn} {(unit.isFieldMount ? $"{unit.mapPosition.x:0}" : "behind")}" + string.Concat(unit.buff.Where(static buff => buff.isActive).Select(static buff => $" {buff.buffType}:{buff.getInt}:{buff.getTurn}"))));

    private static bool IsTurn(int after) => battle.GetPhase() is Phase.GameClear or Phase.GameOver || battle.getTurn > after
        && battle.GetPhase() == Phase.Touch;

    [Fact]
    public void BattlesWithRandomEffectsContinueAfterInterruptions()
    {
        BareBattle.LoadTables();
        uint[] units = [.. store.teamUnits.Values.Where(static unit => unit.CanBattle).Select(static unit => unit.id)];
        uint[] missions = [.. store.stageInfo[StageInfo.Type.Storys].stageList.SelectMany(static stage => stage.missionList)];
        for (int i = 0; i < Battles; i++)
        {
            Scramble();
            uint mission = Any(missions);
            uint[] team = [.. Enumerable.Range(0, 6).Select(place => place == 4 || place != 0 && random.Next(4) == 0 ? 0 : Any(units))];
            store.userInfo.selectMissionData?.SetInterrupted(false);
            BareBattle.Enter(mission, mission, (uint)random.Next(5, 60), team);
            store.userInfo.selectMissionData ??= new();
            for (int turn = 0; turn < Turns; turn = battle.getTurn)
            {
                Assert.True(BareBattle.StepUntil(() => IsTurn(turn)), $"battle {i} turn {turn} {battle.GetPhase()}");
                if (battle.GetPhase() != Phase.Touch) break;
                Assert.All(battle.GetAliveAllUnits(), static unit => Assert.True(unit.isFieldMount && unit.hp > 0 && unit.hp <= unit.maxHp));
                Assert.DoesNotContain(battle.GetBackUnits(), static unit => unit.isFieldMount);
                if (random.Next(4) == 0)
                {
                    string before = Describe();
                    store.userInfo.selectMissionData.SetInterrupted(true);
                    BareBattle.Enter(mission, mission);
                    Assert.True(BareBattle.StepUntil(static () => battle.GetPhase() == Phase.Touch), $"battle {i} turn {turn} {battle.GetPhase()}");
                    Assert.Equal(before, Describe());
                }
                battle.SendInfo(new() { px = random.Next(-380, 380), py = random.Next(-400, 400), action = (byte)random.Next(4),
                    change = random.Next(3) == 0 });
                foreach (var unit in battle.GetMyUnits()) unit.AddChakra(random.Next(5));
            }
        }
        Assert.Equal("", string.Join("\n", errors));
    }
}
