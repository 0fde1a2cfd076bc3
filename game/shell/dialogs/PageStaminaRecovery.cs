using Net;
using ConfirmDialogType = CommonManager.ConfirmDialogType;

/// <summary>Offers to refill the stamina for a jewel if it doesn't suffice for the player's choice.</summary>
/// <param name="back">The page that opens if the player declines.</param>
/// <param name="filled">Called when the stamina has been refilled.</param>
/// <param name="offer">The page that sells jewels to players who have none. If null, they only see a notice.</param>
public sealed class PageStaminaRecovery(ManagerPageBase manager, TransitMode own, TransitMode back, Action filled,
    TransitMode? offer = null) : PageBase(manager, null)
{
    public override bool isOnTransitMode(TransitMode mode) => mode == own;

    public override void Update()
    {
        base.Update();
        if (!isOnChanged || !isOn) return;
        if (ed.isNowTutorialPlay) NetworkManager.TellOfNewData(); // lessons cost less stamina than new players have, so the data must be outdated
        else Ask();
    }

    private void Ask()
    {
        if (ed.getPlayerJewel == 0 && offer == null) Tell(ConfirmDialogType.StaminaLow, Return);
        else cm.OpenCustumDialog(CommonManager.CommonDialogType.StaminaRecoveryConfirm, close =>
        {
            close();
            if (ed.getPlayerJewel == 0) sm.Go(offer.Value);
            else NetworkManager.instance.Stamina(Answer);
        }, close =>
        {
            close();
            Return();
        });
    }

    private void Answer(CommonData answer)
    {
        var status = (StatusCode)answer.status_code;
        if (status == StatusCode.OK) Tell(ConfirmDialogType.StaminaRecoveryComplete, filled);
        else if (status == StatusCode.FullStamina) Tell(ConfirmDialogType.StaminaRecoveryFull, Return);
        else if (status == StatusCode.Conflict) NetworkManager.TellOfNewData(); // the number of jewels was outdated
        else NetworkManager.IsConflictResponseOk(status);
    }

    private static void Tell(ConfirmDialogType notice, Action then) => cm.OpenConfirmDialog(notice, close =>
    {
        close();
        then();
    });

    private void Return() => sm.Go(back);
}
