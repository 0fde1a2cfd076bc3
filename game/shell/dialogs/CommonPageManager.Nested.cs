using static TransitMode;

/// <summary>A window with one button, in which other screens can show their content.</summary>
public partial class CommonPageManager
{
    [Serializable]
    public class DataPageNested1Window : CommonDialogSetting
    {
        /// <summary>The parent of the content.</summary>
        public Transform centerAnchor;
    }

    /// <summary>Shows the field effects of a mission.</summary>
    public GimmickSymbolManager fieldsWindow;

    public Transform rootPageNested1Window;
    public DataPageNested1Window dataPageNested1Window = new();

    public PageNested1Window pageNested1Window { get; private set; }

    /// <summary>The content is destroyed when the window closes.</summary>
    public sealed class PageNested1Window(CommonPageManager manager, Transform root, TransitMode own, DataPageNested1Window window)
        : DialogPage(manager, root, own, window)
    {
        private readonly Transform anchor = window.centerAnchor;

        public T Open<T>(T content, int width, int height, string title, string button, Action closed) where T : Component
        {
            dialog.windowBg.SetSize(width, height);
            dialog.SetState(title, "", ed.GetLanguageData(button), FreeBackKey(close =>
            {
                close();
                closed?.Invoke();
            }), false);
            Open(isScroll: false, closesPage: false);
            return content.Copy(anchor);
        }

        /// <summary>After a unit was received or has grown, its page can only be left by its own button, so the footer stays as it was.</summary>
        protected override void Unlock()
        {
            if ((TransitMode)ed.transitParamTo is >= UnitDetail_Status_GetFirst and <= UnitDetail_Status_RevertEvolve)
                manager.dataPageCommon.SystemColliderEnableDetailStatus(false);
            else base.Unlock();
        }

        public override void End()
        {
            base.End();
            foreach (var content in anchor) Component.Destroy(content.sceneObject);
        }
    }
}

public partial class CommonManager
{
    public void MapGimmickOpen(uint missionId) => OpenNested1Window(pageManager.fieldsWindow, 700, 760, "common_name_565").InitGimmickData(missionId);

    /// <summary>Opens a window with a copy of the content, and returns the copy, so that the caller can fill it.</summary>
    /// <param name="closed">Called when the player has closed the window.</param>
    public T OpenNested1Window<T>(T content, int width, int height, string title, Action closed = null, string button = "common_name_449") where T : Component =>
        pageManager.pageNested1Window.Open(content, width, height, ed.GetLanguageData(title), button, closed);
}
