using Net;

namespace Tests.Data;

public sealed class RoomMemberTests : WorldTest
{
    private static ExternalData store => ExternalData.instance;

    [Fact]
    public void GuestsReceiveTheRoomsPlayerListUnchanged()
    {
        store.userInfo.authData = new() { player_id = 7 };
        store.userInfo.playerData = new() { player_name = "Host", u_status = new() { player_rank = 3 } };
        store.SetMissionPlayMode(ExternalData.MissionPlayMode.MultiHost);
        store.InitializeMultiPlayerList();
        store.AddMultiGuestData("""{"player_id":8,"player_name":"A","u_chara_multi":[{"chara_id":5},null]}""");
        store.AddMultiGuestData("""{"player_id":9,"player_name":"B"}""");
        store.AddMultiGuestData(new MultiJoinPlayerData { player_id = 8, player_name = "again" });
        store.AddMultiGuestData(new MultiJoinPlayerData());
        var list = ExternalData.DeserializeMultiPlayerList(store.SerializeMultiPlayerList());
        Assert.Equal(["8", "9"], list.multi_guest.Keys);
        Assert.Equal((5u, null), (list.multi_guest["8"].u_chara_multi[0].chara_id, list.multi_guest["8"].u_chara_multi[1]));
        store.RemoveMultiGuestData("8");
        Assert.Equal(["Host", "B", "-"], store.getMultiPlayerNameList.Select(player => player.player_name));
        Assert.Null(ExternalData.DeserializeMultiPlayerList(""));
        Assert.Equal(2, StringUtil.Deserialize<MultiJoinPlayerData>(store.SerializeMultiJoinGuestData).u_chara_multi.Count);
    }

    /// <summary>The notice about it may still be waiting on the home page.</summary>
    [Fact]
    public void OthersSeeANewFrameBeforeThePlayerHasReadAboutIt()
    {
        store.userInfo.playerData = new() { u_status = new(), rtpvp2_frame_info = new(3) };
        Assert.Equal((3u, 3u), (StringUtil.Deserialize<MultiJoinPlayerData>(store.SerializeMultiJoinGuestData).rtpvp2_frame_id,
            ExternalData.LeagueTeam.ConvertLeagueTeamData(store).frameId));
    }
}
