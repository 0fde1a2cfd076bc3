using System.Collections;
using static SceneList;
using static TransitMode;

/// <summary>The second half of a request: checks whether anything prevents it, and then opens another page of this scene or another scene.</summary>
public partial class SceneManager
{
    private IEnumerator LateLoad(OnDemandParam request)
    {
        isTransiting = true;
        try { yield return GoThere(request); }
        finally { isTransiting = false; }
    }

    private IEnumerator GoThere(OnDemandParam request)
    {
        SetTransitMaskCollider(true);
        isBack = false;
        isSceneBack = request._isBackKey || request._nextSceneName == Back;
        bool isStopped = OpensDialog(request);
        if (isStopped && !(WebviewPageManager.instance is var web && web != null && web.isFollowingLink))
        {
            request._callback();
            yield break;
        }
        if (isStopped || StepsBackInWebview())
        {
            ReleaseMask(); // the player continues to read, and the windows of the queue open afterwards
            yield break;
        }
        if (PurchaseManager.isInstance && !PageBook.Of(request._nextTransit).isPurchase && PurchaseManager.instance.ppm != null)
            PurchaseManager.instance.ppm.ClosePurchase();

        var target = new TransitParam(request._nextSceneName, request._nextTransit) { data = request._data };
        if (request._nextSceneName == Back)
        {
            if (AsksToLeave())
            {
                request._callback();
                yield break;
            }
            target = ResolveBack();
            isBack = true;
        }

        yield return WaitSystemTextCloseHeader((TransitMode)target.to);
        if (nowScene == null || target.scene != nowScene.scene || scenes.Count == 0) yield return moveNextScene(isBack, target, request._callback);
        else yield return TurnPage(target, request._callback);
    }

    /// <summary>Opens another page of the current scene. If it is already open, it starts again.</summary>
    private IEnumerator TurnPage(TransitParam target, Action callback)
    {
        var page = (TransitMode)target.to;
        bool isLeaving = isMoveNext && ed.transitParamScene != nowScene.scene; // a finger that was already down can still tap something in this scene
        if (isLeaving || GetNowSceneCache() == null) // an earlier tap has led here, and the scene is still loading
        {
            callback();
            yield break;
        }
        if (target.to == ed.transitParamTo && !isBack)
        {
            nowScene = ed.transitParam = target; // otherwise, news with a link to this page would open again, as if the link had failed
            GetNowSceneCache().TransitPage(page);
            callback();
            yield break;
        }
        ed.transitParam = target;
        if (!isBack && (TransitMode)nowScene.to is not (Unit_TypeSort or Unit_TypeFilter)) AddBackSceneEvent(target.scene);
        if (page == Arena_Top && ed.ModifiedCharaTeamPvPData()) yield return SavePvPTeams(null);
        if (page is Tower_Top or Tower_ConfirmTeam && ed.ModifiedCharaTeamTowerData())
        {
            ed.CacheCharaTeamTowerData();
            TeamsAreSaved();
        }
        GetNowSceneCache().TransitPage(page);
        nowScene = ed.transitParam;
        callback();
        PlaySceneBGM(new TransitParam(nowScene.scene, page, 0, 0, 0));
    }

    /// <summary>Waits until the current page's heading has disappeared, unless the next page has the same one.</summary>
    private static IEnumerator WaitSystemTextCloseHeader(TransitMode _transitMode)
    {
        if (!SystemTextManager.isInstance) yield break;
        var heading = SystemTextManager.instance.stpm;
        if (heading == null || !heading.IsCloseHeader(_transitMode)) yield break;
        while (heading != null && !heading.pages.IsAllPageOut(_transitMode)) yield return null;
    }

    /// <summary>If a web page is open, going to another page only goes back within the web pages.</summary>
    private static bool StepsBackInWebview()
    {
        if (TutorialManager.isInstance && TutorialManager.instance.tpm != null) TutorialManager.instance.tpm.OnClickDescriptionEvent();
        if (!WebViewManager.isInstance) return false;
        var web = WebViewManager.instance.wvpm;
        if (web == null || !web.isOpenTransitWebview) return false;
        web.GoBack();
        return true;
    }
}
