using Net;
using Server;
using static NetworkManager;

namespace Speed;

/// <summary>A simulated new player who plays the story with what the server provides, in battles that play themselves.</summary>
internal sealed class StoryPlayer
{
    /// <summary>
    /// Some players use their skill power for skills as soon as possible. Others save it for secret arts, or for last resorts if a unit has one.
    /// </summary>
    public static int HabitOf(uint seed) => (int)(CharacterBase.AutoType.Skill | (seed % 3) switch
    {
        0 => 0, 1 => CharacterBase.AutoType.Secret, _ => CharacterBase.AutoType.Secret | CharacterBase.AutoType.Limited,
    });

    private const int Places = 5;
    private const uint Rested = 50;

    private readonly Api api;
    private readonly string device, session;
    private int number;
    private ResPlayer record;

    public static IEnumerable<uint> Missions => ExternalData.instance.stageInfo[StageInfo.Type.Storys].stageList
        .Where(static stage => stage.subCategory != (int)StageInfo.SubCategory.Tutorial).SelectMany(static stage => stage.missionList);

    public StoryPlayer(Api api, string device)
    {
        (this.api, this.device) = (api, device);
        Ask(new RegistRequestBodyData { player_name = "Hana" });
        session = Ask(new AuthRequestBodyData()).ssid;
        record = Ask(new PlayerRequestBodyData());
    }

    private T Ask<T>(RequestBody<T> request) where T : CommonData
    {
        (request.uuid, request.ssid, request.request_id) = (device, session, ++number);
        var answer = HttpConnect.JsonToObject<T>(api.Answer(request.path, HttpConnect.GetEncryptValue(Json.Write(request)), ""), true);
        if (answer.status_code != 200) throw new InvalidOperationException($"{request.path} answers {answer.status_code}");
        return answer;
    }

    /// <summary>Wins the battles of the lessons, which can't be lost.</summary>
    public void Learn(uint seed)
    {
        foreach (int lesson in GameConfig.TutorialMissionIds)
        {
            SetOut((uint)lesson, seed);
            Earn();
        }
        Ask(new TutorialRequestBodyData { tutorial_id = (uint)GameConfig.TutorialProgress.Gasha });
    }

    /// <summary>Restores the stamina, and starts the mission with the helper for this seed.</summary>
    public void SetOut(uint mission, uint seed)
    {
        Ask(new ModStaminaRequestBodyData { stamina = Rested });
        var helpers = Ask(new SupportListRequestBodyData()).support_list.Values;
        var helper = helpers.ElementAt((int)(seed % helpers.Count));
        var start = Ask(new StartSoloRequestBodyData { mission_id = mission, support_player_id = helper.player_id });
        var player = ExternalData.instance.userInfo;
        (player.playerData, player.friendData, player.hash, player.enemySets) = (record, helper, start.hash, [.. start.enemy_sets]);
        player.dropUnitsData = [.. start.drop_units];
        BattleInterruptedData.Destroy();
        BattleInterruptedData.gAutoType = HabitOf(seed);
    }

    /// <summary>Collects the rewards of a won battle, opens the gifts, and selects the best units for the team.</summary>
    public void Earn()
    {
        var store = ExternalData.instance;
        Ask(new ResultSoloRequestBodyData { hash = store.userInfo.hash, mission_sub_id_list = [.. store.subMissionAchievementInfo.getSubMissionAchievements] });
        Ask(new GetRequestBodyData { box_no_list = [.. Ask(new BoxListRequestBodyData()).u_box.Values.Select(static present => present.box_no)] });
        record = Ask(new PlayerRequestBodyData());
        ChooseTeam();
        Train();
    }

    /// <summary>Continues as long as there are enough coins.</summary>
    private void Train()
    {
        foreach (uint spirits in record.u_chara_material.Values.Select(static spirits => spirits.chara_id).ToList())
        {
            if (FindLesson(record, spirits) is not { } lesson) continue;
            Ask(lesson);
            record = Ask(new PlayerRequestBodyData());
        }
    }

    /// <summary>
    /// Returns a request in which these spirits train the team member with the lowest level. Null if they can't train any, or if there aren't enough coins.
    /// </summary>
    public static GrowthRequestBodyData FindLesson(ResPlayer record, uint id, uint kept = 0)
    {
        var store = ExternalData.instance;
        if (store.units[id].type3 is not ((int)GameConfig.CharaType.Mix or (int)GameConfig.CharaType.GrowthCharaType) || record.u_chara_material.GetValueOrDefault($"{id}") is not { } spirits) return null;
        var team = record.u_chara_team_mission["1"];
        var pupil = new[] { team.member1_chara_no, team.member2_chara_no, team.member3_chara_no }.Where(static number => number != 0)
            .Select(number => record.u_chara[$"{number}"]).Where(unit => store.units[unit.chara_id].CanLearnFrom(store.units[id]))
            .MinBy(static unit => unit.chara_level);
        if (pupil == null) return null;
        long teachers = Math.Min((long)spirits.num - kept, record.u_status.coin / (pupil.chara_level * GameConfig.MIX_COST));
        if (teachers <= 0 || pupil.chara_level >= store.units[pupil.chara_id].GetMaxLevel(pupil)) return null;
        return new() { base_chara_no = pupil.chara_no, material_chara_id_list = new() { ["1"] = new(id, (uint)teachers) }, consume_coin = uint.MaxValue };
    }

    private void ChooseTeam()
    {
        var teams = ChooseTeam(record);
        Ask(new TeamMissionRequestBodyData { u_chara_team_mission = teams });
        record.u_chara_team_mission = teams;
    }

    /// <summary>
    /// Returns a team of the strongest units that the player's rank allows. Units with a higher value of <paramref name="likes"/> come first.
    /// </summary>
    public static OrderedDictionary<string, CharaTeamMissionData> ChooseTeam(ResPlayer record, Func<CharaData, int> likes = null)
    {
        var store = ExternalData.instance;
        long left = store.GetRankTable((int)record.u_status.player_rank).cost;
        var members = new List<ulong>();
        foreach (var unit in record.u_chara.Values.OrderByDescending(likes ?? (static _ => 0)).ThenByDescending(static unit => unit.chara_level)
            .ThenByDescending(unit => store.units[unit.chara_id].rare))
        {
            int cost = store.units[unit.chara_id].cost;
            if (cost > left || members.Count == Places) continue;
            left -= cost;
            members.Add(unit.chara_no);
        }
        ulong At(int place) => members.ElementAtOrDefault(place);
        // First the two units in front, then the partners behind them, and last the partner behind the helper.
        return new()
        {
            ["1"] = new()
            {
                team_no = 1, main_team_flag = 1, member1_chara_no = At(0), member3_chara_no = At(1), member2_chara_no = At(2),
                member4_chara_no = At(3), member5_chara_no = At(4),
            },
        };
    }
}
