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
            if (NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code)) Go(Debug_NewFriend);
        })),
    ];

    private static IEnumerable<(string key, string title)> Descriptions => ed.descriptionDisplayDataList.Select(static entry =>
        ($"{entry.id}", $"ID{entry.id}_{Markup.Replace(entry.textData is { Count: > 0 } texts ? ed.GetLanguageData(texts[0].textLangId) : "", "")}"));

    private static IEnumerable<DebugRow> CountRows(OrderedDictionary<string, int> counts, IEnumerable<(string key, string title)> entries) => entries.ToList().Select(entry =>
        new DebugField(entry.title, () => $"{Math.Max(0, counts.GetValueOrDefault(entry.key))}", text =>
        {
            if (int.TryParse(text, out int count) && count > 0) counts[entry.key] = count;
            else counts.Remove(entry.key);
            ed.userInfo.Save();
        }));

    /// <summary>An empty field has never been shown.</summary>
    private static IEnumerable<DebugRow> DateRows()
    {
        var days = ed.userInfo.playDescriptionDateList;
        return Descriptions.ToList().Select(entry =>
        {
            string typed = days.TryGetValue(entry.key, out var day) ? day.ToString(Day, CultureInfo.InvariantCulture) : "";
            return new DebugField(entry.title, () => typed, text =>
            {
                typed = text;
                if (text == "") days.Remove(entry.key);
                else if (DateTime.TryParseExact(text, Day, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)) days[entry.key] = date;
                else return;
                ed.userInfo.Save();
            }, filter: InputFilter.None);
        });
    }

    private static IEnumerable<DebugRow> NewUnitRows() => ed.userCharas.Values.Select(static unit =>
        Mark($"No.{unit.chara_no} {ed.GetLanguageData(ed.GetUnit(unit.chara_id, GameConfig.BattleMode.Normal).langId)}", ed.userInfo.newCharas, unit.chara_no));

    private static IEnumerable<DebugRow> NewFriendRows() => (nm.friendListData?.friend_list?.Values ?? Enumerable.Empty<Net.FriendData>()).Select(static friend =>
        Mark($"{friend.player_id} {friend.player_name}", ed.userInfo.newFriends, friend.player_id));

    private static DebugRow Mark(string title, List<ulong> marked, ulong id) => new(title, () =>
    {
        if (!marked.Remove(id)) marked.Add(id);
        ed.userInfo.Save();
    }, () => marked.Contains(id) ? "NEW" : "");
}
