/// <summary>
/// Controls an animation: whether it is visible, what happens when it ends, and whose pauses it follows.
/// Without an animation it counts as ended from the start, so that no caller waits for ever.
/// </summary>
public abstract partial class SpriteController : Component
{
    protected SSController root;
    protected SSYWPlayer player;
    protected int renderQueue, order;

    private bool showCtrl = true, enable = true;
    private bool stopDisable, playDestroy;
    private Action destroyEndCall;
    private SpriteController _parentLink;

    /// <summary>The offset of a generated motion.</summary>
    public Vector3 makeOffset;

    public bool isRoot => root != null;

    /// <summary>Takes over an animation and controls it from now on.</summary>
    public void InitRoot(SSController root)
    {
        if (root == null) return;
        enabled = true;
        root.transform.SetParent(transform);
        root.transform.localPosition = Vector3.zero;
        root.transform.localScale = Vector3.one;
        root.transform.localRotation = Quaternion.identity;
        SetRoot(root);
    }

    public void SetRoot(SSController root)
    {
        if (root == null) return;
        if (this.root != null) Destroy(this.root.sceneObject);
        this.root = root;
        player = root.cachedSSYWPlayer;
        root.OnStringEvent = FunctionUserData;
        root.SetRenderQueue(renderQueue);
        root.SetSortingOrder(order);
        root.SetLayer(sceneObject.layer);
        RefreshShow();
    }

    // ---- appearance ---------------------------------------------------------------------------------------------

    public virtual bool show
    {
        get => showCtrl;
        set
        {
            showCtrl = value;
            RefreshShow();
        }
    }

    public virtual bool isActive => enable;

    public virtual void SetActive(bool enable)
    {
        this.enable = enable;
        RefreshShow();
    }

    private void RefreshShow()
    {
        if (root != null) root.show = showCtrl && enable;
    }

    public void SetLayer(int layer)
    {
        sceneObject.layer = layer;
        if (root != null) root.SetLayer(layer);
    }

    public void SetRenderQueue(int queue)
    {
        renderQueue = queue;
        if (root != null) root.SetRenderQueue(queue);
    }

    public int GetRenderQueue() => renderQueue;

    public void SetOrderLayer(GameUtility.OrderLayer layer)
    {
        order = GameUtility.GetOrderLayerValue(layer);
        if (root != null) root.SetSortingOrder(order);
    }

    // ---- playing ------------------------------------------------------------------------------------------------

    public virtual bool isPlay => player != null && !player.stop;
    public abstract bool isPlayLoop { get; }
    public bool isPause => player != null && player.pause;
    public float GetPlayTimeT() => player == null ? 0 : player.getT;

    public void Pause(bool pause)
    {
        if (player != null) player.pause = pause;
    }

    public void SetPlaySpeed(float speed)
    {
        if (player != null) player.playSpeed = speed;
    }

    /// <summary>Shows a single moment of the animation, from 0 to 1.</summary>
    public void SetLerpPlayer(float t)
    {
        if (player == null) return;
        player.SetPlayType(SSYWPlayer.PlayType.Lerp);
        player.SetLerpT(t);
    }

    /// <summary>Plays in sync with another animation.</summary>
    public void SetSyncPlayer(SpriteController parent)
    {
        if (player == null) return;
        player.SetPlayType(SSYWPlayer.PlayType.Sync);
        player.SetSyncParent(parent.player);
    }

    public void ResetSyncPlayer()
    {
        if (player == null) return;
        player.SetPlayType(SSYWPlayer.PlayType.Normal);
        player.SetSyncParent(null);
    }

    // ---- the end ------------------------------------------------------------------------------------------------

    public void SetPlayEndDestroy(bool destroys) => playDestroy = destroys;

    public void SetStopDisable(bool disables) => stopDisable = disables;

    public void SetDestroyEndCallback(Action callback) => destroyEndCall = callback;

    /// <summary>The controller whose pauses this one follows. Circular links are ignored.</summary>
    public SpriteController parentLink
    {
        get => _parentLink;
        set
        {
            for (var link = value; link != null; link = link._parentLink)
            {
                if (link == this) return;
            }
            _parentLink = value;
        }
    }

    /// <summary>Called once a frame.</summary>
    protected void DefaultUpdate()
    {
        var pause = isPause;
        for (var link = _parentLink; link != null; link = link._parentLink) pause = link.isActive && link.isPause;
        if (pause != isPause) Pause(pause);
        if (isPlay) return;
        if (stopDisable) SetActive(false);
        if (playDestroy) Destroy(sceneObject);
    }

    protected override void OnDestroyed()
    {
        var callback = destroyEndCall;
        destroyEndCall = null;
        callback?.Invoke();
        _parentLink = null;
        root = null;
        player = null;
    }
}

[Offered]
public partial class SpriteController
{
    public int GetOrderLayer() => order;
    public float GetPlayTime() => player == null ? 0 : player.getTime;

    public void Stop()
    {
        if (player != null) player.Stop();
    }

    /// <summary>Returns the names of the start, all labels and the end.</summary>
    public List<string> GetAnimationNameList() =>
        ["_start", .. player == null || player.animeData == null ? [] : player.animeData.labels.Select(label => label.label), "_end"];
}
