namespace Net;

/// <summary>The player's standing in a league cycle.</summary>
public class RtPvP2Data : ServerRecord
{
    public uint rtpvp2_id;
    public ushort win_count, lose_count, draw_count;
    /// <summary>The current streaks.</summary>
    public ushort wins_count, loses_count;
    public uint title_pt, title_id, ranking_pt, ranking, total_win_count, final_count;
    public byte final_status;

    public RtPvP2Data Clone() => (RtPvP2Data)MemberwiseClone();
}

public class RtPvP2LightData : ServerRecord
{
    public uint rtpvp2_id, ranking, final_count;

    public RtPvP2LightData Clone() => (RtPvP2LightData)MemberwiseClone();
}

/// <summary>The ranking frame earned in a season.</summary>
public class RtPvP2FrameInfoData : ServerRecord
{
    public uint rtpvp2_id;
    public long ranking;
    public uint frame_id;

    public RtPvP2FrameInfoData() { }

    public RtPvP2FrameInfoData(uint frame_id) => this.frame_id = frame_id;

    public RtPvP2FrameInfoData Clone() => (RtPvP2FrameInfoData)MemberwiseClone();
}

public class PlayerRtPvP2Data : ServerRecord
{
    public uint rtpvp2_id;
    public byte final_status;
    public uint final_count;
}

public class RtPvP2PracticeData : ServerRecord
{
    public uint win_count, lose_count, draw_count;

    public RtPvP2PracticeData Clone() => (RtPvP2PracticeData)MemberwiseClone();
}

public class RtPvP2LogPastData : ServerRecord
{
    public uint rtpvp2_id;
    public int league_badge;
}

public class RtPvP2PlayerInfoData : RtPvPPlayerInfoData;

/// <summary>A league cycle, with the dates and news of its exhibition (_e), preliminaries (_p) and final (_f).</summary>
public class RtPvP2OpenData : ServerRecord
{
    public uint rtpvp2_id;
    public ushort news_id_e, news_id_p, news_id_f, news_id_a;
    public DateTime op_date, ed_date, op_date_p, ed_date_p, op_date_f, ed_date_f;
    public string op_date_c = default(DateTime).ToString(), ed_date_c = default(DateTime).ToString();
    public string hours = "";

    public DateTime getOp_Date_C => ReadDate(op_date_c);

    public DateTime getEd_Date_C => ReadDate(ed_date_c);

    private static DateTime ReadDate(string text) => DateTime.TryParse(text, out var date) ? date : default;
}
