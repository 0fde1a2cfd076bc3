using System.Collections;
using Net;
using static SceneList;
using static TransitMode;

/// <summary>Trains one of the player's units with others, which are used up. All of them are selected in the list of units.</summary>
public partial class MixPageManager : ManagerPageBase
{
    [Serializable]
    public class DataPageMixTop
    {
        public UnitDetailInfo unitDetailAnchor;
        public MixMaterialBoard mixMaterialBoard;
        public UIButton CbsMixStartButton;
        public UILabel ButtonLabel;
    }

    public Transform rootPageMixTop;
    public DataPageMixTop dataPageMixTop = new();

    private PageMixTop pageMixTop;

    /// <summary>Whether the training has begun. The selection can't be changed until the page is opened again.</summary>
    private bool mixStart;

    /// <summary>The price that was shown when the player tapped the start button. The questions that follow may cover a new one.</summary>
    private uint agreedCost;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneMix);
    }

    protected override void OnEnabled()
    {
        mixStart = ed.isDisableTelop = false;
        base.OnEnabled();
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(pageMixTop = new PageMixTop(this, rootPageMixTop));
        OpenScene(Mix_Top);
    }

    private sealed class PageMixTop(MixPageManager manager, Transform root) : PageBase(manager, root)
    {
        private readonly DataPageMixTop data = manager.dataPageMixTop;

        public override bool isOnTransitMode(TransitMode mode) => mode is >= Mix_Top and <= Mix_FavoriteConfirm;

        public override void Start()
        {
            base.Start();
            data.unitDetailAnchor.unitChakuraGauge.isClick = true;
            UpdateParam();
            manager.OpenQuestion((TransitMode)ed.transitParamTo);
        }

        public override void Update()
        {
            base.Update();
            if (isOnChanged && isOn && CommonManager.isInstance) cm.CharaNextStepWindow();
        }

        /// <summary>Removes units from the selection that can't train the current one, or that no longer exist.</summary>
        public void UpdateParam()
        {
            ed.ResetMixResultData();
            ed.selectCharaList.RemoveAll(static entry => entry.chara_no != 0 ? !ed.IsExsistCharaData(entry.chara_no)
                : ed.GetPlayerMaterialCharaData(entry.chara_id) is not { num: > 0 });
            if (!ed.CheckMixBaseCharaSelectCharaListReset()) ed.ClearAllSelectCharaData();
            data.unitDetailAnchor.Initialize(ed.selectCharaData, UnitDetailInfo.UnitDetailType.Mix, manager.OnClickChangeButton);
            data.mixMaterialBoard.Initialize();
            bool isChosen = ed.selectCharaList.Count > 0, isAffordable = ed.getPlayerCoin >= ed.getMixCost;
            data.CbsMixStartButton.SetOpen(isChosen && isAffordable, ed.GetLanguageData("grow_no_teachers"));
            if (isChosen && !isAffordable) data.CbsMixStartButton.OfferCoins(true);
            data.ButtonLabel.text = ed.GetLanguageData(isChosen && !isAffordable ? "comnon_name_494" : "common_name_11");
        }
    }

    // ---- taps ---------------------------------------------------------------------------------------------------

    public void OnClickChangeButton()
    {
        Play(SE_Type.SE_SELECT);
        sm.Go(Unit_MixSelect);
    }

    public void OnClickSelectMaterialCharas()
    {
        if (mixStart) return;
        Play(SE_Type.SE_SELECT);
        sm.Go(Unit_MixAddMulti);
    }

    public void OnClickMaterialAllClearButton()
    {
        ed.ClearAllSelectCharaData();
        pageMixTop.UpdateParam();
    }

    // ---- training -----------------------------------------------------------------------------------------------

    private void MixStart()
    {
        if (sm.isConnectOpen || mixStart) return;
        if (ed.getMixCost != agreedCost) // a campaign has begun or ended since
        {
            cm.OpenNotice(ed.GetLanguageData("grow_new_costs"), static () => sm.Go(Mix_Top));
            return;
        }
        mixStart = ed.isDisableTelop = true;
        uint[] campaigns = [.. (nm.startUpData?.m_camp_growth?.Values ?? (IEnumerable<GrowthCampData>)[]).Select(static campaign => campaign.camp_growth_id)];
        nm.CharaGrowth(ed.selectCharaData.chara_no, [.. ed.selectCharaNoList], ed.selectMaterialNoList, ed.getMixCost, campaigns, answer =>
        {
            if (NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code)) sm.Go(UnitDetail_Mix_UXView);
            else mixStart = ed.isDisableTelop = false;
        });
    }
}
