using Net;
using static SceneList;
using static TransitMode;

/// <summary>The menu of units, and parting with some of them.</summary>
public partial class UIManager
{
    private const int Rare = 3;

    private static TransitMode? WayOf(int menuId) => menuId switch
    {
        0 => Location_Top,
        1 when Scenes.Exists(nameof(SceneMix)) => Unit_MixSelect,
        2 when Scenes.Exists(nameof(SceneEvolve)) => Unit_EvolveSelect,
        3 when Scenes.Exists(nameof(SceneEvolve)) => Unit_ExceedLimitSelect,
        4 => Unit_SellAddMulti,
        5 => Unit_Top,
        6 => Unit_Album_Top,
        7 => Unit_Material,
        _ => null,
    };

    public static bool IsUnitMenuThere(int menuId) => menuId == (int)UnitMenuType.TokkouChara ? ShownBonusUnits.Any() : WayOf(menuId) != null;

    public void OnClickSelectUnitMenu(int menuId)
    {
        ed.ClearAllSelectCharaData();
        ed.ClearSelectCharaData();
        Play(SE_Type.SE_SELECT);
        if (menuId == (int)UnitMenuType.TokkouChara) LoadTokkouStageBanner(ReopenTokkouCharaListWithStage);
        else if (WayOf(menuId) is { } way) sm.Go(way);
    }

    /// <summary>Rare ones are asked about first.</summary>
    public void OnClickSellAddMultiCommit()
    {
        var rare = ed.GetSelectRareMaterials(Rare);
        if (rare.Count == 0) ShowSellConfirmDialog();
        else cm.pageManager.pageMixRareConfirm.Open(rare, ed.GetLanguageData("common_name_248"), string.Format(ed.GetLanguageData("system_790"), Rare), close =>
        {
            close();
            ShowSellConfirmDialog();
        }, static close => close());
    }

    private void ShowSellConfirmDialog()
    {
        ulong[] charas = [.. ed.selectCharaNoList];
        var materials = ed.selectMaterialNoList;
        cm.pageManager.pageCharaListConfirm.Open(ed.selectMaterialCharaList, ed.GetLanguageData("system_817"), ed.GetLanguageData("system_818"), close =>
        {
            close();
            nm.Sale(charas, materials, ed.getSellCoin, answer =>
            {
                if (!NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code)) return;
                ed.ClearAllSelectCharaData();
                sm.Go(Unit_SellAddMulti);
            });
        }, static close => close());
    }
}
