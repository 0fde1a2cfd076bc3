/// <summary>The button for the items on the season's maps.</summary>
public partial class LeaguePageManager
{
    public void OnClickLeagueTop_FieldEffectButton()
    {
        dataPageLeagueTop.itemUpdateIcon.SetActive(false);
        cm.MapItemOpen(ed.selectedLeagueMissionId);
    }
}

public partial class CommonPageManager
{
    /// <summary>Shows the items on the league's maps.</summary>
    public InfiniteScrollLeagueItemList itemsWindow;
    public InfiniteScrollLeagueRandomItemList randomItemsWindow;
}

public partial class CommonManager
{
    /// <summary>Shows the items on the maps of the selected season, and marks them as seen.</summary>
    public void MapItemOpen(uint missionId)
    {
        var items = ed.GetLeagueItemDatas(ed.selectedSeasonId) ?? new();
        ed.userInfo.UpdateLeagueItem(items);
        ed.userInfo.Save();
        OpenNested1Window(pageManager.itemsWindow, 700, 840, "system_983").Show(items, missionId);
    }

    /// <summary>Shows the random items of the current season. Closing the window returns to the list of all items.</summary>
    public void MapRandomItemOpen() => OpenNested1Window(pageManager.randomItemsWindow, 700, 760, "league_mysteries",
        static () => instance.MapItemOpen(ed.selectedLeagueMissionId)).Initialize(ed.GetLeagueItemDatas(ed.getCurrentLeagueSeasonId) ?? new());
}
