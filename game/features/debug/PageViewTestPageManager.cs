using System.Collections;
using static TransitMode;

/// <summary>Shows developers the animations with which windows open and close: <c>./play --scene ScenePageViewTest</c>.</summary>
public partial class PageViewTestPageManager : ManagerPageBase
{
    public Transform rootPageViewTestMain, rootPageUpSlideInOpenWindow, rootPageUpSlideAlphaInOpenWindow, rootPageRightSlideOpenWindow,
        rootPageRightSlideAlphaOpenWindow,
        rootPageCenterScaleOpenWindow, rootPageCenterScaleAlphaOpenWindow;

    protected override IEnumerator OnStartRoutine()
    {
        Transform[] roots =
        [
            rootPageViewTestMain, rootPageUpSlideInOpenWindow, rootPageUpSlideAlphaInOpenWindow, rootPageRightSlideOpenWindow,
            rootPageRightSlideAlphaOpenWindow,
            rootPageCenterScaleOpenWindow, rootPageCenterScaleAlphaOpenWindow,
        ];
        for (int i = 0; i < roots.Length; i++) pages.AddPage(new PlainPage(this, roots[i], PageViewTest_Main + i));
        OpenScene(PageViewTest_Main);
        yield break;
    }

    public void PagebackButton() => TransitPage(PageViewTest_Main);
    public void OnClickUpSlideInOpenWindow() => TransitPage(PageViewTest_UpIn);
    public void OnClickUpSlideAlphaInOpenWindow() => TransitPage(PageViewTest_UpAlphaIn);
    public void OnClickRightSlideInOpenWindow() => TransitPage(PageViewTest_RightIn);
    public void OnClickRightSlideAlphaInOpenWindow() => TransitPage(PageViewTest_RightAlphaIn);
    public void OnClickCenterScaleInOpenWindow() => TransitPage(PageViewTest_ScaleIn);
    public void OnClickCenterScaleAlphaInOpenWindow() => TransitPage(PageViewTest_ScaleAlphaIn);
}
