public class HomeListItemPvP : HomeListItem
{
    public UILabel stateLabel;

    private readonly RemainingTime left = new();

    public override ItemType GetItemType => ItemType.Arena;

    protected override SceneList way => SceneList.SceneArena;

    protected override bool isOpen => ed.isExsistOpenPvP;

    protected override void ShowState() => left.Show(stateLabel, ed.getOpenPvPData?.ed_date, "system_1200", "system_550");

    public void OnClickPvP() => Enter(um.OnClickArena);
}
