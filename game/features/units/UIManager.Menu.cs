using System.Text;
using Net;
using static SceneList;
using static TransitMode;

/// <summary>The unit menu, and selling units.</summary>
public partial class UIManager
{
    private const int Rare = 3;

    /// <summary>The colour of the entry for units that currently have a bonus.</summary>
    private static readonly Color BonusColor = new(0.93f, 0.86f, 1);

    public static readonly MenuEntry[] UnitMenu =
    [
        new((int)UnitMenuType.Location, static () => sm.Go(Location_Top)),
        new((int)UnitMenuType.Mix, static () => sm.Go(Unit_MixSelect))
        {
            isThere = static () => Scenes.Exists(nameof(SceneMix)),
            campaigns = CampaignUIManager.CampaignType.Growth,
        },
        new((int)UnitMenuType.Evolve, static () => sm.Go(Unit_EvolveSelect)) { isThere = static () => Scenes.Exists(nameof(SceneEvolve)) },
        new((int)UnitMenuType.ExceedLimit, static () => sm.Go(Unit_ExceedLimitSelect)) { isThere = static () => Scenes.Exists(nameof(SceneEvolve)) },
        new((int)UnitMenuType.Sell, static () => sm.Go(Unit_SellAddMulti)),
        new((int)UnitMenuType.UnitList, static () => sm.Go(Unit_Top)) { news = static () => ed.getNewCharaCount },
        new((int)UnitMenuType.Album, static () => sm.Go(Unit_Album_Top)),
        new((int)UnitMenuType.Material, static () => sm.Go(Unit_Material)),
        new((int)UnitMenuType.TokkouChara, static () => instance.LoadTokkouStageBanner(instance.ReopenTokkouCharaListWithStage))
        {
            isThere = static () => ShownBonusUnits.Any(), color = BonusColor,
        },
    ];

    public void OnClickSelectUnitMenu(int menuId)
    {
        ed.ClearAllSelectCharaData();
        ed.ClearSelectCharaData();
        Play(SE_Type.SE_SELECT);
        MenuEntry.Of(UnitMenu, menuId)?.enter();
    }

    /// <summary>Sells the selected units. Asks first if there are rare ones among them.</summary>
    public void OnClickSellAddMultiCommit() => MixPageManager.AskForTower(() =>
    {
        var rare = ed.GetSelectRareMaterials(Rare);
        if (rare.Count == 0) ShowSellConfirmDialog();
        else ShowRareConfirmDialog(rare);
    });

    private void ShowRareConfirmDialog(List<CharaMaterialData> rare) =>
        cm.pageManager.pageMixRareConfirm.Open(rare, ed.GetLanguageData("common_name_248"), ed.GetLanguageData("system_790", Rare), close =>
        {
            close();
            ShowSellConfirmDialog();
        }, static close => close());

    private void ShowSellConfirmDialog()
    {
        ulong[] charas = [.. ed.selectCharaNoList];
        var materials = ed.selectMaterialNoList;
        cm.pageManager.pageCharaListConfirm.Open(ed.selectMaterialCharaList, ed.GetLanguageData("system_817"), ed.GetLanguageData("system_818"), close =>
        {
            close();
            uint coins = ed.getPlayerCoin + ed.getSellCoin;
            nm.Sale(charas, materials, ed.getSellCoin, answer =>
            {
                if (!NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code)) return;
                ed.ClearAllSelectCharaData();
                if (ed.getPlayerCoin < coins) TellOfFullPurse(GoOn);
                else GoOn();
            });
        }, static close => close());

        static void GoOn() => sm.Go(Unit_SellAddMulti);
    }

    private static void TellOfFullPurse(Action next)
    {
        var text = new StringBuilder();
        ed.SetPresentStringLimit(text, GameConfig.PresentItemType.Coin, 0);
        cm.OpenNotice($"{text}".Trim(), next);
    }
}
