using static TransitMode;

/// <summary>The choice of a server, where there are several.</summary>
public partial class BootManager
{
    [Serializable]
    public class DataPageSelectServer
    {
        /// <summary>Which of the two holds the choice: the recommended server, or the list of the others.</summary>
        public static bool Recommended_SelectState, Other_SelectState;

        public UIButton okButtonSetting;
        public InfiniteScrollSelectServerList list;
        public UILabel AppropriateServerNameValue;
        public UISprite AppropriateServerFrameValue;

        /// <summary>The region on the button.</summary>
        [NotKept] public int recommended;
    }

    public void OnClickAppropriateServer()
    {
        var page = dataPageSelectServer;
        if (page.list.max == 0) return;
        Play(SE_Type.SE_SELECT);
        ed.userInfo.region_code = page.recommended;
        (DataPageSelectServer.Recommended_SelectState, DataPageSelectServer.Other_SelectState) = (true, false);
        page.list.Refresh();
    }

    public sealed class PageSelectServer : PageBase
    {
        public PageSelectServer(BootManager mpb, Transform root) : base(mpb, root)
        {
            (DataPageSelectServer.Recommended_SelectState, DataPageSelectServer.Other_SelectState) = (true, false);
            var page = mpb.dataPageSelectServer;
            page.recommended = ed.userInfo.region_code;
            page.AppropriateServerNameValue.text = ed.getPlayerRegionData?.regionName;
            page.okButtonSetting.isEnabled = true;
        }

        public override bool isOnTransitMode(TransitMode mode) => mode == Boot_SelectServer;

        public override void Start()
        {
            base.Start();
            bm.dataPageSelectServer.list.Initialize(ExternalData.rm.GetRegionAssetNoPickUpList(bm.dataPageSelectServer.recommended));
        }

        public override void Update()
        {
            base.Update();
            bm.dataPageSelectServer.AppropriateServerFrameValue.enabled = DataPageSelectServer.Recommended_SelectState;
        }
    }
}
