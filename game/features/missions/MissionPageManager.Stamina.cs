using Net;
using static TransitMode;
using ConfirmDialogType = CommonManager.ConfirmDialogType;

/// <summary>Who lacks stamina for the chosen mission can fill his bar for a jewel.</summary>
public partial class MissionPageManager
{
    private sealed class PageMissionStaminaRecovery(MissionPageManager manager) : PageBase(manager, null)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == Mission_StaminaRecovery;

        public override void Update()
        {
            base.Update();
            if (!isOnChanged || !isOn) return;
            if (ed.getPlayerJewel == 0) Tell(ConfirmDialogType.StaminaLow);
            else cm.OpenCustumDialog(CommonManager.CommonDialogType.StaminaRecoveryConfirm, static close =>
            {
                close();
                nm.Stamina(Answer);
            }, Return);
        }

        private static void Answer(CommonData answer)
        {
            var status = (StatusCode)answer.status_code;
            if (status == StatusCode.OK) Tell(ConfirmDialogType.StaminaRecoveryComplete);
            else if (status == StatusCode.FullStamina) Tell(ConfirmDialogType.StaminaRecoveryFull);
            else NetworkManager.IsConflictResponseOk(status);
        }

        private static void Tell(ConfirmDialogType notice) => cm.OpenConfirmDialog(notice, Return);

        private static void Return(Action close)
        {
            close();
            sm.TransitTo(Mission_PlayMode, null);
        }
    }
}
