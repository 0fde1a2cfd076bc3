/// <summary>A menu, such as that for units or for friends.</summary>
public class InfiniteScrollList : InfiniteScrollCommonListBase<MenuListItemData, InfiniteScrollListItem>
{
    /// <summary>Whether it shows its own entries when it appears, if it has any.</summary>
    public bool useInspectorSetting = true;
    public InfiniteScrollDataList list = new();

    public void Initialize(IEnumerable<MenuListItemData> entries) => SetRecords([.. entries.Order(new MenuListItemData.Comparer())], true);

    /// <summary>Shows only the entries that exist for this player.</summary>
    public void Initialize(IEnumerable<MenuListItemData> entries, MenuEntry[] known) =>
        Initialize(entries.Where(entry => MenuEntry.Of(known, entry.menuId)?.isThere() == true));

    public void Initialize(InfiniteScrollDataList entries) => Initialize(entries.datas.Where(static entry => entry.isInThisBuild));

    /// <summary>Lessons point at a row, so the list can't be scrolled during the tutorial.</summary>
    protected override void OnEnabled()
    {
        table.SetMoving(!ed.isTutorialOpen);
        if (useInspectorSetting && list.datas.Count > 0) Initialize(list);
    }

    protected override void ShowRecord(InfiniteScrollListItem row, MenuListItemData entry) => row.SetData(entry);
}

public abstract class InfiniteScrollListItem : InfiniteScrollItemBase
{
    public UILabel title, count;
    public UISprite icon;
    public SceneObject countBatch;
    public CampaignItemController campaignController;

    protected int menuId { get; private set; }

    /// <summary>What the entry stands for.</summary>
    protected MenuEntry entry { get; private set; }

    /// <summary>All entries of the menu.</summary>
    protected abstract MenuEntry[] entries { get; }

    /// <summary>Shows the campaigns for this entry.</summary>
    protected virtual void ShowCampaigns() => CampaignUIManager.CreateCampainItem(campaignController, entry.campaigns);

    protected virtual string Show(long count) => count > entry.most.count ? entry.most.count + entry.most.text : $"{count}";

    public void SetData(MenuListItemData row)
    {
        menuId = row.menuId;
        entry = row is InfiniteScrollListItemData own ? new(menuId, () => own.onClick.Run()) : MenuEntry.Of(entries, menuId);
        title.text = ed.GetLanguageData(row.langId);
        icon.spriteName = row.getIconName;
        long news = entry.news();
        countBatch.SetActive(news > 0);
        count.text = Show(news);
        ShowCampaigns();
    }

    [Offered]
    public void OnClickSelectMenu()
    {
        AudioManager.Play(AudioManager.SE_Type.SE_SELECT);
        entry.enter();
    }
}

/// <summary>An entry of a menu, with the action of a tap.</summary>
[Serializable]
public sealed class InfiniteScrollListItemData : MenuListItemData
{
    public CallbackList onClick = new();
}

/// <summary>The entries of a menu.</summary>
[Serializable]
public sealed partial class InfiniteScrollDataList
{
    public List<InfiniteScrollListItemData> datas = [];
}

[Offered]
public partial class InfiniteScrollDataList
{
    public InfiniteScrollListItemData this[int place] { get => datas[place]; set => datas[place] = value; }

    public void AddData(string langId, MenuListItemData.RomType romType, CallbackList onClick) =>
        datas.Add(new() { menuId = datas.Count, sortNo = datas.Count, langId = langId, romType = romType, iconName = "", onClick = onClick });

    public void AddData(string langId, MenuListItemData.RomType romType, Component target, string method)
    {
        var onClick = new CallbackList();
        onClick.Add(target, method);
        AddData(langId, romType, onClick);
    }
}
