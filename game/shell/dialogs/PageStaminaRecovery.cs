using Net;
using ConfirmDialogType = CommonManager.ConfirmDialogType;

/// <summary>Who lacks stamina for what he has chosen can fill his bar for a jewel.</summary>
/// <param name="back">Where he stays if he doesn't.</param>
/// <param name="filled">Where he goes then.</param>
/// <param name="offer">The page that sells jewels to whoever has none; without one he is only told.</param>
public sealed class PageStaminaRecovery(ManagerPageBase manager, TransitMode own, TransitMode back, Action filled,
    TransitMode? offer = null) : PageBase(manager, null)
{
    public override bool isOnTransitMode(TransitMode mode) => mode == own;

    public override void Update()
    {
        base.Update();
        if (!isOnChanged || !isOn) return;
        if (ed.isNowTutorialPlay) NetworkManager.TellOfNewData(); // lessons cost less than a newcomer has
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
        else if (status == StatusCode.Conflict) NetworkManager.TellOfNewData(); // the jewels known here were out of date
        else NetworkManager.IsConflictResponseOk(status);
    }

    private static void Tell(ConfirmDialogType notice, Action then) => cm.OpenConfirmDialog(notice, close =>
    {
        close();
        then();
    });

    private void Return() => sm.Go(back);
}
