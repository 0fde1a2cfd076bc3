using Net;

namespace Tests.Data;

public class ArenaTests : WorldTest
{
    private static readonly DateTime Now = new(2026, 5, 2, 12, 0, 0);

    private static ExternalData store => ExternalData.instance;

    public ArenaTests()
    {
        ResourceManager.instance.getLanguageString = new() { ["tip"] = "until {0}", ["unit"] = "{1} {2}" };
        NetworkManager.instance.startUpData = new();
        TimeUtility.SetServerTime(Now);
    }

    [Fact]
    public void ClosedArenaReturnsDefaultValues()
    {
        Assert.Equal((1u, 1u, 0u, true), (store.getPlayerPvPFloorCount, store.getPvPFloorMaxCount, store.getPlayerPvPPoint, store.isPvPClosed));
        Assert.Equal((0, 0L, ""), (store.GetRankingTableIndex(5), store.getPvPCloseSecond, store.getPvPTips));
        Assert.Equal("system_550", store.GetPvPNaviCharaMessage());
        Assert.Empty(store.getPvPFloorRewards);
    }

    [Theory]
    [InlineData(99u, 1u)]
    [InlineData(250u, 2u)]
    [InlineData(300u, 3u)]
    [InlineData(600u, 9u)]
    public void ArenaPointsDetermineTheFloor(uint points, uint floor)
    {
        Open();
        store.userInfo.playerData = new() { u_pvp = new() { ["4"] = new() { pvp_point = points } } };
        Assert.Equal(floor, store.getPlayerPvPFloorCount);
    }

    [Fact]
    public void RankIsAssignedToItsRewardGroup()
    {
        Open();
        Assert.Equal([0, 1, 0], new uint[] { 1, 20, 21 }.Select(store.GetRankingTableIndex));
        Assert.Equal((1L, 26L, false), (store.getPvPCloseDay, store.getPvPCloseHour, store.isPvPClosed));
        Assert.Equal("until " + TimeUtility.CalcTimeDifference(Now.AddHours(26)).ToString("yyyy/M/d H:mm"), store.getPvPTips);
    }

    [Fact]
    public void GuideHasAPortraitWhileAnArenaIsOpen()
    {
        var portrait = new Texture(new Picture(1, 1, [1, 2, 3, 4]));
        var answers = new List<bool>();
        var kind = MasterKind.Find(MasterKind.Main, "pvpnavichara/face", "en");
        foreach (var asset in new LiveObject[] { portrait, new DataAsset([]) }) kind.callback(store, asset, answers.Add, null);
        Assert.Equal([true, false], answers);
        Assert.Null(store.GetPvPNaviCharaTexture());
        Open();
        Assert.Same(portrait, store.GetPvPNaviCharaTexture());
    }

    [Fact]
    public void PhantomsBelongToTheArenaThatRewardsThem()
    {
        Open();
        store.PvPPhantomList = [new() { phantomId = 7, phantomRank = 2, isEnable = true }, new() { phantomId = 8, phantomRank = 1 }];
        Assert.Equal([true, true, false, false], new[] { 7L, 8, 0, 10000000007 }.Select(store.IsPhantomDataId));
        Assert.Equal((7u, null), (store.GetPvPPhantomData(7).phantomId, store.GetPvPPhantomData(8)));
        NetworkManager.instance.pvpTopData = new()
        {
            m_pvp_phantom_reward = new() { ["4"] = new() { ["3"] = new() { phantom_rank = 3 } } },
            u_pvp_phantom = new() { ["4"] = new() { ["2"] = new() { phantom_id = 7 }, ["1"] = new() { encount_count = 1 } } },
        };
        Assert.Equal((false, null), (store.IsPvPPhantom(), store.GetPvPOpponentPhantom(2)));
        NetworkManager.instance.pvpTopData.m_pvp_phantom_reward["4"]["2"] = new() { phantom_rank = 2 };
        Assert.Equal((7u, 1), (store.GetPvPOpponentPhantom(2).phantom_id, store.GetAllEncountPhantom().Count));
        Assert.Equal(7u, Assert.Single(store.GetComingPhantoms()).phantomId);

        var phantom = store.GetPvPOpponentPhantom(2);
        Assert.Equal([true, false], new[] { phantom, phantom }.Select(store.IsPlayPhantomCutIn));
        phantom.encount_count = 1;
        store.CheckPlayPvPPhantomCutInList();
        Assert.Empty(UserInfo.Load(0).playPvPPhantomCutIn);
        Assert.Equal([true, true, false], new uint[] { 1, 2, 2 }.Select(store.IsSawPhantomInfoDialog));
    }

    private static void Open()
    {
        NetworkManager.instance.startUpData.m_pvp["4"] = new() { pvp_id = 4, op_date = Now, ed_date = Now.AddHours(26) };
        Assert.True(TableRoad.Load(store.SetPvPListData, TableRoad.Pack(new ArenaListBin
        {
            arenaLists =
            [
                new()
                {
                    arenaData = new() { PvPId = 4, floorMax = 9, navigatorLangId = "tip" },
                    arenaPoints = [new() { floor = 1, apt = 100 }, new() { floor = 2, apt = 300 }, new() { floor = 3, apt = 600 }],
                    arenaRankingRewards = [new() { gRankingEnd = 10 }, new() { gRankingStart = 11, gRankingEnd = 20 }],
                },
            ],
        })));
    }
}
