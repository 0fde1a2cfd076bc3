using SeasonType = RTPvPChampSeasonData.SeasonType;

/// <summary>The conditions under which an explanation is shown.</summary>
public partial class DescriptionDisplayData
{
    private static ExternalData ed => ExternalData.instance;

    /// <param name="isOpen">Whether the explanation is about to be shown. If it appears once a season, it is then marked as shown.</param>
    /// <param name="isInfinite">Whether to include explanations that have already been shown this season.</param>
    public bool IsSubState(bool isOpen, bool isInfinite)
    {
        var seen = ed.userInfo;
        var season = ed.GetCurrentLeagueSeasonType(ed.getLeagueOpenData);
        switch ((SubState)subState)
        {
            case SubState.LeaguePracticeVictory: return false;
            case SubState.LeagueRankLimited: return IsRankLimited(ed.getPlayerRank);
            case SubState.LeagueTitle: return IsTitleLimited(ed.selectedLeagueTitleId);
            case SubState.LeagueSeasonType:
                bool isSeason = season switch
                {
                    SeasonType.Final => maxTitle == (ed.isCompleteJoinFinal ? 3 : 4),
                    SeasonType.Exhibition => maxTitle == 1 && !ed.isExhibitionCPUBattle,
                    _ => maxTitle == (int)season,
                };
                return isSeason && (isInfinite || IsFirst(seen.leaguePorposeDialogSeasonId));
            case SubState.LeagueFinalStatus:
                return season == SeasonType.Prelim && maxTitle switch
                {
                    0 => ed.isCompleteJoinFinal,
                    1 => !ed.isRemainFinalJoinCount && !ed.isCompleteJoinFinal,
                    _ => false,
                } && IsFirst(seen.leagueFinalStatusDialogSeasonId);
            // The season is only marked as shown if the team has broken its rules.
            case SubState.LeagueSpecialRule: return ed.IsViolateSpecialRules() && (isInfinite || IsFirst(seen.leagueViolateRuleSeasonId));
            case SubState.LeagueCompleteS10: return season == SeasonType.Prelim && ed.isJoinS10LimitBattle
                && IsFirst(seen.leagueS10LimitedBattleDialogSeasonId);
            case SubState.RookieJewelShop: return NetworkManager.instance.isRookieProductRelease;
            case SubState.LeagueExhibitionCPUBattle:
                return season == SeasonType.Exhibition && ed.isExhibitionCPUBattle && (isInfinite || IsFirst(seen.leaguePorposeDialogCPUBattleSeasonId));
            default: return true;
        }

        bool IsFirst(List<uint> seasons)
        {
            seen.RenewLeagueNotices(ed.getLeagueOpenData.op_date);
            if (seasons.Contains(ed.selectedSeasonId)) return false;
            if (!isOpen) return true;
            seasons.Add(ed.selectedSeasonId);
            seen.Save();
            return true;
        }
    }
}
