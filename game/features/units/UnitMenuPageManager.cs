using System.Collections;
using static TransitMode;

/// <summary>The menu of everything that can be done with units.</summary>
public partial class UnitMenuPageManager : ManagerPageBase
{
    public Transform rootPageUnitMenuTop;
    public InfiniteScrollList list;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneUnitMenu);
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(new PageUnitMenuTop(this, rootPageUnitMenuTop));
        OpenScene(UnitMenu_Top);
    }

    private sealed class PageUnitMenuTop(UnitMenuPageManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == UnitMenu_Top;

        public override void Start()
        {
            base.Start();
            ed.battleMode = GameConfig.BattleMode.Normal;
            ed.SetMissionPlayMode(ExternalData.MissionPlayMode.None);
            UIManager.instance.ResetUnitMenuScroll = InitializeScroll;
            InitializeScroll();
        }

        public override void End()
        {
            base.End();
            UIManager.instance.ResetUnitMenuScroll = null;
        }

        private void InitializeScroll()
        {
            if (manager != null) manager.list.Initialize(ed.playerParamInfo.getUnitMenuDataList, UIManager.UnitMenu);
        }
    }
}

public sealed class UnitMenuListItem : InfiniteScrollListItem
{
    protected override MenuEntry[] entries => UIManager.UnitMenu;

    protected override void ShowCampaigns()
    {
        base.ShowCampaigns();
        Get<UISprite>().color = entry.color;
    }

    public void OnClickSelectUnitMenu() => UIManager.instance.OnClickSelectUnitMenu(menuId);
}
