using Net;

namespace Tests.Data;

public sealed class RoomMemberTests : WorldTest
{
    private static ExternalData store => ExternalData.instance;

    [Fact]
    public void ARoomsListReachesItsGuestsAsItIs()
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

    [Fact]
    public void AUnitIsNoMaterialOfItsOwn()
    {
        store.userInfo.playerData = new() { u_status = new(), u_chara = new(), u_chara_material = new() { ["6"] = new(6, 1) } };
        for (ulong no = 1; no < 3; no++) store.userInfo.playerData.u_chara[$"{no}"] = new() { chara_no = no, chara_id = 5 };
        store.SetSelectCharaData(1ul);
        Assert.Equal([false, true, false], new uint[][] { [5, 0], [6, 0], [6, 6] }.Select(recipe => store.IsExsistMaterial(store.selectCharaData, recipe)));
        store.userInfo.playerData.u_chara["3"] = new() { chara_no = 3, chara_id = 5 };
        Assert.True(store.IsExsistMaterial(store.selectCharaData, [5]));
    }

    [Fact]
    public void AUnitTellsWhereItIsFound()
    {
        ResourceManager.instance.getLanguageString = new();
        store.units = new() { [4] = new() { id = 4, evoId = 5 }, [5] = new() { id = 5 } };
        Assert.Equal("■common_name_13\n$(OBJECT)unit_4$", store.GetMaterialMissionText(5));
        Assert.Equal(["", "", "", "", "", ""], new[]
        {
            store.GetMaterialMissionText(6), store.GetMaterialJewelShopText(5), store.GetMaterialArenaFloorText(5), store.GetMaterialArenaRankingText(5),
            store.GetMaterialLeagueTitleText(5), store.GetMaterialAchievementsLimitedText(5),
        });
    }
}
