using System.Collections;
using static TransitMode;

/// <summary>What can be done with units.</summary>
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
            UIManager.instance.ResetUnitMenuScroll = ShowMenu;
            ShowMenu();
        }

        public override void End()
        {
            base.End();
            UIManager.instance.ResetUnitMenuScroll = null;
        }

        private void ShowMenu()
        {
            if (manager != null) manager.list.Initialize(ed.playerParamInfo.getUnitMenuDataList.Where(static entry => UIManager.IsUnitMenuThere(entry.menuId)));
        }
    }
}

public sealed class UnitMenuListItem : InfiniteScrollListItem
{
    private const int Train = 1, AllUnits = 5, BonusUnits = 8;
    private const float Thousandth = 1000;

    /// <summary>Who is worth more just now stands out.</summary>
    private static readonly Color BonusColor = new(0.93f, 0.86f, 1);

    protected override long newCount => menuId == AllUnits ? ed.getNewCharaCount : 0;

    protected override void ShowCampaigns()
    {
        base.ShowCampaigns();
        Get<UISprite>().color = menuId == BonusUnits ? BonusColor : Color.white;
        if (menuId == Train)
            campaignController.Show(ed.GetGrowthCampaigns()
                .ToDictionary(static campaign => campaign.Key, static campaign => campaign.Value / Thousandth), GameConfig.growthCampaignUIList);
    }

    public void OnClickSelectUnitMenu() => UIManager.instance.OnClickSelectUnitMenu(menuId);
}
