/// <summary>Whether something is open, and the remaining time in its largest unit: days, hours, minutes or seconds.</summary>
public partial class ExternalData
{
    private static readonly string[] Left = ["system_463", "system_464", "system_465", "common_name_532"];
    private static readonly string[] UntilAgain = ["system_721", "system_722", "system_723", "system_724"];

    [Offered]
    public bool IsOpenDateTime(DateTime openDateTime, DateTime endDateTime) => TimeUtility.IsOpenDateTime(openDateTime, endDateTime);

    public bool IsOpenDateTime(DateTime openDateTime, DateTime endDateTime, DateTime now) => openDateTime <= now && endDateTime >= now;

    public bool IsCloseDateTime(DateTime endDateTime) => endDateTime - TimeUtility.GetNow() < TimeSpan.FromSeconds(1);

    /// <summary>The last second of the calendar means that there is no end.</summary>
    public bool IsForeverTime(DateTime date) => DateTime.MaxValue - date < TimeSpan.FromSeconds(1);

    public string GetRemainTime(DateTime ed_date) => InLargestUnit(ed_date, Left, null);

    /// <summary>Returns how long ago something happened, in the largest unit. Future times, as after a change of the device's time zone, count as now.</summary>
    public string GetLastTimeText(DateTime time) => TimeUtility.GetNow() - time < TimeSpan.FromMinutes(1) ? GetLanguageData("time_just_now")
        : TimeUtility.GetDifferenceDate(time, GetLanguageData("common_name_510"),
            GetLanguageData("common_name_500"), GetLanguageData("comnon_name_483"), GetLanguageData("common_name_512"));

    /// <summary>Returns an empty text for more than 99 days or less than a minute.</summary>
    [Offered]
    public string GetFixTimeText(DateTime time) =>
        TimeUtility.GetFixDate(time, GetLanguageData("system_463"), GetLanguageData("system_464"), GetLanguageData("system_465"));

    public string GetRemainTimeText(DateTime ed_date) => GetRemainTime(ed_date);

    /// <param name="callback">Called whenever the text is requested after the time is up.</param>
    public string GetStageRemainTime(DateTime ed_date, Action callback) => InLargestUnit(ed_date, Left, callback);

    public string GetStageAgainTime(DateTime ed_date, Action callback) => InLargestUnit(ed_date, UntilAgain, callback);

    private string InLargestUnit(DateTime end, string[] units, Action timeIsUp)
    {
        var left = end - TimeUtility.GetNow();
        if (left.Days >= 1) return Amount(units[0], left.Days);
        if (left.Hours >= 1) return Amount(units[1], left.Hours);
        if (left.Minutes >= 1) return Amount(units[2], left.Minutes);
        if (left.Seconds < 1) timeIsUp?.Invoke();
        return Amount(units[3], Math.Max(0, left.Seconds));
    }

    // Cached, since home requests several of these texts in every frame.

    private readonly Dictionary<(string unit, int number), string> amounts = [];
    private object amountsLanguage;

    private string Amount(string unit, int number)
    {
        if (amountsLanguage != rm.getLanguageString) amounts.Clear();
        amountsLanguage = rm.getLanguageString;
        if (!amounts.TryGetValue((unit, number), out string text)) amounts[(unit, number)] = text = GetLanguageData(unit, number);
        return text;
    }
}
