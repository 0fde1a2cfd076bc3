using Net;
using static GameManager;

namespace Tests.Battle;

/// <summary>Battles in the tower, where three teams fight one after another.</summary>
public sealed class TowerBattleTests : WorldTest
{
    private const uint Tower = 300101;

    private static GameManager battle => BareBattle.Battle;
    private static ExternalData store => ExternalData.instance;
    private static BattleTowerManager choice => battle.container.battleTowerManager;

    public TowerBattleTests() => (SpriteResourceManager.isBare, Time.scale) = (true, 600);

    public override void Dispose()
    {
        (SpriteResourceManager.isBare, Time.scale, store.battleMode) = (false, 1, GameConfig.BattleMode.Normal);
        store.userInfo.selectMissionData?.SetInterrupted(false);
        base.Dispose();
    }

    private static readonly uint[][] Teams = [[210013, 210014, 310113], [110496, 210031, 110042], [310055, 210068, 310074]];

    /// <param name="levels">One for each team; 0 leaves it empty.</param>
    private static void Enter(params uint[] levels)
    {
        BareBattle.LoadTables();
        BareBattle.PrepareTower(Tower, [.. Teams.Select((team, i) =>
            team.SelectMany(id => new CharaData[] { new(levels[i] == 0 ? 0 : id) { chara_level = levels[i], ability_count = 6 }, new() }).ToArray())]);
        BattleInterruptedData.gAutoType = (int)(CharacterBase.AutoType.Skill | CharacterBase.AutoType.Secret);
        BareBattle.Enter(Tower, 3);
        ReachChoice();
    }

    private static void ReachChoice() => Assert.True(BareBattle.StepUntil(static () => battle.GetPhase() == Phase.ChangeWait), $"{battle.GetPhase()}");

    private static void Choose(int team)
    {
        choice.ChangeTeam(team);
        choice.OnClickBattleTower_DecideButton();
    }

    /// <summary>Plays until the next team must be chosen, or until the end.</summary>
    private static Phase Fight()
    {
        if (!battle.IsAuto) battle.ChangeAuto();
        Assert.True(BareBattle.StepUntil(static () => battle.GetPhase() is Phase.ChangeWait or Phase.GameClear or Phase.GameOverTower), $"{battle.GetPhase()}");
        return battle.GetPhase();
    }

    [Fact]
    public void TeamIsChosenForEachFloorUntilTheTop()
    {
        const int Plenty = 10_000_000; // the difficulty of the floors isn't tested here
        Enter(99, 99, 99);
        int floors = store.GetMissionInfo(Tower).mapCount;
        var bosses = battle.mapManager.enemySets.SelectMany(static set => set.enemySet)
            .Where(static enemy => enemy.bossId > 0 && enemy.bossParts != (int)BossBase.Parts.Destructible);
        Assert.All(bosses, static boss => Assert.NotNull(BattleTowerManager.GetBossBoost(boss.bossId))); // the battle announces each of them
        for (int floor = 0; floor < floors; floor++)
        {
            Assert.Equal((floor, floor > 0), (battle.mapIndex, choice.isWithdrawal));
            if (floor is 0 or 2) Assert.Equal(floor == 2, battle.friendBossBoost.isBoost); // the first boss is on the second floor
            int team = floor % 3 + 1;
            Choose(team);
            battle.currentHP.value = battle.currentMaxHP.value = Plenty;
            Assert.Equal(floor < floors - 1 ? Phase.ChangeWait : Phase.GameClear, Fight());
            Assert.Equal(Teams[team - 1], battle.GetAllMyUnits().Select(static unit => unit.chara_id));
        }
        Assert.Equal(3, store.userInfo.towerSentTeams.Count);
        Assert.Equal("", string.Join("\n", errors));
    }

    [Fact]
    public void HealingBoostOfABossHelpsTheNextTeam()
    {
        Enter(99, 99, 99);
        battle.friendBossBoost.SetBoost(new BossBoost { boostType = BossBoost.BoostType.FullHeal }, 0);
        Choose(2);
        battle.currentHP.value /= 2;
        Assert.True(BareBattle.StepUntil(static () => battle.currentHP.value == battle.currentMaxHP.value), $"{battle.currentHP.value}");
        Assert.False(battle.friendBossBoost.isBoost);
        Assert.All(battle.GetMyUnits(), static unit => Assert.True(unit.isFieldMount)); // they have taken the places of the first team
    }

    [Fact]
    public void DefeatedTeamIsReplacedUntilNoneIsLeft()
    {
        Enter(1, 0, 1);
        Choose(2); // this team is empty
        Assert.Equal(Phase.ChangeWait, battle.GetPhase());
        Choose(1);
        battle.currentHP.value = 0;
        Assert.Equal(Phase.ChangeWait, Fight());
        Assert.Equal((0, 1, true, "1"), (battle.mapIndex, choice.currentTeamNo, choice.isWithdrawal, store.GetUsedTowerTeam()));
        store.userInfo.selectMissionData.SetInterrupted(true);
        BareBattle.Enter(Tower, 3); // the player returns to the choice
        ReachChoice();
        World.Step(120);
        Assert.Equal((3, true, "1"), (choice.currentTeamNo, choice.isWithdrawal, store.GetUsedTowerTeam())); // a team that can still fight is offered
        Choose(1); // a defeated team can't fight again
        Assert.Equal(Phase.ChangeWait, battle.GetPhase());
        Choose(3);
        battle.currentHP.value = 0;
        Assert.Equal(Phase.GameOverTower, Fight());
        Assert.Equal("1,3", store.GetUsedTowerTeam());
        World.Step(20);
        Assert.Equal(Phase.GameOverTower, battle.GetPhase()); // waits until the player has confirmed the message
        battle.bpMng.OnClickDefeatAllTeamsConfirmOk();
        Assert.True(BareBattle.StepUntil(static () => battle.GetPhase() == Phase.GameOver), $"{battle.GetPhase()}");
        Assert.Equal("", string.Join("\n", errors));
    }

    [Fact]
    public void SwipedTeamStaysInTheMiddleWhenItIsChosen()
    {
        Enter(30, 30, 30);
        Pupil.Pull(new(250, 524), new(-250, 524));
        World.Step(90);
        Assert.Equal(2, choice.currentTeamNo);
        choice.OnClickBattleTower_RightButton();
        World.Step(5);
        choice.OnClickBattleTower_DecideButton(); // the next team hasn't arrived yet
        World.Step(60);
        var plates = choice.rollListAdviser.contents.GetChild(2);
        Assert.Equal((true, 3, 0), (plates.sceneObject.isActive, choice.currentTeamNo, (int)choice.transform.ToLocal(plates.position).x));
    }

    [Fact]
    public void InterruptedTowerContinuesEvenDuringTheTeamChoice()
    {
        Enter(30, 30, 30);
        for (int i = 0; i < 6; i++)
        {
            if (battle.GetPhase() == Phase.ChangeWait)
            {
                TakeUpAgain(Phase.ChangeWait);
                Choose(i % 3 + 1);
            }
            if (!battle.IsAuto) battle.ChangeAuto();
            int turn = battle.getTurn;
            Assert.True(BareBattle.StepUntil(() => battle.GetPhase() is Phase.ChangeWait or Phase.GameClear
                || battle.GetPhase() == Phase.Touch && battle.getTurn > turn), $"{battle.GetPhase()}");
            if (battle.GetPhase() == Phase.Touch) TakeUpAgain(Phase.Touch);
        }
        Assert.Equal("", string.Join("\n", errors));
    }

    private static void TakeUpAgain(Phase phase)
    {
        string before = Describe();
        store.userInfo.towerTeams = [];
        store.userInfo.selectMissionData.SetInterrupted(true);
        BareBattle.Enter(Tower, 3);
        Assert.True(BareBattle.StepUntil(() => battle.GetPhase() == phase), $"{battle.GetPhase()}");
        Assert.Equal(before, Describe());
        Assert.Equal(3, store.userInfo.towerTeams.Count(static team => team.ValidTeam()));
    }

    private static string Describe() => $"{battle.mapIndex} {battle.getTurn} {choice.currentTeamNo} {store.GetUsedTowerTeam()} " +
        string.Join(" ",
            battle.process.deckList.Select(static buddy => buddy.isFront ? $"{buddy.front.chara_id} {buddy.front.hp}/{buddy.front.maxHp}"
                : "-").Concat(battle.GetEmUnits().Select(static unit => $"{unit.chara_id} {unit.hp}")));
}
