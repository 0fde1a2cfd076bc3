using static SceneList;
using static TransitMode;

/// <summary>Properties of the current page that other classes need.</summary>
public partial class SceneManager
{
    /// <summary>Whether the requested page shows the bars.</summary>
    public bool IsUseCommonHeader => ed.transitParam != null && PageBook.Of(ed.transitParam.scene).hasBars
        && PageBook.Of((TransitMode)ed.transitParamTo).hasBars;

    public bool CheckLoadActionScene => IsNow(SceneBoot, SceneDownLoader, SceneOnDemand, SceneTitle, SceneConnect);

    /// <summary>The current event of the tutorial, or null.</summary>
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

    /// <summary>Whether the back button works: either no web page is open, or it has been loaded.</summary>
    public bool isTransitBackButtonWebview =>
        !WebViewManager.isInstance || WebViewManager.instance.wvpm == null || WebViewManager.instance.wvpm.isTransitBackButtonWebview;

    public TutorialData getEndTutorialData => ed.getCurrentTutorialList?.Find(static step => step.category == 5);
}
