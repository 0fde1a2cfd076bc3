namespace Tests.Servers;

/// <summary>
/// Base class for tests in which the game sends the requests. At the end, the game must show what the server has saved. Otherwise the player would have more
/// or less after the next start.
/// </summary>
public abstract class RequestTest : ServedTest
{
    public override void Dispose()
    {
        try
        {
            // Some tests end with another player on this device, or with none.
            if (ed.userInfo.playerData is { } shown
                && Send(new NetworkManager.PlayerRequestBodyData(), NetworkManager.consumekey, ed.getSSId) is { status_code: 200 } saved)
                Assert.Equal(Describe(saved), Describe(shown));
        }
        finally { base.Dispose(); }
    }

    private static string[] Describe(NetworkManager.ResPlayer player) => [.. new object[]
    {
        player.player_name, player.support_chara_no, player.u_chara, player.u_chara_material, player.u_chara_team_mission, player.u_chara_team_pvp,
        player.u_chara_team_rtpvp2, player.u_g_ticket, player.u_gasha_free, player.u_gasha_rare_counter_each, player.u_gasha_stepup, player.u_jewel_shop,
        player.u_jewel_shop_limited, player.u_mission_drop_complete, player.u_mission_limited, player.u_mission_solo_clear, player.u_product_bonus,
        player.u_product_rookie, player.u_product_sale, player.u_sroad,
    }.Select(Json.Write)];
}
