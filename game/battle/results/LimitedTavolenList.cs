using Net;
using static ExternalData;

/// <summary>Which limited gems a battle has given, and what for.</summary>
public sealed class LimitedTavolenList : Component
{
    public enum DropType { MissionSuccess, MyselfHost, AllTogether }

    public const int WindowWidth = 654;
    private const int Frame = 240, RowHeight = 140;

    public UIGrid rows;
    public SceneObject rowPrefab;

    public static int GetWindowHeight(int rowCount) => Frame + RowHeight * rowCount;

    /// <summary>A battle alone pays for its end only; one with others also the host, and everybody if nobody has left.</summary>
    public static List<(DropType kind, EventInfoData gems)> CreateItemDatas(LimitedTavolenDropData drops, bool isMulti, bool isHost, bool isEveryoneThere)
    {
        var items = new List<(DropType, EventInfoData)>();
        Add(DropType.MissionSuccess, drops.jewel_limited_clear);
        if (isMulti && isHost) Add(DropType.MyselfHost, drops.jewel_limited_host);
        if (isMulti && isEveryoneThere) Add(DropType.AllTogether, drops.jewel_limited_allclear);
        return items;

        void Add(DropType kind, OrderedDictionary<string, EventInfoData> gems)
        {
            if (gems is { Count: > 0 }) items.Add((kind, gems.Values.First()));
        }
    }

    public void SetItems(List<(DropType kind, EventInfoData gems)> items)
    {
        foreach (var (kind, gems) in items) rowPrefab.Copy(rows.transform).Get<LimitedTavolenListItem>().SetItem(kind, gems);
        rows.Reposition();
    }
}

/// <summary>What limited gems were given for, their icon and name, and how many.</summary>
public sealed class LimitedTavolenListItem : LanguageUtil
{
    private static readonly string[] Titles = ["system_1151", "system_1152", "system_1153"];

    public UILabel title, body, num;
    public PresentIconBase presentIconBase;

    public void SetItem(LimitedTavolenList.DropType kind, EventInfoData gems)
    {
        title.text = ed.GetLanguageData(Titles[(int)kind]);
        presentIconBase.EditItemData(GameConfig.PresentItemType.Gem_Limited, gems.id, 0, 0);
        body.text = ed.GetGemLimitedName(gems.id);
        num.text = $"x{gems.num:#,0}";
    }
}
