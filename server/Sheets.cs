using System.Text;

namespace Server;

/// <summary>Pages that are written on request: the seasons of a league, and the changes to a player's jewels.</summary>
internal sealed class Sheets(Tables tables)
{
    /// <summary>Null if the cycle isn't open.</summary>
    /// <param name="zone">The reader's time zone, in which all times are shown.</param>
    public string? TellSeasons(uint cycle, string language, TimeSpan zone)
    {
        var way = zone - TimeUtility.serverOffset;
        if (Api.OpenLeagues().FirstOrDefault(open => open.rtpvp2_id == cycle) is not { } open) return null;
        lock (tables) // pages are served in parallel with the requests
            return $"""
                <h1>{Say("view_league_letters")}</h1>
                <img src="{Pages.Pictures}/news_league.png" width="632">
                <p>{tables.Text(language, "seasons_hours", HoursOf(open.hours, way))}</p>
                <table>
                {Row("season_2", open.op_date, open.op_date_p.AddSeconds(-1))}
                {Row("season_3", open.op_date_p, open.ed_date_p)}
                {Row("season_2", open.ed_date_p.AddSeconds(1), open.op_date_f.AddSeconds(-1))}
                {Row("season_4", open.op_date_f, open.ed_date_f)}
                {Row("season_2", open.ed_date_f.AddSeconds(1), open.ed_date)}
                </table>
                """;

        string Say(string key) => tables.Text(language, key);
        string Row(string season, DateTime from, DateTime to) => from > to ? "" // in February, the month ends with the final
            : $"<tr><td><b>{Say(season)}</b></td><td>{from + way:yyyy/MM/dd HH:mm}<br>– {to + way:yyyy/MM/dd HH:mm}</td></tr>";
    }

    /// <summary>Returns the times between which something is open each day.</summary>
    private static string HoursOf(string hours, TimeSpan way)
    {
        const int Day = 24;
        var runs = Enumerable.Range(0, Day).Where(hour => IsOpen(hour) && !IsOpen(hour + Day - 1))
            .Select(hour => (from: At(hour), to: At(Enumerable.Range(hour, Day).First(end => !IsOpen(end)))));
        return string.Join(", ", runs.OrderBy(static run => run.from).Select(static run => $"{run.from:HH:mm}–{run.to:HH:mm}"));

        bool IsOpen(int hour) => hours[hour % Day] == '1';
        TimeOnly At(int hour) => new TimeOnly(hour % Day, 0).Add(way);
    }

    /// <param name="zone">The reader's time zone, in which all times are shown.</param>
    public string TellJewels(Player player, string language, TimeSpan zone)
    {
        var way = zone - TimeUtility.serverOffset;
        lock (tables)
        {
            var page = new StringBuilder($"<p>{tables.Text(language, "jewels_left", player.Jewels)}</p>");
            if (player.jewelMoves.Count > 0) page.Append("<table>");
            foreach (var move in Enumerable.Reverse(player.jewelMoves))
                page.Append($"<tr><td>{move.date + way:yyyy/MM/dd HH:mm}</td><td align=\"right\"><b>{move.change:+#,0;-#,0}</b></td></tr>");
            return page.Append(player.jewelMoves.Count > 0 ? "</table>" : "").ToString();
        }
    }
}
