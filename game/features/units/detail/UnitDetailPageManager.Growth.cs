using System.Collections;
using Net;
using static TransitMode;
using static GameConfig;

/// <summary>Celebrates a unit's growth, then shows the changes on the unit's page: ability by ability, level by level. A tap skips to the end.</summary>
public partial class UnitDetailPageManager
{
    /// <summary>Up to this many levels are celebrated one by one. If there are more, only the first and the last are, since all would take a minute.</summary>
    private const int FewLevels = 3;

    private const float UnderJingle = 0.15f;

    public Transform rootPageMixUXView;
    public MixUXcontroller uxController, levelCelebration;
    /// <summary>Continues. Shown instead of the buttons that explain the unit.</summary>
    public SceneObject growthNext, detailButtons;
    public UIButton changeViewButton;

    private Routine growthEnumerator;
    private bool skip;
    private int jumps;

    private sealed class PageMixUXView(UnitDetailPageManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode is >= UnitDetail_Mix_UXView and <= UnitDetail_RevertEvolve_UXView;

        public override void Start()
        {
            base.Start();
            ed.ClearLongPressCharaDataDetail();
            activateRoot.SetActive(true); // the celebration on it needs it at once
            var (way, next) = (TransitMode)ed.transitParamTo switch
            {
                UnitDetail_Evolve_UXView => (EvolveType.Evolve, UnitDetail_Status_Evolve),
                UnitDetail_GlimmaxEvolve_UXView => (EvolveType.Glimmax, UnitDetail_Status_GlimmaxEvolve),
                UnitDetail_RevertEvolve_UXView => (EvolveType.Revert, UnitDetail_Status_RevertEvolve),
                UnitDetail_ExceedLimit_UXView => (EvolveType.Exlimit, UnitDetail_Status_ExceedLimit),
                _ => (EvolveType.None, UnitDetail_Status_Mix),
            };
            LockScreen(true);
            ed.SetSelectMixMaterialCharaList();
            ed.ClearAllSelectCharaData();
            if (ed.getSEVolume > 0) CriAudioManager.instance.SetVolume(CriAudioManager.AudioCategory.BGM, ed.getBgmVolume * UnderJingle);
            CriAudioManager.instance.PlayJG("JG_5_evolution");
            if (way == EvolveType.None) manager.uxController.PlaySuccessUX((int)(nm.growthData?.growth_correction_type ?? 1), Leave);
            else manager.uxController.PlayEvolveUXConnect(way, Leave);

            void Leave()
            {
                if (way != EvolveType.None) CriAudioManager.instance.StopSE(); // also if the player has skipped the celebration
                sm.Go(next);
            }
        }

        public override void End()
        {
            base.End();
            manager.uxController.Reset();
            LockScreen(false);
            CriAudioManager.instance.SetVolume(CriAudioManager.AudioCategory.BGM, ed.getBgmVolume);
        }
    }

    private static void LockScreen(bool isLocked)
    {
        if (CommonManager.isInstance && cm.pageManager != null) cm.pageManager.dataPageCommon.FooterColliderEnable(isLocked);
    }

    // ---- on the unit's page -------------------------------------------------------------------------------------

    private void StartEffect()
    {
        var page = (TransitMode)ed.transitParamTo;
        growthNext.SetActive(IsNews(page));
        ShowButtons();
        skip = false;
        if (hasWatchedSkill) return; // the growth was already celebrated, and its gauge isn't visible beside the skills
        if (page == UnitDetail_Status_Mix && ed.mixResultData.newCharaData.chara_id != 0) growthEnumerator = StartRoutine(GrowthUpdate(ed.mixResultData));
        else if (page == UnitDetail_Status_ExceedLimit) growthEnumerator = StartRoutine(Show(uxController.PlayLimitUX));
        else if (page is UnitDetail_Status_GlimmaxEvolve or UnitDetail_Status_RevertEvolve)
            growthEnumerator = StartRoutine(Show(ended => uxController.PlayDetailGlimmaxUX(page == UnitDetail_Status_GlimmaxEvolve, ended)));
        SetUnitDetailColliderAvailable(growthEnumerator == null);
    }

    private void EndGrowth()
    {
        if (growthEnumerator != null) StopRoutine(growthEnumerator);
        LetGo();
        uxController.Reset();
        levelCelebration.Reset();
        unitDetail.statusInfo.expGauge.End();
        ed.mixResultData.UpdateStatusData();
    }

    /// <summary>Speeds up the animation. Returns false if none is running.</summary>
    private bool HurriesGrowth()
    {
        if (growthEnumerator == null) return false;
        skip = true;
        unitDetail.statusInfo.expGauge.Skip();
        return true;
    }

    private void LetGo()
    {
        growthEnumerator = null;
        SetUnitDetailColliderAvailable(true);
    }

    /// <summary>Disables everything that would leave the animation.</summary>
    private void SetUnitDetailColliderAvailable(bool isTouchable)
    {
        var unit = unitDetail;
        foreach (var piece in (Component[])[unit.statusTab, unit.passiveTab, unit.skillTab, unit.statusInfo.companies, changeViewButton])
            piece.Get<BoxCollider>().enabled = isTouchable;
    }

    private IEnumerator Show(Action<Action> celebrate)
    {
        bool isOver = false;
        celebrate(() => isOver = true);
        while (!isOver && !skip) yield return null;
        LetGo();
    }

    private IEnumerator GrowthUpdate(ExternalData.MixResultData result)
    {
        var (status, now, unit) = (unitDetail.statusInfo, result.newCharaData, ed.GetUnit(result.newCharaData.chara_id, GameConfig.BattleMode.Normal));
        uint level = result.oldCharaData.chara_level, last = now.chara_level;
        int from = (int)result.oldCharaData.chara_exp;
        status.SetParamFromLevel(now, level);
        if (level < unit.GetMaxLevel(result.oldCharaData)) status.expGauge.Initialize(from, unit.GetExp(level));
        for (uint i = now.ability_count; i-- > result.oldCharaData.ability_count;) unitDetail.SetAbilityLearned((int)i, false); // ends with the old cost
        yield return null;
        for (uint i = result.oldCharaData.ability_count; i < now.ability_count; i++)
        {
            if (skip && i > result.oldCharaData.ability_count) unitDetail.SetAbilityLearned((int)i, true);
            else yield return Learn((int)i);
        }
        if (result.GetMaxLuckAchievement()) yield return Celebrate(uxController.PlayLuckUpUX);

        skip = false; // skipping the abilities doesn't skip the levels
        bool areMany = last - level > FewLevels;
        for (; level < last; from = 0)
        {
            yield return Fill(from, unit.GetExp(level), unit.GetExp(level));
            status.SetParamFromLevel(now, ++level);
            StartRoutine(Hop());
            yield return Celebrate(levelCelebration.PlayLevelUpUX);
            if (skip) status.SetParamFromLevel(now, level = last);
            else if (areMany && level < last - 1) status.SetParamFromLevel(now, level = last - 1);
        }
        if (last < unit.GetMaxLevel(now)) yield return Fill(from, (int)now.chara_exp, unit.GetExp(last));
        LetGo();
    }

    private IEnumerator Fill(int from, int to, int most)
    {
        var gauge = unitDetail.statusInfo.expGauge;
        bool isFull = skip;
        if (skip) gauge.Initialize(to, most);
        else gauge.ExpStart(from, to, most, () => isFull = true);
        while (!isFull) yield return null;
    }

    /// <summary>Shows a new ability with a flash and a wobble.</summary>
    private IEnumerator Learn(int ability)
    {
        const float Wakes = 0.5f, Wobbles = 0.4f, Speed = 3;
        bool isOver = false;
        uxController.PlayAbilityUX(() => isOver = true);
        unitDetail.SetAbilityLearned(ability, true); // updates the cost at once
        var icon = unitDetail.abilityIconMgr.m_AbilityIcons[ability];
        var light = new SceneObject("add") { layer = icon.sceneObject.layer }.Add<UITexture>();
        GameUtility.SetAddTextureChild(icon.m_Icon, light);
        try
        {
            for (float time = 0; !isOver; time += Time.unscaledDelta)
            {
                icon.SetLearn(time > Wakes);
                if (time > Wakes) light.alpha = 1 - Math.Clamp((time - Wakes) * Speed, 0, 1);
                icon.transform.localScale = GameUtility.RankUpLerpToVec3(Math.Clamp((time - Wobbles) * Speed, 0, 1));
                yield return null;
            }
        }
        finally
        {
            icon.SetLearn(true);
            icon.transform.localScale = Vector3.one;
            Destroy(light.sceneObject);
        }
    }

    /// <summary>Makes the card jump. Each jump ends the previous one.</summary>
    private IEnumerator Hop()
    {
        int jump = ++jumps;
        var card = unitDetail.unitCardParent;
        yield return Run(0.25f, part =>
        {
            if (jump != jumps || isChangeView) return;
            float high = MathF.Sin(part * MathF.PI);
            unitDetail.SetChangeViewCharaData(false);
            card.localPosition += new Vector3(0, 26 * high);
            card.localScale = new Vector3(card.localScale.x * (1 - 0.03f * high), card.localScale.y * (1 + 0.04f * high), 1);
        });
    }

    /// <summary>Waits for the whole celebration. A tap only speeds up what follows.</summary>
    private static IEnumerator Celebrate(Action<Action> celebrate)
    {
        bool isOver = false;
        celebrate(() => isOver = true);
        while (!isOver) yield return null;
    }

    private IEnumerator Run(float seconds, Action<float> show)
    {
        for (float time = 0; time < seconds && !skip; time += Time.unscaledDelta)
        {
            show(time / seconds);
            yield return null;
        }
        show(1);
    }
}
