/// <summary>What the season's fields hold in store.</summary>
public partial class LeaguePageManager
{
    public LeagueItemList itemList;

    public void OnClickLeagueTop_FieldEffectButton()
    {
        var items = ed.GetLeagueItemDatas(ed.selectedSeasonId) ?? new();
        dataPageLeagueTop.itemUpdateIcon.SetActive(false);
        ed.userInfo.UpdateLeagueItem(items);
        ed.userInfo.Save();
        cm.OpenNested1Window(itemList, 700, 840, "league_items").Show(items, ed.selectedLeagueMissionId);
    }
}
