using Net;
using static TransitMode;

/// <summary>Hosts the sheets of special login bonuses, one after another. Whoever opens one closes it.</summary>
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

        /// <param name="close">What the button and the back key do.</param>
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
