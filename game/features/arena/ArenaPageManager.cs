using System.Collections;
using Net;
using static CommonManager;
using static TransitMode;

/// <summary>The arena, where the player fights against teams of other players: its top page, the choice of an opponent, and the result of a battle.</summary>
public partial class ArenaPageManager : ManagerPageBase
{
    public Transform rootPageArenaTop, rootPageArenaConfirm, rootPageArenaResult, rootPageArenaLocation, rootPageArenaRanking, rootPageArenaRankingRecordList,
        rootPageArenaOpponentTeamConfirm, rootPageArenaReward;

    /// <summary>The round whose opponents and places are shown.</summary>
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
        pages.AddPage(new PageArenaConfirmRecoverArenaPoint(this));
        pages.AddPage(new PlainPage(this, null, Arena_ConfirmRecoverArenaPointJewelError, static () => um.CheckJewellPurchaseDialog(null)));
        pages.AddPage(new PlainPage(this, null, Arena_ResultPrepare, static () => sm.Go(Arena_Result)));
        pages.AddPage(pageArenaResult = new PageArenaResult(this, rootPageArenaResult));
        pages.AddPage(new PageArenaLocation(this, rootPageArenaLocation));
        pages.AddPage(new PageArenaRanking(this, rootPageArenaRanking));
        pages.AddPage(new PageArenaRankingRecordList(this, rootPageArenaRankingRecordList));
        pages.AddPage(new PageArenaOpponentTeamConfirm(this, rootPageArenaOpponentTeamConfirm));
        pages.AddPage(new PageArenaReward(this, rootPageArenaReward));
        ShaffleOpponentDatas();
        OpenScene(Arena_Top);
    }

    /// <summary>Opens the arena again when a new round has begun.</summary>
    protected override void OnFrame()
    {
        base.OnFrame();
        if (isChangingPlaces) CarriedUnit.UpdateSelectedUnitIcon(() => dataPageArenaLocation.rollListAdviser.centerRow.places);
        uint open = ed.getOpenPvPId;
        if (open == round || open == 0 || page is Arena_ResultPrepare or Arena_Result) return;
        round = open;
        um.OnClickArena();
    }

    /// <summary>Explains why the player has lost points. That only happens when a new round has begun.</summary>
    private static void TellNewRound(long points)
    {
        bool isNew = points < ed.userInfo.readArenaPoints;
        ed.userInfo.readArenaPoints = points;
        ed.userInfo.Save();
        if (isNew) cm.OpenConfirmDialog(ConfirmDialogType.NewPvPRound, static close => close());
    }

    private static void TellClosed() => cm.OpenConfirmDialog(ConfirmDialogType.NoOpenPvP, static close => close());

    /// <summary>Wraps a callback so that it is only called if the server accepts. Otherwise the player has already been told why.</summary>
    private static Action<CommonData> Then(Action next) => answer =>
    {
        if (NetworkManager.IsPvPResponseOk((StatusCode)answer.status_code)) next();
    };
}
