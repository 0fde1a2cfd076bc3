using System.Globalization;
using System.Text.RegularExpressions;
using static TransitMode;

/// <summary>What this device has noted about what the player has seen, to be read and changed.</summary>
public partial class DebugAPIPageManager
{
    private const string Day = "yyyyMMdd";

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
        ($"{entry.id}", $"ID{entry.id}_{Markup.Replace(entry.textData is { Count: > 0 } texts ? ed.GetLanguageData(texts[0].textLangId) : "", "")}"));

    /// <summary>What is changed counts when it is written: a typed number passes through all its beginnings.</summary>
    private static DebugRow Write(Action write) => new("更新", () =>
    {
        write();
        ed.userInfo.Save();
        Tell("更新しました");
    });

    private static void Replace<T>(OrderedDictionary<string, T> entries, Dictionary<string, T> edited)
    {
        entries.Clear();
        foreach (var (key, value) in edited) entries[key] = value;
    }

    private static IEnumerable<DebugRow> CountRows(OrderedDictionary<string, int> counts, IEnumerable<(string key, string title)> entries)
    {
        var edited = counts.ToDictionary();
        int Count(string key) => Math.Max(0, edited.GetValueOrDefault(key));
        return entries.ToList().Select(entry =>
            new DebugField(entry.title, () => $"{Count(entry.key)}", text => edited[entry.key] = int.TryParse(text, out int count) ? count : 0)
            {
                step = change => edited[entry.key] = Math.Max(0, Count(entry.key) + change),
            }).Prepend(Write(() => Replace(counts, edited)));
    }

    /// <summary>An empty field has never been shown. A tap takes a day away, or brings today.</summary>
    private static IEnumerable<DebugRow> DateRows()
    {
        var edited = ed.userInfo.playDescriptionDateList.ToDictionary();
        return Descriptions.ToList().Select(entry =>
        {
            string typed = Now();
            string Now() => edited.TryGetValue(entry.key, out var day) ? day.ToString(Day, CultureInfo.InvariantCulture) : "";
            return new DebugField(entry.title, () => typed, text =>
            {
                typed = text;
                if (text == "") edited.Remove(entry.key);
                else if (DateTime.TryParseExact(text, Day, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)) edited[entry.key] = date;
            }, () =>
            {
                if (!edited.Remove(entry.key)) edited[entry.key] = ed.userInfo.playDescriptionDateList.TryGetValue(entry.key, out var kept) ? kept : TimeUtility.GetNow().Date;
                typed = Now();
            }, InputFilter.None);
        }).Prepend(Write(() => Replace(ed.userInfo.playDescriptionDateList, edited)));
    }

    private static IEnumerable<DebugRow> NewUnitRows() => Marks(ed.userInfo.newCharas, true, ed.userCharas.Values.Select(static unit =>
        ($"No.{unit.chara_no} {ed.GetLanguageData(ed.GetUnit(unit.chara_id, GameConfig.BattleMode.Normal).langId)}", unit.chara_no, unit.chara_id)));

    private static IEnumerable<DebugRow> NewFriendRows() => Marks(ed.userInfo.newFriends, false,
        (nm.friendListData?.friend_list?.Values ?? Enumerable.Empty<Net.FriendData>()).Select(static friend =>
        ($"{friend.player_id} {friend.player_name}", friend.player_id, friend.chara_id)));

    /// <param name="areNew">Those in the list; else they have been seen, and all others are new.</param>
    private static IEnumerable<DebugRow> Marks(List<ulong> listed, bool areNew, IEnumerable<(string title, ulong id, uint unit)> entries)
    {
        var edited = listed.ToHashSet();
        return entries.ToList().Select(entry => new DebugRow(entry.title, () =>
        {
            if (!edited.Remove(entry.id)) edited.Add(entry.id);
        }, () => edited.Contains(entry.id) == areNew ? "NEW" : "") { unit = entry.unit }).Prepend(Write(() =>
        {
            listed.Clear();
            listed.AddRange(edited);
        }));
    }
}
