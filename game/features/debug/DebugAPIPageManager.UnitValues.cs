using Net;
using static GameConfig;

/// <summary>A unit's values, within the limits of its kind.</summary>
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

    /// <summary>A tap on the name sets the highest possible value.</summary>
    private DebugRow Field(UnitValue value, Unit master, CharaData unit)
    {
        uint most = value.most(master, unit);
        return new DebugField($"{value.title} (最大 {most})", () => $"{value.get(unit)}",
            text => Set(uint.TryParse(text, out uint typed) ? typed : most), () => Set(most)) { isWhole = true };

        void Set(uint wanted)
        {
            value.set(unit, Math.Clamp(wanted, Math.Min(value.least, value.most(master, unit)), value.most(master, unit)));
            ShowUnitRows(); // this may change the limits of other values
        }
    }

    private void Fill(IEnumerable<UnitValue> values, Unit master, CharaData unit, bool isMost)
    {
        foreach (var value in values) value.set(unit, isMost ? value.most(master, unit) : value.least);
        ShowUnitRows();
    }

    /// <summary>The unit's techniques as texts, voices and animations.</summary>
    private static IEnumerable<DebugRow> SkillRows(Unit master)
    {
        yield return new("スキル説明", () => Read("スキル説明", [Explain(master)]));
        yield return new("スクリプト説明", () => Read("スクリプト説明", ReadScripts(master)));
        foreach (var (name, voice) in new[] { ("忍術ボイス", master.skillVoice), ("奥義ボイス", master.sSkillVoice), ("奥義2ボイス", master.sSkillVoice_2) })
            if (voice is not (null or "" or "0")) yield return new(name, () => PlayVoice(voice));
        if (master.skillId != 0) yield return new("忍術を見る", () => um.OnClickStartSkillViewer(master));
        if (master.sSkillId != 0) yield return new("奥義を見る", () => um.OnClickStartSSkillViewer(master));
        if (master.sSkillId_2 != 0) yield return new("奥義2を見る", () => um.OnClickStartLSkillViewer(master));
    }

    private static void Read(string title, IEnumerable<string> texts) =>
        cm.CommonScrollWindowOpen(string.Join("\n\n", texts.Where(static text => text != "")), title, null, isDefaultTitle: true);

    /// <summary>Describes the scripts of the unit's techniques, effect by effect.</summary>
    private static IEnumerable<string> ReadScripts(Unit master) =>
        from technique in new[] { (name: "忍術", id: master.skillId), (name: "奥義", id: master.sSkillId), (name: "秘技", id: master.sSkillId_2) }
        where technique.id != 0
        let skill = ed.GetSkill(technique.id)
        select $"≪ {technique.name} ≫\n{string.Join('\n', new BattleScript.Param(skill.script).Select(effect => effect.Describe(skill.turn)))}";

    // ---- all skills in one text: descriptions and scripts -------------------------------------------------------

    private const int LabelLength = 10, Bonds = 3;
    private const float TextWidth = 572, DashWidth = 9.8f;

    private static string Explain(Unit master)
    {
        string line = $"\n{new string('-', (int)(TextWidth / DashWidth))}\n";
        var (field, buddy) = (ed.GetFieldSkills(master.fieldSkillId), ed.GetBuddySkill(master.buddySkillId));
        List<string> skills =
        [
            "≪ Fスキル ≫" + (master.fieldSkillId == 0 ? "" : Lines(ed.GetFieldSkillInfoText(master.fieldSkillId), field.script, field.secondScript)),
            "≪ Bスキル ≫" + (master.buddySkillId == 0 ? "" : Lines(ed.GetBuddySkillInfoText(master.buddySkillId), buddy.script, buddy.secondScript)),
        ];
        for (int i = 0; i < Bonds; i++)
            skills.Add($"≪ 共鳴( {i + 1} ) ≫" + (ed.GetConnectSkillData(master.connectSkills[i]) is not { } bond ? ""
                : Lines(ed.GetConnectSkillEffectString(master.connectSkills[i]), bond.script, bond.secondScript, ed.GetLanguageData(bond.stateExplantionLangId))));
        skills.Add(Technique("忍術", master.skillId, master.chakuraMax));
        skills.Add($"{Technique("奥義", master.sSkillId, 2 * master.chakuraMax)}\n{Technique("秘技", master.sSkillId_2, 2 * master.chakuraMax)}\n\n");
        return string.Join(line, skills);
    }

    private static string Technique(string name, uint id, int cost) => id == 0 || ed.GetSkill(id) is not { } skill ? $"≪ {name}( ) ≫"
        : $"≪ {name}(消費:{cost}) ≫" + Lines(ed.GetSkillInfoText(skill), skill.script, skill.secondScript);

    /// <param name="condition">The condition that activates a bond.</param>
    private static string Lines(string content, string script, string secondScript, string condition = null) =>
        Line("内容", content) + (condition == null ? "" : Line("発動条件", condition)) + Line("スクリプト", script) + Line("セカンドスクリプト", secondScript);

    /// <summary>Further lines are aligned with the first one.</summary>
    private static string Line(string label, string text) =>
        $"\n{label.PadRight(LabelLength - 1, '　')}：{text?.Replace("\n", "\n" + new string('　', LabelLength))}";
}
