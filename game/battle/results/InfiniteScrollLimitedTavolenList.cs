using Net;
using static ExternalData;

/// <summary>The event tokens that a battle has given, and the reasons.</summary>
public sealed class InfiniteScrollLimitedTavolenList : Component
{
    public enum DropType { MissionSuccess, MyselfHost, AllTogether }

    public sealed record LimitedTavolenListItemData(DropType dropType, EventInfoData eventInfoData);

    public const int WindowWidth = 654;
    private const int Frame = 240, RowHeight = 140;

    public UIGrid rows;
    public SceneObject rowPrefab;

    public static int GetWindowHeight(int rowCount) => Frame + RowHeight * rowCount;

    /// <summary>
    /// After a solo battle, there are only tokens for the victory. After a battle with others, the host gets more, and all players do if none has left.
    /// </summary>
    public static List<LimitedTavolenListItemData> CreateItemDatas(LimitedTavolenDropData drops, bool isMulti, bool isHost, bool isEveryoneThere)
    {
        var items = new List<LimitedTavolenListItemData>();
        Add(DropType.MissionSuccess, drops.jewel_limited_clear);
        if (isMulti && isHost) Add(DropType.MyselfHost, drops.jewel_limited_host);
        if (isMulti && isEveryoneThere) Add(DropType.AllTogether, drops.jewel_limited_allclear);
        return items;

        void Add(DropType kind, OrderedDictionary<string, EventInfoData> gems)
        {
            if (gems is { Count: > 0 }) items.Add(new(kind, gems.Values.First()));
        }
    }

    public void SetItems(List<LimitedTavolenListItemData> items)
    {
        foreach (var item in items) rowPrefab.Copy(rows.transform).Get<LimitedTavolenListItem>().SetItem(item);
        rows.Reposition();
    }
}

/// <summary>The reason for event tokens, and their icon, name and number.</summary>
public sealed class LimitedTavolenListItem : LanguageUtil
{
    private static readonly string[] Titles = ["system_1151", "system_1152", "system_1153"];

    public UILabel title, body, num;
    public PresentIconBase presentIconBase;

    public void SetItem(InfiniteScrollLimitedTavolenList.LimitedTavolenListItemData item)
    {
        var gems = item.eventInfoData;
        title.text = ed.GetLanguageData(Titles[(int)item.dropType]);
        presentIconBase.EditItemData(GameConfig.PresentItemType.Gem_Limited, gems.id, 0, 0);
        body.text = ed.GetGemLimitedName(gems.id);
        num.text = $"x{gems.num:#,0}";
    }
}
