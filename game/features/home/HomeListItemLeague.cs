using SeasonType = RTPvPChampSeasonData.SeasonType;

/// <summary>The league's button, with the current part of the season, and what a new player still needs to take part.</summary>
public class HomeListItemLeague : HomeListItem
{
    public UILabel limitTimeLabel;
    public SceneObject limitTimeRoot;
    public UILabel lockStateLabel;
    public UIPanel lockStatePanel;
    public SceneObject lockStateRoot;
    /// <summary>An effect that is shown while the league is open.</summary>
    public SceneObject ux;
    public CampaignItemController campaignController;

    private const float BeyondTheEdge = 10000;

    private readonly RemainingTime left = new();
    private (bool isOpen, SeasonType season, long hour)? before;

    public override ItemType GetItemType => ItemType.League;

    protected override SceneList way => SceneList.SceneLeague;

    protected override bool isOpen => ed.getLeagueOpenData != null && !ed.mainteFunctionStatusCodeList.Contains(StatusCode.ServiceUnavailableRtpvp2);

    protected override void OnStart()
    {
        string lack = !isOpen ? "" : !ed.isCompleteBeginnerAchievement ? "system_941" : !ed.isCompleteLeagueTutorialBattle ? "system_942" : "";
        lockStateRoot.SetActive(lack != "");
        lockStateLabel.text = lack == "" ? "" : ed.GetLanguageData(lack);
        lockStateLabel.transform.localPosition -= new Vector3(BeyondTheEdge, 0); // so that the text enters from the right
    }

    protected override void ShowState()
    {
        bool hasText = true;
        if (isOpen)
        {
            ScrollLack();
            hasText = ShowSeason();
        }
        else
        {
            left.Show(limitTimeLabel, null, "", "system_1074");
            lockStateRoot.SetActive(false);
        }
        if (ux.isActiveSelf != isOpen) ux.SetActive(isOpen);
        if (limitTimeRoot.isActiveSelf != hasText) limitTimeRoot.SetActive(hasText);
        ShowCampaigns();
    }

    /// <summary>Each part of the season has its own campaigns.</summary>
    private void ShowCampaigns()
    {
        var now = (isOpen, ed.GetCurrentLeagueSeasonType(ed.getLeagueOpenData), hour);
        if (now == before) return;
        before = now;
        CampaignUIManager.CreateCampainItem(campaignController, isOpen ? CampaignUIManager.CampaignType.RTPvP2 : null);
    }

    /// <summary>Returns false if there is nothing to show.</summary>
    private bool ShowSeason()
    {
        var league = ed.getLeagueOpenData;
        var (end, text) = ed.GetCurrentLeagueSeasonType(league) switch
        {
            SeasonType.Exhibition when ed.isExhibitionCPUBattle => (league.getEd_Date_C, "system_1229"),
            SeasonType.Exhibition when ed.is2ndExhibition(SeasonType.Exhibition) => (league.op_date_f, "system_1079"),
            SeasonType.Prelim when ed.isCompleteJoinFinal => ((DateTime?)null, "system_1174"),
            SeasonType.Prelim when ed.isRemainFinalJoinCount => (league.ed_date_p, "system_1078"),
            SeasonType.Prelim => (null, ed.isCompletePrelimTitle ? "system_1173" : "system_1083"),
            SeasonType.Final when ed.GetGuerrillaOpenState(league.hours, TimeUtility.GetNow(), league.ed_date_f, out bool isOn) is var change =>
                !isOn ? (change, "system_1079") : ed.isCompleteJoinFinal ? (change, "system_1080") : (null, "system_1084"),
            _ => (null, ""),
        };
        if (text != "") left.Show(limitTimeLabel, end, text, text);
        return text != "";
    }

    /// <summary>Scrolls the text from right to left.</summary>
    private void ScrollLack()
    {
        if (!lockStateRoot.isActiveSelf) return;
        float way = (lockStatePanel.clipArea.width + lockStateLabel.width) / 2;
        var place = lockStateLabel.transform.localPosition;
        place.x = place.x - 1 < -way ? way : place.x - 1;
        lockStateLabel.transform.localPosition = place;
    }

    public void OnClickLeague() => Enter(um.OnClickLeague);
}
