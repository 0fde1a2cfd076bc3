using static TransitMode;

/// <summary>Changes the player's data in the current arena, and resets draws.</summary>
public partial class DebugAPIPageManager
{
    private IEnumerable<DebugRow> ArenaRows() => [To(Debug_PvPEnergyInput), InArena(Debug_ModPvPPointInput), InArena(Debug_ModPvPWinLoseInput)];

    private static DebugRow InArena(TransitMode page) => To(page) with
    {
        click = () =>
        {
            if (ed.getOpenPvPId == 0) OpenConfirmDialog(ed.GetLanguageData("system_550"));
            else sm.Go(page);
        },
    };

    private void OnClickPvPEnergyInputOk(uint[] numbers)
    {
        nm.ModPvPEnergy(numbers[0], Report("ザルモア行動力を更新しました", "ザルモア行動力更新に失敗しました", Debug_PvPAPI));
        sm.Go(Debug_PvPAPI);
    }

    private void OnClickPvPPointInputOk(uint[] numbers) =>
        nm.ModPvPPoint(ed.getOpenPvPId, numbers[0], Report("ザルモアポイントを更新しました", "ザルモアポイント更新に失敗しました", Debug_PvPAPI));

    private void OnClickPvPWinLoseInputOk(uint[] numbers)
    {
        nm.ModPvPWinLose(ed.getOpenPvPId, numbers[0], numbers[1], Report("ザルモア勝敗数を更新しました", "ザルモア勝敗数の更新に失敗しました", Debug_PvPAPI));
        sm.Go(Debug_PvPAPI);
    }

    private IEnumerable<DebugRow> DrawRows() =>
    [
        To(Debug_GashaCountResetWindow),
        To(Debug_ModStepGashaWindow), To(Debug_ModFreeGashaWindow),
    ];

    private void OnClickGashaCountResetButton() => nm.ResetGasha(Report("ガシャ回数を更新しました", "ガシャ回数更新に失敗しました", Debug_GashaAPI));

    private void OnClickModStepGashaButton(uint[] numbers) =>
        nm.ModGashaStepUpCount(numbers[0], Report("ステップガシャ回数を更新しました", "ステップガシャ回数更新に失敗しました", Debug_GashaAPI));

    private void OnClickModFreeGashaButton(uint[] numbers) => nm.ModGashaFreeCounter(numbers[0], Report("忍宝石0個回数を更新しました", "忍宝石0個回数更新に失敗しました", Debug_GashaAPI));
}
