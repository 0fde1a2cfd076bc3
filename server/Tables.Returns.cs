using System.Reflection;

namespace Server;

/// <summary>
/// Tables whose rows return after they have ended, so that the calendar never runs out and new players don't miss anything: campaigns and sales of jewels every
/// week, draws, other offers, events and tasks every second week, festivals every year.
/// </summary>
internal sealed partial class Tables
{
    private const int Week = 7, Round = 2 * Week;

    private static DateTime WeekOfCampaigns(DateTime date, int turns) => date.AddDays(turns * Week);

    private static DateTime RoundOfEvents(DateTime date, int turns) => date.AddDays(turns * Round);

    private static DateTime YearOfFeasts(DateTime date, int turns) => date.AddYears(turns);

    /// <summary>Whether a period has ended since then. It has started again, so its end is already the next one.</summary>
    public static bool HasEndedSince(DateTime end, DateTime since) => end != Never && RoundOfEvents(end, -1) >= since;

    /// <param name="move">Moves a date by a number of turns.</param>
    private List<T> Returning<T>(string name, Func<DateTime, int, DateTime>? move = null)
    {
        var rows = Own<T>(name);
        lock (this) // pages are served in parallel with the requests
            foreach (var row in rows) Period<T>.Turn(row, move ?? RoundOfEvents);
        return rows;
    }

    private static class Period<T>
    {
        private static readonly FieldInfo? Start = typeof(T).GetField("op_date"), NewUntil = typeof(T).GetField("new_withdraw_date");
        private static readonly FieldInfo End = typeof(T).GetField("ed_date") ?? typeof(T).GetField("expire_date") ?? throw new MissingFieldException(typeof(T).Name, "ed_date");

        /// <summary>Moves the row's dates to the current period, or to the next one if none is open.</summary>
        public static void Turn(T row, Func<DateTime, int, DateTime> move)
        {
            if (End.GetValue(row) is not DateTime end || end == Never) return;
            var (now, turns) = (Clock.Now, 0);
            while (move(end, turns) < now) turns++;
            while (move(end, turns - 1) >= now) turns--;
            if (turns == 0) return;
            End.SetValue(row, move(end, turns));
            if (Start?.GetValue(row) is DateTime start) Start.SetValue(row, move(start, turns));
            if (NewUntil?.GetValue(row) is string { Length: > 0 } date) NewUntil.SetValue(row, $"{move(DateTime.Parse(date), turns):yyyy-MM-dd HH:mm:ss}");
        }
    }
}
