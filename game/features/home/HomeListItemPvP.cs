public class HomeListItemPvP : HomeListItem
{
    public UILabel stateLabel;
    public CampaignItemController campaignController;

    private readonly RemainingTime left = new();

    public override ItemType GetItemType => ItemType.Arena;

    protected override SceneList way => SceneList.SceneArena;

    protected override bool isOpen => ed.isExsistOpenPvP;

    private (bool isOpen, long hour)? before;

    protected override void ShowState()
    {
        left.Show(stateLabel, ed.getOpenPvPData?.ed_date, "system_1200", "system_550");
        var now = (isOpen, hour);
        if (now == before) return;
        before = now;
        CampaignUIManager.CreateCampainItem(campaignController, isOpen ? CampaignUIManager.CampaignType.PvP : null);
    }

    public void OnClickPvP() => Enter(um.OnClickArena);
}
