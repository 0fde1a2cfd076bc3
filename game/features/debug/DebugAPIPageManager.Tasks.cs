using System.Collections;
using Net;
using static GameConfig;
using static TransitMode;

/// <summary>Completes the beginner's tasks, with the same requests that a player's game sends.</summary>
public partial class DebugAPIPageManager
{
    /// <summary>What a task counts, with the numbers from its table.</summary>
    private enum Deed { Mission = 1, ThisMission = 2, Growth = 5, Evolution = 6, Draw = 7, Arena = 8, Friend = 9, ThisStage = 10, Panel = 11 }

    private const uint FirstMission = 100101, Helper = 10013;

    private const string AllPanels = "全初心者パネルミッション";

    private IEnumerable<DebugRow> TaskRows(List<DadododAchievementsData> tasks, TransitMode page)
    {
        bool areTrials = page == Debug_BeginnerAchievementUpdate;
        var latest = areTrials && !tasks.TrueForAll(IsDone) ? tasks.LastOrDefault(IsDone) : null; // trials are completed in order
        yield return new("全て達成", () => DoAll(tasks, areTrials ? "全トライアル" : AllPanels, Debug_RTPvP2LockStateWindow)) { isOff = () => tasks.TrueForAll(IsDone) };
        foreach (var task in tasks.OrderByDescending(IsForAll))
        {
            string title = ed.GetLanguageData(task.languageTitleId, task.value1);
            var wanted = areTrials ? [.. tasks.TakeWhile(one => one != task), task] : IsForAll(task) ? tasks : [task];
            yield return new(title, () => DoAll(wanted, areTrials ? "トライアル" : title, page),
                () => IsDone(task) ? "✓" : "") { isOff = () => IsDone(task) && task != latest, isLatest = task == latest };
        }

        static bool IsDone(DadododAchievementsData task) => ed.IsClearAchievement((uint)task.id, true);
    }

    /// <summary>Whether the task is the prize for all panels.</summary>
    private static bool IsForAll(DadododAchievementsData task) => (Deed)task.state == Deed.Panel;

    private void DoAll(List<DadododAchievementsData> tasks, string name, TransitMode next) => StartRoutine(Do(tasks, left =>
    {
        if (left.Count == 0) Tell($"{name}を達成しました", () => sm.Go(next));
        else TellLeft(left, () => sm.Go(next));
    }));

    private static void TellLeft(List<string> left, Action next) => Tell($"達成できませんでした：\n{string.Join('\n', left)}", next);

    /// <summary>Tasks that need time or other players are left out, and listed at the end.</summary>
    private IEnumerator Do(List<DadododAchievementsData> tasks, Action<List<string>> done)
    {
        var left = new List<string>();
        CommonData answer = null;
        yield return Wait(nm.AchievementList, null); // some may have been completed in the meantime
        foreach (var task in tasks.Where(static task => !ed.IsClearAchievement((uint)task.id, true)).OrderBy(IsForAll)) // the prize comes last
        {
            answer = null;
            for (uint i = 0; i < task.value1 && !ed.IsClearAchievement((uint)task.id, false); i++)
            {
                yield return (Deed)task.state switch
                {
                    Deed.Mission => Mission(FirstMission, heard => answer = heard),
                    Deed.ThisMission => Mission((uint)task.value2, heard => answer = heard),
                    Deed.ThisStage => Stage(task.value2, heard => answer = heard),
                    Deed.Draw => Draw(heard => answer = heard),
                    Deed.Growth => Grow(heard => answer = heard),
                    Deed.Evolution => Evolve(heard => answer = heard),
                    Deed.Arena => WinInArena(heard => answer = heard),
                    Deed.Friend => Befriend(heard => answer = heard),
                    _ => null,
                };
                if (!IsDone(answer)) break;
                yield return Wait(nm.AchievementList, null);
            }
            if (ed.IsClearAchievement((uint)task.id, false))
            {
                bool isPaid = false;
                ed.GetClearAchievementReward((uint)task.id, () => isPaid = true, null);
                while (!isPaid) yield return null;
            }
            if (!ed.IsClearAchievement((uint)task.id, true))
                left.Add(ed.GetLanguageData(task.languageTitleId, task.value1) + (IsDone(answer) ? "" : ReasonOf(answer)));
        }
        done(left);
    }

    private IEnumerator Stage(int id, Action<CommonData> told)
    {
        CommonData answer = null;
        foreach (uint mission in ed.GetStageData(id)?.missionList ?? [])
        {
            yield return Mission(mission, heard => answer = heard);
            if (!IsDone(answer)) break;
        }
        told(answer);
    }

    /// <summary>The story has to be played in order, so all missions before this one are played first.</summary>
    private static IEnumerator Mission(uint id, Action<CommonData> told)
    {
        List<uint> story = [.. ed.GetStageDatas(StageCategory.Story).Where(IsWalked).SelectMany(static stage => stage.missionList)];
        CommonData answer = null;
        foreach (uint mission in story.Take(story.IndexOf(id)).Where(static mission => !ed.IsMissionClear(mission)).Append(id).ToList())
        {
            yield return Win(mission, heard => answer = heard);
            if (!IsDone(answer)) break;
        }
        told(answer);
    }

    private static IEnumerator Win(uint id, Action<CommonData> told) =>
        Fill([
            static answered => nm.ModStamina(ed.getMaxStamina, answered),
            answered =>
            {
                ed.missionId = id;
                nm.StartSolo(id, [], 0, Helper, 1, 1, 0, 2, 0, answered);
            },
            answered =>
            {
                ed.userInfo.DeleteNewMission(id);
                cm.HeaderStaminaInfoUpdate(ed.GetMissionInfo(id).stamina, () => nm.ResultSolo(ed.userInfo.hash, [], 0, Left(nm.startSoloData), [], answered));
            },
        ], told);

    /// <summary>Returns all drops as not received, since no enemy was defeated.</summary>
    private static ExcludeDropUnitData[] Left(NetworkManager.ResStartSolo start) =>
        [.. (start.drop_units ?? []).Where(static drop => drop is { enemy.Length: > 0, ids.Length: > 0 })
            .Select(static drop => new ExcludeDropUnitData { map_id = drop.map_id, enemy = drop.ids })];

    private static IEnumerator Draw(Action<CommonData> told)
    {
        var draw = nm.startUpData.m_gasha_rare.Values.FirstOrDefault(static draw => draw.gasha_rare_type is 1 or 2);
        if (draw != null)
            yield return Fill([Set(PresentItemType.Jewel, Math.Max(ed.getPlayerJewel, draw.once_consume_num)),
                answered => nm.RareGasha(draw.gasha_rare_id, 1, draw.once_consume_num, answer =>
                {
                    if (IsDone(answer)) ed.deletefirstFreeGashaCount(draw.gasha_rare_id);
                    answered(answer);
                })], told);
    }

    /// <summary>Trains a new unit with another new one of the same kind.</summary>
    private static IEnumerator Grow(Action<CommonData> told)
    {
        var had = ed.userCharas.Keys.ToHashSet();
        yield return Fill([
            Set(PresentItemType.Coin, MostCoins),
            static answered => nm.AddChara(new() { ["1"] = new EventInfoData(new CharaData(Helper)) { seq = 1, num = 2,
                type = (uint)PresentItemType.Charactor } }, answered),
            answered =>
            {
                ulong[] pair = [.. ed.userCharas.Where(entry => !had.Contains(entry.Key)).Select(static entry => entry.Value.chara_no)];
                ed.SetSelectCharaData(ed.GetPlayerCharaData(pair[0]));
                ed.ClearAllSelectCharaData();
                ed.AddSelectCharaData(Helper, (uint)ed.GetUnit(Helper, BattleMode.Normal).type3, pair[1], 0);
                nm.CharaGrowth(pair[0], [pair[1]], new(), ed.getMixCost, [], answered);
                ed.ClearAllSelectCharaData();
            },
        ], told);
    }

    /// <summary>Evolves a new unit that has reached its highest level.</summary>
    private static IEnumerator Evolve(Action<CommonData> told)
    {
        var had = ed.userCharas.Keys.ToHashSet();
        var master = ed.GetUnit(Helper, BattleMode.Normal);
        var given = new OrderedDictionary<string, EventInfoData>();
        foreach (uint id in master.GetRecipe().Where(static id => id != 0).Prepend(Helper))
            given[$"{given.Count + 1}"] = new EventInfoData(new CharaData(id) { chara_level = id == Helper ? master.GetMaxLevel(0)
                : 1 }) { seq = (uint)given.Count + 1, num = 1, type = (uint)PresentItemType.Charactor };
        return Fill([
            Set(PresentItemType.Coin, MostCoins),
            answered => nm.AddChara(given, answered),
            answered => nm.CharaAwake((uint)EvolveType.Evolve,
                ed.userCharas.First(entry => !had.Contains(entry.Key) && entry.Value.chara_id == Helper).Value.chara_no, new(), 0, answered),
        ], told);
    }

    private static IEnumerator WinInArena(Action<CommonData> told) => Fill([
        static answered => nm.ModPvPEnergy(PVP_STAMINA_MAX, answered), nm.PvPTop, nm.OpponentList,
        static answered =>
        {
            ed.PvPOopponentData = ed.getOpponentDatas[0];
            nm.PvPStart(ed.getOpenPvPId, ed.PvPOopponentData.player_id, [], answered);
        },
        static answered => nm.Result(ed.userInfo.hash, 1, 0, 0, 1, answered),
    ], told);

    private static IEnumerator Befriend(Action<CommonData> told) =>
        Fill([nm.AddFriendRequest, nm.AcceptList, static answered => nm.Accept(ulong.Parse(nm.acceptListData.accept_list.Keys.Last()), answered)], told);

    /// <summary>Returns the mission of a kind that costs the least stamina, or 0. It has to be open, repeatable and playable alone.</summary>
    [Offered]
    public static uint GetSelectCategoryMostMinStaminaMissionId(StageCategory _main, StageInfo.SubCategory _sub) =>
        ed.GetOpenDateStages(_main).Select(static open => ed.GetStageData((int)open.mission_stage_id))
            .Where(stage => ed.IsOpenStage((uint)stage.id) && !StageEnum.IsOnlyMulti(stage) && stage.subCategory == (int)_sub && !stage.onlyOnce)
            .SelectMany(static stage => stage.missionList).Where(static id => ed.GetMissionInfo(id) != null)
            .OrderBy(static id => ed.GetMissionInfo(id).stamina).FirstOrDefault();
}
