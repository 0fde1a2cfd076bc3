using System.Collections;
using static TransitMode;

/// <summary>The details of a unit that was tapped or held on another page. The arrows switch between the units of that page.</summary>
public partial class UnitDetailPageManager : ManagerPageBase
{
    public Transform rootPageDetailStatus;
    public UnitDetail unitDetail;
    /// <summary>Hidden while only the card is shown.</summary>
    public SceneObject infoParent;
    public SceneObject arrow;
    public UISprite changeViewSprite;

    private const float BesideCard = -220;
    private float arrowPosY;

    /// <summary>Whether only the card is shown, as large as possible.</summary>
    private bool isChangeView;

    /// <summary>Whether the unit's values for missions or for the league were shown last. They are shown again after a skill was watched.</summary>
    private GameConfig.BattleMode lastMode;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneUnitDetail);
        arrowPosY = arrow.transform.localPosition.y;
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(new PageDetailStatus(this, rootPageDetailStatus));
        pages.AddPage(new PageMixUXView(this, rootPageMixUXView));
        OpenScene(UnitDetail_Status);
    }

    /// <summary>Whether the player returns from watching one of the unit's skills.</summary>
    private static bool hasWatchedSkill => sm.tempScene?.scene == nameof(SceneList.SceneSkillViewer);

    private static bool isFading => CommonManager.isInstance && cm.systemFade != null && cm.systemFade.InOperation;

    private sealed class PageDetailStatus(UnitDetailPageManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) =>
            mode is Title_UnitAlbum_Detail_Status or UnitDetail_Status or >= UnitDetail_Status_GetFirst and <= UnitDetail_Status_Gasha_Top;

        public override void Start()
        {
            base.Start();
            activateRoot.SetActive(true); // the card can only be loaded on an active object
            ed.isDisableTelop = false;
            var (page, last) = ((TransitMode)ed.transitParamTo, sm.GetLastScene());
            if (IsNews(page)) LockBars(true);
            manager.arrow.SetActive(CanBrowse((TransitMode)last.to) && page != UnitDetail_StatusPageJump);
            if (hasWatchedSkill) ed.paramMode = manager.lastMode;
            else if (last.scene == nameof(SceneList.SceneLeague)) ed.paramMode = GameConfig.BattleMode.League;
            else if (page != UnitDetail_StatusPageJump) ed.paramMode = GameConfig.BattleMode.Normal;
            manager.isChangeView = false;
            manager.SetEnableMainUICamera(false); // an early tap would leave the page before the unit is visible
            manager.PageStart(isTabReset: !hasWatchedSkill, () => manager.SetEnableMainUICamera(true));
            manager.SetChangeViewObject();
            manager.StartEffect();
            if (IsAgain) manager.uxController.PlayExpressUX();
        }

        public override void Update()
        {
            base.Update();
            // Guests in a room follow the host into the mission from this page, too.
            if (isOn && !sm.isTransiting && ed.battleMode == GameConfig.BattleMode.Multi && um.CheckReceiveMissionDataGuest())
                um.OnClickSelectMissionStageMultiGuest();
        }

        public override void End()
        {
            base.End();
            LockBars(false);
            manager.lastMode = ed.paramMode;
            manager.EndGrowth();
            if (ed.skillViewerUnitData is not { id: not 0 }) ed.ClearLongPressCharaDataDetail();
            manager.unitDetail.DeleteUnitDetailCard();
        }
    }

    /// <summary>
    /// Whether the page shows a unit that is new or has just grown. The bars are locked there, since an early tap on them would skip what follows. A button
    /// continues.
    /// </summary>
    private static bool IsNews(TransitMode page) => page is >= UnitDetail_Status_GetFirst and <= UnitDetail_Status_RevertEvolve;

    private void PageStart(bool isTabReset, Action loaded)
    {
        var chara = ed.getDatailCharaData;
        if (ed.IsLongPressCharaDataDetail())
        {
            ed.userInfo.DeleteNewChara(chara);
            ed.userInfo.DeleteNewCharaMaterial(chara);
        }
        unitDetail.Initialize(chara, isTabReset, loaded);
        if (IsAgain) unitDetail.plusSpLabel.text = ed.GetLanguageData("unit_again");
        ShowButtons();
    }

    /// <summary>Materials, and units that the player already has, show a text instead of the buttons, or next to the button that continues.</summary>
    private void ShowButtons()
    {
        bool isFighter = ed.GetUnit(ed.getDatailCharaData.chara_id, ed.paramMode).CanBattle, isBeside = growthNext.isActiveSelf && (!isFighter || IsAgain);
        detailButtons.SetActive(!growthNext.isActiveSelf && isFighter);
        var words = unitDetail.plusSpLabel;
        words.width = isBeside ? 330 : 640;
        Put(words.transform, isBeside ? -180 : 0);
        Put(growthNext.transform, isBeside ? 180 : 0);

        static void Put(Transform piece, float x) => piece.localPosition = piece.localPosition with { x = x };
    }

    // ---- taps ---------------------------------------------------------------------------------------------------

    private static bool IsNewcomer => (TransitMode)ed.transitParamTo is UnitDetail_Status_GetFirst or UnitDetail_Status_Gasha;

    /// <summary>Whether the player already has the same unit, which the new one can train.</summary>
    private static bool IsAgain => IsNewcomer && ed.IsSelectCharaExpress();

    /// <summary>A tap below the card also continues to the next new unit.</summary>
    public void OnClickDetailNext()
    {
        if (IsNewcomer) OnClickNext();
    }

    /// <summary>Called when the player taps the card. Returns to the previous page, or to the selection of the next unit to improve.</summary>
    public void OnClickNext()
    {
        if (isChangeView || isFading || HurriesGrowth()) return;
        if (growthNext.isActiveSelf && !IsNewcomer && TutorialManager.Tell()) return; // a lesson waits until the player has seen the result
        switch ((TransitMode)ed.transitParamTo)
        {
            case UnitDetail_Status_GetFirst:
                Play(SE_Type.SE_CANCEL_AUDIO);
                ExitGasha();
                break;
            case UnitDetail_Status_Gasha: ExitGasha(); break;
            case UnitDetail_Status_Gasha_Top: sm.Go(Gasha_Top); break;
            case UnitDetail_Status_Mix:
                var chara = ed.selectCharaData;
                if (ed.GetUnit(chara.chara_id, GameConfig.BattleMode.Normal).isMixLimitStatus(chara)) Leave(Unit_MixSelect);
                else Leave(Mix_Top);
                break;
            case UnitDetail_Status_Evolve or UnitDetail_Status_GlimmaxEvolve or UnitDetail_Status_RevertEvolve: Leave(Unit_EvolveSelect); break;
            case UnitDetail_Status_ExceedLimit: Leave(Unit_ExceedLimitSelect); break;
            default: sm.BackAction(); break;
        }
    }

    private static void Leave(TransitMode page)
    {
        Play(SE_Type.SE_CANCEL_AUDIO);
        sm.Go(page);
    }

    /// <summary>Leaves a drawn unit. After a draw of several units, the other ones are shown.</summary>
    private static void ExitGasha()
    {
        if ((TransitMode)ed.transitParamTo == UnitDetail_Status_Gasha && TutorialManager.Tell()) return;
        if (ed.isOneTimeGasha) um.ExitGashaEvent();
        else if (ed.isMultiGasha && Scenes.Exists(nameof(SceneList.SceneGachaResult)))
            sm.Go(GashaResult_Result);
        else sm.GoBack();
    }

    public void OnClickFavorite()
    {
        if (isFading) return; // the page already belongs to another unit
        var chara = ed.getDatailCharaData;
        byte wanted = (byte)(~chara.favorite_flag & 1);
        ulong[] none = [], changed = [chara.chara_no];
        Play(SE_Type.SE_SELECT);
        nm.CharaFavarite(wanted == 1 ? changed : none, wanted == 1 ? none : changed, answer =>
        {
            if (!NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code)) return;
            chara.favorite_flag = wanted;
            ed.SetPlayerCharaDataFavorite(changed[0], wanted);
            if (ed.getDatailCharaData == chara) unitDetail.SetCharaFavorite(wanted == 1);
        });
    }

    /// <summary>The back key first closes the enlarged card.</summary>
    public override bool TakesBackKey()
    {
        if (!isChangeView) return false;
        OnCkickChangeView();
        return true;
    }

    public void OnCkickChangeView()
    {
        if (isFading) return;
        Play(SE_Type.SE_SELECT);
        isChangeView = !isChangeView;
        Cover(done =>
        {
            SetChangeViewObject();
            done();
        });
    }

    private void SetChangeViewObject()
    {
        unitDetail.SetChangeViewCharaData(isChangeView);
        infoParent.SetActive(!isChangeView);
        arrow.transform.localPosition = arrow.transform.localPosition with { y = arrowPosY + (isChangeView ? BesideCard : 0) };
        uxController.ActiveExpress(!isChangeView);
        changeViewSprite.spriteName = isChangeView ? "charadetail_reduce_btn" : "charadetail_enlarge_btn";
    }

    /// <summary>Fades the screen out, makes the change and fades in again.</summary>
    private static void Cover(Action<Action> change)
    {
        if (CommonManager.isInstance) cm.SceneFadeIn(() => change(static () => cm.SceneFadeOut(null)));
        else change(static () => { });
    }

    public void OnClickStatusModeChangeButton()
    {
        if (ed.isTutorialOpen || isFading) return;
        Play(SE_Type.SE_TAB_CHOICE);
        ed.paramMode = ed.paramMode == GameConfig.BattleMode.League ? GameConfig.BattleMode.Normal : GameConfig.BattleMode.League;
        unitDetail.OnChangeUnitDetailParam(false);
    }
}
