using Net;
using static TransitMode;

/// <summary>Shows the sheets of special login bonuses, one after another. The caller that opens a sheet has to close it.</summary>
public partial class CommonPageManager
{
    [Serializable]
    public class DataPageSpecialLoginBonusWindow
    {
        public SpecialLoginBonusManager manager;
    }

    public Transform rootPageSpecialLoginBonusWindow;
    public DataPageSpecialLoginBonusWindow dataPageSpecialLoginBonusWindow = new();

    public PageSpecialLoginBonusWindow pageSpecialLoginBonusWindow { get; private set; }

    private void AddSpecialLoginBonusPage() => pages.AddPage(pageSpecialLoginBonusWindow = new(this, rootPageSpecialLoginBonusWindow));

    public sealed class PageSpecialLoginBonusWindow(CommonPageManager manager, Transform root) : PageBase(manager, root)
    {
        private Action fill;

        /// <param name="close">Called by the button and the back key.</param>
        public void Open(Texture texture, ushort loginCount, PresentLoginCountData presentLoginCount,
            List<PresentLoginCountDetailData> presentLoginCountDetail, Action close)
        {
            Action once = () =>
            {
                if (manager.transitMode == Common_SpecialLoginBonusWindow) close();
            };
            fill = () => manager.dataPageSpecialLoginBonusWindow.manager.SetAllSpecialLogingBonusData(texture, loginCount,
                presentLoginCount, presentLoginCountDetail, once);
            backKey = _ => once();
            manager.TransitPage(Common_SpecialLoginBonusWindow);
        }

        public void Close() => manager.TransitPage(Common_In);

        public override bool isOnTransitMode(TransitMode mode) => mode == Common_SpecialLoginBonusWindow;

        public override void Start()
        {
            base.Start();
            fill();
            Play(SE_Type.SE_SPACIAL_REWARD);
            manager.dataPageCommon.SystemColliderEnable(true);
        }

        public override void End()
        {
            base.End();
            manager.dataPageCommon.SystemColliderEnable(false);
        }
    }
}

public partial class CommonManager
{
    public void OpenSpecialLoginBonusWindow(Texture texture, ushort loginCount, PresentLoginCountData presentLoginCount, List<PresentLoginCountDetailData> presentLoginCountDetail, Action close) =>
        pageManager.pageSpecialLoginBonusWindow.Open(texture, loginCount, presentLoginCount, presentLoginCountDetail, close);
}
