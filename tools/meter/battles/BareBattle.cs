using Net;

namespace Speed;

/// <summary>A battle with the tables of the game, fought by any team, as fast as the machine can and without anybody who looks.</summary>
internal sealed class BareBattle
{
    private const int LongestFight = 200_000;

    public static GameManager Battle => GameManager.instance;

    /// <summary>Loads the tables, once for each test.</summary>
    public static void LoadTables() => Run(MasterLoader.Load([.. MasterKind.First, .. MasterKind.Main]));

    private static void Run(System.Collections.IEnumerator routine)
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

    /// <summary>Enters a mission, up to the moment before it loads.</summary>
    /// <param name="team">For each place who is in front and who behind; 0 for nobody.</param>
    public static void Enter(uint mission, uint seed, uint level, params uint[] team)
    {
        Prepare(mission, seed, level, team);
        Enter(mission, seed);
    }

    public static void Prepare(uint mission, uint seed, uint level, params uint[] team)
    {
        var ed = ExternalData.instance;
        var members = team.Select((id, place) => new CharaData(id) { chara_no = id == 0 ? 0 : (ulong)place + 1, chara_level = level,
            ability_count = 1 }).ToArray();
        ulong No(int place) => members.ElementAtOrDefault(place)?.chara_no ?? 0;
        ed.userInfo.playerData = new()
        {
            player_name = "Mori", first_play_flag = true, u_status = new() { player_rank = 40 },
            u_chara = new(members.Where(member => member.chara_no != 0).Select(member => KeyValuePair.Create($"{member.chara_no}", member))),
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

    /// <summary>Enters with what the store has: the player's team, his helper, and who waits there.</summary>
    public static void Enter(uint mission, uint seed)
    {
        var ed = ExternalData.instance;
        ed.missionId = mission;
        ed.userInfo.playerData.first_play_flag = true;
        ed.SetPlayerTutorialProgress((int)GameConfig.TutorialProgress.Gasha);
        ed.LoadCurrentTutorialList(); // nobody is led
        SceneManager.GoWithoutOverlay();
        // A scene that is shown already only turns its page.
        SceneManager.instance.ClearSceneObject();
        while (Battle != null) World.Step();
        SceneManager.instance.LoadScene(SceneList.SceneBattle, TransitMode.Battle_Main, false, false, null);
        while (Battle == null) World.Step();
        Battle.seeds = () => seed;
        if (!SpriteResourceManager.isBare) return;
        foreach (var panel in World.FindAll<UIPanel>()) panel.enabled = false;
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
            if (phase == last) return false;
            last = phase;
            if (phase == GameManager.Phase.Touch && !Battle.IsAuto) Battle.ChangeAuto();
            journal.Add(Describe());
            return phase is GameManager.Phase.GameClear or GameManager.Phase.GameOver;
        });
        journal.Add(isOver ? $"{Battle.RandomRange(0, int.MaxValue)}" : "it doesn't end");
        return journal;
    }

    private static string Describe()
    {
        var text = new System.Text.StringBuilder($"{Battle.getTurn} {Battle.GetPhase()} {Battle.currentHP.value}:");
        foreach (var unit in Battle.GetAliveAllUnits()) text.Append($" {unit.chara_id} {unit.hp} {unit.mapPosition.x:0.##},{unit.mapPosition.y:0.##}");
        return text.ToString();
    }

    /// <summary>Goes on until something is reached; false if it takes too long.</summary>
    public static bool StepUntil(Func<bool> isReached, int most = LongestFight)
    {
        for (; most > 0 && !isReached(); most--) World.Step();
        return isReached();
    }
}
