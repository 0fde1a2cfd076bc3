/// <summary>
/// One state of a screen: a menu, a list, a window. It belongs to the modes that <see cref="isOnTransitMode"/> names, comes in and leaves
/// with the tweens below its root, and is hidden when they have ended. Pages are often nested in their manager.
/// </summary>
public partial class PageBase
{
    [Flags]
    public enum _Stat { None = 1, OnStart = 2, OnEnd = 4, OffStart = 8, OffEnd = 16, OnEvent = 6, ChangeActive = 18 }

    public readonly ManagerPageBase mpb;
    public Tween[] tweens;
    public UIPanel panel;
    public SceneObject activateRoot;

    /// <summary>It belongs to the manager's mode.</summary>
    public bool isOn;
    /// <summary>That has changed in this frame.</summary>
    public bool isOnChanged;
    public bool isTweensOnChanged, isTweensActiveChanged;
    public bool isAlivePanel;
    /// <summary>Tells the frame in which it came and, from then on, that it has gone.</summary>
    public _Stat stat;

    /// <summary>
    /// What the back key does for as long as nothing lies over the page. It is given the action that closes a window. Without one the key leads
    /// out of the scene's page.
    /// </summary>
    public Action<Action> backKey;

    private bool prevTween;

    public PageBase(ManagerPageBase mpb, Transform root)
    {
        this.mpb = mpb;
        if (root == null) return;
        ResetTween(root);
        ResetPanel(root);
        if (panel != null) panel.takesTouches = false;
        activateRoot = root.sceneObject;
    }

    /// <summary>Collects the tweens that come and go with the page, and hides them.</summary>
    public void ResetTween(Transform root)
    {
        tweens = null;
        if (root == null) return;
        root.sceneObject.SetActive(true);
        tweens = root.GetAllBelow<Tween>().Where(tween => tween.enabled && tween.isAutoPanelEnable).ToArray();
        foreach (var tween in tweens) tween.SetOnImmediate(false);
    }

    public void ResetPanel(Transform root)
    {
        if (root != null) panel = root.Get<UIPanel>();
    }

    public virtual bool isOnTransitMode(TransitMode mode) => false;

    /// <summary>The manager has left a mode of this page, perhaps for another one.</summary>
    public virtual void End() { }

    // ---- each frame ---------------------------------------------------------------------------------------------

    /// <summary>Runs also while the page is off.</summary>
    public virtual void Update()
    {
        bool isWanted = UpdateIsOnChanged();
        if (isOnChanged) OnChange(isWanted);
        UpdateState();
    }

    public virtual bool UpdateIsOnChanged()
    {
        if (mpb == null) return false;
        bool isWanted = isOnTransitMode(mpb.transitMode);
        isOnChanged = isWanted != isOn;
        isTweensOnChanged = isTweensOn != prevTween;
        isTweensActiveChanged = isTweenActive != prevTween;
        return isWanted;
    }

    public virtual void OnChange(bool isOn)
    {
        if (!isOn) PauseTweens(false);
        if (panel != null) panel.takesTouches = isOn; // what leaves can't be touched any more
        prevTween = false;
        this.isOn = isOn;
        foreach (var tween in tweens ?? [])
        {
            if (tween != null) tween.isOn = isOn;
        }
    }

    public void UpdateState()
    {
        if (activateRoot == null) return;
        bool isEnableNow = activateRoot.isActiveSelf;
        isAlivePanel = isEnableNow || isOnChanged;
        if (!isAlivePanel) return;
        bool isTween = isTweenActive;
        stat = _Stat.None;
        ChangeActive(isEnableNow, isTween);
        prevTween = isTween;
    }

    public void ChangeActive(bool isEnableNow, bool isTween)
    {
        if (isOn)
        {
            if (!isOnChanged) return;
            stat = _Stat.OnStart;
            SetActive(activateRoot, true);
        }
        else if (isEnableNow && !isTween)
        {
            stat = _Stat.OffEnd;
            SetActive(activateRoot, false);
        }
    }

    public static void SetActive(SceneObject target, bool isActive)
    {
        if (target != null) target.SetActive(isActive);
    }
}

[Offered]
public partial class PageBase
{
    public UIScrollView scrollView;
    public bool isOverrideScrollView = true;

    public virtual bool IsFrontCollider => false;
}
