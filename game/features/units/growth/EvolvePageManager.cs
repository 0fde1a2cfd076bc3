using System.Collections;
using Net;
using static GameConfig;
using static TransitMode;

/// <summary>Evolves the selected unit or breaks its limit. Each available change has a sheet of its own, side by side.</summary>
public partial class EvolvePageManager : ManagerPageBase
{
    public Transform rootPageEvolveTop;
    public EvolveSettingRollListAdviser rollListAdviser;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneEvolve);
    }

    protected override void OnEnabled()
    {
        ed.isDisableTelop = false; // changes are allowed again
        base.OnEnabled();
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(new PageEvolveTop(this, rootPageEvolveTop));
        OpenScene(Evolve_Top);
    }

    private sealed class PageEvolveTop(EvolvePageManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode is >= Evolve_Top and <= RevertEvolve_RareConfirm;

        /// <summary>The sheets don't change while a question is shown over them, nor after the answer.</summary>
        public override void Start()
        {
            base.Start();
            if ((TransitMode)ed.transitParamTo is not (Evolve_Top or ExceedLimit_Top or GlimmaxEvolve_Top or RevertEvolve_Top)) return;
            ed.isDisableTelop = false;
            if (manager.transitMode is Evolve_RareConfirm or ExceedLimit_RareConfirm or GlimmaxEvolve_RareConfirm or RevertEvolve_RareConfirm) return;
            var chara = ed.selectCharaData;
            manager.rollListAdviser.CreateEvolveSettingListItem(chara.chara_id == 0 ? []
                : ed.GetUnit(chara.chara_id, BattleMode.Normal).GetEvoSetList(ed.getSelectEvolveType));
            manager.rollListAdviser.Initialize_EvolveSetting(ed.getSelectEvolveType);
        }
    }

    // ---- taps ---------------------------------------------------------------------------------------------------

    public void OnClickLeftArrow() => Turn(-1);
    public void OnClickRightArrow() => Turn(1);

    private void Turn(int direction)
    {
        Play(SE_Type.SE_SELECT);
        rollListAdviser.ImageMove(direction);
    }

    /// <summary>
    /// Asks before a unit loses levels, unless the question about rare materials already says so. During lessons, the guide explains it instead.
    /// </summary>
    public void OnClickEvolveButton(EvolveSettingListItem item)
    {
        Play(SE_Type.SE_SELECT);
        if (!ed.isEnableAction || TutorialManager.instance.isWindowDue) return; // a quick second tap would ask again after the answer
        ed.cacheEvolveType = item.evolveType;
        uint unit = ed.selectCharaData.chara_id;
        string question = TutorialManager.instance.isTutorialPlay ? null : ed.FindEvolveQuestion(unit, item.evolveType);
        if (question == null) ed.OnClickNextEvolveIconYes();
        else if (item.evolveType == EvolveType.Revert) CommonManager.instance.OpenCommonDialog(CommonManager.CommonDialogType.FormBefore, static close =>
        {
            close();
            ed.OnClickNextEvolveIconYes();
        }, static close => close(), ed.GetCharaDataAfterChange(item.evolveType).chara_level);
        else
        {
            var windows = ed.playerParamInfo.description;
            TutorialManager.instance.OpenCustomDialog("common_name_248", string.Format(
                ed.IsNextEvolveRare7(unit) ? windows.evolveCheckRare7 : windows.evolveCheckNormal, unit, ed.GetLanguageData(question),
                ed.GetLanguageData("common_name_369"), ed.GetLanguageData("common_name_449"), nameof(ed.OnClickNextEvolveIconYes)));
        }
    }
}
