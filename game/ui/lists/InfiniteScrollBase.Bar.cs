/// <summary>The window with its scroll bar, and the animation of new rows.</summary>
public partial class InfiniteScrollBase
{
    /// <summary>If none is set, the list has no bar.</summary>
    [Optional] public SceneObject scrollBar;
    /// <summary>The panel that clips the list. If none is set, the closest one above the table is used.</summary>
    [Optional("the one above the table")] public UIPanel scrollPanel;
    [Optional] public PageMenuSlideIn slideIn;

    private SceneObject scrollBarObj;

    public UIPanel Panel { get; set; }
    public InfiniteScrollBar ScrollBarClass { get; set; }
    [Offered]
    public bool isSlideCntents => slideIn != null;

    public Vector2 GetPanelSize() => Panel.clipSize;

    /// <summary>Measures the window. If the list is longer, a bar is created, which appears after the rows have moved in.</summary>
    public virtual void CreateScrollBar()
    {
        FindPanel();
        DestroyScrollBar();
        if (scrollBar == null || table.totalHeight <= table.windowHeight) return;
        var (size, center) = (GetPanelSize(), Panel.clipArea.center);
        scrollBarObj = scrollBar.Copy(Panel.transform);
        scrollBarObj.transform.localPosition = new Vector3(size.x / 2 + center.x - 10, size.y / 2 + center.y);
        ScrollBarClass = scrollBarObj.Get<InfiniteScrollBar>();
        if (ScrollBarClass == null) return;
        ScrollBarClass.Initalize(table, size.y);
        scrollBarObj.SetActive(false);
    }

    /// <summary>Sets whether the list keeps its width in wide windows.</summary>
    [Offered]
    public void SetUniversalClippingPanelMode(UniversalClippingPanel.Mode mode)
    {
        FindPanel(); // the list may not have any records yet
        if (Panel.Get<UniversalClippingPanel>() is var wide && wide != null) wide.ChangeMode(mode);
    }

    protected void FindPanel()
    {
        if (Panel == null) Panel = scrollPanel != null ? scrollPanel : table.GetAbove<UIPanel>();
        table.windowHeight = Panel.clipSize.y;
    }

    public void DestroyScrollBar()
    {
        if (scrollBarObj != null) Destroy(scrollBarObj);
        (scrollBarObj, ScrollBarClass) = (null, null);
    }

    private void ShowScrollBar()
    {
        if (scrollBarObj != null && !scrollBarObj.isActiveSelf && (slideIn == null || slideIn.isEndState)) scrollBarObj.SetActive(true);
    }

    /// <summary>Moves new rows in, even if others are still moving. In a list that isn't visible, they are in place at once.</summary>
    public void SetSliderContents()
    {
        if (slideIn != null && isActiveAndEnabled) slideIn.Initialize();
    }

    public void ResetSlideInPosition()
    {
        if (slideIn != null && isActiveAndEnabled) slideIn.ResetPosition();
    }
}
