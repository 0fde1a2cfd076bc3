using Net;
using static GameConfig;
using static ExternalData;
using static TransitMode;

/// <summary>The question after a defeat: continue for a jewel, or leave?</summary>
public partial class BattlePageManager
{
    [Serializable]
    public class DataPageBattleContinue
    {
        public UILabel continueBodyLabel;
    }

    public DataPageBattleContinue dataPageBattleContinue = new(), dataPageBattleContinueConfirm = new(), dataPageBattleContinueConfirm_Rookie = new();

    private const int ContinueCost = 1;

    private Action yesCallback, noCallback;
    /// <summary>Whether a jewel is being paid. This prevents a second payment.</summary>
    private bool isPaying;

    private static bool isGuest => ed.battleMode == BattleMode.Multi && ed.GetMissionPlayMode() != MissionPlayMode.MultiHost;

    public bool IsValidContinue => !MissionEnum.CheckRule(ed.userInfo.selectMissionData, MissionEnum.Rule.NoContinue);

    /// <summary>Whether the battle is lost and the player is a guest, who can only wait for the host's decision or leave.</summary>
    private static bool isHostDeciding =>
        battle != null && battle.IsGameOver && battle.container.helpMessage.messageType == BattleHelpMessage.MessageType.HostDecides;

    /// <summary>Called when the battle is lost and the defeat has been shown.</summary>
    public void ContinueBattle()
    {
        var connecter = battle.connecter;
        if (isGuest && IsValidContinue && battle.battleMode == BattleMode.Multi)
            battle.container.helpMessage.ViewMessage(BattleHelpMessage.MessageType.HostDecides);
        else if (IsValidContinue && !isGuest && ed.battleMode is BattleMode.Normal or BattleMode.Multi) OpenContinueDialog(connecter.SendContinue, null);
        else connecter.SendGameOver();
    }

    public void OpenContinueDialog(Action _yesCallback, Action _noCallback) => Ask(Battle_ContinueConfirm, _yesCallback, _noCallback);

    [Offered]
    public void OpenContinueDialog_RookieConflict(Action _yesCallback) => Ask(Battle_Continue_RookieConflict, _yesCallback, noCallback);

    private void Ask(TransitMode question, Action yes, Action no)
    {
        (yesCallback, noCallback) = (yes, no);
        if (CommonManager.isInstance) cm.CloseDialog();
        battle.SetGamePause(true);
        sm.Go(question);
    }

    // ---- answers ------------------------------------------------------------------------------------------------

    public void OnClickContineConfirmYes() => sm.Go(Battle_Continue);

    public void OnClickContineConfirmNo() => Refuse(Battle_GiveUpConfirm);

    public void OnClickContineNo() => Refuse(Battle_GiveUp);

    private void Refuse(TransitMode next)
    {
        Play(SE_Type.SE_CANCEL_AUDIO);
        noCallback?.Invoke();
        sm.Go(next);
    }

    public void OnClickContineYes()
    {
        if (ed.getPlayerJewel >= ContinueCost) ConnectContinue(ed.userInfo.hash, ed.battleMode == BattleMode.Normal ? 1u : 2);
        else um.CheckJewellPurchaseDialog(static () => sm.Go(Battle_Continue));
    }

    [Offered]
    public void OnClickCloseJewelPurchaseWindow()
    {
        Play(SE_Type.SE_CANCEL_AUDIO);
        battle.SetGamePause(true);
        sm.Go(Battle_ContinueConfirm);
    }

    public void ConnectContinue(string _hash, uint _mode)
    {
        if (isPaying) return;
        isPaying = true;
        nm.Continue(_hash, _mode, answer =>
        {
            isPaying = false;
            if (answer.status_code == (int)StatusCode.OK) GoOn();
            else cm.OpenCommonDialog(CommonManager.CommonDialogType.NetworkConnectError, close =>
            {
                close();
                ConnectContinue(_hash, _mode);
            }, close =>
            {
                close();
                sm.Go(Boot_Top);
            });
        });
    }

    private void GoOn()
    {
        yesCallback?.Invoke();
        battle.SetGamePause(false);
        sm.Go(Battle_Main);
    }

    // ---- pages --------------------------------------------------------------------------------------------------

    /// <summary>A question that contains its price.</summary>
    private sealed class PageBattleContinue(BattlePageManager manager, Transform root, TransitMode own, string question, DataPageBattleContinue data)
        : PageWindow(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == own;

        public override void Start()
        {
            base.Start();
            data.continueBodyLabel.text = ed.GetLanguageData(question, ContinueCost, ed.getPlayerJewel);
        }
    }
}
