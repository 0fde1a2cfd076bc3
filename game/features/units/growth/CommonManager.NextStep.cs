using Net;
using static GameConfig;
using static InfiniteScrollItemBase;
using static SceneList;
using static TransitMode;

/// <summary>Whoever has just grown may be ready for more: the player hears of it as soon as he has seen the result.</summary>
public partial class CommonManager
{
    private sealed record NextStep(string text, EvolveType way, uint next = 0);

    /// <summary>For pages to which the results of growth lead.</summary>
    public void CharaNextStepWindow()
    {
        if (!isReady || ed.selectCharaData is not { chara_id: not 0 } chara || TutorialManager.isInstance && TutorialManager.instance.IsOpenDescriptionPage()) return;
        Offer(chara, new(FindNextSteps(chara, ed.GetUnit(chara.chara_id, BattleMode.Normal), (TransitMode)(sm.tempScene?.to ?? 0))));
    }

    private static IEnumerable<NextStep> FindNextSteps(CharaData chara, Unit unit, TransitMode from) => from switch
    {
        UnitDetail_Status_ExceedLimit => [new("system_1066", EvolveType.None)],
        UnitDetail_Status_Evolve when chara.chara_level == 1 && unit.IsBattleUnit() => [new("system_1064", EvolveType.None)],
        UnitDetail_Status_Mix => FindChanges(chara, unit),
        _ => [],
    };

    /// <summary>A unit at the end of its levels changes its form, or breaks the limit first.</summary>
    private static IEnumerable<NextStep> FindChanges(CharaData chara, Unit unit)
    {
        bool isAtEnd = chara.chara_level >= unit.GetMaxLevel(chara);
        if (unit.IsEvoEnabled() && isAtEnd) yield return new("system_1062", EvolveType.Evolve, unit.evoId);
        else if (!unit.IsEvoEnabled() && chara.chara_level == unit.GetMaxLevel(0))
        {
            if (unit.IsEvo2Enabled()) yield return new("system_1063", EvolveType.Glimmax, unit.evo2Id);
            else if (unit.IsDegEnabled()) yield return new("system_1063", EvolveType.Revert, unit.degId);
        }
        if (isAtEnd && unit.IsExLimitEnabled(chara)) yield return new("system_1065", EvolveType.Exlimit);
    }

    private static SortType LookOf(EvolveType way) => way switch
    {
        EvolveType.Evolve => SortType.NextStepDialog_Evolve,
        EvolveType.Glimmax => SortType.NextStepDialog_Evolve_Glimmax,
        EvolveType.Revert => SortType.NextStepDialog_Evolve_Deg,
        EvolveType.Exlimit => SortType.NextStepDialog_ExLimit,
        _ => SortType.NextStepDialog,
    };

    /// <summary>One after the other, until the player takes one.</summary>
    private void Offer(CharaData chara, Queue<NextStep> steps)
    {
        if (!steps.TryDequeue(out var step)) return;
        List<CharaMaterialData> shown = [new(chara.chara_id, 1) { chara_no = chara.chara_no }];
        if (step.next != 0) shown.Add(new(step.next, 1));
        pageManager.pageCharaListConfirm.Open(shown, "", Say(step.text), close =>
        {
            close();
            if (step.way == EvolveType.None) sm.LoadScene(SceneMix, Mix_Top, false, false, null);
            else sm.LoadScene(SceneEvolve, ExternalData.evolveTypeTransitTable[step.way][ExternalData.EvolveTypeTransitIndex.Top], false, false, null);
        }, close =>
        {
            close();
            Offer(chara, steps);
        }, step.next == 0 ? [LookOf(step.way)] : [SortType.NextStepDialog, LookOf(step.way)]);
    }
}
