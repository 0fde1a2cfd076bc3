using System.Collections;

/// <summary>
/// Holds the pages of a scene or an overlay and the mode that says which of them are on. A scene's own manager names its scene in its
/// created hook, makes its pages in its start routine as soon as the overlay is ready, and then calls <see cref="OpenScene"/>.
/// </summary>
public partial class ManagerPageBase : ManagerCameraSetting
{
    public delegate bool StackPreviousTransitModeCallback(TransitMode next, TransitMode previous);

    public readonly Pages pages = new();
    public readonly Stack<TransitMode> transitStacks = new();
    public bool isFlick = true;

    private TransitMode _transitMode, _returnTransitMode, _previousTransitMode;
    private int switches;

    /// <summary>Where the scene begins unless another page was asked for; none before its pages are made.</summary>
    private TransitMode? topPage;

    /// <summary>The pages are made, and the first of them is on.</summary>
    public bool isReady { get; set; }

    /// <summary>Its pages come and go while players choose a stamp.</summary>
    public virtual bool keepsStampMenu => false;

    public TransitMode transitMode
    {
        get => _transitMode;
        set => _transitMode = returnTransitMode = value;
    }

    // ---- how a scene begins -------------------------------------------------------------------------------------

    /// <summary>
    /// Goes to the page that was asked for and uncovers the scene. Between the bars nobody sees a page that isn't filled; behind a curtain, and in
    /// scenes without bars, it waits until it can be seen. The same happens whenever the player returns.
    /// </summary>
    /// <param name="staysDark">It has nothing to show and only leads on.</param>
    protected void OpenScene(TransitMode top, bool staysDark = false)
    {
        topPage = top;
        if (!CommonManager.isInstance || staysDark) Begin();
        else if (cm.IsWipeEnable || !CommonPageManager.isCommonEnable) cm.SceneFadeOut(Begin);
        else StartRoutine(BeginCovered());

        IEnumerator BeginCovered()
        {
            yield return null; // all of the scene has begun
            Begin();
            if (this == null || !isActiveAndEnabled) yield break;
            pages.UpdateAllPages(transitMode); // the others have gone before anybody sees them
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

    /// <summary>Ends the pages of the present mode and begins those of the next. What the next one needs is downloaded before, elsewhere.</summary>
    public virtual void TransitPage(TransitMode mode)
    {
        if (LeavesForDownload(mode)) return;
        int turn = ++switches;
        pages.EndAllPages(_transitMode);
        pages.StartAllPages(mode);
        if (turn != switches) return; // a page that began has led on to another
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

    /// <summary>The scene has an answer of its own to the back key, or none at the moment.</summary>
    public virtual bool TakesBackKey() => false;

    /// <summary>A unit was carried to another place of its team. False leaves everybody where he was.</summary>
    public virtual bool ChangePlaces(UnitIconBase unit, UnitIconBase place) => false;

    public bool IsAllPageIn() => pages.IsAllPageIn();

    public virtual void OnClickBackButton() => um.OnClickBackButton();
}

[Offered]
public partial class ManagerPageBase
{
    /// <summary>The last mode that wasn't only for the time of a call.</summary>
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
