using System.Collections;
using static TransitMode;
using static UIManager;

/// <summary>The menu of everything that can be done with friends.</summary>
public partial class FriendMenuPageManager : ManagerPageBase
{
    public Transform rootPageFriendMenuTop;
    public InfiniteScrollList list;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneFriendMenu);
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(new PageFriendMenuTop(this, rootPageFriendMenuTop));
        OpenScene(Friend_Menu_Top);
    }

    private sealed class PageFriendMenuTop(FriendMenuPageManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == Friend_Menu_Top;

        public override void Start()
        {
            base.Start();
            ed.SetMissionPlayMode(ExternalData.MissionPlayMode.None);
            manager.list.Initialize(ed.playerParamInfo.getFriendMenuDataList, UIManager.FriendMenu);
        }

        public override void Update()
        {
            base.Update();
            if (isOn) nm.LookForVisitors(ShowVisitors);
        }

        private void ShowVisitors()
        {
            cm.FooterIconRequestCount();
            if (isOn) manager.list.UpdateListState();
        }
    }
}

public sealed class FriendMenuListItem : InfiniteScrollListItem
{
    protected override MenuEntry[] entries => UIManager.FriendMenu;

    public void OnClickSelectFriendMenu() => UIManager.instance.OnClickSelectFriendMenu((FriendMenuType)menuId);
}
