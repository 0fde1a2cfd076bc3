using System.Text;

namespace Server;

/// <summary>The page of a draw: which units can come, and how likely each of them is.</summary>
internal sealed class Chances(Tables tables)
{
    /// <summary>Returns the page of a draw. The kind is its name in the page's address. Null if there is no such draw.</summary>
    public string? Describe(string kind, uint id, string language)
    {
        lock (tables) // pages are served in parallel with the requests
        {
            var rare = kind == "gasharare" ? tables.Draws.Find(draw => draw.gasha_rare_id == id) : null;
            uint? pool = kind switch
            {
                "gashafriend" => tables.FriendDraws.Find(draw => draw.gasha_friend_id == id)?.gasha_type,
                "gashagticket" => tables.TicketDraws.Find(draw => draw.gasha_g_ticket_id == id)?.gasha_type,
                _ => rare?.gasha_type,
            };
            if (pool == null) return null;
            var units = tables.PoolOf(pool.Value);
            long all = units.weight.Sum(static weight => weight);
            var page = new StringBuilder();
            foreach (var group in units.chara_id.Zip(units.weight, (id, weight) => (unit: tables.Unit(id), weight))
                .GroupBy(static one => one.unit.rare).OrderByDescending(static group => group.Key))
            {
                page.Append($"<div class=\"box\"><p><b>{new string('★', group.Key)}</b> {group.Sum(static one => one.weight) * 100.0 / all:0.##}%</p><p>");
                page.AppendJoin("<br>",
                    group.Select(one => $"{tables.Text(language, one.unit.langId2)}: {one.weight * 100.0 / all:0.##}%")).Append("</p></div>");
            }
            if (rare?.continuity_fixed > 0)
                page.Append($"<p class=\"note\">{tables.Text(language, "chances_sure", rare.continuity_count, rare.continuity_fixed)}</p>");
            return page.ToString();
        }
    }
}
