using Net;
using static GameConfig;

namespace Tests.Data;

/// <summary>The queries of menus, shops and windows.</summary>
public sealed class PageQueryTests : WorldTest
{
    private static readonly DateTime Noon = new(2026, 5, 2, 12, 0, 0);

    private static ExternalData store => ExternalData.instance;

    public PageQueryTests()
    {
        ResourceManager.instance.getLanguageString = new();
        TimeUtility.SetServerTime(Noon);
        NetworkManager.instance.startUpData = new();
        store.userInfo.playerData = new() { u_status = new() };
    }

    [Fact]
    public void MenusShowOnlyAvailableEntries()
    {
        var menus = store.playerParamInfo;
        store.gdprData = new() { op_date = Noon.AddDays(1) };
        Assert.Equal((null, null), (menus.GetOtherMenuData(3), menus.GetOtherMenuData(18)));
        store.gdprData.op_date = Noon;
        Assert.Equal(("list_icon_privacy_options", null, 8), (menus.GetOtherMenuData(18).iconName, menus.GetUnitMenuData(8), menus.getUnitMenuDataList.Count));
    }

    [Fact]
    public void OfferOfTheExchangeHasItsOwnStock()
    {
        store.userInfo.playerData.u_jewel_shop = new() { ["7"] = new() { get_count = 3 } };
        var row = new JewelShopListData { jewel_shop_id = 7, get_count = 5, get_item_package = """[{"type":6,"num":9}]""",
            consume_item_package = """[{"type":2,"num":4}]""" };
        Assert.Equal(2, store.GetRemainTavolenItem(new(0, row)));
        row.sale_flag = 1;
        var offer = new InfiniteScrollTavolenListItem.Product(0, row);
        Assert.Equal((true, 2, 4u), (offer.isSale, store.GetRemainTavolenItem(offer), offer.practicalNum));
        row.get_count = 2;
        Assert.Equal((false, 0), (new InfiniteScrollTavolenListItem.Product(0, row).isSale, store.GetRemainTavolenItem(new(0, row))));
    }

    [Fact]
    public void OnePhantomOfEachRankIsListed()
    {
        List<ArenaPhantomData> phantoms = [new() { phantomId = 9, rank = 2, phantomRank = 1 }, new() { phantomId = 5, phantomRank = 1 },
            new() { phantomId = 3, phantomRank = 2 }];
        string text = store.GetPhantomInfoText(phantoms, false);
        Assert.Contains("Height=1050,WindowType=1,RemoveIndention=false,Close=close,", text);
        Assert.EndsWith("[(EXTENSION)DescriptionPhantomInfoItem,3,False][(SPACE)50][(EXTENSION)DescriptionPhantomInfoItem,5,False]", text);
        Assert.DoesNotContain("SPACE", store.GetPhantomInfoText(phantoms[..1], true));
    }

    [Fact]
    public void PhantomWindowShowsItsUnits()
    {
        SceneManager.GoWithoutOverlay();
        ProjectManager.Create().CreateTutorialManager();
        World.Step(3);
        store.userInfo.playerData.tutorial_id = 7;
        store.units = new() { [5] = new() { id = 5, attr = 1 }, [6] = new() { id = 6, attr = 2 } };
        store.PvPPhantomList = [new() { isEnable = true, phantomId = 4, chara_id = [5, 6, 0], eStatus_id = [6, 5, 0] }];
        TutorialManager.instance.OpenPhantomInfoWindow("t", store.GetPhantomInfoText(store.PvPPhantomList, false));
        World.Step(30);
        var icons = World.FindAll<UnitIconBase>();
        Assert.Equal([(5u, mainAttrIconLargeNameList[2]), (6, mainAttrIconLargeNameList[1])],
            icons.Select(static icon => (icon.id, icon.iconTypeSprite1.spriteName)).Order().ToList());
        Assert.Empty(errors);
    }

    [Fact]
    public void TranslatedPicturesAreFoundByTheirList()
    {
        store.SetBootLanguageTextureList([new() { asset_path = "language/en/stringtextures/boot/a.png", asset_name = "a.png" },
            new() { asset_path = "x/stringtextures/boot/b.png", asset_name = "b.png" }]);
        Assert.Equal((true, false, false), (store.IsBootLanguageTexture("a.png"), store.IsBootLanguageTexture("b.png"),
            store.IsDownloadLanguageTexture("a.png")));
    }
}
