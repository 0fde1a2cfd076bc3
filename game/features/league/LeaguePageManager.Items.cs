/// <summary>What the season's fields hold in store.</summary>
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
    /// <summary>What lies on the fields of the league.</summary>
    public LeagueItemList itemsWindow;
}

public partial class CommonManager
{
    /// <summary>Shows what the chosen season's fields hold; they aren't new any more then.</summary>
    public void MapItemOpen(uint missionId)
    {
        var items = ed.GetLeagueItemDatas(ed.selectedSeasonId) ?? new();
        ed.userInfo.UpdateLeagueItem(items);
        ed.userInfo.Save();
        OpenNested1Window(pageManager.itemsWindow, 700, 840, "system_983").Show(items, missionId);
    }

    /// <summary>What the present season's fields may surprise with. The window before comes again after it.</summary>
    public void MapRandomItemOpen() => OpenNested1Window(pageManager.itemsWindow, 700, 760, "league_mysteries", static () => instance.MapItemOpen(ed.selectedLeagueMissionId))
        .ShowSurprises(ed.GetLeagueItemDatas(ed.getCurrentLeagueSeasonId) ?? new());
}
