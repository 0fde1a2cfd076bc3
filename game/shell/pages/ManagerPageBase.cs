using System.Collections;

/// <summary>
/// Holds the pages of a scene or an overlay, and the mode that determines which of them are active. A scene's own manager sets its scene when it is created,
/// adds its pages in its start routine as soon as the overlay is ready, and then calls <see cref="OpenScene"/>.
/// </summary>
public partial class ManagerPageBase : ManagerCameraSetting
{
    public delegate bool StackPreviousTransitModeCallback(TransitMode next, TransitMode previous);

    public readonly Pages pages = new();
    public readonly Stack<TransitMode> transitStacks = new();
    public bool isFlick = true;

    private TransitMode _transitMode, _returnTransitMode, _previousTransitMode;
    private int switches;

    /// <summary>The scene's first page, unless another one was requested. Null until the pages have been created.</summary>
    private TransitMode? topPage;

    /// <summary>Whether the pages have been created and the first one is active.</summary>
    public bool isReady { get; set; }

    /// <summary>Whether the stamp menu stays open when pages of this manager change.</summary>
    public virtual bool keepsStampMenu => false;

    public TransitMode transitMode
    {
        get => _transitMode;
        set => _transitMode = returnTransitMode = value;
    }

    // ---- opening the scene --------------------------------------------------------------------------------------

    /// <summary>
    /// Opens the requested page and uncovers the scene. In scenes with bars, the page is filled before it is uncovered. Behind the wipe and in scenes
    /// without bars, it only opens after that. The same happens whenever the player returns.
    /// </summary>
    /// <param name="staysDark">Whether the scene stays covered because it has nothing to show and only opens another one.</param>
    protected void OpenScene(TransitMode top, bool staysDark = false)
    {
        topPage = top;
        if (!CommonManager.isInstance || staysDark) Begin();
        else if (cm.IsWipeEnable || !CommonPageManager.isCommonEnable) cm.SceneFadeOut(Begin);
        else StartRoutine(BeginCovered());

        IEnumerator BeginCovered()
        {
            yield return null; // the whole scene has started by then
            Begin();
            if (this == null || !isActiveAndEnabled) yield break;
            pages.UpdateAllPages(transitMode); // hides the other pages before the scene is uncovered
            cm.SceneFadeOut(null);
        }

        void Begin()
        {
            if (this == null || !isActiveAndEnabled) return; // left before it was uncovered
            TransitPage(CheckStartTransitMode(top, ed.transitParam));
            isReady = true;
        }
    }

    protected override void OnEnabled()
    {
        if (topPage is { } top) OpenScene(top);
    }

    public TransitMode CheckStartTransitMode(TransitMode top, TransitParam target)
    {
        if (CommonManager.isInstance) cm.SetTransitMaskCollider(false);
        var page = (TransitMode)(target?.to ?? 0);
        return page is > TransitMode.Transit_Page or TransitMode.Boot_Top ? page : top;
    }

    // ---- changing pages -----------------------------------------------------------------------------------------

    /// <summary>
    /// Ends the pages of the current mode and starts those of the next one. If the next page needs a download, the download page opens first.
    /// </summary>
    public virtual void TransitPage(TransitMode mode)
    {
        if (LeavesForDownload(mode)) return;
        int turn = ++switches;
        pages.EndAllPages(_transitMode);
        pages.StartAllPages(mode);
        if (turn != switches) return; // a page has already opened another one when it started
        StackPreviousTransitMode(mode);
        _transitMode = mode;
        (transitFrame, modeFrame) = (maxTransitFrame, 0);
    }

    private bool LeavesForDownload(TransitMode mode)
    {
        bool isLeaving = false;
        if (OnDemandManager.IsOnDemand(mode)) OnDemandManager.OnDemand(mode, Leave, () => sm.ReturnLastOnDemand(), null);
        return isLeaving;

        void Leave()
        {
            sm.UpdateLastOnDemandParam(mode);
            sm.Go(TransitMode.OnDemand_Top);
            isLeaving = true;
        }
    }

    public void StackPreviousTransitMode(TransitMode next, StackPreviousTransitModeCallback callback = null)
    {
        _previousTransitMode = _transitMode;
        callback?.Invoke(next, _previousTransitMode);
    }

    /// <summary>Whether the scene handles the back key itself, or ignores it at the moment.</summary>
    public virtual bool TakesBackKey() => false;

    /// <summary>Called when the player has dragged a unit to another place of its team. Returns false if all units stay where they were.</summary>
    public virtual bool ChangePlaces(UnitIconBase unit, UnitIconBase place) => false;

    public bool IsAllPageIn() => pages.IsAllPageIn();

    public virtual void OnClickBackButton() => um.OnClickBackButton();
}

[Offered]
public partial class ManagerPageBase
{
    /// <summary>The last mode that wasn't just temporary.</summary>
    public TransitMode returnTransitMode
    {
        get => _returnTransitMode;
        set
        {
            if (value is not (TransitMode.Transit_NONE or TransitMode.Common_Connecting)) _returnTransitMode = value;
        }
    }

    public void ResetTween()
    {
        foreach (var tween in GetAllBelow<Tween>()) tween.SetOnImmediate(false);
    }

    public bool isConnecting { get; set; }
    public bool isEvent { get; set; }
    public virtual bool IsOverlapMode() => false;
}
