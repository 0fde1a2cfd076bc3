public partial class UIManager
{
    /// <summary>A friend battle of the league is being arranged, as its host or as its guest.</summary>
    public FrienfBattleMatchingMode friendBattleMatchingMode { get; set; }

    public static string GetRareStarSpriteName(int type2) => type2 switch
    {
        1 => GameConfig.RareIconNameGlimmax,
        2 => GameConfig.RareIconNameLegend,
        _ => GameConfig.RareIconNameEnable,
    };

    /// <summary>No room for another scout: a window offers what can be done about it, and whoever asks stays where he is.</summary>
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
