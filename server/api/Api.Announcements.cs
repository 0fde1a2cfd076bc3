using static NetworkManager;

namespace Server;

/// <summary>
/// News, notices and music for certain days. None of the news and notices interrupt a player before the day after the lessons, however long ago the player
/// registered.
/// </summary>
internal sealed partial class Api
{
    private const ulong FirstWeek = 1;

    private void Announce(ResStartUp start, string language, Player? player)
    {
        foreach (var campaign in tables.KindCampaigns) start.m_camp_mission_subcategory[$"{campaign.camp_mission_subcategory_id}"] = campaign;
        foreach (var music in tables.Music) start.m_bgm_open[$"{music.bgm_open_id}"] = music;
        if (player == null || player.record.tutorial_id < (int)GameConfig.TutorialProgress.Gasha) return;
        int days = (Clock.Now.Date - player.record.tutorial_end_date.Date).Days;
        if (days == 0) return;
        foreach (var notice in tables.ImportantNotices) start.m_news_important[$"{notice.news_id}"] = notice;
        foreach (var news in tables.PageNews) start.m_news[$"{news.news_id}"] = news;
        // The text speaks of one week, so it isn't shown later than that.
        if (days is >= 7 and < 14 && !player.readNotes.Contains(FirstWeek))
            start.u_notification[$"{FirstWeek}"] = new()
            {
                notification_id = FirstWeek, message_title = tables.Text(language, "note_week"),
                message_detail = tables.Text(language, "note_week_text", player.record.player_name, player.record.u_mission.Count),
            };
    }
}
