using System.Collections;
using Net;
using static TransitMode;

/// <summary>Does what beginners are asked to do, with the calls that a player's game sends.</summary>
public partial class DebugAPIPageManager
{
    /// <summary>What a task counts, by the numbers in its table.</summary>
    private enum Deed { Mission = 1, ThisMission = 2, Growth = 5, Draw = 7, ThisStage = 10, Panel = 11 }

    private const uint FirstMission = 100101, Helper = 10013;

    private IEnumerable<DebugRow> TaskRows(List<DadododAchievementsData> tasks, TransitMode page)
    {
        yield return new("全て達成", () => StartRoutine(Do(tasks, page)));
        foreach (var task in tasks)
            yield return new(string.Format(ed.GetLanguageData(task.languageTitleId), task.value1), () => StartRoutine(Do([task], page)), () => ed.IsClearAchievement((uint)task.id, true) ? "✓" : "");
    }

    /// <summary>What only time or others can do is left, and named.</summary>
    private IEnumerator Do(List<DadododAchievementsData> tasks, TransitMode page)
    {
        Play(AudioManager.SE_Type.SE_SELECT);
        var left = new List<string>();
        CommonData answer = null;
        foreach (var task in tasks.Where(static task => !ed.IsClearAchievement((uint)task.id, true)))
        {
            for (uint i = 0; i < task.value1 && !ed.IsClearAchievement((uint)task.id, false); i++)
            {
                answer = null;
                yield return (Deed)task.state switch
                {
                    Deed.Mission => Mission(FirstMission, heard => answer = heard),
                    Deed.ThisMission => Mission((uint)task.value2, heard => answer = heard),
                    Deed.ThisStage => Stage(task.value2, heard => answer = heard),
                    Deed.Draw => Draw(heard => answer = heard),
                    Deed.Growth => Grow(heard => answer = heard),
                    _ => null,
                };
                if (!IsDone(answer)) break;
                yield return Wait(nm.AchievementList, null);
            }
            if (ed.IsGetClearAchievementReward((uint)task.id))
            {
                bool isPaid = false;
                ed.GetClearAchievementReward((uint)task.id, () => isPaid = true, null);
                while (!isPaid) yield return null;
            }
            else if (!ed.IsClearAchievement((uint)task.id, true)) left.Add(string.Format(ed.GetLanguageData(task.languageTitleId), task.value1));
        }
        Tell(left.Count == 0 ? "達成しました" : $"達成できませんでした：\n{string.Join('\n', left)}", () => sm.TransitTo(page, null));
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

    private static IEnumerator Mission(uint id, Action<CommonData> told)
    {
        CommonData answer = null;
        yield return Fill([
            static answered => nm.ModStamina(ed.getMaxStamina, answered),
            answered =>
            {
                ed.missionId = id;
                nm.StartSolo(id, [], 0, Helper, 1, 1, 0, 2, 0, answered);
            },
            static answered => nm.ResultSolo(ed.userInfo.hash, [], 0, Left(nm.startSoloData), [], answered),
        ], heard => answer = heard);
        told(answer);
    }

    /// <summary>Nobody was beaten, so nobody has dropped anything.</summary>
    private static ExcludeDropUnitData[] Left(NetworkManager.ResStartSolo start) =>
        [.. (start.drop_units ?? []).Where(static drop => drop.ids is { Length: > 0 }).Select(static drop => new ExcludeDropUnitData { map_id = drop.map_id, enemy = drop.ids })];

    private static IEnumerator Draw(Action<CommonData> told)
    {
        var draw = nm.startUpData.m_gasha_rare.Values.FirstOrDefault(static draw => draw.gasha_rare_type is 1 or 2);
        if (draw != null) yield return Fill([Set(GameConfig.PresentItemType.Jewel, draw.once_consume_num), answered => nm.RareGasha(draw.gasha_rare_id, 1, draw.once_consume_num, answered)], told);
    }

    /// <summary>A unit is fed with another of its kind; both are new.</summary>
    private static IEnumerator Grow(Action<CommonData> told)
    {
        var had = ed.userCharas.Keys.ToHashSet();
        yield return Fill([
            Set(GameConfig.PresentItemType.Coin, MostCoins),
            static answered => nm.AddChara(new() { ["1"] = new EventInfoData(new CharaData(Helper)) { seq = 1, num = 2, type = (uint)GameConfig.PresentItemType.Charactor } }, answered),
            answered =>
            {
                ulong[] pair = [.. ed.userCharas.Where(entry => !had.Contains(entry.Key)).Select(static entry => entry.Value.chara_no)];
                ed.SetSelectCharaData(ed.GetPlayerCharaData(pair[0]));
                ed.ClearAllSelectCharaData();
                ed.AddSelectCharaData(Helper, (uint)ed.GetUnit(Helper, GameConfig.BattleMode.Normal).type3, pair[1], 0);
                nm.CharaGrowth(pair[0], [pair[1]], new(), ed.getMixCost, [], answered);
                ed.ClearAllSelectCharaData();
            },
        ], told);
    }
}
