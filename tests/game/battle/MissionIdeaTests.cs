using BattleCompute;
using static GameManager;

namespace Tests.Battle;

/// <summary>Some missions are built around something that an enemy does, such as summoning others. This must happen before the battle ends.</summary>
public sealed class MissionIdeaTests : WorldTest
{
    private const uint Imp = 50101, Crow = 50005, HornedMask = 50004, CourtMask = 50204, Eel = 50109;

    private static readonly (uint mission, uint level, string what, Func<List<CharacterUnit>, bool> isSeen)[] Ideas =
    [
        (100103, 8, "the drum summons imps", enemies => enemies.Count(enemy => enemy.chara_id == Imp) > 2),
        (100201, 8, "a crow splits", enemies => enemies.Count(enemy => enemy.chara_id == Crow) > 1),
        (100305, 16, "defeated imps are revived", enemies => enemies.Exists(enemy => enemy.IsResurrected())),
        (100401, 18, "an enemy turns into a horned mask", enemies => enemies.Exists(enemy => enemy.chara_id == HornedMask)),
        (100405, 25, "the guards give their mask a barrier", enemies => enemies.Exists(enemy => enemy.chara_id == CourtMask && enemy.buff.GetBuff(BuffType.Barrier).isActive)),
        (400201, 14, "the drum waits to counter a technique", enemies => enemies.Exists(enemy => enemy.buff.isCounterWait)),
        (100505, 40, "an enemy turns into the eel at home", enemies => enemies.Exists(enemy => enemy.chara_id == Eel)),
    ];

    public static IEnumerable<object[]> Rows => Ideas.Select((idea, number) => new object[] { idea.what, number });

    public MissionIdeaTests() => SpriteResourceManager.isBare = true;

    public override void Dispose()
    {
        (SpriteResourceManager.isBare, Time.scale) = (false, 1);
        base.Dispose();
    }

    [Theory]
    [MemberData(nameof(Rows))]
    public void EnemyDoesWhatTheMissionIsAbout(string what, int number)
    {
        var (mission, level, _, isSeen) = Ideas[number];
        Time.scale = 600;
        BareBattle.LoadTables();
        BareBattle.Enter(mission, 1, level, 10013, 10014, 10113, 10068, 10023, 10055);
        var battle = BareBattle.Battle;
        Assert.True(BareBattle.StepUntil(() => battle.GetPhase() == Phase.Touch), $"{mission} doesn't begin");
        battle.ChangeAuto();
        bool wasSeen = false;
        BareBattle.StepUntil(() => (wasSeen |= isSeen(battle.GetAllEmUnits().ToList())) || battle.GetPhase() is Phase.GameClear or Phase.GameOver);
        Assert.True(wasSeen, $"{mission}: {what}");
        Assert.Empty(errors);
    }
}
