using static GameConfig;

namespace Tests.Core;

public class ConstantsTests : WorldTest
{
    [Theory]
    [InlineData(PresentItemType.GashaTicket, "item_ticket_0012", "gasha_ticket_icon_0012")]
    [InlineData(PresentItemType.Gem_Limited, "item_tolve_mar_coin_icon_limited_007", "tolve_mar_coin_icon_limited_007")]
    [InlineData(PresentItemType.LotteryTicket, "item_lottery_ticket_0034", "lottery_ticket_icon_0034")]
    [InlineData((PresentItemType)99, "", "")]
    public void NumberedItemsHaveTheirSprites(PresentItemType type, string large, string small)
    {
        ResourceManager.instance.gashaTicketList.tables.Add(new GashaTicketData(5) { iconId = 12 });
        ResourceManager.instance.gemLimitedList.tables.Add(new GemLimitedData(5) { iconId = 7 });
        ExternalData.instance.lotteryTicketDataList.Add(new LotteryTicketData(5) { iconName = 34 });
        Assert.Equal((large, small), (GetPresentItemIconName(type, 5), GetPointItemIconName(type, 5)));
    }

    [Fact]
    public void JewelIconKeepsItsSizeWhenShownAgain()
    {
        var icon = new SceneObject("icon").Add<UISprite>();
        foreach (var (type, scale) in new[] { (PresentItemType.Jewel, 0.9f), (PresentItemType.Jewel, 0.9f), (PresentItemType.Coin, 1f),
            (PresentItemType.Jewel, 0.9f) })
        {
            CustomPointItemIcon(icon, type, "");
            Assert.Equal(scale, icon.transform.localScale.x);
        }
    }

    [Fact]
    public void EveryRarityHasItsCaps()
    {
        int[] rarities = [.. Enumerable.Range(0, 11), .. Enumerable.Range(90, 10)];
        foreach (var caps in new[] { rarePlusSValues, rarePlusAValues, rarePlusDValues, rarePlusSPValues, rareLuckValues })
            Assert.Equal(rarities, caps.Keys);
        Assert.Equal((35u, 30u, 30u), (rarePlusSPValues[7], rarePlusSPValues[10], rarePlusSPValues[93]));
    }

    [Fact]
    public void ScenesAreFoundByName()
    {
        Assert.Equal((SceneList.SceneHome, "SceneHome"), ("SceneHome".ToEnumFromString(), SceneList.SceneHome.ToStringFromEnum()));
        Assert.Throws<InvalidOperationException>(() => "scenehome".ToEnumFromString());
        Assert.Throws<InvalidOperationException>(() => ((SceneList)99).ToStringFromEnum());
    }
}
