using System.Globalization;
using System.Text.RegularExpressions;
using static GameConfig;
using static InfiniteScrollDebugUserInfoList.UserInfoMenu;

/// <summary>Lists what this device has stored about what the player has already seen, and changes it.</summary>
public static partial class InfiniteScrollDebugUserInfoList
{
    public enum UserInfoMenu { DescriptionCount, DescriptionNewsCount, DescriptionDateLast, New_CharaList, New_FriendList }

    /// <summary>An entry, with its edited values.</summary>
    private sealed class Menu
    {
        public string title, strId;
        public ulong id;
        public uint unit;
        public int num;
        public DateTime? date;
        public bool isEnable;
    }

    private const string DateFormat = "yyyyMMdd";
    private const int MostOfTitle = 40;

    [GeneratedRegex(@"\(\/.*?\)|\[.*?\]|\n")]
    private static partial Regex removeTagRegex { get; }

    private static ExternalData ed => ExternalData.instance;
    private static UserInfo userInfo => ed.userInfo;

    public static IEnumerable<DebugRow> Initialize(UserInfoMenu menu)
    {
        List<Menu> items = [.. menu switch
        {
            DescriptionCount => CreateDescriptionCountItem(),
            DescriptionNewsCount => CreateDescriptionNewsCountItem(),
            DescriptionDateLast => CreateDescriptionDateLastItem(),
            New_CharaList => CreateNewCharactorList(),
            _ => CreateNewFriendList(),
        }];
        return items.Select(menu switch
        {
            DescriptionCount or DescriptionNewsCount => SetCountItem,
            DescriptionDateLast => SetDateItem,
            _ => (Func<Menu, DebugRow>)SetNewIconItem,
        }).Prepend(new("更新", () => OnClickUpdateButton(menu, items)));
    }

    // ---- entries ------------------------------------------------------------------------------------------------

    private static IEnumerable<Menu> CreateDescriptionCountItem() => CreateDescriptions(static item =>
        item.num = userInfo.playDescriptionCounterList.GetValueOrDefault(item.strId));

    private static IEnumerable<Menu> CreateDescriptionNewsCountItem() =>
        userInfo.playNewsCounterList.Select(static entry => new Menu { title = $"ID{entry.Key}", strId = entry.Key, num = Math.Max(0, entry.Value) });

    private static IEnumerable<Menu> CreateDescriptionDateLastItem() => CreateDescriptions(static item =>
    {
        item.isEnable = userInfo.playDescriptionDateList.TryGetValue(item.strId, out var date);
        if (item.isEnable) item.date = date;
    });

    private static IEnumerable<Menu> CreateDescriptions(Action<Menu> read) => ed.descriptionDisplayDataList.Select(entry =>
    {
        string text = entry.textData is { Count: > 0 } texts ? removeTagRegex.Replace(ed.GetLanguageData(texts[0].textLangId), "") : "";
        var item = new Menu { title = string.Concat($"ID{entry.id}_{text}".Take(MostOfTitle)), strId = $"{entry.id}" };
        read(item);
        return item;
    });

    private static IEnumerable<Menu> CreateNewCharactorList() => ed.userCharas.Values.Select(static unit => new Menu
    {
        title = $"No.{unit.chara_no:D}\nID{unit.chara_id:D}_{ed.GetLanguageData(ed.GetUnit(unit.chara_id, BattleMode.Normal).langId)}",
        id = unit.chara_no, unit = unit.chara_id, isEnable = userInfo.newCharas.Contains(unit.chara_no),
    });

    /// <summary>Friends are new until the player has seen them, and <see cref="UserInfo.newFriends"/> contains those that were seen.</summary>
    private static IEnumerable<Menu> CreateNewFriendList() =>
        (NetworkManager.instance.friendListData?.friend_list?.Values ?? Enumerable.Empty<Net.FriendData>()).Select(static friend => new Menu
        {
            title = $"ID_{friend.player_id}\n{friend.player_name}",
            id = friend.player_id, unit = friend.chara_id, isEnable = !userInfo.newFriends.Contains(friend.player_id),
        });

    // ---- rows ---------------------------------------------------------------------------------------------------

    private static DebugRow SetCountItem(Menu item) =>
        new DebugField(item.title, () => $"{item.num}", text => item.num = int.TryParse(text, out int count) ? count : 0)
        {
            step = change => item.num = Math.Max(0, item.num + change), isPale = () => item.num == 0,
        };

    /// <summary>A tap adds or removes the date. Without an earlier one, it is today. Input that isn't a date also becomes today.</summary>
    private static DebugRow SetDateItem(Menu item) =>
        new DebugField(item.title, () => item.date?.ToString(DateFormat, CultureInfo.InvariantCulture) ?? "", text =>
        {
            if (item.isEnable) item.date = DateTime.TryParseExact(text, DateFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)
                ? date : TimeUtility.GetNow().Date;
        }, () =>
        {
            item.isEnable = !item.isEnable;
            item.date ??= TimeUtility.GetNow().Date;
        }, InputFilter.None) { isWhole = true, isPale = () => !item.isEnable };

    private static DebugRow SetNewIconItem(Menu item) => new(item.title, () => item.isEnable = !item.isEnable, () => item.isEnable ? "NEW" : "")
    {
        unit = item.unit, isPale = () => !item.isEnable,
    };

    // ---- storing ------------------------------------------------------------------------------------------------

    /// <summary>Changes only take effect here, since a number has other values while it is being typed.</summary>
    private static void OnClickUpdateButton(UserInfoMenu menu, List<Menu> items)
    {
        foreach (var item in items)
            switch (menu)
            {
                case DescriptionCount: SaveDescriptionCountItem(userInfo.playDescriptionCounterList, item); break;
                case DescriptionNewsCount: SaveDescriptionCountItem(userInfo.playNewsCounterList, item); break;
                case DescriptionDateLast when item.isEnable: userInfo.playDescriptionDateList[item.strId] = item.date.Value; break;
                case DescriptionDateLast: userInfo.playDescriptionDateList.Remove(item.strId); break;
                case New_CharaList: SaveMark(userInfo.newCharas, item.id, item.isEnable); break;
                case New_FriendList: SaveMark(userInfo.newFriends, item.id, !item.isEnable); break;
            }
        userInfo.Save();
        DebugAPIPageManager.OpenConfirmDialog("更新しました");
    }

    private static void SaveDescriptionCountItem(OrderedDictionary<string, int> counts, Menu item)
    {
        if (item.num > 0 || counts.ContainsKey(item.strId)) counts[item.strId] = item.num;
    }

    private static void SaveMark(List<ulong> listed, ulong id, bool isListed)
    {
        if (!isListed) listed.Remove(id);
        else if (!listed.Contains(id)) listed.Add(id);
    }
}
