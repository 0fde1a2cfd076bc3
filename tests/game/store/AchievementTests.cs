using Net;
using static GameConfig;

namespace Tests.Data;

public sealed class AchievementTests : WorldTest
{
    private static readonly DateTime Noon = new(2026, 5, 2, 12, 0, 0);

    private static ExternalData store => ExternalData.instance;

    private static NetworkManager net => NetworkManager.instance;

    /// <summary>Task 1 belongs to the tutorial, 2 and 3 are limited, 4 and 5 are on a panel, and 6 is the reward for the whole panel.</summary>
    public AchievementTests()
    {
        ResourceManager.instance.getLanguageString = new();
        TimeUtility.SetServerTime(Noon);
        store.playerParamInfo.panelMission.allClearBonusAchievementIdList = [6];
        store.achievementsDataList = [Master(1, 1), Master(2, 9), Master(3, 9), Master(4, 6), Master(5, 6), Master(6, 6)];
        net.startUpData = new() { m_achievement_open = new() };
        foreach (uint id in (uint[])[2, 4, 5, 6])
            net.startUpData.m_achievement_open[$"{id}"] = new() { achievement_id = (int)id, op_date = Noon, ed_date = Noon.AddDays(1) };
        store.achievementData = new() { u_achievement = new() };
        store.userInfo.playerData = new() { u_status = new() };

        static DadododAchievementsData Master(int id, int category) => new()
        {
            id = id, category = category, rewardData = new() { coin = id, units = [new() { unitId = (uint)(100 + id), unitNum = 1 }] },
        };
    }

    private static void Achieve(uint id, bool isReceived = false, string end = AchievementData.expire_date_default) =>
        store.achievementData.u_achievement[$"{id}"] = new()
        {
            [AchievementData.daily_date_default] = new() { achievement_id = id, achieved_flag = 1, send_flag = (byte)(isReceived ? 1 : 0), expire_date = end },
        };

    [Fact]
    public void ReachedTasksWaitUntilReceivedOrExpired()
    {
        Achieve(1);
        Achieve(2, end: "2026-05-02 11:59:59");
        Achieve(3, end: "some day");
        Achieve(4);
        Achieve(5, isReceived: true);
        store.CreateNoReceiveAchievementList();
        Assert.Equal([3u, 4], store.userInfo.getAchievementList.Select(key => key.achievement_id));
        Assert.Equal([3u], store.getExpiredReceivableAchevementList(9).Select(known => known.achievement_id));
        Assert.Equal([3, 2, 1], store.GetAchievementsComplete(6));
        Assert.True(store.IsGetClearAchievementReward(1));
        Assert.False(store.IsGetClearAchievementReward(5));
        Assert.False(store.IsGetClearAchievementReward(77));
    }

    /// <summary>A task that has progress but isn't open yet is in no list, so the player could never view it.</summary>
    [Fact]
    public void OnlyVisibleTasksAreMarkedAsNew()
    {
        store.achievementData.u_achievement["3"] = new() { [AchievementData.daily_date_default] = new() { achievement_id = 3, counter = 1 } };
        Assert.True(store.ExistNewAchievementInCategory(9));
        store.SetSawAchievement(new(2, false));
        Assert.False(store.ExistNewAchievementInCategory(9));
        Achieve(3);
        Assert.True(store.ExistNewAchievementInCategory(9)); // its reward can be received
    }

    [Fact]
    public void UnitCanBeWonUntilItsTaskIsReceived()
    {
        Assert.True(store.IsExistTargetLimitedReward(PresentItemType.Charactor, 102));
        Assert.False(store.IsExistTargetLimitedReward(PresentItemType.Charactor, 103)); // not open
        Assert.True(store.IsExistTargetLimitedReward(PresentItemType.Coin, 0));
        Achieve(2, isReceived: true);
        Achieve(3);
        Assert.False(store.IsExistTargetLimitedReward(PresentItemType.Charactor, 102));
        Assert.True(store.IsExistExpiredReceivableLimitedReward(PresentItemType.Charactor, 103));
    }

    [Fact]
    public void RewardsReceivedTogetherAreAddedUp()
    {
        using var server = new AnsweringServer(static (_, _) => new NetworkManager.ResAchievementGet { status_code = 200 });
        Achieve(2);
        Achieve(3);
        List<BoxData> received = null;
        store.ReceiveAchievements(store.GetUnreceivedAchievements(static _ => true), rewards => received = rewards);
        StepUntil(() => received != null);
        Assert.Equal(2u + 3, received.Single(static reward => reward.ItemType == PresentItemType.Coin).num);
        Assert.Empty(store.GetUnreceivedAchievements(static _ => true));
    }

    [Fact]
    public void RewardsAreAddedUpIntoOneText()
    {
        var all = new ExternalData.ReceiveRewardData();
        Assert.Equal("", all.GetMessage());
        all.AddReward(null);
        all.AddReward(new() { coin = 5, g_ticket_id = 3, g_ticket_num = 1, lottery_num = 2, units = [new() { unitId = 0, unitNum = 1 }] });
        all.AddReward(new() { coin = 2, jewel = -1, g_ticket_id = 3, g_ticket_num = 2 });
        Assert.Equal("_ common_name_4633\ncommon_name_72 common_name_4637\n", all.GetMessage());
    }

    [Fact]
    public void PlayerIsWarnedOnceADayOfExpiringTickets()
    {
        store.userInfo.playerData.u_g_ticket = new() { ["a"] = Held(5, 1), ["b"] = Held(4, 1), ["c"] = Held(3, 0), ["d"] = Held(2, 1) };
        net.startUpData.m_g_ticket_expire = new() { ["a"] = Ends(5, 2), ["b"] = Ends(4, 2), ["c"] = Ends(3, 1), ["d"] = Ends(2, 3) };
        Assert.Equal([4u, 5], store.GetCloseToExpireGashaTicketList(Noon));
        store.UpdateCloseToExpireAlertDate_GashaTicket(4, Noon);
        Assert.Equal([5u], store.GetCloseToExpireGashaTicketList(Noon));
        var midnight = Noon.Date.AddDays(1);
        TimeUtility.SetServerTime(midnight);
        Assert.Equal([4u, 5], store.GetCloseToExpireGashaTicketList(midnight).Where(id => id != 2));

        static GashaTicketPossessData Held(uint id, uint num) => new() { g_ticket_id = id, g_ticket_num = num };
        static GashaTicketExpireData Ends(uint id, int days) => new() { g_ticket_id = id, expire_date = Noon.AddDays(days) };
    }
}
