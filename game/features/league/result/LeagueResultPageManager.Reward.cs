using System.Collections;
using Net;
using static GameConfig;
using static TransitMode;
using SeasonType = RTPvPChampSeasonData.SeasonType;

/// <summary>Counts up rank points, coins and title points one after another. A tap finishes the current count.</summary>
public partial class LeagueResultPageManager
{
    [Serializable]
    public class DataPageLeagueResultReward
    {
        public LeagueResultIssue resultIssue;
        /// <summary>The background. Its height depends on which blocks the season shows.</summary>
        public UISprite sheet;
        public SceneObject rankObject, coinObject, titleObject, nextButton, skipColiider, rankUpArrow, finalJoinInfo, finalJoinCaption;
        public UILabel getRankPointLabel, rankPointCampaignLabel, rankOrderLabel, rankPointLabel, getCoinLabel, coinCampaignLabel, coinLabel,
            getTitlePointLabel, titlePointCampaignLabel, titlePointLabel, finalJoinTitlePoint, finalJoinRemain, completePrelimTitleInfo;
        public UIProgressBar titlePointSlider, finalJoinTitleBar;
        public UIButton rankDetailButton, coinDetailButton, titleDetailButton;
        public ResultTokkouIcon tokkouRankPoint, tokkouLeagueCoin, tokkouTitlePoint;
        public LeagueLeaguePlate currentLeaguePlate, finalLeaguePlate, preLeaguePlate, nextLeaguePlate;
        /// <summary>The dark layer behind the plates of a new league.</summary>
        public UIWidget maskBg;
        public MixUXcontroller uxEffextObject;
        public DropCompleteParticle particle;
        public Transform friendListItemAnchor;
        public InfiniteScrollLeagueMatchingRecordListItem recordItem;
    }

    public DataPageLeagueResultReward dataPageLeagueResultReward = new();

    private PageLeagueResultReward pageLeagueResultReward;

    public void OnSkipReward() => pageLeagueResultReward.skipEffects();

    /// <summary>The last opponent as data for a row, or null if unknown.</summary>
    private static FriendData GetOpponent() => ed.isExistOtherLeagueTeam ? ed.otherLeagueTeam.ToFriendData() : null;

    private sealed partial class PageLeagueResultReward(LeagueResultPageManager manager) : PageBase(manager, manager.rootPageLeagueResultReward)
    {
        /// <summary>
        /// The heights of the blocks for rank points and titles. Without the first, the blocks below move up; without the second, the background is shorter.
        /// </summary>
        private const int RankHeight = 265, TitleHeight = 226;
        private const int MostPoints = 99999999;

        private readonly DataPageLeagueResultReward data = manager.dataPageLeagueResultReward;
        private readonly string pointFormat = ed.GetLanguageData("system_664");
        /// <summary>Whether the player returns from the opponent's details and has already seen the animation.</summary>
        private readonly bool isReload = ed.resultOpponentFriendData != null;
        private bool isInitialized, isSkip;
        private int getRankPoint;
        private uint getCoinNumber, getTitlePoint;

        private static SeasonType seasonType => (SeasonType)ed.userInfo.leagueSeasonType;

        private static uint cycleId => ed.opponentPlayerData.cycleId;

        /// <summary>The player's current standing.</summary>
        private static RtPvP2Data standing => ed.u_rtpvp?.Values.FirstOrDefault() ?? new();

        public override bool isOnTransitMode(TransitMode mode) =>
            mode is LeagueResult_Reward or LeagueResult_RewardDetail or LeagueResult_TutorialBattle or LeagueResult_ResultAdvice ||
            mode == LeagueResult_FriendRequestConfirm && !ed.isFriendBattle;

        public void skipEffects() => isSkip = true;

        public override void Start()
        {
            base.Start();
            if (isInitialized) return;
            isInitialized = true;
            data.resultIssue.Initialize();
            ShowGains();
            SetUIBySeason();
            ShowOpponent();
            data.nextButton.SetActive(false);
            data.skipColiider.SetActive(true);
            manager.StartRoutine(Tell());
        }

        // ---- initial state --------------------------------------------------------------------------------------

        /// <summary>Players who already have the highest title gain nothing more in the preliminaries.</summary>
        private void ShowGains()
        {
            bool isLost = result.result == LeagueResultType.Lose;
            var settled = ed.isS10LimitedBattleResult ? new WinResultInfoData() : Settled;
            ed.GetTokkouValue(isLost ? 0 : result.rankingPointCorrection, settled.ranking_pt.total_pt, out uint rankPoints, out float rankRate);
            ed.GetTokkouValue(result.leagueCoinCorrection, settled.jewel_special.total_pt, out getCoinNumber, out float coinRate);
            ed.GetTokkouValue(isLost ? 0 : result.titlePointCorrection, settled.title_pt.total_pt, out getTitlePoint, out float titleRate);
            getRankPoint = isLost ? -(int)rankPoints : (int)rankPoints;
            foreach (var (icon, rate, label, campaign) in new[]
            {
                (data.tokkouRankPoint, rankRate, data.rankPointCampaignLabel, settled.ranking_pt.camp_b),
                (data.tokkouLeagueCoin, coinRate, data.coinCampaignLabel, settled.jewel_special.camp_b),
                (data.tokkouTitlePoint, titleRate, data.titlePointCampaignLabel, settled.title_pt.camp_b),
            })
            {
                icon.sceneObject.SetActive(ed.IsValidTokkouValue(rate));
                icon.SetTokkouValue(rate);
                SetCampaignLable(label, campaign);
            }
            data.getRankPointLabel.text = data.getTitlePointLabel.text = Points(0);
            (data.getCoinLabel.text, data.coinLabel.text) = ("0", $"{result.preLeagueCoin:#,0}");
            (data.rankPointLabel.text, data.titlePointLabel.text) = (Points(result.preRankPoint), Points(result.preTitlePoint));
            data.rankOrderLabel.text = ed.GetPlaceText(result.preRanking);
            data.rankUpArrow.SetActive(false);
            data.titleDetailButton.sceneObject.SetActive(!isLost);
            ShowTitle(result.preTitleId, result.preTitlePoint);
        }

        private string Points(long points) => pointFormat.Fill(Math.Min(points, MostPoints));

        private void SetUIBySeason()
        {
            bool hasRank = seasonType is not (SeasonType.Academy or SeasonType.Exhibition or SeasonType.Prelim);
            bool hasTitles = seasonType is not (SeasonType.Exhibition or SeasonType.Final);
            data.rankObject.SetActive(hasRank);
            data.titleObject.SetActive(hasTitles);
            if (!hasRank) foreach (var block in (SceneObject[])[data.coinObject, data.titleObject]) block.transform.localPosition += new Vector3(0, RankHeight);
            data.finalLeaguePlate.SetLeaguePlate(result.preTitleId);
            data.finalJoinInfo.SetActive(seasonType == SeasonType.Prelim);
            bool isComplete = seasonType == SeasonType.Prelim && ed.isS10LimitedBattleResult;
            data.finalJoinCaption.SetActive(!isComplete);
            data.completePrelimTitleInfo.sceneObject.SetActive(isComplete);
            TellOfFinal(data.completePrelimTitleInfo);
            if (isComplete) foreach (var button in (UIButton[])[data.coinDetailButton, data.titleDetailButton]) button.sceneObject.SetActive(false);
            if (seasonType == SeasonType.Prelim) data.finalJoinRemain.text = ed.GetFinalJoinRemainString(cycleId);
            if (!hasRank && seasonType != SeasonType.Prelim) data.sheet.height -= RankHeight; // the preliminaries use the space for the progress to the final
            if (!hasTitles) data.sheet.height -= TitleHeight;
        }

        private void ShowOpponent()
        {
            if (GetOpponent() is not { } opponent) return;
            data.recordItem.Copy(data.friendListItemAnchor).SetMatchingRecordItem(opponent, ExternalData.FriendListType.LeagueResultRequest, ed.otherLeagueTeam.titlePoint);
        }

        // ---- animation ------------------------------------------------------------------------------------------

        private IEnumerator Tell()
        {
            while (!IsTweensOpen) yield return null;
            if (data.rankObject.isActiveSelf)
            {
                yield return Count(getRankPoint, result.preRankPoint, pointFormat, data.getRankPointLabel, data.rankPointLabel);
                yield return ShowPlace();
            }
            yield return Count((int)getCoinNumber, result.preLeagueCoin, "", data.getCoinLabel, data.coinLabel);
            if (data.titleObject.isActiveSelf) yield return ClimbTitles();
            data.nextButton.SetActive(true);
            data.skipColiider.SetActive(false);
            backKey = _ => manager.OnClickRewardNextButton();
        }

        private IEnumerator Count(int gained, uint before, string format, UILabel gain, UILabel sum)
        {
            var (now, total) = (0, (int)Math.Min(before, MostPoints));
            while (!CountStep(0, ref now, gained, ref total, format, gain, sum)) yield return null;
        }

        /// <summary>Advances the count by one frame and returns whether it has ended. A tap finishes it.</summary>
        private bool CountStep(int from, ref int now, int to, ref int total, string format, UILabel gain, UILabel sum)
        {
            bool isOver = BattleResultPageManager.countUpRewardLabel(isSkip
                || isReload, from, ref now, to, ref total, format, gain, sum, true, () => Sparkle(gain), () => isSkip = false);
            if (!isOver) Play(SE_Type.SE_GAUGE_AUDIO);
            return isOver;
        }

        private void Sparkle(UILabel label)
        {
            if (!isReload) data.particle.Play(DropCompleteParticle.ParticleType.Open, label.transform.position);
        }

        private IEnumerator ShowPlace()
        {
            uint ranking = standing.ranking;
            data.rankOrderLabel.text = ed.GetPlaceText(ranking);
            bool isBetter = ranking != 0 && (result.preRanking == 0 || ranking < result.preRanking);
            data.rankUpArrow.SetActive(isBetter);
            if (!isBetter || isReload) yield break;
            Sparkle(data.rankOrderLabel);
            yield return new WaitSeconds(0.2f);
        }
    }
}
