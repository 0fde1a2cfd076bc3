using static CommonManager;
using static NetworkManager;
using static TransitMode;

/// <summary>Restores stamina for missions, or energy for the arena. Both cost a jewel.</summary>
public partial class ShopPageManager
{
    private const int StaminaPrice = 1;

    private sealed class PageRecoverStamina(ShopPageManager manager) : PlainPage(manager, null, Shop_StaminaRecovery, static () =>
    {
        if (ed.getStamina >= ed.getMaxStamina)
        {
            Tell(ConfirmDialogType.StaminaRecoveryFull);
            return;
        }
        cm.OpenCommonDialog(CommonDialogType.ShopStaminaRecoveryConfirm, static _ =>
        {
            if (ed.getPlayerJewel == 0) sm.Go(Shop_StaminaRecoveryJewelError);
            else nm.Stamina(static answer =>
            {
                if (answer.status_code == (int)StatusCode.OK) Tell(ConfirmDialogType.StaminaRecoveryComplete);
                else if (answer.status_code == (int)StatusCode.FullStamina) Tell(ConfirmDialogType.StaminaRecoveryFull);
            });
        }, Leave, StaminaPrice);
    });

    private sealed class PageRecoverArenaPoint(ShopPageManager manager) : PlainPage(manager, null, Shop_RecoverArenaPoint, static () =>
    {
        if (ed.getPvPStamina >= GameConfig.PVP_STAMINA_MAX) Tell(ConfirmDialogType.PvPRecoveryFull);
        else if (!ed.isExsistOpenPvP) Tell(ConfirmDialogType.NoOpenPvP);
        else cm.OpenCommonDialog(CommonDialogType.Shop_PvPRecoveryConfirm, static close =>
        {
            close();
            // A point may have been restored in the meantime.
            if (ed.getPvPStamina >= GameConfig.PVP_STAMINA_MAX) Tell(ConfirmDialogType.PvPRecoveryFull);
            else if (ed.getPlayerJewel == 0) sm.Go(Shop_RecoverArenaPointJewelError);
            else nm.PvPEnergy(static answer =>
            {
                if (answer.status_code == (int)StatusCode.OK) Tell(ConfirmDialogType.PvPStaminaRecoveryComplete);
                else if (answer.status_code == (int)StatusCode.FullPvpEnergy) Tell(ConfirmDialogType.PvPRecoveryFull);
            });
        }, Leave);
    });

    private static void Leave(Action close)
    {
        close();
        BackToMenu();
    }
}
