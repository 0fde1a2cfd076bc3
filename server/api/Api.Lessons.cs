using Net;
using static GameConfig;
using static NetworkManager;

namespace Server;

/// <summary>How a new player is led in: his first battle, and then a lesson for each thing that a scout does.</summary>
internal sealed partial class Api
{
    /// <summary>New players begin with the first battle. Otherwise they have all that behind them.</summary>
    private readonly bool hasLessons;

    /// <summary>Installations whose next player is led all the same: an editor wants to see it.</summary>
    private readonly HashSet<string> learners = [];

    private void AddLessons()
    {
        Change<FirstPlayRequestBodyData, CommonData>((_, visit) =>
        {
            visit.player.record.first_play_flag = true;
            return new CommonData();
        });
        Change<TutorialRequestBodyData, CommonData>((request, visit) =>
        {
            Reach((TutorialProgress)Math.Min(request.tutorial_id, (uint)WithinReach(visit.player)), visit.player);
            return new CommonData();
        });
    }

    /// <summary>The lessons that end when a mission is won, in the order of <see cref="TutorialMissionIds"/>.</summary>
    private static readonly TutorialProgress[] MissionLessons = [TutorialProgress.Start, TutorialProgress.Location];

    /// <summary>Nobody gets past a mission that he hasn't won: the client also tells of things that he does on the way there.</summary>
    private static TutorialProgress WithinReach(Player player) =>
        MissionLessons.Append(TutorialProgress.Gasha).ElementAt(TutorialMissionIds.TakeWhile(mission => IsCleared(player, (uint)mission)).Count());

    /// <summary>Nobody goes back, so that each lesson brings once what it brings.</summary>
    private void Reach(TutorialProgress lesson, Player player)
    {
        var before = (TutorialProgress)player.record.tutorial_id;
        if (lesson <= before) return;
        player.record.tutorial_id = (int)lesson;
        if (before < TutorialProgress.Mission2 && lesson >= TutorialProgress.Mission2) player.Give(tables.LessonGifts, new("newcomer_gift"));
        if (lesson == TutorialProgress.Gasha) player.record.tutorial_end_date = Clock.Now;
    }

    /// <summary>In the lesson about learning anybody learns all that he can, so that the next one can tell of new forms.</summary>
    private static bool IsLearningLesson(Player player) => player.record.tutorial_id == (int)TutorialProgress.PresentBox;

    /// <summary>What a lesson asks for is done: who leaves before he hears of it goes on with the next one.</summary>
    private void EndLesson(Player player, TutorialProgress lesson)
    {
        if (player.record.tutorial_id == (int)lesson) Reach(lesson + 1, player);
    }

    /// <summary>The third unit joins the team in a lesson.</summary>
    private static void BeginLessons(ResPlayer record)
    {
        var team = record.u_chara_team_mission["1"];
        (team.member2_chara_no, team.member3_chara_no) = (0, team.member2_chara_no);
    }

    private static void SkipLessons(ResPlayer record)
    {
        (record.tutorial_id, record.first_play_flag) = ((int)TutorialProgress.Gasha, true);
        foreach (int mission in TutorialMissionIds) record.u_mission[$"{mission}"] = new() { mission_id = (uint)mission, clear_flag = 1 };
    }
}
