using Net;

/// <summary>Draws in series, in which the offer depends on how often the player has drawn.</summary>
public partial class NetworkManager
{
    /// <summary>Returns the draws of a series, or null if it is unknown.</summary>
    public List<int> GetStepUpGashaRareGashaList(ushort _gasha_step_id)
    {
        if (startUpData.m_gasha_stepup?.GetValueOrDefault($"{_gasha_step_id}") is not { } series) return null;
        var ids = new List<int>();
        foreach (string part in series.gasha_rare_ids.Split(','))
            if (int.TryParse(part, out int id)) ids.Add(id);
        return ids;
    }

    /// <summary>Returns the next step of each open series that the player hasn't finished.</summary>
    public List<StepupRareGashaData> GetOpenGashaStepUp()
    {
        var open = new List<StepupRareGashaData>();
        foreach (var (key, series) in startUpData.m_gasha_stepup ?? new())
        {
            if (!TimeUtility.IsOpenDateTime(series.op_date, series.ed_date)) continue;
            string[] steps = series.gasha_rare_ids.Split(',');
            int drawn = PlayerData?.u_gasha_stepup?.GetValueOrDefault($"{series.gasha_stepup_id}")?.stepup_count ?? 0;
            if (series.loop_count_limit != 0 && drawn >= series.loop_count_limit * steps.Length) continue;
            if (!uint.TryParse(steps[drawn % steps.Length], out uint id)) continue;
            open.Add(new()
            {
                gashaRareData = ed.GetRareGashaData(id), gasha_rare_ids = steps, gasha_stepup_id = series.gasha_stepup_id,
                loop_count_limit = series.loop_count_limit, op_date = series.op_date, ed_date = series.ed_date,
            });
        }
        return open;
    }

    /// <summary>Returns the free draws that the player has left today. The last draw of each round is a better one.</summary>
    public List<FreeRareGashaData> GetOpenGashaFree()
    {
        var open = new List<FreeRareGashaData>();
        foreach (var (_, series) in startUpData.m_gasha_free ?? new())
        {
            if (!TimeUtility.IsOpenDateTime(series.op_date, series.ed_date) || !ed.isPlayFreeGasha(series)) continue;
            if (series.base_gasha_rare_id == 0 || series.change_gasha_rare_id == 0) continue;
            int drawn = ed.GetFreeGashaUserRotationNum(series.gasha_free_id), round = Math.Max((int)series.rotation_num, 1);
            if (series.loop_count_limit != 0 && drawn >= series.loop_count_limit * round) continue;
            bool isLast = drawn > 0 && drawn % round == round - 1;
            open.Add(new()
            {
                gashaRareData = ed.GetRareGashaData(isLast ? series.change_gasha_rare_id : series.base_gasha_rare_id),
                gasha_free_id = series.gasha_free_id, base_gasha_rare_id = series.base_gasha_rare_id,
                change_gasha_rare_id = series.change_gasha_rare_id,
                rotation_num = series.rotation_num, loop_count_limit = series.loop_count_limit, op_date = series.op_date,
                ed_date = series.ed_date,
            });
        }
        return open;
    }
}
