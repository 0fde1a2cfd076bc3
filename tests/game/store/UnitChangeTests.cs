using Net;
using static GameConfig;

namespace Tests.Data;

public sealed class UnitChangeTests : WorldTest
{
    private static ExternalData store => ExternalData.instance;

    [Fact]
    public void TwoTouchesSendOneRequest()
    {
        using var server = new AnsweringServer((_, _) => new CommonData { status_code = 503 });
        store.units = new() { [5] = new() { id = 5 } };
        store.SetSelectCharaData(new CharaData { chara_no = 1, chara_id = 5 });
        store.cacheEvolveType = EvolveType.Evolve;
        store.EvolveStart(5);
        store.EvolveStart(5);
        store.ExceedLimitStart(store.selectCharaData);
        AnsweringServer.StepUntil(() => server.Asked.Any());
        World.Step(10);
        Assert.Single(server.Asked);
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
