using Net;
using static TransitMode;

namespace Tests.Battle;

/// <summary>Result pages that only some battles have.</summary>
public sealed class ResultPageTests : WorldTest
{
    private static ExternalData store => ExternalData.instance;

    public ResultPageTests() => Games.DepartureTests.GiveUnits();

    private static EventInfoData Coins(uint num) => new(0, num, (uint)GameConfig.PresentItemType.Gem, 0, 0);

    [Theory]
    [InlineData(0, "308")] // (40 + 120 + 45) x 1.5, rounded up
    [InlineData(1, "308")] // a tap only makes it faster
    public void TowerTotalsCountUpToTheReward(int taps, string total)
    {
        store.sroadResultData = new()
        {
            maxHit = 38, tokkouTavolenCoinCorrection = 1500, rare_map_event_info = new() { ["a"] = new(4, new() { ["1"] = Coins(40) }) },
            mission_bonus_event_info = new() { ["1"] = Coins(120) }, hit_bonus_event_info = new() { ["1"] = Coins(45) },
        };
        var manager = Games.DepartureTests.Enter<BattleResultPageManager>(BattleResult_FirstMeeting);
        for (uint map = 1; map <= 6; map++) manager.rareMapRewardInfo[(int)map] = new(100101, map, Coins(map * 10));
        SceneManager.instance.Go(BattleResult_TowerRareBossReward);
        World.Step(60);
        var data = manager.dataPageBattleResultTowerRareBossReward;
        for (; taps > 0; taps--) manager.OnSkipTowerRareBossReward();
        for (int frame = 0; !data.nextButton.isActive && frame < 600; frame++) World.Step();
        Assert.Equal((total, "[FFFF00]+45"), (data.totalCoinLabel.text, data.sums[3].value.text));
        Pupil.Pull(new(200, 120), new(-100, 120));
        World.Step(60);
        Assert.Equal(1, data.scrollView.share.x, 0.01f); // the last floor is visible
        Assert.Equal([4], data.rewardGrid.GetAllBelow<ResultTowerRareBossRewardItem>().Where(static map => map.stamp.enabled)
            .Select(static map => map.transform.siblingIndex + 1));
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData(0, "pvp_result_defeat_txt")]
    [InlineData(1, "result_climbed_txt")]
    public void TowerResultPraisesOnlyClimbedFloors(int floors, string word)
    {
        (store.battleMode, store.towerResultType) = (GameConfig.BattleMode.Tower, ExternalData.TowerResultType.Giveup);
        store.sroadResultData = new() { clearMap = floors };
        var title = Games.DepartureTests.Enter<BattleResultPageManager>(BattleResult_TowerRareBossReward).dataPageBattleResultTitle;
        Assert.Equal((word, floors > 0), (title.word.fileName, title.paper.isActive));
    }

    [Fact]
    public void GuestSeesGainedExperienceAndReturnsToTheMission()
    {
        UIManager.instance.SetSelectMissionData(100101, null);
        store.missionResultData = new();
        var manager = Games.DepartureTests.Enter<BattleResultPageManager>(BattleResult_GetCharaExp);
        int learnt = store.GetMissionInfo(100101).charaExp;
        Assert.True(learnt > 0);
        Assert.Equal($"{learnt}", manager.dataPageBattleResultGetCharaExp.expValueLabel.text);
        UIManager.instance.SetSelectMissionData(100102, null); // the next mission was selected, but its stamina wasn't refilled
        manager.SetMoveNextScecen();
        Assert.Equal(100101u, store.missionId);
    }

    [Fact]
    public void TapBeforeTheAnimationSkipsNothing()
    {
        var before = store.getCurrentTeamCharaDatas.Find(static chara => chara.chara_no != 0).Clone();
        var after = before.Clone();
        after.chara_level += 2;
        store.missionResultData = new() { beforeCharas = [null, null, null, null, before], afterCharas = [after] };
        var manager = Games.DepartureTests.Enter<BattleResultPageManager>(BattleResult_FirstMeeting);
        var data = manager.dataPageBattleResultGetCharaExp;
        SceneManager.instance.Go(BattleResult_GetCharaExp);
        World.Step();
        manager.OnSkipGetCharaExp();
        StepUntil(() => !data.unitGrid.IsEffectEnd);
        var rows = data.unitGrid.GetAllBelow<ResultTowerUnitIconItem>().Select(static unit => unit.transform.localPosition.y).ToList();
        Assert.Equal(rows[3], rows[4]); // the unit was behind the helper
        World.Step(100); // a second for each level
        Assert.False(data.unitGrid.IsEffectEnd);
        manager.OnSkipGetCharaExp();
        World.Step(5);
        Assert.True(data.nextButton.isActive);
        Assert.Empty(errors);
    }

    [Fact]
    public void GameHelperIsShownButCannotBecomeAFriend()
    {
        store.SetMissionPlayMode(ExternalData.MissionPlayMode.Solo);
        store.userInfo.friendData = new FriendData(new AssistantCharacter { playerName = "Sayo", chara_id = 10013, chara_level = 5 });
        var manager = Games.DepartureTests.Enter<BattleResultPageManager>(BattleResult_FirstMeeting);
        var row = manager.dataPageBattleResultFirstMeeting.FriendListGrid.GetAllBelow<FriendListItem>().Single();
        StatusCode? answer = null;
        UIManager.RequestFriend(row.friendData, status => answer = status); // answered without a server
        Assert.Equal(StatusCode.FullPartnerFriendList, answer);
        Assert.Empty(errors);
    }

    [Fact]
    public void LabelCountsUpWithinASecondAndStopsAtItsLimit()
    {
        var (now, total, starts, ends, frames) = (0, 99999990, 0, 0, 1);
        while (!BattleResultPageManager.countUpRewardLabel(false, 0, ref now, 30, ref total, "", null, new SceneObject("total")
            .Add<UILabel>(), false, () => starts++, () => ends++)) frames++;
        Assert.Equal((30, 99999999, 1, 1, 30), (now, total, starts, ends, frames));
        Assert.True(BattleResultPageManager.countUpRewardLabel(false, 0, ref ends, 1, ref total, "", null, null, false, () => starts++, null));
        Assert.Equal(1, starts);
    }

    [Fact]
    public void RewardsOfSkippedBattlesAreAddedUp()
    {
        BattleSkipDropInfoListItem.BattleSkipReward Battle(int no, uint exp, uint gems, params EventInfoData[] luck) => new()
        {
            listNo = no, coin = 10, exp = 5, beforeExp = exp, beforeRank = 10, afterRank = (uint)(10 + no), trialCoin = 2, luckDropItemList = [.. luck],
            limitedCoins = new() { [7] = new() { jewel_limited_id = 7, num = gems, total_num = exp } },
        };
        var jewels = new EventInfoData(0, 3, (uint)GameConfig.PresentItemType.Jewel, 0, 0);
        var ticket = new EventInfoData(0, 1, (uint)GameConfig.PresentItemType.GashaTicket, 9, 0);
        var bills = new EventInfoData(0, 2, (uint)GameConfig.PresentItemType.BattleSkipBill, 0, 0);
        var total = InfiniteScrollBattleSkipDropInfoList.CreateTotalRewardData([Battle(0, 80, 3, jewels, ticket, bills), Battle(1, 85, 4, ticket, bills)]);
        Assert.Equal((2, 20, 10, 80u, 11u, 4u, 3u), (total.listNo, total.coin, total.exp, total.beforeExp, total.afterRank, total.trialCoin, total.jewel));
        Assert.Equal((7u, 85u, 2u, 4u),
            (total.limitedCoins[7].num, total.limitedCoins[7].total_num, total.gashaTickets[9], total.luckDropItemList.Single().num));
        Assert.Equal(0, InfiniteScrollBattleSkipDropInfoList.CreateTotalRewardData([]).listNo);
    }

    [Theory]
    [InlineData(false, true, true, 0)]
    [InlineData(true, false, true, 0, 2)]
    [InlineData(true, true, true, 0, 1, 2)]
    [InlineData(true, true, false, 0, 1)]
    public void EventTokensDependOnTheKindOfBattle(bool isMulti, bool isHost, bool isEveryoneThere, params int[] kinds)
    {
        OrderedDictionary<string, EventInfoData> Gems(uint num) => new() { ["1"] = new(0, num, (uint)GameConfig.PresentItemType.Gem_Limited, 0, 1) };
        var drops = new ExternalData.LimitedTavolenDropData { jewel_limited_clear = Gems(1), jewel_limited_host = Gems(2), jewel_limited_allclear = Gems(3) };
        var items = InfiniteScrollLimitedTavolenList.CreateItemDatas(drops, isMulti, isHost, isEveryoneThere);
        Assert.Equal(kinds.Select(static kind => ((InfiniteScrollLimitedTavolenList.DropType)kind, (uint)kind + 1)), items.Select(static item => (item.dropType, item.eventInfoData.num)));
    }
}
