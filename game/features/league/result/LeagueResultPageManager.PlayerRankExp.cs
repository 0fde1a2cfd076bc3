using static GameConfig;
using static TransitMode;

/// <summary>The experience that the player gained.</summary>
public partial class LeagueResultPageManager
{
    [Serializable]
    public class DataPageLeagueResultPlayerRankExp
    {
        public LeagueResultIssue resultIssue;
        public SceneObject nextButton, skipColiider;
        public UILabel BonusExpLabel, CompletePrelimTitleInfo;
        public LeagueResultRankUp rankUp;
    }

    public DataPageLeagueResultPlayerRankExp dataPageLeagueResultPlayerRankExp = new();

    public void OnClickPlayerRankUpSkip() => dataPageLeagueResultPlayerRankExp.rankUp.OnClickDialog();

    private sealed class PageLeagueResultPlayerRankExp(LeagueResultPageManager manager) : PageBase(manager, manager.rootPageLeagueResultPlayerRankExp)
    {
        private readonly DataPageLeagueResultPlayerRankExp data = manager.dataPageLeagueResultPlayerRankExp;

        public override bool isOnTransitMode(TransitMode mode) => mode == LeagueResult_PlayerRankExp;

        public override void Start()
        {
            base.Start();
            manager.isPlayerRankExpNext = false;
            data.nextButton.SetActive(false);
            data.skipColiider.SetActive(true);
            data.CompletePrelimTitleInfo.transform.parent.sceneObject.SetActive(ed.isS10LimitedBattleResult);
            TellOfFinal(data.CompletePrelimTitleInfo);
            data.resultIssue.Initialize();
            bool hasCampaign = ed.GetRtPvP2Campaigns().TryGetValue(RtPvP2CampaignType.GetPlayerExpCampaign, out float more);
            data.BonusExpLabel.transform.parent.sceneObject.SetActive(hasCampaign);
            if (hasCampaign) data.BonusExpLabel.text = ed.GetLanguageData("common_name_779", more);
            data.rankUp.Initialize();
            manager.StartRoutine(Tell());
        }

        private System.Collections.IEnumerator Tell()
        {
            while (!IsTweensOpen) yield return null;
            data.rankUp.StartUp(() =>
            {
                data.nextButton.SetActive(true);
                data.skipColiider.SetActive(false);
                backKey = _ => manager.OnClickPlayerRankExpNextButton();
            });
        }
    }
}

/// <summary>The player's level after a league battle.</summary>
public sealed class LeagueResultRankUp : DadododRankUpEffectBase
{
    private static ExternalData.LeagueResultData result => ed.leagueResultData;

    protected override int GetBeforeRank => (int)result.preRank;
    protected override int GetAfterRank => (int)result.nowRank;
    protected override int GetExp => (int)result.getExp;
    protected override float GetBeforeExp => result.preTotalExp;
}
