using Net;
using static GameManager;

namespace Tests.Battle;

/// <summary>League battles, against a team that the computer leads.</summary>
public sealed class LeagueBattleTests : WorldTest
{
    private const uint Ring = 9001, Level = 30;

    private static GameManager battle => BareBattle.Battle;
    private static ExternalData store => ExternalData.instance;

    public LeagueBattleTests() => (SpriteResourceManager.isBare, Time.scale) = (true, 600);

    public override void Dispose()
    {
        (SpriteResourceManager.isBare, Time.scale, store.battleMode, UIManager.instance.isStartMatchingCpu) = (false, 1, GameConfig.BattleMode.Normal, false);
        store.DeleteLeagueResultData();
        base.Dispose();
    }

    private static ExternalData.LeagueTeam Team(string name, uint level, params uint[] members) => new()
    {
        playerID = 20_000_000_000, playerName = name, titleId = 1,
        teamCharacters = [.. members.Select((id, i) => id == 0 ? null : new CharaData(id) { chara_no = (ulong)i + 1, chara_level = level })],
    };

    private void Enter((uint own, uint other) levels, uint[] own = null, uint[] other = null)
    {
        BareBattle.LoadTables();
        uint mission = store.GetStageData((int)Ring).missionList[0];
        BareBattle.Prepare(mission, 3, levels.own, 10013);
        (store.battleMode, UIManager.instance.isStartMatchingCpu) = (GameConfig.BattleMode.League, true);
        store.myLeagueTeam = Team("Mori", levels.own, own ?? [10013, 0, 10014, 0, 10113, 0]);
        store.otherLeagueTeam = Team("Koma", levels.other, other ?? [10068, 0, 10042, 0, 10074, 0]);
        BareBattle.Enter(mission, 3);
        Assert.True(BareBattle.StepUntil(static () => battle.GetPhase() == Phase.Touch), $"{battle.GetPhase()} {string.Join('\n', errors)}");
    }

    [Fact]
    public void TheStrongerTeamWins()
    {
        Enter((60, 1));
        Assert.Equal(3, battle.GetEmUnits().Count());
        Assert.Equal(Phase.VSResult, Play());
        Assert.Empty(errors);
    }

    /// <summary>The player strikes whoever is nearest, until the match is decided.</summary>
    private static Phase Play()
    {
        for (int turns = 0; turns < 80; turns++)
        {
            int turn = battle.getTurn;
            if (battle.process.selector && battle.GetPhase() == Phase.Touch)
            {
                var unit = battle.process.selectBuddy.front;
                var target = GameUtility.GetNearTarget(unit.mapPosition, battle.GetEmUnits(), unit).mapPosition;
                var way = (target - unit.mapPosition).normalized * 60;
                battle.SendInfo(new() { px = target.x - way.x, py = target.y - way.y, change = battle.process.selectBuddy.change });
            }
            Assert.True(BareBattle.StepUntil(() => battle.GetPhase() is Phase.VSResult || battle.getTurn > turn && battle.GetPhase() == Phase.Touch), $"{battle.GetPhase()}");
            if (battle.GetPhase() == Phase.VSResult) break;
        }
        return battle.GetPhase();
    }
}
