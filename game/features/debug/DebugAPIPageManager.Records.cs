using System.Globalization;
using System.Text.RegularExpressions;
using static TransitMode;

/// <summary>Shows and changes what this device has stored about what the player has already seen.</summary>
public partial class DebugAPIPageManager
{
    private const string Day = "yyyyMMdd";
    private const int MostOfTitle = 40;

    [GeneratedRegex(@"\(\/.*?\)|\[.*?\]|\n")]
    private static partial Regex Markup { get; }

    private static IEnumerable<DebugRow> RecordRows() =>
    [
        To(Debug_DescriptionCount), To(Debug_DescriptionNewsCount), To(Debug_DescriptionDateLast), To(Debug_NewChara),
        new(PageBook.Of(Debug_NewFriend).title, static () => nm.FriendList(static answer =>
        {
            if (NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code)) sm.Go(Debug_NewFriend);
        })),
    ];

    private static IEnumerable<(string key, string title)> Descriptions => ed.descriptionDisplayDataList.Select(static entry =>
        ($"{entry.id}", string.Concat($"ID{entry.id}_{Markup.Replace(entry.textData is { Count: > 0 } texts
            ? ed.GetLanguageData(texts[0].textLangId) : "", "")}".Take(MostOfTitle))));

    /// <summary>Changes only take effect when they are written, since a number has other values while it is being typed.</summary>
    private static DebugRow Write(Action write) => new("更新", () =>
    {
        write();
        ed.userInfo.Save();
        Tell("更新しました");
    });

    private static IEnumerable<DebugRow> CountRows(OrderedDictionary<string, int> counts, IEnumerable<(string key, string title)> entries)
    {
        var edited = counts.ToDictionary();
        int Count(string key) => Math.Max(0, edited.GetValueOrDefault(key));
        return entries.ToList().Select(entry =>
            new DebugField(entry.title, () => $"{Count(entry.key)}", text => edited[entry.key] = int.TryParse(text, out int count) ? count : 0)
            {
                step = change => edited[entry.key] = Math.Max(0, Count(entry.key) + change), isPale = () => Count(entry.key) == 0,
            }).Prepend(Write(() =>
        {
            foreach (string key in edited.Keys)
                if (Count(key) > 0 || counts.ContainsKey(key)) counts[key] = Count(key);
        }));
    }

    /// <summary>A tap adds or removes the day. Without an earlier day, it is today. Input that isn't a date also becomes today.</summary>
    private static IEnumerable<DebugRow> DateRows()
    {
        var kept = ed.userInfo.playDescriptionDateList;
        var (days, known) = (kept.ToDictionary(), kept.Keys.ToHashSet());
        return Descriptions.ToList().Select(entry =>
            new DebugField(entry.title, () => days.TryGetValue(entry.key, out var day) ? day.ToString(Day, CultureInfo.InvariantCulture) : "", text =>
            {
                if (!known.Contains(entry.key)) return;
                bool isDay = DateTime.TryParseExact(text, Day, CultureInfo.InvariantCulture, DateTimeStyles.None, out var day);
                days[entry.key] = isDay ? day : TimeUtility.GetNow().Date;
            }, () =>
            {
                if (!known.Remove(entry.key)) known.Add(entry.key);
                days.TryAdd(entry.key, TimeUtility.GetNow().Date);
            }, InputFilter.None) { isWhole = true, isPale = () => !known.Contains(entry.key) }).Prepend(Write(() =>
        {
            foreach (var (key, day) in days)
                if (known.Contains(key)) kept[key] = day;
                else kept.Remove(key);
        }));
    }

    private static IEnumerable<DebugRow> NewUnitRows() => Marks(ed.userInfo.newCharas, true, ed.userCharas.Values.Select(static unit =>
        ($"No.{unit.chara_no:D}\nID{unit.chara_id:D}_{ed.GetLanguageData(ed.GetUnit(unit.chara_id, GameConfig.BattleMode.Normal).langId)}", unit.chara_no, unit.chara_id)));

    private static IEnumerable<DebugRow> NewFriendRows() => Marks(ed.userInfo.newFriends, false,
        (nm.friendListData?.friend_list?.Values ?? Enumerable.Empty<Net.FriendData>()).Select(static friend =>
        ($"ID_{friend.player_id}\n{friend.player_name}", friend.player_id, friend.chara_id)));

    /// <param name="areNew">Whether the list contains the new entries. If false, it contains those that were seen, and all others are new.</param>
    private static IEnumerable<DebugRow> Marks(List<ulong> listed, bool areNew, IEnumerable<(string title, ulong id, uint unit)> entries)
    {
        var edited = listed.ToHashSet();
        return entries.ToList().Select(entry => new DebugRow(entry.title, () =>
        {
            if (!edited.Remove(entry.id)) edited.Add(entry.id);
        }, () => edited.Contains(entry.id) == areNew ? "NEW" : "") { unit = entry.unit, isPale = () => edited.Contains(entry.id) != areNew }).Prepend(Write(() =>
        {
            listed.Clear();
            listed.AddRange(edited);
        }));
    }
}
