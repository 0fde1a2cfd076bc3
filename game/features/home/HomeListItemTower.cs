public class HomeListItemTower : HomeListItem
{
    public UILabel limitTimeLabel;
    /// <summary>An effect that is shown while the tower is open.</summary>
    public SceneObject uxRoot;

    private readonly RemainingTime left = new();

    public override ItemType GetItemType => ItemType.Tower;

    protected override SceneList way => SceneList.SceneTower;

    protected override bool isOpen => ed.isExistOpenTower;

    protected override void ShowState()
    {
        left.Show(limitTimeLabel, ed.openTowerStageOpenData?.ed_date, "", "common_name_610");
        if (uxRoot.isActiveSelf != isOpen) uxRoot.SetActive(isOpen);
    }

    public void OnClickTower() => Enter(um.OnClickTower);
}
