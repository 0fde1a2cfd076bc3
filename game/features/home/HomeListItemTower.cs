public class HomeListItemTower : HomeListItem
{
    public UILabel limitTimeLabel;

    private readonly RemainingTime left = new();

    public override ItemType GetItemType => ItemType.Tower;

    protected override SceneList way => SceneList.SceneTower;

    protected override bool isOpen => ed.isExistOpenTower;

    protected override void ShowState() => left.Show(limitTimeLabel, ed.openTowerStageOpenData?.ed_date, "", "common_name_610");

    public void OnClickTower() => Enter(um.OnClickTower);
}
