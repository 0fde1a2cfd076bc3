/// <summary>
/// A state of a screen, such as a menu, a list or a window. It belongs to the modes for which <see cref="isOnTransitMode"/> returns true. It appears and
/// disappears with the tweens below its root, and is deactivated when they have ended. Pages are often nested in their manager.
/// </summary>
public partial class PageBase
{
    [Flags]
    public enum _Stat { None = 1, OnStart = 2, OnEnd = 4, OffStart = 8, OffEnd = 16, OnEvent = 6, ChangeActive = 18 }

    public readonly ManagerPageBase mpb;
    public Tween[] tweens;
    public UIPanel panel;
    public SceneObject activateRoot;

    /// <summary>Whether the page belongs to the manager's current mode.</summary>
    public bool isOn;
    /// <summary>Whether <see cref="isOn"/> has changed in this frame.</summary>
    public bool isOnChanged;
    public bool isTweensOnChanged, isTweensActiveChanged;
    public bool isAlivePanel;
    /// <summary><see cref="_Stat.OnStart"/> in the frame in which the page appears, and <see cref="_Stat.OffEnd"/> after it has disappeared.</summary>
    public _Stat stat;

    /// <summary>
    /// The action of the back key while nothing covers the page. It receives the action that closes a window. If null, the key leaves the scene's page.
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

    /// <summary>Collects the tweens that show and hide the page, and hides them.</summary>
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

    /// <summary>Called when the manager leaves a mode of this page, even if the next mode also belongs to it.</summary>
    public virtual void End() { }

    // ---- each frame ---------------------------------------------------------------------------------------------

    /// <summary>Also called while the page isn't active.</summary>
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
        if (panel != null) panel.takesTouches = isOn; // pages that are closing don't react to touches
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
