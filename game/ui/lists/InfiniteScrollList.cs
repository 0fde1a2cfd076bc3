/// <summary>A menu: what can be done with units, or with friends.</summary>
public class InfiniteScrollList : InfiniteScrollCommonListBase<MenuListItemData, InfiniteScrollListItem>
{
    public void Initialize(IEnumerable<MenuListItemData> entries) => SetRecords([.. entries.Order(new MenuListItemData.Comparer())], true);

    /// <summary>Lessons point at a row, which stays where it is.</summary>
    protected override void OnEnabled() => table.SetMoving(!ed.isTutorialOpen);

    protected override void ShowRecord(InfiniteScrollListItem row, MenuListItemData entry) => row.SetData(entry);
}

public abstract class InfiniteScrollListItem : InfiniteScrollItemBase
{
    public UILabel title, count;
    public UISprite icon;
    public SceneObject countBatch;
    public CampaignItemController campaignController;

    protected int menuId { get; private set; }

    /// <summary>How much is new behind it.</summary>
    protected abstract long newCount { get; }

    /// <summary>What makes it worth a visit just now.</summary>
    protected virtual void ShowCampaigns() => campaignController.sceneObject.SetActive(false);

    protected virtual string Show(long count) => $"{count}";

    public void SetData(MenuListItemData entry)
    {
        menuId = entry.menuId;
        title.text = ed.GetLanguageData(entry.langId);
        icon.spriteName = entry.getIconName;
        countBatch.SetActive(newCount > 0);
        count.text = Show(newCount);
        ShowCampaigns();
    }
}
