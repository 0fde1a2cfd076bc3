/// <summary>What the player has been shown, how often and when: explanations, news, help, and warnings before something expires.</summary>
public partial class UserInfo
{
    private const int DaysOfWeek = 7, Weekly = 8;

    // ---- explanations, news and help ----------------------------------------------------------------------------

    public void SetPlayDescriptionNo(int number)
    {
        if (number <= 0) return;
        AddPlayDescriptionCount(number, Add(playDescriptionNo, number) ? 1 : 2);
        Save();
    }

    public void AddPlayDescriptionCount(int number, int first) => Count(playDescriptionCounterList, number, first);

    public int GetPlayDescriptionCount(int number) =>
        playDescriptionNo.Contains(number) ? playDescriptionCounterList.GetValueOrDefault($"{number}", 1) : 0;

    public void SetPlayNewsNo(int number)
    {
        if (number <= 0) return;
        AddPlayNewsCount(number, Add(playNewsNo, number) ? 1 : 2);
        Save();
    }

    public void AddPlayNewsCount(int number, int first) => Count(playNewsCounterList, number, first);

    /// <summary>Returns how often news have been shown. If they are unknown, their counter is created.</summary>
    public int GetPlayNewsCount(int number)
    {
        playNewsCounterList.TryAdd($"{number}", 0);
        return playNewsCounterList[$"{number}"];
    }

    private static void Count(OrderedDictionary<string, int> counts, int number, int first) =>
        counts[$"{number}"] = counts.TryGetValue($"{number}", out int count) ? count + 1 : first;

    public void AddPlayDescriptionDateTime(int number, DateTime date, bool isSaved)
    {
        playDescriptionDateList[$"{number}"] = date;
        if (isSaved) Save();
    }

    /// <summary>Whether an explanation may be shown today.</summary>
    /// <param name="dayLimit">0: always, 1: once a day, 2 to 7: after this many days, 8: on a day of the week.</param>
    /// <param name="isNoted">Whether it is shown now, so that the date is stored.</param>
    public bool UpdatePlayDescriptionDate(int number, int dayLimit, int dayOfWeek, bool isNoted)
    {
        var today = TimeUtility.GetNow().Date;
        bool isKnown = playDescriptionDateList.TryGetValue($"{number}", out var last);
        bool isDue = !isKnown || dayLimit switch
        {
            0 => true,
            1 => last != today,
            > 1 and <= DaysOfWeek => (today - last).Days >= dayLimit,
            Weekly => HasComeSince(last, today, dayOfWeek),
            _ => false,
        };
        if (isDue && isNoted && (!isKnown || dayLimit != 0)) AddPlayDescriptionDateTime(number, today, true);
        return isDue;
    }

    /// <summary>Whether the given day of the week has come since the last date.</summary>
    private static bool HasComeSince(DateTime last, DateTime today, int dayOfWeek)
    {
        int wait = (dayOfWeek - (int)last.DayOfWeek + DaysOfWeek - 1) % DaysOfWeek + 1;
        return (today - last).Days >= wait;
    }

    public void ResetPlayDescriptionNo()
    {
        playDescriptionNo.Clear();
        playDescriptionCounterList.Clear();
        playDescriptionDateList.Clear();
        ForgetLeagueNotices();
        Save();
    }

    private void ForgetLeagueNotices()
    {
        foreach (var seasons in (List<uint>[])[leaguePorposeDialogSeasonId, leagueFinalStatusDialogSeasonId, leagueViolateRuleSeasonId,
            leagueS10LimitedBattleDialogSeasonId, leaguePorposeDialogCPUBattleSeasonId]) seasons.Clear();
    }

    /// <summary>Shows the notices again when a new league begins, since its seasons have the same numbers.</summary>
    public void RenewLeagueNotices(DateTime begin)
    {
        if (begin == leagueNoticesSince) return;
        leagueNoticesSince = begin;
        ForgetLeagueNotices();
        leagueTitleResetDialogSeasonId.Clear();
    }

    public void ResetPlayNewsNo()
    {
        playNewsCounterList.Clear();
        Save();
    }

    public void DebugResetBrowseDialogData() => Forget(leagueTitleResetDialogSeasonId);

    // ---- warnings -----------------------------------------------------------------------------------------------

    public void SetAlertGemLimitedDate(uint gemId, DateTime date) => Note(alertGemLimitedDate, $"{gemId}", date);
    public void SetAlertGashaTicketDate(uint ticketId, DateTime date) => Note(alertGashaTicketDate, $"{ticketId}", date);
    public void SetGashaEndTokkouNotice(string gashaKey, DateTime date) => Note(playEndTokkouNoticeList, gashaKey, date);

    /// <summary>Returns when the player was last warned. If there is no date yet, the given one is stored.</summary>
    public DateTime GetAlertGemLimitedDate(uint gemId, DateTime first) => Noted(alertGemLimitedDate, $"{gemId}", first);
    public DateTime GetAlertGashaTicketDate(uint ticketId, DateTime first) => Noted(alertGashaTicketDate, $"{ticketId}", first);
    public DateTime GetGashaEndTokkouNotice(string gashaKey, DateTime first) => Noted(playEndTokkouNoticeList, gashaKey, first);

    public void DebugResetAlertGemLimitedDate() => Forget(alertGemLimitedDate);
    public void DebugResetAlertGashaTicketDate() => Forget(alertGashaTicketDate);
    public void DebugResetEndTokkouNotice() => Forget(playEndTokkouNoticeList);

    private void Note(OrderedDictionary<string, DateTime> dates, string key, DateTime date)
    {
        dates[key] = date;
        Save();
    }

    private DateTime Noted(OrderedDictionary<string, DateTime> dates, string key, DateTime first)
    {
        if (dates.TryGetValue(key, out var date)) return date;
        Note(dates, key, first);
        return first;
    }

    private void Forget<T>(ICollection<T> seen)
    {
        if (seen.Count == 0) return;
        seen.Clear();
        Save();
    }
}

[Offered]
public partial class UserInfo
{
    public void DebugAddPlayDescriptionDateTime(int number) => AddPlayDescriptionDateTime(number, DateTime.Today, true);

    public void SetPlayHelpNo(int main, int sub)
    {
        if (main < 0 || sub < 0) return;
        if (playHelpNo.Find(topic => topic.key == main) is not { } topic) playHelpNo.Add(new(main, sub));
        else if (!Add(topic.value, sub)) return;
        Save();
    }

    // ---- explanations that are repeated after some days ---------------------------------------------------------

    public bool IsPlayDescriptionDateTime(int number) => playDescriptionDateList.ContainsKey($"{number}");

    public DateTime GetPlayDescriptionDateTime(int number, DateTime otherwise) => playDescriptionDateList.GetValueOrDefault($"{number}", otherwise);
}
