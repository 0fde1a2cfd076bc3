namespace Net;

/// <summary>The player's standing in a season, in the format of the first league. Both leagues share one standing.</summary>
public class RtPvPData : ServerRecord
{
    public uint rtpvp_id;
    public ushort win_count, lose_count, draw_count;
    /// <summary>The current streaks.</summary>
    public ushort wins_count, loses_count;
    public uint title_pt, title_id, ranking_pt, ranking;
    public byte upgrade_flag;
    public string benefit_remaining_count = "0", benefit_play_count = "0";
    public ushort benefit_correction;

    public RtPvPData() { }

    public RtPvPData(RtPvP2Data own)
    {
        (win_count, lose_count, draw_count, wins_count, loses_count) = (own.win_count, own.lose_count, own.draw_count, own.wins_count, own.loses_count);
        (rtpvp_id, title_pt, title_id, ranking_pt, ranking) = (own.rtpvp2_id, own.title_pt, own.title_id, own.ranking_pt, own.ranking);
    }

    public void CopyTo(RtPvP2Data own)
    {
        (own.win_count, own.lose_count, own.draw_count, own.wins_count, own.loses_count) = (win_count, lose_count, draw_count, wins_count, loses_count);
        (own.title_pt, own.title_id, own.ranking_pt, own.ranking) = (title_pt, title_id, ranking_pt, ranking);
    }

    public RtPvPData Clone() => (RtPvPData)MemberwiseClone();
}

public class RtPvPOpenData : ServerRecord
{
    public uint rtpvp_id;
    public ushort news_id;
    public DateTime op_date, ed_date;
}

public class RtPvPPracticeData : ServerRecord
{
    public uint win_count, lose_count, draw_count;

    public RtPvPPracticeData Clone() => (RtPvPPracticeData)MemberwiseClone();
}

public class RtPvPLogCurrentData : ServerRecord
{
    public uint seq;
    public ulong player_id;
    public string player_name = "", opponent_info = "";
    public uint frame_id;
    public ushort result;
}

public class RtPvPLogPastData : ServerRecord
{
    public uint rtpvp_id;
    public DateTime op_date, ed_date;
    public ulong ranking;
    public string self_info = "";
}

/// <summary>The content of <see cref="RtPvP2RankingData"/>, with the field names of the first league.</summary>
public class RtPvPRankingData : ServerRecord
{
    public ushort win_count, lose_count, draw_count;
    public uint ranking;
    public string player_name = "", rtpvp_info = "";
    public uint frame_id;

    public RtPvPRankingData() { }

    public RtPvPRankingData(RtPvP2RankingData row)
    {
        (win_count, lose_count, draw_count, ranking) = (row.win_count, row.lose_count, row.draw_count, row.ranking);
        (player_name, rtpvp_info, frame_id) = (row.player_name, row.rtpvp2_info, row.frame_id);
    }

    public RtPvP2RankingData ToRtPvP2() => new()
    {
        win_count = win_count, lose_count = lose_count, draw_count = draw_count, ranking = ranking, player_name = player_name,
        rtpvp2_info = rtpvp_info, frame_id = frame_id,
    };
}

/// <summary>A player's league information, decoded from the server's text.</summary>
public class RtPvPPlayerInfoData : ServerRecord
{
    public ushort format_version;
    public uint rank, title_pt, title_id, ranking_pt, ranking, frame_id;
    public List<CharaData> charas_list = [];
}

/// <summary>One league battle: its outcome, and the opponent with its team.</summary>
public class LeagueBattleRecordData(
    bool is_win, bool is_lose, string player_name, uint player_title, OrderedDictionary<string, CharaData> u_chara) : ServerRecord
{
    public bool is_win = is_win, is_lose = is_lose;
    public string player_name = player_name;
    public uint player_title = player_title;
    public OrderedDictionary<string, CharaData> u_chara = u_chara;

    public LeagueBattleRecordData() : this(false, false, "", 0, null) { }
}

/// <summary>One league season of the player.</summary>
public class LeagueSeasonRecordData : ServerRecord
{
    public uint win_count, lose_count;
    public string season_name = "";
    public uint player_title, title_point, league_coin;
    public OrderedDictionary<string, CharaData> u_chara;

    public LeagueSeasonRecordData() { }

    public LeagueSeasonRecordData(
        uint win_count, uint lose_count, string season_name, uint player_title, uint title_point, uint league_coin,
        OrderedDictionary<string, CharaData> u_chara)
    {
        this.win_count = win_count;
        this.lose_count = lose_count;
        this.season_name = season_name;
        this.player_title = player_title;
        this.title_point = title_point;
        this.league_coin = league_coin;
        this.u_chara = u_chara;
    }
}
