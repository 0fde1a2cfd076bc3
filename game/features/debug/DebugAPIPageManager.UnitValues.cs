using Net;
using static GameConfig;

/// <summary>A unit's values, as far as its kind lets them grow.</summary>
public partial class DebugAPIPageManager
{
    private sealed record UnitValue(string title, Func<CharaData, uint> get, Action<CharaData, uint> set, Func<Unit, CharaData, uint> most, uint least = 0);

    private static readonly UnitValue[] GrownValues =
    [
        new("レベル", static unit => unit.chara_level, static (unit, value) => unit.chara_level = value, static (master, unit) => master.GetMaxLevel(unit), 1),
        new("アビリティ", static unit => unit.ability_count, static (unit, value) => unit.ability_count = value, static (master, _) => (uint)master.abilityCount),
        new("ラック", static unit => unit.luck, static (unit, value) => unit.luck = value, static (master, _) => rareLuckValues.GetValueOrDefault(master.rare)),
        new("体力＋", static unit => unit.plus_s, static (unit, value) => unit.plus_s = value,
            static (master, _) => rarePlusSValues.GetValueOrDefault(master.rare)),
        new("攻撃＋", static unit => unit.plus_a, static (unit, value) => unit.plus_a = value,
            static (master, _) => rarePlusAValues.GetValueOrDefault(master.rare)),
        new("防御＋", static unit => unit.plus_d, static (unit, value) => unit.plus_d = value,
            static (master, _) => rarePlusDValues.GetValueOrDefault(master.rare)),
        new("速度＋", static unit => unit.plus_sp, static (unit, value) => unit.plus_sp = value,
            static (master, _) => rarePlusSPValues.GetValueOrDefault(master.rare)),
    ];

    private static readonly UnitValue[] BuiltValues =
    [
        new("グレード", static unit => unit.grade, static (unit, value) => unit.grade = (ushort)value, static (master, _) => (uint)master.gradeCount, 1),
        new("限界突破", static unit => unit.exlimit_count, static (unit, value) =>
        {
            unit.exlimit_count = (ushort)value;
            unit.chara_level = ed.GetUnit(unit.chara_id, BattleMode.Normal).GetMaxLevel(unit);
        }, static (master, _) => master.exLimitMax),
    ];

    /// <summary>A tap on its name gives the value as much as it can have.</summary>
    private DebugRow Field(UnitValue value, Unit master, CharaData unit)
    {
        uint most = value.most(master, unit);
        return new DebugField($"{value.title} (最大 {most})", () => $"{value.get(unit)}",
            text => Set(uint.TryParse(text, out uint typed) ? typed : most), () => Set(most)) { isWhole = true };

        void Set(uint wanted)
        {
            value.set(unit, Math.Clamp(wanted, Math.Min(value.least, value.most(master, unit)), value.most(master, unit)));
            ShowUnitRows(); // it may let another one grow further
        }
    }

    private void Fill(IEnumerable<UnitValue> values, Unit master, CharaData unit, bool isMost)
    {
        foreach (var value in values) value.set(unit, isMost ? value.most(master, unit) : value.least);
        ShowUnitRows();
    }

    /// <summary>What it can do, in words, in a voice and at work.</summary>
    private static IEnumerable<DebugRow> SkillRows(Unit master)
    {
        yield return new("スキル説明", () => Read("スキル説明", Explain(master)));
        yield return new("スクリプト説明", () => Read("スクリプト説明", ReadScripts(master)));
        foreach (var (name, voice) in new[] { ("忍術ボイス", master.skillVoice), ("奥義ボイス", master.sSkillVoice), ("奥義2ボイス", master.sSkillVoice_2) })
            if (voice is not (null or "" or "0")) yield return new(name, () => PlayVoice(voice));
        if (master.skillId != 0) yield return new("忍術を見る", () => um.OnClickStartSkillViewer(master));
        if (master.sSkillId != 0) yield return new("奥義を見る", () => um.OnClickStartSSkillViewer(master));
        if (master.sSkillId_2 != 0) yield return new("奥義2を見る", () => um.OnClickStartLSkillViewer(master));
    }

    private static void Read(string title, IEnumerable<string> texts) =>
        cm.CommonScrollWindowOpen(string.Join("\n\n", texts.Where(static text => text != "")), title, null, isDefaultTitle: true);

    /// <summary>What the skill does by its script, whatever its explanation says.</summary>
    private static IEnumerable<string> ReadScripts(Unit master)
    {
        foreach (uint id in new[] { master.skillId, master.sSkillId, master.sSkillId_2 }.Where(static id => id != 0))
        {
            var skill = ed.GetSkill(id);
            yield return string.Join('\n', new BattleScript.Param(skill.script).Select(effect => effect.Describe(skill.turn))
                .Prepend(Scripts("技", skill.script, skill.secondScript)));
        }
        if (master.fieldSkillId != 0 && ed.GetFieldSkills(master.fieldSkillId) is var field) yield return Scripts("Fスキル", field.script, field.secondScript);
        if (master.buddySkillId != 0 && ed.GetBuddySkill(master.buddySkillId) is var buddy) yield return Scripts("Bスキル", buddy.script, buddy.secondScript);
        foreach (uint id in master.connectSkills.Where(static id => id != 0))
            if (ed.GetConnectSkillData(id) is { } bond) yield return Scripts("共鳴", bond.script, bond.secondScript);
    }

    private static string Scripts(string kind, string first, string second) =>
        $"≪ {kind} ≫\n{first}" + (second is null or "" or "_" ? "" : $"\n2: {second}");

    private static IEnumerable<string> Explain(Unit master)
    {
        yield return "≪ Fスキル ≫\n" + (master.fieldSkillId == 0 ? "なし" : ed.GetFieldSkillInfoText(master.fieldSkillId));
        yield return "≪ Bスキル ≫\n" + (master.buddySkillId == 0 ? "なし" : ed.GetBuddySkillInfoText(master.buddySkillId));
        foreach (var (name, id, cost) in new[] { ("忍術", master.skillId, 1), ("奥義", master.sSkillId, 2), ("秘技", master.sSkillId_2, 2) })
            yield return $"≪ {name}(消費:{(id == 0 ? 0 : master.chakuraMax * cost)}) ≫\n" + (id == 0 ? "なし" : ed.GetSkillInfoText(id));
        foreach (uint id in master.abilityID.Where(static id => id != 0)) yield return $"≪ アビリティ ≫\n{ed.GetAbilitySkillInfoText(id)}";
        foreach (uint id in master.connectSkills.Where(static id => id != 0))
            if (ed.GetConnectSkillData(id) is { } skill) yield return $"≪ 共鳴 ≫\n{ed.GetLanguageData(skill.effectLangId)}\n条件: {ed.GetLanguageData(skill.stateExplantionLangId)}";
    }
}
