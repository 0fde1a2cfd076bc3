using Net;
using static GameConfig;

namespace Tests.Data;

public sealed class UnitChangeTests : WorldTest
{
    private static ExternalData store => ExternalData.instance;

    [Fact]
    public void DoubleTouchSendsOneRequest()
    {
        using var server = new AnsweringServer((_, _) => new CommonData { status_code = 503 });
        store.units = new() { [5] = new() { id = 5 } };
        store.SetSelectCharaData(new CharaData { chara_no = 1, chara_id = 5 });
        store.cacheEvolveType = EvolveType.Evolve;
        store.EvolveStart(5);
        store.EvolveStart(5);
        store.ExceedLimitStart(store.selectCharaData);
        StepUntil(() => server.Asked.Any());
        World.Step(10);
        Assert.Single(server.Asked);
    }

    [Theory]
    [InlineData(EvolveType.Evolve, TransitMode.Evolve_Top, TransitMode.Evolve_RareConfirm)]
    [InlineData(EvolveType.Exlimit, TransitMode.ExceedLimit_Top, TransitMode.ExceedLimit_RareConfirm)]
    public void RareMaterialsAreUsedOnlyAfterAConfirmation(EvolveType type, TransitMode top, TransitMode question)
    {
        using var server = new AnsweringServer((_, _) => new CommonData { status_code = 503 });
        SceneManager.GoWithoutOverlay();
        ProjectManager.Create().CreateCommonManager();
        SceneManager.instance.Go(top);
        World.Step(60);
        var window = CommonManager.instance.pageManager.dataPageMixRareConfirm;
        store.units = new()
        {
            [5] = new() { id = 5, sozaiId0 = 6, sozaiId1 = 6, sozaiId2 = 7, paramDatas = [new() { sozaiId0 = 6, sozaiId1 = 7 }] },
            [6] = new() { id = 6, rare = 3, type3 = (int)CharaType.Evolve }, [7] = new() { id = 7, rare = 2, type3 = (int)CharaType.Evolve },
        };
        store.userInfo.playerData = new() { u_status = new() { chara_list_max = 9 }, u_chara = new(),
            u_chara_material = new() { ["6"] = new(6, 2), ["7"] = new(7, 1) } };
        store.SetSelectCharaData(new CharaData { chara_no = 1, chara_id = 5 });
        store.cacheEvolveType = type;

        Ask(0);
        Assert.Equal(top, (TransitMode)store.transitParamTo);
        Assert.Empty(server.Asked);
        Ask(1);
        StepUntil(() => server.Asked.Length == 1);

        StepUntil(() => store.isEnableAction);
        store.isDisableTelop = false;
        store.units[6].rare = 2; // common materials need no confirmation
        store.SelectEvolveTypeRareConfirm();
        StepUntil(() => server.Asked.Length == 2);

        void Ask(int button)
        {
            store.SelectEvolveTypeRareConfirm();
            World.Step(30);
            Assert.Equal((question, 1), ((TransitMode)store.transitParamTo, window.grid.transform.childCount));
            window.window.buttons[button].OnClick();
            World.Step(30);
        }
    }

    [Fact]
    public void UnitIsNotUsedAsItsOwnMaterial()
    {
        store.userInfo.playerData = new() { u_status = new(), u_chara = new(), u_chara_material = new() { ["6"] = new(6, 1) } };
        for (ulong no = 1; no < 3; no++) store.userInfo.playerData.u_chara[$"{no}"] = new() { chara_no = no, chara_id = 5 };
        store.SetSelectCharaData(1ul);
        Assert.Equal([false, true, false], new uint[][] { [5, 0], [6, 0], [6, 6] }.Select(recipe => store.IsExsistMaterial(store.selectCharaData, recipe)));
        store.userInfo.playerData.u_chara["3"] = new() { chara_no = 3, chara_id = 5 };
        Assert.True(store.IsExsistMaterial(store.selectCharaData, [5]));
    }

    [Fact]
    public void SourcesOfAUnitAreListed()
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
