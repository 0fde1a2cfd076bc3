using static SceneList;
using static TransitMode;

/// <summary>What others ask about the place where the player is.</summary>
public partial class SceneManager
{
    /// <summary>The bars belong to the page that was asked for.</summary>
    public bool IsUseCommonHeader => ed.transitParam != null && ed.transitParam.scene switch
    {
        nameof(SceneDownLoader) or nameof(SceneBattleLoader) or nameof(SceneTitle) or nameof(SceneStoryPlayer) or nameof(SceneOnDemand)
            or nameof(SceneConnect) or nameof(SceneNotes) or nameof(SceneLeagueResult) or nameof(SceneBoot) or nameof(SceneBattle) => false,
        nameof(SceneSkillViewer) => (TransitMode)ed.transitParamTo is not (>= Title_SkillViewer_PageSkillView and <= Title_SkillViewer_PageLSkillView),
        nameof(SceneLeague) => (TransitMode)ed.transitParamTo != League_Matching,
        nameof(SceneUnitDetail) => (TransitMode)ed.transitParamTo != Title_UnitAlbum_Detail_Status,
        nameof(SceneUnit) => (TransitMode)ed.transitParamTo != Title_UnitAlbum_Top,
        _ => true,
    };

    public bool IsOverCommonWindow => CommonManager.isInstance && (TransitMode)ed.transitParamTo == OtherMenu_Agreement_Top;

    public bool IsRewardPaymentDialog => (TransitMode)(nowScene?.to ?? 0)
        is BattleResult_PaymentItemReward or BattleResult_PaymentItem or BattleResult_PaymentDropCompleteReward;

    public bool IsSceneFullMyCharaListPurchase => IsNow(SceneGacha, SceneGachaResult, SceneGashaView, SceneMission);

    public bool CheckLoadActionScene => IsNow(SceneBoot, SceneDownLoader, SceneOnDemand, SceneTitle, SceneConnect);

    public bool CheckGemeUpdateActionScene => CheckLoadActionScene || IsNow(SceneHome, SceneUnitMenu, SceneFriendMenu, SceneOtherMenu) ||
        IsNow(SceneGacha) && nowScene.to == (uint)Gasha_Top;

    /// <summary>The back button works: no web page is open, or it has loaded.</summary>
    public bool isTransitBackButtonWebview =>
        !WebViewManager.isInstance || WebViewManager.instance.wvpm == null || WebViewManager.instance.wvpm.isTransitBackButtonWebview;

    /// <summary>The event of the tutorial that is due, or null.</summary>
    public TutorialData getNowPlayTutorialData => ed.getCurrentTutorialList?.ElementAtOrDefault(ed.tutorialIndex);

    public TutorialData getEndTutorialData => ed.getCurrentTutorialList?.Find(static step => step.category == 5);

    public void CommonEnabled(bool _enable)
    {
        if (CommonManager.isInstance) cm.CommonEnabled(_enable);
    }

    public void ApplicationQuit() => Services.device.Quit();
}
