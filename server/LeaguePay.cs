using Net;
using static GameConfig;
using static Server.LeagueCause;

namespace Server;

/// <summary>
/// Calculates what a league battle pays, split into the parts that the result page shows. Joined attacks and a quick end multiply what was earned up to that
/// point, the other parts are added. A campaign then multiplies the sum.
/// </summary>
internal sealed class LeaguePay(Tables tables, RtPvP2Data own, LeagueResultType outcome, uint opponentTitle,
    NetworkManager.RtPvP2ResultRequestBodyData request, uint luck,
    Func<RtPvP2CampaignType, ushort> campaign)
{
    /// <summary>The total of the latest calculation.</summary>
    public uint total;

    public readonly bool isLost = outcome == LeagueResultType.Lose;

    private bool isWon => outcome == LeagueResultType.Win;

    public void Titles(NetworkManager.ResRtPvP2Result answer)
    {
        total = 0;
        if (isLost) return;
        uint Of(LeagueCause cause, uint reached) => tables.LeagueBonus(LeaguePoints.Title, cause, outcome, reached);
        var points = new TitlePtWinData
        {
            base_pt = Of(Outcome, 1), league_b = Of(League, LeagueOf(own.title_id)), cattack_b = Of(JoinedAttacks, request.cattack),
            turn_b = isWon ? Of(Turn, request.turn) : 0,
            wins_b = isWon ? Of(Streak, own.wins_count) : 0, opponent_b = Of(Opponent, Higher), luck_b = Of(Luck, luck),
            camp_b = campaign(RtPvP2CampaignType.GetTitlePointCampaign),
        };
        points.total_pt = total = Sum(Sum(points.base_pt + points.league_b, points.cattack_b, points.turn_b) + points.wins_b
            + points.opponent_b + points.luck_b, points.camp_b);
        if (isWon) answer.win_result_info.title_pt = points;
        else answer.draw_result_info.title_pt = new()
        {
            base_pt = points.base_pt, league_b = points.league_b, cattack_b = points.cattack_b, opponent_b = points.opponent_b,
            luck_b = points.luck_b, camp_b = points.camp_b, total_pt = total,
        };
    }

    public void Ranks(NetworkManager.ResRtPvP2Result answer)
    {
        uint Of(LeagueCause cause, uint reached) => tables.LeagueBonus(LeaguePoints.Rank, cause, outcome, reached);
        uint outright = Of(Outcome, 1);
        if (isLost)
        {
            total = Math.Min(outright, own.ranking_pt); // the points can't fall below 0
            answer.lose_result_info.ranking_pt = new() { base_pt = total, total_pt = total };
            return;
        }
        var points = new RankPtWinData
        {
            base_pt = outright, turn_b = isWon ? Of(Turn, request.turn) : 0, cattack_b = Of(JoinedAttacks, request.cattack),
            wins_b = isWon ? Of(Streak, own.wins_count) : 0,
            luck_b = Of(Luck, luck), camp_b = campaign(RtPvP2CampaignType.GetRankPointCampaign),
        };
        points.total_pt = total = Sum(Sum(points.base_pt, points.turn_b, points.cattack_b) + points.wins_b + points.luck_b, points.camp_b);
        if (isWon) answer.win_result_info.ranking_pt = points;
        else answer.draw_result_info.ranking_pt = new() { base_pt = outright, cattack_b = points.cattack_b, luck_b = points.luck_b,
            camp_b = points.camp_b, total_pt = total };
    }

    public void Coins(NetworkManager.ResRtPvP2Result answer)
    {
        uint Of(LeagueCause cause, uint reached) => tables.LeagueBonus(LeaguePoints.Coin, cause, outcome, reached);
        uint outright = Of(Outcome, 1);
        ushort more = campaign(RtPvP2CampaignType.GetSpecialGemCampaign);
        total = Sum(outright, more);
        if (isLost) answer.lose_result_info.jewel_special = new() { base_pt = outright, camp_b = more, total_pt = total };
        else if (!isWon) answer.draw_result_info.jewel_special = new() { base_pt = outright, camp_b = more, total_pt = total };
        else
        {
            var coins = new JewelSpecialWinData { base_pt = outright, league_b = Of(League, LeagueOf(own.title_id)),
                wins_b = Of(Streak, own.wins_count), opponent_b = Of(Opponent, Higher), camp_b = more };
            coins.total_pt = total = Sum(coins.base_pt + coins.league_b + coins.wins_b + coins.opponent_b, more);
            answer.win_result_info.jewel_special = coins;
        }
    }

    private uint Higher => opponentTitle > own.title_id ? opponentTitle - own.title_id : 0;

    private uint LeagueOf(uint title) => tables.LeagueTitles.Find(row => row.titleId == title)?.leagueId ?? 0;

    private static uint Sum(uint points, params uint[] thousandths)
    {
        decimal sum = points;
        foreach (uint times in thousandths)
            if (times != 0) sum = sum * times / 1000;
        return (uint)decimal.Ceiling(sum);
    }
}
