using static CommonManager;
using static SelectGashaData;

/// <summary>Some draws bring units that are worth more for a while. Who looks at one learns at once when that is over.</summary>
public partial class GashaPageManager
{
    /// <summary>It is due, but something else is open.</summary>
    private bool isWaitOpenTermDialog;

    private int beforeTarget;

    /// <summary>Campaigns end with a second: looking at them in every frame would cost a lot.</summary>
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
            if (isWaitOpenTermDialog) ed.SetTokkouTermDialogFlag(isWaitOpenTermDialog = false); // it was about another one
        }
        if (!isWaitOpenTermDialog)
        {
            long second = (long)Time.realNow;
            if (second == checkedSecond || ed.isViewTokkouTermDialog || ed.isViewGashaTokkouDialog || beforeTarget >= gashaListItem.Count) return;
            checkedSecond = second;
            var looked = gashaListItem[beforeTarget].offer;
            if (!(ed.isViewConfirmPage ? ed.IsChangeTokkou(kind, chosen.gasha_id) : ed.IsChangeTokkou(looked.kind, looked.id))) return;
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
            um.TellTokkouEnded(looked.kind, looked.id);
            SetGashaData(); // which no longer names them
        }
    }

    /// <summary>A newcomer has planned nothing yet: on his first day nobody stops him for it.</summary>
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
    /// <summary>Leads home; whoever comes back to the letters finds them as they are now.</summary>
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

    /// <summary>The bonus units that a draw can bring, with the stages in which they are worth more.</summary>
    public void OpenGashaTokkouList(GashaType kind, uint id)
    {
        var named = ed.GetGashaTokkouList(kind).GetValueOrDefault(id);
        ed.gashaTokkouCharas = named == null || !named.IsExistTokkou() ? []
            : ed.GetTokkouStageInChara().FindAll(unit => named.IsContainIdTokkouChara(unit.unit.id));
        if (ed.gashaTokkouCharas.Count > 0) cm.OpenTokkouGashaCharaListWithStage(kind, id);
        else cm.OpenConfirmDialog(ConfirmDialogType.NotExistEmissionTokkou, static close => close());
    }
}
