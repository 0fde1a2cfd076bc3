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
            var record = visit.player.record;
            var before = (TutorialProgress)record.tutorial_id;
            record.tutorial_id = Math.Max(record.tutorial_id, (int)Math.Min(request.tutorial_id, (uint)WithinReach(record)));
            if (before < TutorialProgress.Mission2 && record.tutorial_id >= (int)TutorialProgress.Mission2)
                visit.player.Give(tables.LessonGifts, new("newcomer_gift"));
            if (before < TutorialProgress.Gasha && record.tutorial_id == (int)TutorialProgress.Gasha) record.tutorial_end_date = Clock.Now;
            return new CommonData();
        });
    }

    /// <summary>Nobody gets past a mission that he hasn't won: the client also tells of things that he does on the way there.</summary>
    private static TutorialProgress WithinReach(ResPlayer record)
    {
        int lost = TutorialMissionIds.FindIndex(mission => record.u_mission.GetValueOrDefault($"{mission}") is not { clear_flag: not 0 });
        return lost switch { 0 => TutorialProgress.Start, 1 => TutorialProgress.Location, _ => TutorialProgress.Gasha };
    }

    /// <summary>In the lesson about learning anybody learns all that he can, so that the next one can tell of new forms.</summary>
    private static bool IsLearningLesson(Player player) => player.record.tutorial_id == (int)TutorialProgress.PresentBox;

    /// <summary>What he has learnt can't be done again: who leaves before he hears of it goes on with the next lesson.</summary>
    private static void EndLesson(Player player, TutorialProgress lesson)
    {
        if (player.record.tutorial_id == (int)lesson) player.record.tutorial_id++;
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
