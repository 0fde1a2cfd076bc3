using static SceneList;
using static TransitMode;

/// <summary>What others ask about the place where the player is.</summary>
public partial class SceneManager
{
    /// <summary>The bars belong to the page that was asked for.</summary>
    public bool IsUseCommonHeader => ed.transitParam != null && PageBook.Of(ed.transitParam.scene).hasBars
        && PageBook.Of((TransitMode)ed.transitParamTo).hasBars;

    public bool CheckLoadActionScene => IsNow(SceneBoot, SceneDownLoader, SceneOnDemand, SceneTitle, SceneConnect);

    /// <summary>The event of the tutorial that is due, or null.</summary>
    public TutorialData getNowPlayTutorialData => ed.getCurrentTutorialList?.ElementAtOrDefault(ed.tutorialIndex);

    public void ApplicationQuit() => Services.device.Quit();
}

[Offered]
public partial class SceneManager
{
    public bool IsSceneFullMyCharaListPurchase => IsNow(SceneGacha, SceneGachaResult, SceneGashaView, SceneMission);

    public void CommonEnabled(bool _enable)
    {
        if (CommonManager.isInstance) cm.CommonEnabled(_enable);
    }

    public bool IsOverCommonWindow => CommonManager.isInstance && (TransitMode)ed.transitParamTo == OtherMenu_Agreement_Top;

    public bool IsRewardPaymentDialog => (TransitMode)(nowScene?.to ?? 0)
        is BattleResult_PaymentItemReward or BattleResult_PaymentItem or BattleResult_PaymentDropCompleteReward;

    public bool CheckGemeUpdateActionScene => CheckLoadActionScene || IsNow(SceneHome, SceneUnitMenu, SceneFriendMenu, SceneOtherMenu) ||
        IsNow(SceneGacha) && nowScene.to == (uint)Gasha_Top;

    /// <summary>The back button works: no web page is open, or it has loaded.</summary>
    public bool isTransitBackButtonWebview =>
        !WebViewManager.isInstance || WebViewManager.instance.wvpm == null || WebViewManager.instance.wvpm.isTransitBackButtonWebview;

    public TutorialData getEndTutorialData => ed.getCurrentTutorialList?.Find(static step => step.category == 5);
}
