/// <summary>The texts of a window, and its height.</summary>
public partial class CommonDialogSetting
{
    private const int maxHeight = 640, ScrollWidth = 700, ScrollHeight = 670;

    private string headerText = "", bodyText = "", yesButtonLabelText = "", noButtonLabelText = "";

    public bool useTitleBox { get; set; }

    [Offered]
    public int bodyHeight => bodyLabel.height;

    [Offered]
    public int titleHeight => headerLabel == null || headerLabel.text == "" ? 0 : window.titleBg.height;

    protected static ExternalData ed => ExternalData.instance;

    protected virtual string GetLanguageDataCommonButtonYes() => ed.GetLanguageData("ui_other_0053");
    protected virtual string GetLanguageDataCommonButtonNo() => ed.GetLanguageData("ui_other_0052");
    protected virtual string GetLanguageDataCommonButtonOK() => ed.GetLanguageData("common_name_372");

    /// <summary>Sets the texts of a window with two buttons. Their default texts are yes and no.</summary>
    public void SetState(string headerText, string bodyText, string yesText, string noText, Action<Action> yesCallback, Action<Action> noCallback,
        bool useTitleBox)
    {
        (this.headerText, this.bodyText, this.useTitleBox) = (headerText ?? "", bodyText ?? "", useTitleBox);
        yesButtonLabelText = string.IsNullOrEmpty(yesText) ? GetLanguageDataCommonButtonYes() : yesText;
        noButtonLabelText = string.IsNullOrEmpty(noText) ? GetLanguageDataCommonButtonNo() : noText;
        (this.yesCallback, this.noCallback) = (yesCallback, noCallback);
    }

    /// <summary>Sets the texts of a window with one button.</summary>
    public void SetState(string headerText, string bodyText, string yesText, Action<Action> yesCallback, bool useTitleBox)
    {
        string text = string.IsNullOrEmpty(yesText) ? GetLanguageDataCommonButtonOK() : yesText;
        SetState(headerText, bodyText, text, null, yesCallback, null, useTitleBox);
    }

    /// <summary>Shows the texts and adjusts the layout.</summary>
    public virtual void UpdateUI()
    {
        if (window == null) return;
        WriteTitle();
        bodyLabel.overflow = LabelOverflow.ResizeHeight;
        bodyLabel.text = "[000000]" + bodyText;
        if (yesButtonSetting != null) yesButtonSetting.SetLabelText(yesButtonLabelText);
        if (noButtonSetting != null) noButtonSetting.SetLabelText(noButtonLabelText);
        if (type == WindowType.Scroll) LayScrollOut();
        else if (isAutoWindowSize) FitToBody();
    }

    private void WriteTitle()
    {
        var box = window is CommonWindowBase framed ? framed.titleBox : null;
        bool isOutside = useTitleBox && box != null;
        if (box != null) box.SetActive(isOutside && headerText != "");
        if (isOutside && headerText != "") box.GetBelow<UILabel>().text = headerText;
        headerLabel.text = isOutside ? "" : headerText;
        window.titleBg.sceneObject.SetActive(headerLabel.text != "");
    }

    /// <summary>Adjusts the window's height to its text. If the text is too high for the screen, it is shrunk.</summary>
    private void FitToBody()
    {
        if (bodyLabel.height > maxHeight)
        {
            bodyLabel.overflow = LabelOverflow.ShrinkContent;
            bodyLabel.height = maxHeight;
        }
        int untitled = headerLabel.text == "" ? headerLabel.fontSize : 0;
        int height = originalHeight - untitled + bodyLabel.height - bodyLabel.fontSize - bodyLabel.spacingY;
        windowBg.height = originalBg.height = height;
        var at = bodyLabel.transform.localPosition;
        bodyLabel.transform.localPosition = at with { y = originalBodyY + untitled + (height - originalHeight) / 2 };
    }

    private void LayScrollOut()
    {
        windowBg.SetSize(ScrollWidth, ScrollHeight);
        originalBg.SetSize(ScrollWidth, ScrollHeight);
        var view = window.GetBelow<UIScrollView>();
        if (view == null) return;
        view.ResetPosition();
        var touched = bodyLabel.GetBelow<BoxCollider>();
        if (touched != null) touched.enabled = bodyLabel.height > view.panel.clipSize.y;
    }
}
