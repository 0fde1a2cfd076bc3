using Net;

namespace Speed;

/// <summary>A battle with the game's tables and any team. It runs as fast as possible, and isn't shown.</summary>
internal sealed class BareBattle
{
    private const int LongestFight = 200_000;

    public static GameManager Battle => GameManager.instance;

    /// <summary>Loads the tables. Each test has to do this once.</summary>
    public static void LoadTables() => Run(MasterLoader.Load([.. MasterKind.First, .. MasterKind.Main]));

    public static void Run(System.Collections.IEnumerator routine)
    {
        bool isOver = false;
        ABRManager.instance.StartRoutine(Whole());
        while (!isOver) World.Step();

        System.Collections.IEnumerator Whole()
        {
            yield return routine;
            isOver = true;
        }
    }

    /// <summary>Returns the usual enemies. The server can also send others.</summary>
    private static uint EnemiesOf(uint map)
    {
        MapInfo info = null;
        Run(ABRManager.instance.LoadMapInfo(map, found => info = found, null));
        return (uint)info.enemySetList[^1].enemySetId;
    }

    public static uint HighestLevelIn(uint mission)
    {
        EnemySetData enemies = null;
        Run(ABRManager.instance.LoadEnemySetData((int)EnemiesOf(ExternalData.instance.GetMissionInfo(mission).mapList[^1]), found => enemies = found, null));
        return enemies.enemySet.Where(static wave => !wave.isCommand).Max(static wave => wave.level);
    }

    /// <summary>Enters a mission, up to the moment before it is loaded.</summary>
    /// <param name="team">The ids of the units, for each place first the one in front and then the one behind. 0 for none.</param>
    public static void Enter(uint mission, uint seed, uint level, params uint[] team)
    {
        Prepare(mission, seed, level, team);
        Enter(mission, seed);
    }

    public static void Prepare(uint mission, uint seed, uint level, params uint[] team) =>
        Prepare(mission, team.Select(id => new CharaData(id) { chara_level = level, ability_count = 1 }).ToArray());

    /// <summary>The fifth place belongs to the helper.</summary>
    public static void Prepare(uint mission, params CharaData[] team)
    {
        var ed = ExternalData.instance;
        foreach (var (place, unit) in team.Index()) unit.chara_no = unit.chara_id == 0 ? 0 : (ulong)place + 1;
        ulong No(int place) => team.ElementAtOrDefault(place)?.chara_no ?? 0;
        ed.userInfo.playerData = new()
        {
            player_name = "Mori", first_play_flag = true, u_status = new() { player_rank = 40 },
            u_chara = new(team.Where(unit => unit.chara_no != 0).Select(unit => KeyValuePair.Create($"{unit.chara_no}", unit))),
            u_chara_team_mission = new()
            {
                ["1"] = new()
                {
                    team_no = 1, main_team_flag = 1, member1_chara_no = No(0), member2_chara_no = No(1), member3_chara_no = No(2),
                    member4_chara_no = No(3), member5_chara_no = No(5),
                },
            },
        };
        ed.userInfo.enemySets = [.. ed.GetMissionInfo(mission).mapList.Select(EnemiesOf)];
        ed.missionId = mission;
    }

    /// <summary>Prepares up to three teams with six places each. The first unit of each pair is in front.</summary>
    public static void PrepareTower(uint mission, params CharaData[][] teams)
    {
        var ed = ExternalData.instance;
        Prepare(mission, [.. teams.SelectMany(static team => team)]);
        ed.userInfo.towerTeams = [.. teams.Select(static (team, index) => new TowerTeamData
        {
            teamNo = (uint)index + 1, member1CharaNo = team[0].chara_no, member2CharaNo = team[1].chara_no, member3CharaNo = team[2].chara_no,
            member4CharaNo = team[3].chara_no, member5CharaNo = team[4].chara_no, member6CharaNo = team[5].chara_no,
        })];
        ed.userInfo.selectMissionData ??= new();
        ed.userInfo.selectMissionData.SetInterrupted(false);
        ed.battleMode = GameConfig.BattleMode.Tower;
        BattleInterruptedData.Destroy();
        ed.ResetUsedTowerTeams();
    }

    /// <summary>Enters with the data in the store: the player's team, the helper and the enemies.</summary>
    public static void Enter(uint mission, uint seed)
    {
        SetOut(mission);
        while (Battle == null) World.Step();
        Battle.seeds = () => seed;
        HidePanels();
    }

    /// <summary>Only starts to open the battle, for callers that count the frames themselves.</summary>
    public static void SetOut(uint mission)
    {
        PrepareWay(mission);
        SceneManager.instance.Go(TransitMode.Battle_Main);
    }

    /// <summary>Prepares everything up to the moment in which the game itself would open the battle.</summary>
    public static void PrepareWay(uint mission)
    {
        var ed = ExternalData.instance;
        ed.missionId = mission;
        ed.subMissionAchievementInfo = new(ed.GetMissionInfo(mission).subMission);
        ed.userInfo.playerData.first_play_flag = true;
        ed.SetPlayerTutorialProgress((int)GameConfig.TutorialProgress.Gasha);
        ed.LoadCurrentTutorialList(); // there is no tutorial
        SceneManager.GoWithoutOverlay();
        Leave();
    }

    /// <summary>If nothing is shown, nothing has to be drawn.</summary>
    public static void HidePanels()
    {
        if (!SpriteResourceManager.isBare) return;
        foreach (var panel in World.FindAll<UIPanel>()) panel.enabled = false;
    }

    /// <summary>Closes the battle's scene. Otherwise, the next battle would only change the page of this scene.</summary>
    public static void Leave()
    {
        SceneManager.instance.ClearSceneObject();
        while (Battle != null) World.Step();
    }

    /// <summary>Lets the current battle play itself until it ends.</summary>
    /// <returns>The state of the battle at the start of each phase, and the next random number.</returns>
    public static List<string> Play()
    {
        var journal = new List<string>();
        var last = GameManager.Phase.Start;
        bool isOver = StepUntil(() =>
        {
            var phase = Battle.GetPhase();
            if (phase == GameManager.Phase.ChangeWait) ChooseTeam();
            if (phase == GameManager.Phase.GameOverTower) Battle.bpMng.OnClickDefeatAllTeamsConfirmOk();
            if (phase == last) return false;
            last = phase;
            if (phase == GameManager.Phase.Touch && !Battle.IsAuto) Battle.ChangeAuto();
            journal.Add(Describe());
            return phase is GameManager.Phase.GameClear or GameManager.Phase.GameOver;
        });
        journal.Add(isOver ? $"{Battle.RandomRange(0, int.MaxValue)}" : "it doesn't end");
        return journal;
    }

    /// <summary>
    /// Plays a turn of a league match, because these matches don't play themselves. The player goes for potions, or attacks the closest opponent.
    /// </summary>
    /// <returns>Whether the match has been decided.</returns>
    public static bool PlayMatchTurn()
    {
        StepUntil(static () => Battle.GetPhase() == GameManager.Phase.Touch);
        int turn = Battle.getTurn;
        if (Battle.process.selector)
        {
            var unit = Battle.process.selectBuddy.front;
            var target = GameUtility.GetNearTarget(unit.mapPosition, Battle.GetEmUnits(), unit).mapPosition;
            var point = Battle.itemMng.FirstOrDefault(static potion => potion.isUseItem() && potion.IsHit(potion.mapPosition))?.mapPosition
                ?? target - (target - unit.mapPosition).normalized * 60;
            Battle.SendInfo(new() { px = point.x, py = point.y, change = Battle.process.selectBuddy.change });
        }
        if (!StepUntil(() => Battle.GetPhase() == GameManager.Phase.VSResult || Battle.getTurn > turn && Battle.GetPhase() == GameManager.Phase.Touch))
            throw new TimeoutException($"The match is stuck in the phase {Battle.GetPhase()}");
        return Battle.GetPhase() == GameManager.Phase.VSResult;
    }

    /// <summary>In the tower, the teams take turns as long as they can fight.</summary>
    private static void ChooseTeam()
    {
        const int Teams = 3;
        var choice = Battle.container.battleTowerManager;
        int next = Enumerable.Range(Battle.mapIndex, Teams).Select(static number => number % Teams + 1).FirstOrDefault(choice.isSelectableTeam);
        if (next == 0) return;
        choice.ChangeTeam(next);
        choice.OnClickBattleTower_DecideButton();
    }

    public static string Describe()
    {
        var text = new System.Text.StringBuilder($"{Battle.getTurn} {Battle.GetPhase()} {Battle.currentHP.value}:");
        foreach (var unit in Battle.GetAliveAllUnits())
            text.Append($" {unit.chara_id} {unit.hp} {unit.current_chakra} {unit.mapPosition.x:0.##},{unit.mapPosition.y:0.##}");
        return text.ToString();
    }

    /// <summary>Runs frames until a condition is met. Returns false if it takes too long.</summary>
    public static bool StepUntil(Func<bool> isReached, int most = LongestFight)
    {
        while (!isReached())
        {
            if (most-- == 0) return false;
            World.Step();
        }
        return true;
    }
}
