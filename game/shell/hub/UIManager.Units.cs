public partial class UIManager
{
    /// <summary>The player's role while a friend battle in the league is being arranged.</summary>
    public FrienfBattleMatchingMode friendBattleMatchingMode { get; set; }

    public static string GetRareStarSpriteName(int type2) => type2 switch
    {
        1 => GameConfig.RareIconNameGlimmax,
        2 => GameConfig.RareIconNameLegend,
        _ => GameConfig.RareIconNameEnable,
    };

    /// <summary>
    /// Returns whether there is no room for another unit. If so, a window offers what the player can do about it, and the current page should stay open.
    /// </summary>
    public bool CheckCharaListFull(Action continuation)
    {
        if (ed.getCharaListMax > ed.getPlayerCharaCount) return false;
        if (CommonManager.isInstance)
        {
            ed.SetGashaOtherDialogFlag(true);
            cm.OpenCharaListFullDialog(() => sm.Go(TransitMode.Unit_SellAddMulti), () => sm.Go(TransitMode.Shop_UnitListExtend),
                () => sm.Go(TransitMode.Unit_MixSelect), static () =>
                {
                    ed.SetGashaOtherDialogFlag(false);
                    cm.CloseDialog();
                });
        }
        ed.ClearAllSelectCharaData();
        continuation?.Invoke();
        return true;
    }
}
