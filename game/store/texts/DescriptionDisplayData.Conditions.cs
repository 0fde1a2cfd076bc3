using SeasonType = RTPvPChampSeasonData.SeasonType;

/// <summary>For whom an explanation is meant.</summary>
public partial class DescriptionDisplayData
{
    private static ExternalData ed => ExternalData.instance;

    /// <param name="isOpen">It is about to be shown: those that come once in a season have had their turn then.</param>
    /// <param name="isInfinite">Also if they have had it.</param>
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
            // A season counts as told only when somebody's team has broken its rules.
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
