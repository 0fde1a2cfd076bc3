using System.Collections;
using static TransitMode;

/// <summary>
/// Requests for another scene or page. They run in the background: a request first downloads what the page needs, then saves the player's changes, and then
/// opens the page.
/// </summary>
public partial class SceneManager
{
    /// <summary>A request. It is stored while a download interrupts it.</summary>
    [Serializable]
    public class OnDemandParam
    {
        /// <summary>Whether the request was interrupted and has to be repeated.</summary>
        public bool _enabled;
        public SceneList _nextSceneName;
        public TransitMode _nextTransit;
        public bool _isBackKey, _LeaveMultiPlay;
        public Action _startCallback, _callback;
        public uint _data;

        internal OnDemandParam Copy() => (OnDemandParam)MemberwiseClone();
    }

    private OnDemandParam onDemandParam = new(), lastOnDemandParam = new();
    private bool isBack;
    private int run;

    /// <summary>Whether the current change goes back, either to the previous page or to the target of the page's heading.</summary>
    public bool isSceneBack { get; private set; }

    public bool isTransitMaskCollider => CommonManager.isInstance && cm.getTransitMaskCollider;

    /// <summary>Opens a page, either in this scene or in another one.</summary>
    /// <param name="leavesRoom">Whether players in a room are asked if they want to leave it.</param>
    public void Go(TransitMode page, bool leavesRoom = false) => Ask(PageBook.Of(page).scene.scene, page, leavesRoom: leavesRoom);

    /// <summary>Opens the page of a link, with the link's data.</summary>
    /// <param name="isBack">Whether the player returns to the page.</param>
    public void Go(TransitParam link, bool isBack = false, bool leavesRoom = false)
    {
        if (Enum.TryParse(link.scene, out SceneList scene)) Ask(scene, (TransitMode)link.to, isBack, leavesRoom, data: link.data);
        else Log.Error($"There is no scene {link.scene}");
    }

    /// <summary>Goes back one step.</summary>
    public void GoBack(Action done = null) => Ask(new OnDemandParam
    {
        _nextSceneName = SceneList.Back,
        _callback = () =>
        {
            done?.Invoke();
            ReleaseMask();
        },
    });

    private void Ask(SceneList scene, TransitMode page, bool isBack = false, bool leavesRoom = false, Action started = null, uint data = 0) =>
        Ask(new OnDemandParam
        {
            _nextSceneName = scene, _nextTransit = page, _isBackKey = isBack, _LeaveMultiPlay = leavesRoom, _startCallback = started,
            _callback = ReleaseMask, _data = data,
        });

    /// <summary>Repeats the request for a scene after a download has interrupted it.</summary>
    public void ReturnOnDemand() => AskAgain(onDemandParam);

    /// <summary>Repeats the request for a page after a download has interrupted it.</summary>
    public void ReturnLastOnDemand() => AskAgain(lastOnDemandParam);

    public void UpdateLastOnDemandParam(TransitMode transitMode) => (lastOnDemandParam._enabled, lastOnDemandParam._nextTransit) = (true, transitMode);

    /// <summary>Called when the game starts again. Requests that are still waiting are dropped.</summary>
    public void ForgetRequests()
    {
        run++;
        onDemandParam._enabled = lastOnDemandParam._enabled = false;
    }

    public void SetTransitMaskCollider(bool _enabled)
    {
        if (!CommonManager.isInstance) return;
        cm.SetTransitMaskCollider(_enabled);
        isTransitBackButton = _enabled;
    }

    public void SetTransitBackButton(bool _enabled) => isTransitBackButton = _enabled;

    private void ReleaseMask() => SetTransitMaskCollider(false);

    private void AskAgain(OnDemandParam kept)
    {
        if (!kept._enabled) return;
        kept._enabled = false;
        Ask(kept.Copy());
    }

    private void Ask(OnDemandParam request)
    {
        if (IsThere(request._nextSceneName)) StartRoutine(Load(request));
        else Log.Error($"{request._nextTransit} can't be entered: {request._nextSceneName} has no layout");
    }

    private bool IsThere(SceneList scene) => scene == SceneList.Back || IsSceneCacheExists(scene.ToString()) || Scenes.Exists(scene.ToString());

    private IEnumerator Load(OnDemandParam request)
    {
        int ownRun = run;
        SetTransitMaskCollider(true);
        if (request._LeaveMultiPlay)
        {
            LeaveMultiPlay(request._nextSceneName, request._nextTransit, request._isBackKey, null);
            request._callback();
            yield break;
        }
        var ownCallback = request._callback;
        request._callback = () =>
        {
            ownCallback();
            if (UIManager.isInstance) UIManager.instance.InitializePOPUP();
        };

        if (PageBook.Of(request._nextTransit).banners is { } banners)
        {
            bool isThere = false;
            SystemOnDemand.instance.DownloadBanner(() => isThere = true, banners);
            while (!isThere) yield return null;
        }
        if (OnDemandManager.IsOnDemand(request._nextTransit))
        {
            var wanted = request;
            OnDemandManager.OnDemand(wanted._nextTransit, () =>
            {
                onDemandParam = wanted.Copy();
                onDemandParam._enabled = true;
                request = new OnDemandParam { _nextSceneName = SceneList.SceneOnDemand, _nextTransit = OnDemand_Top, _callback = ReleaseMask };
            }, ReturnOnDemand, null);
        }
        if (!lastOnDemandParam._enabled) lastOnDemandParam = request.Copy();
        request._nextTransit = ReplaceNextTransit(request._nextTransit);

        bool isFree = false;
        yield return CheckSceneEvent(request._nextSceneName, request._nextTransit, () => isFree = true, ReleaseMask);
        if (!isFree || ownRun != run) yield break;
        request._startCallback?.Invoke();
        StartRoutine(LateLoad(request));
    }

    /// <summary>Some pages have another one in their place, depending on the player's progress.</summary>
    private static TransitMode ReplaceNextTransit(TransitMode page) => PageBook.Of(page).instead?.Invoke() ?? page;
}

[Offered]
public partial class SceneManager
{
    public void LoadScene(SceneList _nextSceneName, TransitMode _nextTransit, bool _isBackKey, bool _LeaveMultiPlay, Action _startCallback) =>
        Ask(_nextSceneName, _nextTransit, _isBackKey, _LeaveMultiPlay, _startCallback);
    public void LoadScene(TransitParam _param, bool _isBackKey, bool _LeaveMultiPlay) => Go(_param, _isBackKey, _LeaveMultiPlay);
    public void LoadScene(Action _callback) => GoBack(_callback);

    public void TransitTo(TransitMode _from, bool _isBackKey, bool _LeaveMultiPlay, Action _startCallback) =>
        Ask(PageBook.Of(_from).scene.scene, _from, _isBackKey, _LeaveMultiPlay, _startCallback);
    public void TransitTo(TransitMode _from, bool _isBackKey, bool _LeaveMultiPlay) => TransitTo(_from, _isBackKey, _LeaveMultiPlay, null);
    public void TransitTo(TransitMode _from, Action _startCallback) => TransitTo(_from, false, false, _startCallback);
}
