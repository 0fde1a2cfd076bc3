using static TransitMode;

/// <summary>A window with one button, for whatever other screens want to show in it.</summary>
public partial class CommonPageManager
{
    [Serializable]
    public class DataPageNested1Window : CommonDialogSetting
    {
        /// <summary>Where the content goes.</summary>
        public Transform centerAnchor;
    }

    /// <summary>What lies on the fields of a mission.</summary>
    public GimmickSymbolManager fieldsWindow;

    public Transform rootPageNested1Window;
    public DataPageNested1Window dataPageNested1Window = new();

    public PageNestedWindow pageNested1Window { get; private set; }

    /// <summary>What it shows lasts until it closes.</summary>
    public sealed class PageNestedWindow(CommonPageManager manager, Transform root, TransitMode own, DataPageNested1Window window)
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

        /// <summary>Who has just been met or has grown is left by his own button: the lower bar stays as it was.</summary>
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

    /// <summary>Shows a copy of something in a window of its own, and hands it over to be filled.</summary>
    /// <param name="closed">Hears when the player has closed it.</param>
    public T OpenNested1Window<T>(T content, int width, int height, string title, Action closed = null, string button = "common_name_449") where T : Component =>
        pageManager.pageNested1Window.Open(content, width, height, ed.GetLanguageData(title), button, closed);
}
