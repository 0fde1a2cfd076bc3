using System.Collections;
using static TransitMode;

/// <summary>A page's heading, with its back and its help button.</summary>
public partial class SystemTextPageManager : ManagerPageBase
{
    public Transform rootPageTop, rootPageHeader, rootPageFooter, rootPageNone;
    public SceneLabelContents labelContents;

    /// <summary>Where the help button leads.</summary>
    public TransitParam helpTransitParam = new();

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParent();
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitialize) yield return null;
        pages.AddPage(new PageTop(this, rootPageTop));
        pages.AddPage(new PageHeader(this, rootPageHeader));
        pages.AddPage(new PageFooter(this, rootPageFooter));
        pages.AddPage(new PageNone(this, rootPageNone));
        TransitPage(SystemText_None);
        isReady = true;
        OpenHeader(); // a page may have begun before
    }

    /// <summary>Shows the heading of the page that was asked for.</summary>
    public void OpenHeader()
    {
        if (!isReady) return;
        if (GetLabelContentsData((TransitMode)ed.transitParamTo) is not { } heading)
        {
            TransitPage(Transit_NONE); // the page that was left may have shown its own once more
            return;
        }
        if (heading.isChange && transitMode == Transit_NONE) labelContents.ResetLabelText();
        labelContents.helpButton.sceneObject.SetActive(HelpButtonState != 0);
        if (heading.isEmpty) TransitPage(Transit_NONE);
        else if (labelContents.IsChangeHeaderText(heading)) TransitPage(SystemText_Header);
    }

    /// <summary>The next page has another heading: this one leaves first.</summary>
    public bool IsCloseHeader(TransitMode mode)
    {
        var heading = GetLabelContentsData(mode);
        if (heading != null && !labelContents.IsChangeHeaderText(heading)) return false;
        TransitPage(Transit_NONE);
        return heading != null;
    }

    /// <summary>What the help button of the page opens; it is chosen by asking.</summary>
    public int HelpButtonState
    {
        get
        {
            if (GetLabelContentsData((TransitMode)ed.transitParamTo) is not { } heading) return 0;
            helpTransitParam = heading.transitParamHelp.transitParam;
            ed.SetSelectHelpPage(heading.transitParamHelp);
            return heading.transitParamHelp.helpButton_state;
        }
    }

    public SceneLabelContentsAsset GetLabelContentsData(TransitMode mode) => SceneLabelContentsData.GetData(mode);

    private sealed class PageTop(SystemTextPageManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode is >= SystemText_Top and <= SystemText_Footer;
        public override void Start() { }
    }

    private sealed class PageHeader(SystemTextPageManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode is SystemText_Top or SystemText_Header;
        public override void Start() => manager.labelContents.SetSceneLabel((TransitMode)ed.transitParamTo);
    }

    private sealed class PageFooter(SystemTextPageManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode is SystemText_Top or SystemText_Footer;
        public override void Start() { }
    }

    private sealed class PageNone(SystemTextPageManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == SystemText_None;
        public override void Start() { }
    }
}

[Offered]
public partial class SystemTextPageManager
{
    public void OpenFooter() => TransitPage(transitMode switch
    {
        SystemText_Top or SystemText_Header => SystemText_Top,
        SystemText_Footer or SystemText_None => SystemText_Footer,
        _ => transitMode,
    });

    public void CloseFooter() => TransitPage(transitMode switch
    {
        SystemText_Top or SystemText_Header => SystemText_Header,
        SystemText_Footer or SystemText_None => SystemText_None,
        _ => transitMode,
    });

    public void OpenAll() => TransitPage(SystemText_Top);
    public void CloseAll() => TransitPage(SystemText_None);
}
