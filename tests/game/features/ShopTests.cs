using Viewer;
using static SceneList;
using static TransitMode;

namespace Tests.Games;

/// <summary>The shop, with a server behind it and a store that charges nothing.</summary>
public sealed class ShopTests : VisitorTest
{
    private static ExternalData store => ExternalData.instance;
    private static CommonPageManager windows => CommonManager.instance.pageManager;

    private static void Touch(string name)
    {
        World.Step(40);
        string hindrance = Finger.Click(name, World.Step);
        Assert.True(hindrance == null, hindrance);
    }

    private static void WaitFor(TransitMode window) => StepUntil(() => windows.transitMode == window);

    /// <summary>Opens the exchange, and closes the explanation of its tokens, which comes with the first visit.</summary>
    private void EnterExchange(TransitMode shop)
    {
        visitor.Go(shop);
        StepUntil(TutorialManager.instance.IsOpenDescriptionPage);
        TutorialManager.instance.tpm.OnClickDescriptionEvent();
        StepUntil(static () => !TutorialManager.instance.IsOpenDescriptionPage());
    }

    [Fact]
    public void BoughtJewelsExtendTheUnitList()
    {
        var (jewels, places) = (store.getPlayerJewel, store.getCharaListMax);
        visitor.Go(Shop_MenuTop);
        UIManager.instance.ToJewelPurchase();
        StepUntil(() => PurchaseManager.instance.ppm.transitMode == Purchase_JewellPurchase && !SceneManager.instance.isConnectOpen);
        Assert.Equal(ExternalData.PresentIconType.Black_Frame, store.presentIconType);
        Assert.All(World.FindAll<JewellPurchaseListItem>(), static row => Assert.True(row.name.panel.clipArea.Contains(row.name.transform.localPosition))); // not cut off
        Touch("buy");
        WaitFor(Common_ConfirmDialogWindow);
        Assert.Equal(jewels + 20, store.getPlayerJewel); // the newcomer's offer is the first one
        Assert.Empty(Services.store.owned);

        SceneManager.instance.UseBackKeyCallback();
        World.Step(60);
        visitor.Go(Shop_UnitListExtend);
        Assert.Equal(ExternalData.PresentIconType.Default, store.presentIconType); // other pages have the usual frames
        WaitFor(Common_MultiselectWindow);
        Touch("more"); // five more places for a second jewel
        Touch("rootPageMultiSelectWindow/CommonButton(Clone):2");
        WaitFor(Common_DialogWindow);
        Touch("rootPageDialogWindow/CommonButton(Clone):2");
        StepUntil(() => store.getCharaListMax > places);
        Assert.Equal((jewels + 18, places + 10), (store.getPlayerJewel, store.getCharaListMax));
        Assert.Empty(errors);
    }

    /// <summary>The player has refilled it in another window.</summary>
    [Theory]
    [InlineData(Shop_StaminaRecovery, "system_254")]
    [InlineData(Shop_RecoverArenaPoint, "system_508")]
    public void BarThatIsFullAlreadyCostsNothingAndIsShown(TransitMode refill, string told)
    {
        var status = store.userInfo.playerData.u_status;
        var before = (store.getPlayerJewel, store.getStamina, store.getPvPStamina);
        (status.stamina, status.pvp_energy) = (3, 3);
        visitor.Go(refill);
        WaitFor(Common_DialogWindow);
        Touch("rootPageDialogWindow/CommonButton(Clone):2");
        WaitFor(Common_ConfirmDialogWindow);
        Assert.Contains(store.GetLanguageData(told), windows.dataPageConfirmDialogWindow.bodyLabel.text);
        Assert.Equal(before, (store.getPlayerJewel, store.getStamina, store.getPvPStamina));
        Assert.Empty(errors);
    }

    [Fact]
    public void JewelRefillsStaminaUnlessItIsFull()
    {
        uint jewels = store.getPlayerJewel;
        MustAnswer(static heard => ExternalData.nm.ModStamina(3, heard));
        foreach (bool isFull in (bool[])[false, true])
        {
            visitor.Go(Shop_StaminaRecovery);
            if (!isFull)
            {
                WaitFor(Common_DialogWindow);
                Touch("rootPageDialogWindow/CommonButton(Clone):2");
            }
            WaitFor(Common_ConfirmDialogWindow);
            Assert.Equal((jewels - 1, store.getMaxStamina), (store.getPlayerJewel, store.getStamina));
            Touch("rootPageConfirmDialogWindow/CommonButton(Clone)");
            StepUntil(static () => (TransitMode)store.transitParamTo == Shop_MenuTop);
        }
        Assert.Empty(errors);
    }

    [Fact]
    public void FreeJewelsAreMarkedUntilTheyAreTaken()
    {
        visitor.Go(Shop_MenuTop);
        Assert.Equal((true, 0), Signs());
        UIManager.instance.ToJewelPurchase();
        do
        {
            StepUntil(static () => PurchaseManager.instance.ppm.transitMode == Purchase_JewellPurchase && !SceneManager.instance.isConnectOpen);
            Touch("buy");
            WaitFor(Common_ConfirmDialogWindow);
            World.Step(40);
            SceneManager.instance.UseBackKeyCallback();
            World.Step(60);
        }
        while (ExternalData.nm.hasFreeJewels);
        visitor.Go(Home_Home);
        visitor.Go(Shop_MenuTop);
        var (isFree, badge) = Signs();
        Assert.False(isFree);
        Assert.NotEqual(0, badge);
        SceneManager.instance.Go(Shop_UnitListExtendJewelError);
        WaitFor(Common_ConfirmDialogWindow); // no other jewels are offered today
        SceneManager.instance.UseBackKeyCallback();
        StepUntil(static () => (TransitMode)store.transitParamTo == Shop_MenuTop);
        Assert.Empty(errors);

        static (bool, int) Signs() => (SceneManager.instance.GetPageManager<ShopPageManager>().GetAllBelow<ShopMenuListItem>().Exists(static row => row.free.isActive),
            ((CommonFooterShopObject)windows.dataPageCommon.footer.footerObjects[3]).nowBadgeIndex);
    }

    [Fact]
    public void TokensAreExchangedForCoins()
    {
        bool isGiven = false;
        ExternalData.nm.ModItem((uint)GameConfig.PresentItemType.Gem, 100, _ => isGiven = true);
        StepUntil(() => isGiven);
        EnterExchange(Shop_TavolenTop);
        var exchange = SceneManager.instance.GetPageManager<TavolenPageManager>();
        Touch("buyButton"); // a thousand coins for 30
        StepUntil(static () => (TransitMode)store.transitParamTo == Shop_TavolenBuyConfirm);
        World.Step(40);
        Assert.NotNull(Finger.Click("1_units", World.Step)); // only the question's own buttons can be touched
        Touch("more");
        World.Step();
        Assert.Equal(("2/3", "60"), Choice());
        Touch("yes");
        WaitFor(Common_ConfirmDialogWindow);
        StepUntil(static () => (TransitMode)store.transitParamTo == Shop_TavolenTop);
        Assert.Equal(40u, store.getPlayerConsumePointUnlimit(GameConfig.PresentItemType.Gem, 0));
        SceneManager.instance.UseBackKeyCallback();
        Assert.False(SceneManager.instance.IsExistBackKeyCallback());

        isGiven = false;
        ExternalData.nm.ModItem((uint)GameConfig.PresentItemType.Gem_Special, 5000, _ => isGiven = true);
        StepUntil(() => isGiven);
        EnterExchange(Shop_LeagueCoinTop);
        Touch("buyButton"); // a ticket for 150, ten times
        StepUntil(static () => (TransitMode)store.transitParamTo == Shop_LeagueCoinBuyConfirm);
        World.Step(40);
        Assert.Equal(("1/10", "150"), Choice()); // the stock limits the number, not the tokens
        Assert.Empty(errors);

        (string, string) Choice() => (exchange.dataPageTavolenBuyConfirm.multiSelectCounter.countLabel.text, exchange.dataPageTavolenBuyConfirm.needPoint.text);
    }

    [Fact]
    public void ExchangeCanBeFilteredByAttribute()
    {
        EnterExchange(Shop_LeagueCoinTop);
        var attributes = SceneManager.instance.GetPageManager<TavolenPageManager>().pointInfo.attributes;
        if (!attributes.isActiveSelf) attributes.SetActive(true);
        Touch("attribute2");
        World.Step(2);
        Assert.Equal([false, true, false, false, false], Assert.Single(store.userInfo.pointShopFilter).Value);
        Touch("allAttributes");
        World.Step(2);
        Assert.DoesNotContain(false, Assert.Single(store.userInfo.pointShopFilter).Value);
        Assert.Empty(errors);
    }

    [Fact]
    public void OfferedUnitCanBeViewedBeforeItIsBought()
    {
        EnterExchange(Shop_LeagueCoinTop);
        World.Step(40);
        var icon = SceneManager.instance.GetPageManager<TavolenPageManager>().scrollList.GetAllBelow<UnitIconBase>()
            .First(static icon => icon.sceneObject.isActive && icon.id != 0);
        icon.OnLongPress();
        StepUntil(static () => (TransitMode)store.transitParamTo == UnitDetail_Status);
        Assert.Equal((icon.id, 1u), (store.getDatailCharaData.chara_id, store.getDatailCharaData.chara_level));
        Assert.Empty(errors);
    }

    [Fact]
    public void MissingJewelsForStaminaLeadToTheShop()
    {
        visitor.Go(Mission_Story_Stage_Normal);
        (store.userInfo.playerData.u_status.stone_free, store.userInfo.playerData.u_status.stone_purchase) = (0, 0);
        SceneManager.instance.Go(Mission_StaminaRecovery);
        WaitFor(Common_DialogWindow);
        Touch("rootPageDialogWindow/CommonButton(Clone):2");
        StepUntil(static () => (TransitMode)store.transitParamTo == Mission_StaminaRecoveryJewelError);
        WaitFor(Common_CustumDialogWindow);
        Touch("rootPageCustumDialogWindow/CommonButton(Clone):2");
        StepUntil(static () => SceneManager.instance.GetSceneCache(SceneShop) != null);
        Assert.Empty(errors);
    }

    [Fact]
    public void LimitedCoinLeadsToItsStage()
    {
        EnterExchange(Shop_LimitedCoinFirst);
        Touch("limitedBanner");
        StepUntil(static () => (TransitMode)store.transitParamTo == Mission_Event_Mission);
        Assert.Contains(ExternalData.nm.startUpData.m_jewel_limited_mission_stage.Values, static stage => stage.mission_stage_id == store.stageId);
        Assert.Empty(errors);
    }

    [Fact]
    public void ArrowsLeadThroughAllLettersAndBack()
    {
        visitor.Go(Gasha_Top);
        var letters = SceneManager.instance.GetPageManager<GashaPageManager>();
        List<int> seen = [];
        foreach (var turn in (Action[])[letters.OnClickBottomArrowButton, letters.OnClickTopArrowButton])
            for (int way = 1; way < letters.drawList.max; way++)
            {
                turn();
                World.Step(60);
                seen.Add(letters.drawList.target);
            }
        int last = letters.drawList.max - 1;
        Assert.Equal([.. Enumerable.Range(1, last), .. Enumerable.Range(0, last).Reverse()], seen);
        Assert.Empty(errors);
    }

    /// <summary>Three tabs fit. If there are more, the first and the last one never come to the middle.</summary>
    [Fact]
    public void AllTabsOfTheExchangeCanBeReached()
    {
        EnterExchange(Shop_TavolenTop);
        var tabs = World.FindAll<TavolenLimitedTabRollListAdviser>().Single();
        Assert.Equal((false, 0f), (tabs.tabArrowRaightButton.isActiveSelf, tabs.contents.GetChild(1).localPosition.x));
        while (tabs.contents.childCount < 5) tabs.Add();
        tabs.Initialize(0);
        Assert.Equal((1, false, true), (tabs.target, tabs.tabArrowLeftButton.isActiveSelf, tabs.tabArrowRaightButton.isActiveSelf));
        World.Step(60); // until the explanation is gone
        Pupil.Pull(new(0, -362), new(-120, -362));
        World.Step(60);
        Assert.Equal(2, tabs.target);
        for (int turn = 0; turn < 3; turn++) tabs.OnTabArrowRightButton();
        World.Step(60);
        Assert.Equal((3, -3 * tabs.itemSize, false), (tabs.target, MathF.Round(tabs.scrollView.localPosition.x), tabs.tabArrowRaightButton.isActiveSelf));
        Assert.Empty(errors);
    }

    [Fact]
    public void ShopMenuShowsWhereSalesAre()
    {
        ExternalData.nm.startUpData.m_jewel_shop.First().Value.sale_flag = 1;
        ExternalData.nm.startUpData.m_product.Last().Value.rookie_flag = 1;
        store.userInfo.playerData.tutorial_end_date = TimeUtility.GetNow().AddHours(1);
        visitor.Go(Shop_MenuTop);
        World.Step(40);
        var rows = World.FindAll<ShopMenuListItem>().ToList();
        Assert.Equal(["tolve_mar_coin_icon_limited_002", "tolve_mar_coin_icon_limited_001", "tolve_mar_coin_icon_01"],
            rows.SelectMany(static row => row.commonMenuListSubIcon.uiSpriteList).Where(static coin => coin.sceneObject.isActive).Select(static coin => coin.spriteName));
        Assert.Equal(["Days left: 3", "Sale", "Sale"], rows.Where(static row => row.campaignController.sceneObject.isActive)
            .Select(static row => row.campaignController.label.text));
        Assert.Empty(errors);
    }

    /// <summary>The list shows either an offer or its product, never both.</summary>
    [Fact]
    public void OfferReplacesItsProductUntilItIsUsedUp()
    {
        var product = new JewelShopListData { jewel_shop_id = 7, shop_type = 1, consume_item_package = """[{"type":3,"num":30}]""",
            get_item_package = """[{"type":6,"num":1}]""" };
        var offer = new JewelShopListData { jewel_shop_id = 8, shop_type = 1, get_item_package = product.get_item_package,
            consume_item_package = """[{"type":3,"num":20}]""", sale_flag = 1, sale_parent_jewel_shop_id = 7, get_count = 1 };
        var shown = Assert.Single(TavolenPageManager.Arrange([product, offer]));
        Assert.Equal((8u, 30u, 20u), (shown.shopId, shown.consumeItemData.num, shown.practicalNum));
        store.userInfo.playerData.u_jewel_shop["8"] = new() { get_count = 1 };
        Assert.Equal(7u, Assert.Single(TavolenPageManager.Arrange([product, offer])).shopId);
    }

    /// <summary>The game was closed between payment and delivery. A purchase that the server refuses doesn't hold up the others.</summary>
    [Fact]
    public void PaidItemsAreDeliveredWithTheNextCheck()
    {
        uint jewels = store.getPlayerJewel;
        Services.store.Begin(DeploymentKeys.current.KEY32);
        Services.store.Buy("jewels_30", "somebody else's", static (_, _) => { }, null);
        ExternalData.nm.AndroidCheck("jewels_5", 0,
            static _ => Services.store.Buy("jewels_5", ExternalData.nm.androidCheckData.token, static (_, _) => { }, null));
        StepUntil(static () => Services.store.owned.Count == 2);
        bool isDone = false;
        PurchaseManager.instance.RestorePurchases(() => isDone = true);
        StepUntil(() => isDone);
        Assert.Equal((jewels + 5, "jewels_30"), (store.getPlayerJewel, Assert.Single(Services.store.owned).productId));
        Services.store.Consume("jewels_30");
    }
}
