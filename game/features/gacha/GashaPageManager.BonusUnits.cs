using static CommonManager;
using static SelectGashaData;

/// <summary>Some draws contain units that have a bonus for a limited time. When it ends, players on the page of such a draw are told at once.</summary>
public partial class GashaPageManager
{
    /// <summary>Whether the notice is due, but another dialog is open.</summary>
    private bool isWaitOpenTermDialog;

    private int beforeTarget;

    /// <summary>The second of the last check. Campaigns end on a full second, and checking them in every frame would be slow.</summary>
    private long checkedSecond;

    protected override void OnFrame()
    {
        base.OnFrame();
        CheckNowGashaListItem();
    }

    private static bool isBusy => sm.isConnectOpen || sm.isTransitMaskCollider || cm.isOpenCommonDialogOpen || ed.IsOpenOtherDialog();

    private void CheckNowGashaListItem()
    {
        if (gashaListItem.Count == 0 || !CommonManager.isInstance || cm.isOpenNetworkErrorDialogOpen || TutorialManager.instance.isTutorialPlay) return;
        if (drawList.target != beforeTarget)
        {
            (beforeTarget, checkedSecond) = (drawList.target, 0);
            if (isWaitOpenTermDialog) ed.SetTokkouTermDialogFlag(isWaitOpenTermDialog = false); // the notice was for another draw
        }
        if (!isWaitOpenTermDialog)
        {
            long second = (long)Time.realNow;
            if (second == checkedSecond || ed.isViewTokkouTermDialog || ed.isViewGashaTokkouDialog || beforeTarget >= gashaListItem.Count) return;
            checkedSecond = second;
            var looked = gashaListItem[beforeTarget].offer;
            if (!(ed.isViewConfirmPage ? ed.IsChangeTokkou(kind, chosen.gasha_id) : ed.IsChangeTokkou(looked.gashaRareType, looked.id))) return;
            ed.SetTokkouTermDialogFlag(true);
        }
        isWaitOpenTermDialog = isBusy;
        if (!isWaitOpenTermDialog) OpenTokkouTermDialog();
    }

    private void OpenTokkouTermDialog()
    {
        if (TutorialManager.isInstance && TutorialManager.instance.IsOpenDescriptionPage()) TutorialManager.instance.tpm.OnClickDescriptionEvent();
        if (ed.isViewConfirmPage) um.TellTokkouEnded(kind, chosen.gasha_id);
        else
        {
            var looked = gashaListItem[beforeTarget].offer;
            um.TellTokkouEnded(looked.gashaRareType, looked.id);
            SetGashaData(); // without the units whose bonus has ended
        }
    }

    /// <summary>
    /// Returns whether the player was warned that a bonus ends soon. There is no warning on the first day, when players haven't planned anything yet.
    /// </summary>
    private static bool IsEndNoticed()
    {
        if (ed.isFirstDay || !ed.IsOpenEndTokkouNoticeDialog(chosen)) return false;
        ed.OpenEndTokkouNoticeDialog();
        return true;
    }

    public void OnClickConfirmTokkouButton() => um.OpenGashaTokkouList(kind, chosen.gasha_id);
}

public partial class UIManager
{
    /// <summary>Says that a bonus has ended, then opens the home page. When the player returns to the draws, they are up to date.</summary>
    public void TellTokkouEnded(GashaType kind, uint id)
    {
        ed.SetTokkouTermDialogFlag(true);
        cm.OpenConfirmDialog(ConfirmDialogType.EndTokkouTerm, static close =>
        {
            close();
            sm.Go(TransitMode.Home_Home);
            ed.SetTokkouTermDialogFlag(false);
        }, ed.GetGashaTokkouList(kind).GetValueOrDefault(id)?.TellEnded());
    }

    /// <summary>Shows the units of a draw that have a bonus, with the stages where it counts.</summary>
    public void OpenGashaTokkouList(GashaType kind, uint id)
    {
        var named = ed.GetGashaTokkouList(kind).GetValueOrDefault(id);
        ed.gashaTokkouCharas = named == null || !named.IsExistTokkou() ? []
            : ed.GetTokkouStageInChara().FindAll(unit => named.IsContainIdTokkouChara(unit.unit.id));
        if (ed.gashaTokkouCharas.Count > 0) cm.OpenTokkouGashaCharaListWithStage(kind, id);
        else cm.OpenConfirmDialog(ConfirmDialogType.NotExistEmissionTokkou, static close => close());
    }
}
