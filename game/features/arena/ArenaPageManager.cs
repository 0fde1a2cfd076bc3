using System.Collections;
using Net;
using static CommonManager;
using static TransitMode;

/// <summary>The arena, where teams of other players wait: its hall, the choice of an opponent, and what a battle has brought.</summary>
public partial class ArenaPageManager : ManagerPageBase
{
    public Transform rootPageArenaTop, rootPageArenaConfirm, rootPageArenaResult, rootPageArenaLocation, rootPageArenaRanking, rootPageArenaRecordList,
        rootPageArenaOpponentTeam, rootPageArenaReward;

    /// <summary>The arena whose opponents and places are shown.</summary>
    private uint round;

    private static TransitMode page => (TransitMode)ed.transitParamTo;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneArena);
        round = ed.getOpenPvPId;
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(new PageArenaTop(this, rootPageArenaTop));
        pages.AddPage(pageArenaConfirm = new PageArenaConfirm(this, rootPageArenaConfirm));
        pages.AddPage(new PlainPage(this, null, AskForRecovery, Arena_ConfirmRecoverArenaPoint));
        pages.AddPage(new PlainPage(this, null, static () => um.CheckJewellPurchaseDialog(null), Arena_ConfirmRecoverArenaPointJewelError));
        pages.AddPage(new PlainPage(this, null, static () => sm.Go(Arena_Result), Arena_ResultPrepare));
        pages.AddPage(pageArenaResult = new PageArenaResult(this, rootPageArenaResult));
        pages.AddPage(new PageArenaLocation(this, rootPageArenaLocation));
        pages.AddPage(new PageArenaRanking(this, rootPageArenaRanking));
        pages.AddPage(new PageArenaRecordList(this, rootPageArenaRecordList));
        pages.AddPage(new PageArenaOpponentTeam(this, rootPageArenaOpponentTeam));
        pages.AddPage(new PageArenaReward(this, rootPageArenaReward));
        ShaffleOpponentDatas();
        OpenScene(Arena_Top);
    }

    /// <summary>Nobody stays in a round that is over.</summary>
    protected override void OnFrame()
    {
        base.OnFrame();
        CarryUnit();
        uint open = ed.getOpenPvPId;
        if (open == round || open == 0 || page is Arena_ResultPrepare or Arena_Result) return;
        round = open;
        um.OnClickArena();
    }

    /// <summary>Points are only lost when a new round has begun: whoever misses his reads why.</summary>
    private static void TellNewRound(long points)
    {
        bool isNew = points < ed.userInfo.readArenaPoints;
        ed.userInfo.readArenaPoints = points;
        ed.userInfo.Save();
        if (isNew) cm.OpenConfirmDialog(ConfirmDialogType.NewPvPRound, static close => close());
    }

    private static void TellClosed() => cm.OpenConfirmDialog(ConfirmDialogType.NoOpenPvP, static close => close());

    /// <summary>Goes on when the server agrees; else it has been said why not.</summary>
    private static Action<CommonData> Then(Action next) => answer =>
    {
        if (NetworkManager.IsPvPResponseOk((StatusCode)answer.status_code)) next();
    };
}
