using static CommonManager;
using static TransitMode;

/// <summary>Warns before a training about gains that would be wasted, and valuable units that would be used up.</summary>
public partial class MixPageManager
{
    private const int Rare = 3;

    public void OnClickMixStartButton()
    {
        ulong unit = ed.selectCharaData.chara_no;
        agreedCost = dataPageMixTop.mixMaterialBoard.cost;
        Ask(CheckCharaLevelMax(unit), () =>
        {
            if (CheckFavoriteChara())
                Ask(CheckCharaAbilityMax(unit), () => Ask(CheckCharaPlusMax(unit), () => Ask(CheckCharaLuckMax(unit), () => AskForTower(CheckSelectRareChara))));
        });
    }

    /// <summary>Continues at once if there is nothing to ask.</summary>
    private static void Ask(CommonDialogType? question, Action next)
    {
        if (question is not { } asked) next();
        else cm.OpenCommonDialog(asked, close =>
        {
            close();
            next();
        }, static close => close());
    }

    private static CommonDialogType? CheckCharaLevelMax(ulong unit) =>
        ed.IsLevelMax(unit) ? CommonDialogType.LvMaxCharaMixConfirmation : ed.isOverExp ? CommonDialogType.LvOverCharaMixConfirmation : null;

    private static CommonDialogType? CheckCharaPlusMax(ulong unit)
    {
        ed.IsOverPlusValue(unit, out bool hp, out bool attack, out _, out bool speed);
        return (hp, attack, speed) switch
        {
            (true, true, true) => CommonDialogType.PlusMaxCharaMixConfirmation,
            (true, true, false) => CommonDialogType.HpPowerMaxCharaMixConfirmation,
            (true, false, true) => CommonDialogType.HpSpeedMaxCharaMixConfirmation,
            (false, true, true) => CommonDialogType.PowerSpeedMaxCharaMixConfirmation,
            (true, false, false) => CommonDialogType.HpMaxCharaMixConfirmation,
            (false, true, false) => CommonDialogType.PowerMaxCharaMixConfirmation,
            (false, false, true) => CommonDialogType.SpeedMaxCharaMixConfirmation,
            _ => null,
        };
    }

    private static CommonDialogType? CheckCharaAbilityMax(ulong unit) => !ed.IsOverAbilityValue(unit) ? null
        : ed.IsAbilityMax(unit) ? CommonDialogType.AbilityMaxCharaMixConfirmation : CommonDialogType.AbilityOverCharaMixConfirmation;

    private static CommonDialogType? CheckCharaLuckMax(ulong unit) =>
        !ed.IsOverLuck(unit) ? null : ed.IsLuckMax(unit) ? CommonDialogType.LuckMaxCharaMixConfirmation : CommonDialogType.LuckOverCharaMixConfirmation;

    // ---- units that would be used up ----------------------------------------------------------------------------

    /// <summary>Returns whether no favourites are selected. Otherwise they are shown to the player, since they can't be used up.</summary>
    private static bool CheckFavoriteChara()
    {
        if (ed.GetSelectFavoriteCharas().Count == 0) return true;
        sm.Go(Mix_FavoriteConfirm);
        return false;
    }

    /// <summary>Asks before a member of a tower team is used up or sold. Unlike other teams, tower teams don't lock their members.</summary>
    public static void AskForTower(Action next) => Ask(ed.hasSelectedTowerMember ? CommonDialogType.TowerMemberLeaves : null, next);

    private void CheckSelectRareChara()
    {
        if (ed.GetSelectRareMaterials(Rare).Count == 0) MixStart();
        else sm.Go(Mix_RareConfirm);
    }

    /// <summary>Opens the question that belongs to the page, also when the player returns to it from a unit's details.</summary>
    private void OpenQuestion(TransitMode page)
    {
        var (questions, title) = (cm.pageManager, ed.GetLanguageData("common_name_248"));
        if (page == Mix_RareConfirm)
            questions.pageMixRareConfirm.Open(ed.GetSelectRareMaterials(Rare), title, ed.GetLanguageData("system_791", Rare), close =>
            {
                close(); // before the connection indicator replaces it
                MixStart();
            }, Back);
        if (page != Mix_FavoriteConfirm) return;
        if (ed.GetSelectFavoriteCharas() is { Count: > 0 } favorites) questions.pageMixFavoriteConfirm.Open(favorites, title, ed.GetLanguageData("system_560"), Back);
        else sm.Go(Mix_Top); // they are no longer favourites
    }

    private static void Back(Action close)
    {
        close();
        sm.Go(Mix_Top);
    }
}
