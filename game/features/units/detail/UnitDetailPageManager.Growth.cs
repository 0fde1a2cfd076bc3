using System.Collections;
using Net;
using static AudioManager;
using static TransitMode;
using static UnitCelebration;

/// <summary>Who has grown is celebrated first. Then its page shows what has become of it: ability by ability, level by level. A tap hurries it on.</summary>
public partial class UnitDetailPageManager
{
    private const float UnderJingle = 0.15f;

    public Transform rootPageMixUXView;
    public UnitCelebration celebration;
    /// <summary>Says that a level was gained, or a limit has gone.</summary>
    public SceneObject growthMark;
    public UILabel growthMarkLabel;
    /// <summary>Leads on, in the place of what explains the unit.</summary>
    public SceneObject growthNext, detailButtons;

    private Routine growth;
    private bool skip;
    private int jumps;

    private sealed class PageCelebration(UnitDetailPageManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode is >= UnitDetail_Mix_UXView and <= UnitDetail_RevertEvolve_UXView;

        public override void Start()
        {
            base.Start();
            ed.ClearLongPressCharaDataDetail();
            activateRoot.SetActive(true); // what plays on it needs it now
            var (occasion, next) = (TransitMode)ed.transitParamTo switch
            {
                UnitDetail_Evolve_UXView => (Occasion.NewForm, UnitDetail_Status_Evolve),
                UnitDetail_GlimmaxEvolve_UXView => (Occasion.Glimmax, UnitDetail_Status_GlimmaxEvolve),
                UnitDetail_RevertEvolve_UXView => (Occasion.Returned, UnitDetail_Status_RevertEvolve),
                UnitDetail_ExceedLimit_UXView => (Occasion.Unbound, UnitDetail_Status_ExceedLimit),
                _ => (nm.growthData?.growth_correction_type switch { 2 => Occasion.Great, 3 => Occasion.Superb, _ => Occasion.Learned }, UnitDetail_Status_Mix),
            };
            var before = next == UnitDetail_Status_Mix || ed.beforeAwakeCharaData.chara_id == 0 ? ed.selectCharaData : ed.beforeAwakeCharaData;
            var taught = next == UnitDetail_Status_Mix ? ed.selectCharaList.ToList() : [];
            ed.ClearAllSelectCharaData();
            CriAudioManager.instance.SetVolume(CriAudioManager.AudioCategory.BGM, ed.getBgmVolume * UnderJingle);
            CriAudioManager.instance.PlayJG("JG_5_evolution");
            manager.celebration.Play(occasion, before, ed.selectCharaData, taught, () => sm.TransitTo(next, false, false));
        }

        public override void End()
        {
            base.End();
            manager.celebration.Stop();
            CriAudioManager.instance.SetVolume(CriAudioManager.AudioCategory.BGM, ed.getBgmVolume);
        }
    }

    // ---- on the unit's own page ---------------------------------------------------------------------------------

    private void BeginGrowth()
    {
        var page = (TransitMode)ed.transitParamTo;
        bool isResult = page is UnitDetail_Status_Mix or UnitDetail_Status_Evolve or UnitDetail_Status_ExceedLimit or UnitDetail_Status_GlimmaxEvolve or UnitDetail_Status_RevertEvolve;
        growthMark.SetActive(false);
        growthNext.SetActive(isResult);
        detailButtons.SetActive(!isResult);
        skip = false;
        if (page == UnitDetail_Status_Mix && ed.mixResultData.newCharaData.chara_id != 0) growth = StartRoutine(Grow(ed.mixResultData));
        else if (page == UnitDetail_Status_ExceedLimit) growth = StartRoutine(End(Mark("growth_higher", SE_Type.SE_Ability_AUDIO)));
    }

    private void EndGrowth()
    {
        if (growth != null) StopRoutine(growth);
        growth = null;
        unitDetail.statusInfo.expGauge.End();
        ed.mixResultData.UpdateStatusData();
    }

    /// <summary>True as long as there is something to hurry on.</summary>
    private bool HurriesGrowth()
    {
        if (growth == null) return false;
        skip = true;
        unitDetail.statusInfo.expGauge.Skip();
        return true;
    }

    private IEnumerator End(IEnumerator last)
    {
        yield return last;
        growth = null;
    }

    private IEnumerator Grow(ExternalData.MixResultData result)
    {
        var (status, now, unit) = (unitDetail.statusInfo, result.newCharaData, ed.GetUnit(result.newCharaData.chara_id, GameConfig.BattleMode.Normal));
        uint level = result.oldCharaData.chara_level, last = now.chara_level;
        int from = (int)result.oldCharaData.chara_exp;
        status.SetParamFromLevel(now, level);
        if (level < last) status.expGauge.Initialize(from, unit.GetExp(level));
        for (uint i = result.oldCharaData.ability_count; i < now.ability_count; i++) unitDetail.SetAbilityLearned((int)i, false);
        yield return new WaitSeconds(0.3f);
        for (uint i = result.oldCharaData.ability_count; i < now.ability_count; i++) yield return Learn((int)i);
        if (result.GetMaxLuckAchievement()) yield return Mark("growth_luckiest", SE_Type.SE_SPACIAL_REWARD);

        skip = false;
        // Many levels take hardly longer than a few.
        for (int frames = Math.Clamp(150 / (int)Math.Max(1, last - level), 5, 50); level < last; level++, from = 0)
        {
            if (skip) level = last - 1;
            yield return Fill(from, unit.GetExp(level), unit.GetExp(level), frames);
            status.SetParamFromLevel(now, level + 1);
            StartRoutine(Hop());
            if (level + 1 == last) yield return Mark("result_level_up", SE_Type.SE_RANK_UP_AUDIO);
        }
        if (last < unit.GetMaxLevel(now)) yield return Fill(from, (int)now.chara_exp, unit.GetExp(last), 40);
        growth = null;
    }

    private IEnumerator Fill(int from, int to, int most, int frames)
    {
        bool isFull = false;
        unitDetail.statusInfo.expGauge.ExpStart(from, to, most, () => isFull = true, skip ? 1 : frames);
        while (!isFull) yield return null;
    }

    private IEnumerator Learn(int ability)
    {
        unitDetail.SetAbilityLearned(ability, true);
        Play(SE_Type.SE_Ability_AUDIO);
        var icon = unitDetail.abilityList[ability].transform;
        yield return Run(0.5f, part => icon.localScale = Vector3.one * (1 + 0.9f * MathF.Sin(part * MathF.PI) * (1 - part)));
    }

    /// <summary>The figure enjoys it, too. One jump ends the one before.</summary>
    private IEnumerator Hop()
    {
        int jump = ++jumps;
        var card = unitDetail.unitCardParent;
        yield return Run(0.25f, part =>
        {
            if (jump != jumps || isChangeView) return;
            float high = MathF.Sin(part * MathF.PI);
            unitDetail.PlaceCard(false);
            card.localPosition += new Vector3(0, 26 * high);
            card.localScale = new Vector3(card.localScale.x * (1 - 0.03f * high), card.localScale.y * (1 + 0.04f * high), 1);
        });
    }

    private IEnumerator Mark(string text, SE_Type sound)
    {
        Play(sound);
        growthMarkLabel.text = ed.GetLanguageData(text);
        growthMark.SetActive(true);
        yield return Run(0.9f, part => growthMark.transform.localScale = Vector3.one * (part < 0.2f ? 2 - part * 5 : 1));
        growthMark.SetActive(false);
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
