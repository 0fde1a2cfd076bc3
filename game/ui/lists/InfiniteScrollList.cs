/// <summary>A menu: what can be done with units, or with friends.</summary>
public class InfiniteScrollList : InfiniteScrollCommonListBase<MenuListItemData, InfiniteScrollListItem>
{
    public void Initialize(IEnumerable<MenuListItemData> entries) => SetRecords([.. entries.Order(new MenuListItemData.Comparer())], true);

    public void Initialize(InfiniteScrollDataList entries) => Initialize((IEnumerable<MenuListItemData>)entries.datas);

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
    private MenuListItemData menu;

    /// <summary>How much is new behind it.</summary>
    protected abstract long newCount { get; }

    /// <summary>What makes it worth a visit just now.</summary>
    protected virtual void ShowCampaigns() => campaignController.sceneObject.SetActive(false);

    protected virtual string Show(long count) => $"{count}";

    public void SetData(MenuListItemData entry)
    {
        (menu, menuId) = (entry, entry.menuId);
        title.text = ed.GetLanguageData(entry.langId);
        icon.spriteName = entry.getIconName;
        countBatch.SetActive(newCount > 0);
        count.text = Show(newCount);
        ShowCampaigns();
    }

    /// <summary>An entry that knows by itself what a tap does.</summary>
    [Awaiting("menus whose entries stand in a layout")]
    public void OnClickSelectMenu()
    {
        AudioManager.Play(AudioManager.SE_Type.SE_SELECT);
        (menu as InfiniteScrollListItemData)?.onClick?.Invoke();
    }
}

/// <summary>An entry of a menu with what a tap on it does.</summary>
public sealed class InfiniteScrollListItemData : MenuListItemData
{
    [NotKept] public Action onClick;
}

/// <summary>The entries of a menu.</summary>
[Awaiting("menus whose entries stand in a layout")]
public sealed class InfiniteScrollDataList
{
    public List<InfiniteScrollListItemData> datas = [];

    public InfiniteScrollListItemData this[int place] { get => datas[place]; set => datas[place] = value; }

    public void AddData(string langId, MenuListItemData.RomType romType, Action onClick) =>
        datas.Add(new() { menuId = datas.Count, sortNo = datas.Count, langId = langId, romType = romType, iconName = "", onClick = onClick });
}
