using Net;
using ConfirmDialogType = CommonManager.ConfirmDialogType;

/// <summary>Who lacks stamina for what he has chosen can fill his bar for a jewel.</summary>
/// <param name="back">Where he stays if he doesn't.</param>
/// <param name="filled">Where he goes then.</param>
public sealed class PageStaminaRecovery(ManagerPageBase manager, TransitMode own, TransitMode back, Action filled) : PageBase(manager, null)
{
    public override bool isOnTransitMode(TransitMode mode) => mode == own;

    public override void Update()
    {
        base.Update();
        if (!isOnChanged || !isOn) return;
        if (ed.getPlayerJewel == 0) Tell(ConfirmDialogType.StaminaLow, Return);
        else cm.OpenCustumDialog(CommonManager.CommonDialogType.StaminaRecoveryConfirm, close =>
        {
            close();
            NetworkManager.instance.Stamina(Answer);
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
        else NetworkManager.IsConflictResponseOk(status);
    }

    private static void Tell(ConfirmDialogType notice, Action then) => cm.OpenConfirmDialog(notice, close =>
    {
        close();
        then();
    });

    private void Return() => sm.TransitTo(back, null);
}
