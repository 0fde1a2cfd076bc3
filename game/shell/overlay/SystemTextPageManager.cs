using System.Collections;
using static TransitMode;

/// <summary>A page's heading, with its back and help buttons.</summary>
public partial class SystemTextPageManager : ManagerPageBase
{
    public Transform rootPageTop, rootPageHeader, rootPageFooter, rootPageNone;
    public SceneLabelContents labelContents;

    /// <summary>The page that opens when the help is closed. Null if the current page stays open.</summary>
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
        OpenHeader(); // a page may have started earlier
    }

    /// <summary>Shows the heading of the requested page.</summary>
    public void OpenHeader()
    {
        if (!isReady) return;
        if (GetLabelContentsData((TransitMode)ed.transitParamTo) is not { } heading)
        {
            TransitPage(Transit_NONE); // the previous page may have shown its own heading again
            return;
        }
        if (heading.isChange && transitMode == Transit_NONE) labelContents.ResetLabelText();
        labelContents.helpButton.sceneObject.SetActive(HelpButtonState != 0);
        if (heading.isEmpty) TransitPage(Transit_NONE);
        else if (labelContents.IsChangeHeaderText(heading)) TransitPage(SystemText_Header);
    }

    /// <summary>Closes the heading if the next page has a different one. Returns whether the next page has another heading.</summary>
    public bool IsCloseHeader(TransitMode mode)
    {
        var heading = GetLabelContentsData(mode);
        if (heading != null && !labelContents.IsChangeHeaderText(heading)) return false;
        TransitPage(Transit_NONE);
        return heading != null;
    }

    /// <summary>The type of help that the current page offers. Reading it also selects the article.</summary>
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
