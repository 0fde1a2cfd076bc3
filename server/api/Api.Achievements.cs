using Net;
using static DadododAchievementsAsset;
using static NetworkManager;

namespace Server;

/// <summary>The tasks of players, and their rewards.</summary>
internal sealed partial class Api
{
    /// <summary>What a task counts, with the numbers of its table.</summary>
    private enum Deed { Mission = 1, ThisMission = 2, Day = 4, Growth = 5, Evolution = 6, Draw = 7, Arena = 8, Friend = 9, ThisStage = 10,
        Panel = 11, AllDrops = 47, Rank = 55 }

    private static readonly AchievementsCategory[] Boards =
        [AchievementsCategory.Panel, AchievementsCategory.Panel2, AchievementsCategory.Panel3, AchievementsCategory.Panel4, AchievementsCategory.BeginnerPanel];

    /// <summary>Returns a link to the page on which the task can be done. Empty for tasks that need no page.</summary>
    internal static string WayTo(DadododAchievementsData achievement, StageInfo stages) => (Deed)achievement.state switch
    {
        Deed.Mission or Deed.Rank => Link(SceneList.SceneMission, TransitMode.Mission_Story_Stage_Normal),
        Deed.ThisMission or Deed.ThisStage or Deed.AllDrops => WayToStage(achievement.value2, stages),
        Deed.Growth => Link(SceneList.SceneUnit, TransitMode.Unit_MixSelect),
        Deed.Evolution => Link(SceneList.SceneUnit, TransitMode.Unit_EvolveSelect),
        Deed.Draw => Link(SceneList.SceneGacha, TransitMode.Gasha_Top),
        Deed.Arena => Link(SceneList.SceneArena, TransitMode.Arena_Top),
        Deed.Friend => Link(SceneList.SceneFriendMenu, TransitMode.Friend_Menu_Top),
        _ => "",
    };

    /// <param name="subject">The stage, or one of its missions.</param>
    private static string WayToStage(int subject, StageInfo stages)
    {
        var stage = stages.stages.SelectMany(static list => list.stageList).First(stage => stage.id == subject || stage.missionList.Contains((uint)subject));
        return $"{Link(SceneList.SceneMission, StageKind.Of((GameConfig.StageCategory)stage.category).missions)}&data={stage.id}{(subject == stage.id ? "" : $"&mode={subject}")}";
    }

    private static string Link(SceneList scene, TransitMode page) => $"scene={scene}&to={(int)page}";

    private void AddAchievements()
    {
        Tell<AchievementListRequestBodyData, ResAchievementList>((_, visit) => new ResAchievementList { u_achievement = visit.player.achievements });
        Change<AchievementGetRequestBodyData, ResAchievementGet>(PayAchievements);
    }

    /// <summary>Counts something that the player has done, for all tasks that ask for it.</summary>
    /// <param name="subject">The mission or stage.</param>
    /// <param name="total">The new total. If null, <paramref name="times"/> is added to the old one.</param>
    /// <param name="before">The total until now. Some tasks only count for players who hadn't reached the goal before.</param>
    private void Count(Visit visit, Deed deed, uint subject = 0, uint? total = null, uint before = 0, uint times = 1)
    {
        foreach (var achievement in tables.Achievements)
        {
            if (achievement.enabled == 0 || achievement.state != (int)deed || achievement.value2 != 0 && achievement.value2 != subject || !IsOpen(achievement)) continue;
            var entry = EntryOf(visit.player, achievement);
            if (entry.achieved_flag != 0 || achievement.isOverRank && before >= achievement.value1) continue;
            entry.counter = total ?? entry.counter + times;
            if (entry.counter >= GoalOf(achievement)) Complete(visit, achievement, entry);
        }
    }

    /// <summary>Counts a victory. The last mission of a stage also clears the stage.</summary>
    private void CountMission(Visit visit, uint mission)
    {
        Count(visit, Deed.Mission);
        Count(visit, Deed.ThisMission, mission);
        if (tables.Stages.stages.SelectMany(static list => list.stageList)
            .FirstOrDefault(stage => stage.missionList[^1] == mission) is { } stage) Count(visit, Deed.ThisStage, (uint)stage.id);
    }

    private int GoalOf(DadododAchievementsData achievement) =>
        achievement.state == (int)Deed.AllDrops ? tables.Missions[(uint)achievement.value2].missionDropComplete.count : achievement.value1;

    private void Complete(Visit visit, DadododAchievementsData achievement, AchievementData entry)
    {
        entry.achieved_flag = 1;
        visit.achieved.Add(entry.achievement_id);
        if (!IsOnBoard(achievement)) return;
        // The last panel of a board counts the others.
        foreach (var last in tables.Achievements.Where(other => other.category == achievement.category && other.state == (int)Deed.Panel))
        {
            var whole = EntryOf(visit.player, last);
            if (whole.achieved_flag == 0 && ++whole.counter >= last.value1) Complete(visit, last, whole);
        }
    }

    /// <summary>Returns the player's progress. Daily tasks start again each day.</summary>
    private AchievementData EntryOf(Player player, DadododAchievementsData achievement)
    {
        string day = IsDaily(achievement) ? Clock.Now.ToString(AchievementData.daily_date_format) : AchievementData.daily_date_default;
        if (!player.achievements.TryGetValue($"{achievement.id}", out var days)) player.achievements[$"{achievement.id}"] = days = new();
        if (days.TryGetValue(day, out var entry)) return entry;
        var end = IsDaily(achievement) ? Clock.Now.Date.AddDays(1).AddSeconds(-1) : EndOf(achievement);
        return days[day] = new AchievementData { achievement_id = (uint)achievement.id, daily_date = day, expire_date = $"{end:yyyy-MM-dd HH:mm:ss}" };
    }

    private DateTime EndOf(DadododAchievementsData achievement) =>
        tables.AchievementOpenings.Find(opening => opening.achievement_id == achievement.id)?.ed_date ?? Tables.Never;

    private bool IsOpen(DadododAchievementsData achievement) =>
        tables.AchievementOpenings.Find(opening => opening.achievement_id == achievement.id) is not { } opening
        || opening.op_date <= Clock.Now && Clock.Now <= opening.ed_date;

    private static bool IsDaily(DadododAchievementsData achievement) => achievement.category == (int)AchievementsCategory.Daily;

    /// <summary>Whether no list shows the task, as for the first steps. If the player doesn't collect its reward at home, it is paid on the next day.</summary>
    private static bool IsHidden(DadododAchievementsData achievement) => achievement.category == (int)AchievementsCategory.Tutorial;

    private static bool IsOnBoard(DadododAchievementsData achievement) => Boards.Contains((AchievementsCategory)achievement.category);

    /// <summary>Puts the rewards into the gift box.</summary>
    private ResAchievementGet PayAchievements(AchievementGetRequestBodyData request, Visit visit)
    {
        var player = visit.player;
        var answer = new ResAchievementGet();
        foreach (var (group, wanted) in request.achievement_list ?? new())
        {
            foreach (var (key, achievement) in wanted)
            {
                if (player.achievements.GetValueOrDefault($"{achievement.achievement_id}")?.GetValueOrDefault(achievement.daily_date
                    ?? "") is not { achieved_flag: not 0, send_flag: 0 } entry) continue;
                var present = Pay(player, entry);
                if (!answer.achievement_event_info.TryGetValue(group, out var paid)) answer.achievement_event_info[group] = paid = new();
                paid[key] = new AchievementEventInfoData { achievement_id = entry.achievement_id, daily_date = entry.daily_date, info = present };
            }
        }
        return answer;
    }

    /// <summary>Puts a reward into the gift box, and returns its first line.</summary>
    private EventInfoData Pay(Player player, AchievementData entry)
    {
        entry.send_flag = 1;
        var achievement = tables.Achievements.Find(achievement => achievement.id == entry.achievement_id);
        var lines = achievement?.rewardData is not { } reward ? [] : player.Give(reward, new(IsOnBoard(achievement) ? "panel_gift" : "task_gift", entry.achievement_id));
        return lines.Values.FirstOrDefault() ?? new EventInfoData();
    }

    /// <summary>Pays rewards that the player has earned but not collected on an earlier day, or can't collect from a list.</summary>
    private void PayOldAchievements(Player player, DateTime cameLast)
    {
        string today = Clock.Now.ToString(AchievementData.daily_date_format);
        foreach (var achievement in tables.Achievements)
        {
            bool hasEnded = IsDaily(achievement) || Tables.HasEndedSince(EndOf(achievement), cameLast);
            if (!hasEnded && !IsHidden(achievement) || player.achievements.GetValueOrDefault($"{achievement.id}") is not { } days) continue;
            foreach (var (day, entry) in days.Where(day => day.Key != today).ToList())
            {
                if (entry is { achieved_flag: not 0, send_flag: 0 }) Pay(player, entry);
                if (hasEnded) days.Remove(day);
            }
        }
    }

    /// <summary>Whether a board is open. Some boards need a certain task to be done first.</summary>
    private static bool IsReached(Player player, int opener) =>
        opener == 0 || player.achievements.GetValueOrDefault($"{opener}")?.Values.Any(static entry => entry.achieved_flag != 0) == true;

    /// <summary>Counts the rewards that can be collected.</summary>
    private void CountBadges(CommonData answer, Player player)
    {
        (answer.achievement_badge_count, answer.panel_badge_count) = (0, 0);
        foreach (var achievement in tables.Achievements)
        {
            if (IsHidden(achievement) || player.achievements.GetValueOrDefault($"{achievement.id}")?.Values
                .Any(static entry => entry is { achieved_flag: not 0, send_flag: 0 }) != true) continue;
            if (IsOnBoard(achievement)) answer.panel_badge_count += IsReached(player, achievement.openId) ? 1u : 0;
            else answer.achievement_badge_count++;
        }
    }
}
