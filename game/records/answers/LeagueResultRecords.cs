namespace Net;

/// <summary>The points of a league battle, and the bonus for each cause: league, attacks, wins in a row, turns, opponent, campaign, luck.</summary>
public abstract class BonusPtBaseData : ServerRecord
{
    public uint base_pt, total_pt;
}

public abstract class TitlePtBaseData : BonusPtBaseData
{
    public uint league_b;
}

public class TitlePtWinData : TitlePtBaseData
{
    public uint cattack_b, wins_b, turn_b, opponent_b;
    public ushort camp_b;
    public uint luck_b;
}

public class TitlePtDrawData : TitlePtBaseData
{
    public uint cattack_b, opponent_b;
    public ushort camp_b;
    public uint luck_b;
}

public class TitlePtLoseData : TitlePtBaseData;

public abstract class RankPtBaseData : BonusPtBaseData
{
    public ushort camp_b;
}

public class RankPtWinData : RankPtBaseData
{
    public uint cattack_b, wins_b, turn_b, luck_b;
}

public class RankPtDrawData : RankPtBaseData
{
    public uint cattack_b, luck_b;
}

public class RankPtLoseData : BonusPtBaseData;

public abstract class JewelSpecialBaseData : BonusPtBaseData
{
    public ushort camp_b;
}

public class JewelSpecialWinData : JewelSpecialBaseData
{
    public uint league_b, wins_b, opponent_b;
}

public class JewelSpecialDrawData : JewelSpecialBaseData;

public class JewelSpecialLoseData : JewelSpecialBaseData;

public class WinResultInfoData : ServerRecord
{
    public TitlePtWinData title_pt = new();
    public RankPtWinData ranking_pt = new();
    public JewelSpecialWinData jewel_special = new();
}

public class DrawResultInfoData : ServerRecord
{
    public TitlePtDrawData title_pt = new();
    public RankPtDrawData ranking_pt = new();
    public JewelSpecialDrawData jewel_special = new();

    /// <summary>Converts the result to the record of a win, which has fields for most kinds of points.</summary>
    public WinResultInfoData AsVictory() => new()
    {
        title_pt =
        {
            base_pt = title_pt.base_pt, total_pt = title_pt.total_pt, league_b = title_pt.league_b, cattack_b = title_pt.cattack_b,
            opponent_b = title_pt.opponent_b, camp_b = title_pt.camp_b, luck_b = title_pt.luck_b,
        },
        ranking_pt =
        {
            base_pt = ranking_pt.base_pt, total_pt = ranking_pt.total_pt, camp_b = ranking_pt.camp_b, cattack_b = ranking_pt.cattack_b,
            luck_b = ranking_pt.luck_b,
        },
        jewel_special = { base_pt = jewel_special.base_pt, total_pt = jewel_special.total_pt, camp_b = jewel_special.camp_b },
    };
}

public class LoseResultInfoData : ServerRecord
{
    public RankPtLoseData ranking_pt = new();
    public JewelSpecialLoseData jewel_special = new();

    /// <summary>Converts the result to the record of a win. The rank points are those that were lost.</summary>
    public WinResultInfoData AsVictory() => new()
    {
        ranking_pt = { base_pt = ranking_pt.base_pt, total_pt = ranking_pt.total_pt },
        jewel_special = { base_pt = jewel_special.base_pt, total_pt = jewel_special.total_pt, camp_b = jewel_special.camp_b },
    };
}
