using BattleCompute;
using BattleScript;
using Net;
using Server;
using static GameConfig;

namespace Tests.Masters;

/// <summary>Checks that each kind in the tables of kinds works everywhere.</summary>
public sealed class KindTests : WorldTest
{
    private const uint Id = 5;

    private static EventInfoData LineOf(PresentItemType type, uint num) =>
        new() { type = (uint)type, num = num, chara_id = Tutorial_Kestro3, g_ticket_id = Id, id = Id };

    [Fact]
    public void EveryItemKindCanBeGivenKeptAndPaid()
    {
        var tables = Tables.Of(Folders.content);
        foreach (var kind in ItemKind.All)
        {
            var reward = new SubMissionReward(LineOf(kind.type, 3));
            Assert.True(reward.isSetParam());
            var item = Assert.Single(BoxData.GetConvertRewardDataToBoxData(new SubMissionReward(reward)));
            Assert.NotEqual("", ExternalData.instance.GetItemLanguage(item));
            var line = Assert.Single(reward.GetRewardItemTypes());
            Assert.Equal((kind.type, 3u, kind.type, 3u), (item.ItemType, item.num, (PresentItemType)line.itemType, line.num));
            Assert.Equal((item.ItemType, item.SeqId), (reward.GetConvertRewardItem().ItemType, reward.GetConvertRewardItem().SeqId));

            var player = new Player { record = new() { u_status = new() { chara_list_max = 4 }, u_g_ticket = new(), u_jewel_limited = new(),
                u_lottery = new(), u_chara = new(), u_chara_material = new(), u_chara_book = new() } };
            ExternalData.instance.userInfo.playerData = player.record;
            var gains = new Gains(player, tables);
            Assert.True(gains.Fits(item) && ExternalData.instance.Fits(item));
            gains.Add([item]);
            if (kind.most == null) continue; // units and lottery tickets can't be spent
            Assert.Equal(3u, ExternalData.instance.getPlayerConsumePointUnlimit(kind.type, Id));
            Assert.Equal((true, false), (player.Pay(kind.type, Id, 2), player.Pay(kind.type, Id, 2)));

            item.num = (uint)kind.most(tables.Parameters);
            Assert.False(gains.Fits(item));
            gains.Add([item]);
            Assert.Equal(item.num, ExternalData.instance.getPlayerConsumePointUnlimit(kind.type, Id));
        }
    }

    [Fact]
    public void EachListOfRewardsHasItsOrder()
    {
        var all = new DadododAchievementsReward();
        for (var type = PresentItemType.Charactor; type <= PresentItemType.BattleSkipBill; type++) all.AddInfoData(LineOf(type, 3));
        Assert.Equal([2, 6, 7, 3, 4, 5, 9, 8, 10, 11, 1], all.GetRewardItemTypes().Select(static line => (int)line.itemType));
        Assert.Equal([1, 2, 6, 7, 3, 4, 5, 8, 9, 10, 11], BoxData.GetConvertRewardDataToBoxData(all).Select(static item => (int)item.type));
        Assert.Equal([1, 9, 8, 10, 11, 2, 5, 4, 3, 6, 7], TowerRewardItem.ItemsOf(new(default, "", new(all))).Select(static item => (int)item.type));
        Assert.Equal((2u, 1), (new SubMissionReward(all).GetConvertRewardItem().type, new DadododAchievementsData { rewardData = all }.ChackPickUpType()));
        all.units = [];
        (all.jewel, all.coin) = (0, 0);
        Assert.Equal((7u, 9), (new SubMissionReward(all).GetConvertRewardItem().type, new DadododAchievementsData { rewardData = all }.ChackPickUpType()));
    }

    [Fact]
    public void ResistanceBuffsWorkAgainstTheirEffect()
    {
        BuffStatus.DefaultSetting(new PlayerParamInfo());
        foreach (var type in Enum.GetValues<BuffType>())
        {
            var (status, passive) = (new BuffStatus(), new PassiveStatus());
            var buff = status.GetBuff(type);
            if (buff.resist == type) continue; // all other buffs name themselves
            buff.Add(2, 3);
            passive.SetBuffResult(status);
            Assert.Equal((true, buff.getFloat), (buff.getFloat > 0, passive.resist[(int)buff.resist]));
        }
        BuffStatus.Free();
    }
}
