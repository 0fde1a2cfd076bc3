using static TransitMode;

/// <summary>The page for choosing a server, if there are several.</summary>
public partial class BootManager
{
    [Serializable]
    public class DataPageSelectServer
    {
        /// <summary>Whether the recommended server is selected, or one of the list.</summary>
        public static bool Recommended_SelectState, Other_SelectState;

        public UIButton okButtonSetting;
        public InfiniteScrollSelectServerList list;
        public UILabel AppropriateServerNameValue;
        public UISprite AppropriateServerFrameValue;

        /// <summary>The region of the recommended server.</summary>
        [NotKept] public int recommended;
    }

    public void OnClickAppropriateServer()
    {
        var page = dataPageSelectServer;
        if (page.list.max == 0) return;
        Play(SE_Type.SE_SELECT);
        ed.userInfo.region_code = page.recommended;
        (DataPageSelectServer.Recommended_SelectState, DataPageSelectServer.Other_SelectState) = (true, false);
        page.list.UpdateListState();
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
