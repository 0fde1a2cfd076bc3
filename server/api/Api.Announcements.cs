using static NetworkManager;

namespace Server;

/// <summary>What is told or played on certain days. On his first day nobody is stopped by any of it.</summary>
internal sealed partial class Api
{
    private const ulong FirstWeek = 1;

    private void Announce(ResStartUp start, string language, Player? player)
    {
        foreach (var campaign in tables.KindCampaigns) start.m_camp_mission_subcategory[$"{campaign.camp_mission_subcategory_id}"] = campaign;
        foreach (var music in tables.Music) start.m_bgm_open[$"{music.bgm_open_id}"] = music;
        if (player == null || player.registered.Date == Clock.Now.Date) return;
        foreach (var notice in tables.ImportantNotices) start.m_news_important[$"{notice.news_id}"] = notice;
        foreach (var news in tables.PageNews) start.m_news[$"{news.news_id}"] = news;
        // Whoever looks in only later has been here for longer.
        if ((Clock.Now.Date - player.registered.Date).Days is >= 7 and < 14 && !player.readNotes.Contains(FirstWeek))
            start.u_notification[$"{FirstWeek}"] = new()
            {
                notification_id = FirstWeek, message_title = tables.Text(language, "note_week"),
                message_detail = tables.Text(language, "note_week_text", player.record.player_name, player.record.u_mission.Count),
            };
    }
}
