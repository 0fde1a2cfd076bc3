using Net;
using static GameConfig;
using static NetworkManager;

namespace Server;

/// <summary>The introduction for new players: the first battle, and then a lesson for each thing that units do.</summary>
internal sealed partial class Api
{
    /// <summary>Whether new players start with the first battle. If not, they count as having finished all lessons.</summary>
    private readonly bool hasLessons;

    /// <summary>Installations whose next player gets the lessons in any case, because a developer wants to see them.</summary>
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

    /// <summary>
    /// Returns the last lesson that the player can have reached. A mission that isn't won yet can't be skipped, although the client also reports steps before
    /// it.
    /// </summary>
    private static TutorialProgress WithinReach(Player player) =>
        MissionLessons.Append(TutorialProgress.Gasha).ElementAt(TutorialMissionIds.TakeWhile(mission => IsCleared(player, (uint)mission)).Count());

    /// <summary>Progress never goes back, so each lesson pays its gifts only once.</summary>
    private void Reach(TutorialProgress lesson, Player player)
    {
        var before = (TutorialProgress)player.record.tutorial_id;
        if (lesson <= before) return;
        player.record.tutorial_id = (int)lesson;
        if (before < TutorialProgress.Mission2 && lesson >= TutorialProgress.Mission2) player.Give(tables.LessonGifts, new("newcomer_gift"));
        if (lesson == TutorialProgress.Gasha) player.record.tutorial_end_date = Clock.Now;
    }

    /// <summary>In the lesson about training, a unit reaches its highest level, so that the next lesson can show new forms.</summary>
    private static bool IsLearningLesson(Player player) => player.record.tutorial_id == (int)TutorialProgress.PresentBox;

    /// <summary>Completes a lesson when its task is done. A player who quits before the answer arrives continues with the next lesson.</summary>
    private void EndLesson(Player player, TutorialProgress lesson)
    {
        if (player.record.tutorial_id == (int)lesson) Reach(lesson + 1, player);
    }

    /// <summary>Leaves a place in the team free, which the player fills in a lesson.</summary>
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
