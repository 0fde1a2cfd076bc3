using System.Globalization;
using Net;
using static TransitMode;
using SeasonType = RTPvPChampSeasonData.SeasonType;

/// <summary>The league's top page: the season, the player's standing, and the buttons to all other pages.</summary>
public partial class LeaguePageManager
{
    [Serializable]
    public class DataPageLeagueTop
    {
        public BannerLeagueStageBase stageBanner;
        public TextureString seasonTypeTexture;
        public UISprite season;
        public UILabel openNumber, limitTime, nextSeason;
        public SceneObject porposeDialogButton, schedule, rewardInfoButton;
        /// <summary>Shown in exhibitions against computer teams.</summary>
        public SceneObject cpuLimitBattleBadge;
        public LeagueCampaignTicker campaignInfo;
        public LeagueMenu menu;

        public LeagueLeaguePlate leaguePlate;
        public UILabel pointString, currentPoint, adviceLabel, specialRule;
        /// <summary>Only one of them is shown: the progress to the next title, the rank, or why neither counts now.</summary>
        public UIProgressBar titleSlider;
        public UILabel toNextTitle;
        public SceneObject currentRankingInfo, cautionLabel;
        public UILabel currentRank;
        public SceneObject maxLabel;

        /// <summary>The player's progress towards the final, and whether it was reached.</summary>
        public SceneObject finalLeagueInfo, completePrelimBadge, s10LimitBattleBadge;
        public UILabel needTitlePoint, remainJoinNumber, remainJoinLabelForS10;
        public UIProgressBar remainTitleBar;
        public SceneObject remainUpdateButton, remainUpdateButtonForS10;
        public TextureString badgeTexture;

        /// <summary>Shown when the items on the league's maps have changed.</summary>
        public SceneObject itemUpdateIcon;
        public TokkouButton tokkouButton;
        /// <summary>Grey until the player has completed the first lessons.</summary>
        public UIButton friendBattleButton;
        /// <summary>Hidden during the maintenance of league battles.</summary>
        public List<SceneObject> maintenanceDisableList = [];
    }

    public DataPageLeagueTop dataPageLeagueTop = new();

    private PageLeagueTop pageLeagueTop;

    private sealed class PageLeagueTop(LeaguePageManager manager) : PageBase(manager, manager.rootPageLeagueTop)
    {
        private readonly DataPageLeagueTop data = manager.dataPageLeagueTop;
        private DateTime shownHours;
        private bool hasToldNotices;

        private static RtPvP2OpenData open => ed.getLeagueOpenData;
        private static RtPvP2Data own => ed.selectedLeaguePlayerLeagueData ?? new();

        public override bool isOnTransitMode(TransitMode mode) =>
            mode is League_Top or League_SelectReward or League_SelectRanking or League_SelectFriendBattle or >= League_TopNotAchieved and <= League_TopUnlock;

        public override void Start()
        {
            base.Start();
            manager.isClickMatchingButton = false;
            cm.CloseLeagueMatching();
            cm.SetTransitMaskCollider(false);
            if (ed.isMatched) ForgetOpponent();
            MultiplayManager.instance.RestoreToOriginalRegion();
            ed.ClearLeagueExternalDataEveryTime();
            if (open == null) return; // the league has just closed, and the player is sent home
            SetSeasonInfo();
            SetTitleRankingInfo();
            SetFinalJoinInfo();
            data.specialRule.text = ed.GetLinkSpecialRuleString();
            FitSeason();
            data.campaignInfo.InitializeCampaignAnim(ed.GetRtPvP2CampaignData(ed.selectedSeasonType).Select(DescribeCampaign));
            data.itemUpdateIcon.SetActive(ed.IsLeagueItemUpdate(ed.selectedSeasonId));
            bool hasContest = ed.isCompleteLeagueTutorialBattle;
            ed.NotMaintenanceFunc([.. data.maintenanceDisableList]); // maintenance may have ended since the last visit
            data.friendBattleButton.SetOpen(hasContest, wayToLeague);
            data.menu.InitializeAccordion(hasContest && ed.GetLeagueCurrentNewsId() != 0, hasContest, wayToLeague);
            data.porposeDialogButton.SetActive(ed.isCompleteBeginnerAchievement && ed.getDescriptionDisplayDataForSeasonType != null);
            ed.DeleteCacheExistTokkou();
            data.tokkouButton.Init(GameConfig.StageCategory.RTPvPChamp, null, () => !data.menu.IsMovingAccordion);
            data.rewardInfoButton.SetActive(hasContest && ed.isOpenLeagueRewardNews && ed.isOpenLeaguePracticeToFinal);
            TellNewTitle();
            if (hasToldNotices || page is not (League_Top or League_TopNotAchieved or League_TopNotAchievedDescription)) return;
            hasToldNotices = true;
            um.POPUP_StartLeagueQueues();
        }

        /// <summary>
        /// Explains why the player's title is lower than before, unless the home screen has already done so. Titles are only lost when a new league begins.
        /// </summary>
        private static void TellNewTitle()
        {
            var seen = ed.userInfo;
            seen.RenewLeagueNotices(open.op_date);
            if (own.title_id < seen.readLeagueTitle && seen.leagueTitleResetDialogSeasonId.Count == 0)
            {
                seen.leagueTitleResetDialogSeasonId.Add(ed.selectedSeasonId);
                cm.OpenNotice(ed.GetLanguageData("system_875"), $"{ed.GetLanguageData("system_876")}\n{ed.GetLeagueTitleText(own.title_id)}",
                    ed.GetLanguageData("common_name_449"), static close => close());
            }
            seen.readLeagueTitle = own.title_id;
            seen.Save();
        }

        /// <summary>What a new player has to do before the league opens.</summary>
        private static string wayToLeague => !ed.isCompleteBeginnerAchievement ? ed.GetLanguageData("ticker_117")
            : ed.GetLanguageData("league_practice", ed.leaguePointsToEnter);

        /// <summary>An opponent was found, but the server doesn't allow battles now.</summary>
        private static void ForgetOpponent()
        {
            ed.isMatched = false;
            StopConnection();
        }

        public override void Update()
        {
            base.Update();
            if (!isOn || open == null) return;
            if (ed.selectedSeasonType == SeasonType.Final) UpdateFinalGuerrillaTime();
            if (!ed.IsLeagueMaintenanceOnlyUseTeam()) return;
            data.menu.ResetAccordion();
            ed.MaintenanceFunc([.. data.maintenanceDisableList]);
        }

        // ---- season ---------------------------------------------------------------------------------------------

        private void SetSeasonInfo()
        {
            var season = ed.selectedSeasonType;
            data.stageBanner.InitializeBanner(season);
            data.seasonTypeTexture.SetTexture(season switch
            {
                SeasonType.Academy => "tarnwold2_academy_txt",
                SeasonType.Exhibition => "tarnwold2_training_time_txt",
                SeasonType.Prelim => "tarnwold2_qualifier_league_txt",
                _ => "tarnwold2_vossrel_league_txt",
            });
            data.openNumber.text = season is SeasonType.Prelim or SeasonType.Final && ed.getOpenLeagueCycleData is { } cycle
                ? ed.GetLanguageData("common_name_820", cycle.cycleNo) : "";
            var (end, next) = season switch
            {
                SeasonType.Academy => ((DateTime?)null, ed.GetOpenLeagueSeasonString(open)),
                SeasonType.Exhibition => (ed.GetEndOfExhibition(open),
                    ed.isEndFinal ? "" : ed.GetLanguageData(ed.isEndPrelim ? "help_13_12" : "help_13_11")),
                SeasonType.Prelim => (open.ed_date_p, ed.GetLanguageData("help_13_10")),
                _ => (open.ed_date_f, ""),
            };
            data.limitTime.text = end is { } moment ? Until(moment) : "";
            data.nextSeason.text = next == "" ? "" : $"{ed.GetLanguageData("system_1118")} {next}";
            data.cpuLimitBattleBadge.SetActive(season == SeasonType.Exhibition && ed.isExhibitionCPUBattle);
            data.schedule.SetActive(season == SeasonType.Final && ed.IsGuerrilla(open.hours) && ed.isCompleteJoinFinal);
            shownHours = default;
        }

        /// <summary>Some seasons have no number, no end or no next season. The remaining lines move up, and the background shrinks.</summary>
        private void FitSeason()
        {
            const int FirstLine = 363, Line = 32, Gap = 6, Rim = 42;
            int y = FirstLine;
            foreach (var line in (UILabel[])[data.openNumber, data.limitTime, data.nextSeason])
            {
                if (line.text == "") continue;
                Place(line, y);
                y -= Line;
            }
            Place(data.specialRule, y + Gap);
            data.season.height = (int)(data.season.transform.localPosition.y - y - Gap + data.specialRule.printedSize.y) + Rim;

            static void Place(UILabel label, int y) => label.transform.localPosition = label.transform.localPosition with { y = y };
        }

        /// <summary>The final is only open at certain hours of the day.</summary>
        private void UpdateFinalGuerrillaTime()
        {
            var now = TimeUtility.GetNow();
            if (now == shownHours) return;
            shownHours = now;
            var change = ed.GetGuerrillaOpenState(open.hours, now, open.ed_date_f, out bool isOpen);
            data.limitTime.text = ed.GetLanguageData(isOpen ? "system_425" : "system_1127", ed.GetLeagueMomentText(change));
        }

        private static string Until(DateTime end) => ed.GetLanguageData("system_425", ed.GetLeagueMomentText(end));

        private static string DescribeCampaign(KeyValuePair<GameConfig.RtPvP2CampaignType, ExternalData.RtPvP2CampaignData> campaign)
        {
            var end = ed.GetEndGuerrilla(campaign.Value.hours, campaign.Value.weeks, TimeUtility.GetNow(), campaign.Value.ed_date);
            return ed.GetLanguageData(GameConfig.rtpvpCampaignUIList[campaign.Key].text, campaign.Value.correction) + $"\n{Until(end)}";
        }

        // ---- player ---------------------------------------------------------------------------------------------

        private void SetTitleRankingInfo()
        {
            var season = ed.selectedSeasonType;
            bool isRanked = season == SeasonType.Final, hasLadder = season is SeasonType.Academy or SeasonType.Prelim;
            data.leaguePlate.SetLeaguePlate(own.title_id);
            data.pointString.text = ed.GetLanguageData(isRanked ? "common_name_678" : "common_name_641");
            data.currentPoint.text = ed.GetLanguageData("system_664", $"{(isRanked ? own.ranking_pt : own.title_pt):N0}");
            data.titleSlider.sceneObject.SetActive(hasLadder);
            bool hasNext = own.title_id < ed.selectedLeagueLastTitleId;
            data.titleSlider.value = hasNext ? ed.selectedLeaguePercentageToNextTitle : 1;
            data.toNextTitle.text = hasNext ? ed.GetLanguageData("league_next_title", ed.GetLeagueTitleText(ed.selectedLeagueNextTitleId),
                $"{ed.selectedLeagueRemainTitlePointToNextTitle:N0}") : "";
            data.currentRankingInfo.SetActive(isRanked);
            data.cautionLabel.SetActive(season == SeasonType.Exhibition);
            data.maxLabel.SetActive(season == SeasonType.Prelim && own.title_pt >= ed.GetPrelimTitlePt(ed.selectedCycleId));
            data.adviceLabel.text = ed.GetLanguageData(season switch
            {
                SeasonType.Academy => "system_1120",
                SeasonType.Exhibition => "system_1125",
                SeasonType.Prelim when ed.isCompleteJoinFinal => "system_1168",
                SeasonType.Prelim when ed.isCompletePrelimTitle => "system_1169",
                SeasonType.Prelim => "system_1124",
                _ => "system_1121",
            });
            UpdateCurrentRanking();
        }

        public void UpdateCurrentRanking() => data.currentRank.text = ed.GetPlaceText(own.ranking);

        private void SetFinalJoinInfo()
        {
            bool isPrelim = ed.selectedSeasonType == SeasonType.Prelim, isDone = ed.isJoinS10LimitBattle;
            data.finalLeagueInfo.SetActive(isPrelim && !isDone);
            data.completePrelimBadge.SetActive(isPrelim && isDone);
            data.s10LimitBattleBadge.SetActive(isPrelim && isDone);
            if (!isPrelim) return;
            UpdateRemainJoinCount();
            long needed = ed.GetPrelimTitlePt(ed.selectedCycleId);
            data.needTitlePoint.text = ed.GetLanguageData("system_1128", $"{Math.Max(0, needed - own.title_pt):N0}");
            data.remainTitleBar.value = needed == 0 ? 1 : Math.Min(1, own.title_pt / (float)needed);
            if (isDone)
                data.badgeTexture.SetTexture(ed.isCompleteJoinFinal ? "tarnwold2_qualified_for_vossrel_league_txt"
                    : "tarnwold2_reach_tier_s_level_10_txt");
        }

        public void UpdateRemainJoinCount()
        {
            data.remainJoinNumber.text = data.remainJoinLabelForS10.text = ed.GetFinalJoinRemainString(ed.selectedCycleId);
            data.remainUpdateButton.SetActive(ed.isRemainFinalJoinCount);
            data.remainUpdateButtonForS10.SetActive(ed.isRemainFinalJoinCount);
        }
    }

    // ---- taps ---------------------------------------------------------------------------------------------------

    public void OnClickLeagueTopMenuButton() => dataPageLeagueTop.menu.StartAccordion();

    /// <summary>The back key first closes the menu.</summary>
    public override bool TakesBackKey()
    {
        if (page is not (League_Top or >= League_TopNotAchieved and <= League_TopUnlock) || !dataPageLeagueTop.menu.IsOpendAccordion) return false;
        dataPageLeagueTop.menu.StartAccordion();
        return true;
    }

    public void OnClickLeagueTop_RankingButton() => FromMenu(static () => sm.Go(League_SelectRanking));
    public void OnClickLeagueTop_RecordButton() => FromMenu(OpenLeagueRecordMatching);
    public void OnClickLeagueTop_RewardButton() => FromMenu(static () => sm.Go(League_SelectReward));
    public void OnClickLeagueTop_EventButton() => FromMenu(static () =>
    {
        if (ed.GetLeagueCurrentNewsId() is > 0 and var news && WebviewPageManager.instance is var web && web != null) web.OpenNewsAppealWebview(news);
    });

    /// <summary>Buttons can't be tapped while the menu is folding.</summary>
    private void FromMenu(Action go)
    {
        if (!dataPageLeagueTop.menu.IsOpendAccordion) return;
        Play(SE_Type.SE_SELECT);
        dataPageLeagueTop.menu.ResetAccordion(); // otherwise the back key would close the menu below the opened page
        go();
    }

    public void OnClickLeagueTop_BrigadeButton()
    {
        if (!CheckLeagueOnButton(Transit_NONE)) return;
        ed.isMemberChangeConnectSkillAnimFlag = true;
        sm.Go(League_BrigadeTeam);
    }

    public void OnClickLeagueTop_BattleCoinsButton()
    {
        nm.JewelShopList(static answer =>
        {
            if (NetworkManager.IsJewelShopResponseOk((StatusCode)answer.status_code))
                sm.Go(Shop_LeagueCoinTop);
        });
    }

    public void OnClickScheduleButton()
    {
        if (WebviewPageManager.instance is var web && web != null) web.OpenLeagueFinalScheduleWebview(ed.selectedCycleId);
    }

    public void OnClickPorposeDialogButton()
    {
        if (ed.getDescriptionDisplayDataForSeasonType is { } season) tutorial.OpenDescriptionDialog(season.id, null);
    }

    public void OnClickRankingUpdateButton() => AskAgain(pageLeagueTop.UpdateCurrentRanking);
    public void OnClickPrelimRemainUpdateButton() => AskAgain(pageLeagueTop.UpdateRemainJoinCount);

    private static void AskAgain(Action show)
    {
        Play(SE_Type.SE_SELECT);
        nm.RtPvP2TopLight(ed.selectedCycleId, false, Then(show));
    }
}
