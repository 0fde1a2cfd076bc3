using Net;

namespace Speed;

/// <summary>A battle with the tables of the game, fought by any team, as fast as the machine can and without anybody who looks.</summary>
internal sealed class BareBattle
{
    private const int LongestFight = 200_000;

    public static GameManager Battle => GameManager.instance;

    /// <summary>Loads the tables, once for each test.</summary>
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

    /// <summary>The usual ones; the server may also send others.</summary>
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

    /// <summary>Enters a mission, up to the moment before it loads.</summary>
    /// <param name="team">For each place who is in front and who behind; 0 for nobody.</param>
    public static void Enter(uint mission, uint seed, uint level, params uint[] team)
    {
        Prepare(mission, seed, level, team);
        Enter(mission, seed);
    }

    public static void Prepare(uint mission, uint seed, uint level, params uint[] team) =>
        Prepare(mission, team.Select(id => new CharaData(id) { chara_level = level, ability_count = 1 }).ToArray());

    /// <summary>The fifth place is the helper's.</summary>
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

    /// <summary>Up to three teams of six places; in each the first of a pair stands in front.</summary>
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

    /// <summary>Enters with what the store has: the player's team, his helper, and who waits there.</summary>
    public static void Enter(uint mission, uint seed)
    {
        SetOut(mission);
        while (Battle == null) World.Step();
        Battle.seeds = () => seed;
        HidePanels();
    }

    /// <summary>Only begins the way there, for whoever counts his frames himself.</summary>
    public static void SetOut(uint mission)
    {
        PrepareWay(mission);
        SceneManager.instance.Go(TransitMode.Battle_Main);
    }

    /// <summary>Up to the moment in which the game itself goes there.</summary>
    public static void PrepareWay(uint mission)
    {
        var ed = ExternalData.instance;
        ed.missionId = mission;
        ed.subMissionAchievementInfo = new(ed.GetMissionInfo(mission).subMission);
        ed.userInfo.playerData.first_play_flag = true;
        ed.SetPlayerTutorialProgress((int)GameConfig.TutorialProgress.Gasha);
        ed.LoadCurrentTutorialList(); // nobody is led
        SceneManager.GoWithoutOverlay();
        Leave();
    }

    /// <summary>Where nobody looks, nothing has to be drawn.</summary>
    public static void HidePanels()
    {
        if (!SpriteResourceManager.isBare) return;
        foreach (var panel in World.FindAll<UIPanel>()) panel.enabled = false;
    }

    /// <summary>A scene that is shown already would only turn its page.</summary>
    public static void Leave()
    {
        SceneManager.instance.ClearSceneObject();
        while (Battle != null) World.Step();
    }

    /// <summary>Lets the battle that was entered play itself to its end.</summary>
    /// <returns>How it stood whenever something new began, and what it would draw next.</returns>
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
    /// A turn of a match in the league, which nobody else plays for him: the player goes for what lies about, and strikes whoever is nearest.
    /// </summary>
    /// <returns>True when the match is decided.</returns>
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
            throw new TimeoutException($"The match stops at {Battle.GetPhase()}");
        return Battle.GetPhase() == GameManager.Phase.VSResult;
    }

    /// <summary>In a tower they take turns, as long as they can fight.</summary>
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

    /// <summary>Goes on until something is reached; false if it takes too long.</summary>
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
