/// <summary>All skills out of what other tools have written.</summary>
[Offered]
public static class SkillList
{
    /// <summary>A spreadsheet. What can't be taken over is told in <paramref name="errors"/>.</summary>
    public static List<Skill> Import(string text, List<string> errors) => SkillSheet.Import<Skill>(text, errors, static skill => (skill.id, skill.langNameID),
        "スキル「{0}」のカラムに「{1}」をインポートすることができませんでした\nスキルのインポートを終了します\n({2}行目)\n",
        "スキル「{0}」と「{1}」のスキルID「{2}」が重複しています\n\t{1}の登録をスキップします\n");

    /// <summary>The short form of older tools: one after the other, without their names' keys.</summary>
    public static List<Skill> Import(byte[] bytes)
    {
        var skills = new List<Skill>();
        for (var data = new BinDataImport(bytes); !data.isEnd();)
            skills.Add(new()
            {
                // as they lie there
                id = data.GetUInt(), nameJP = data.GetString(), rangeType = data.GetByte(), range1 = data.GetByte(), range2 = data.GetByte(),
                turn = data.GetSByte(), push = data.GetByte(), type = data.GetByte(), filter = data.GetString(), skillBoneId = data.GetInt(),
                script = data.GetString(), secondScript = data.GetString(), circleId = data.GetUInt(), explanationJP = data.GetString(),
                langInfoID = data.GetString(), effectExplanationJP = data.GetString(), langEffectInfo1ID = data.GetString(),
            });
        return skills;
    }
}

[Offered]
public static class AbilitySkillList
{
    public static List<AbilitySkill> Import(string text, List<string> errors) => SkillSheet.Import<AbilitySkill>(text, errors, static skill => (skill.id, skill.nameLangId),
        "アビリティスキル「{0}」のカラムに「{1}」をインポートすることができませんでした\nアビリティスキルのインポートを終了します({2}行目)\n",
        "アビリティ「{0}」と「{1}」のアビリティID「{2}」が重複しています\n\t{1}の登録をスキップします\n");
}

[Offered]
public static class PassiveSkillList
{
    /// <param name="hasCircles">Only some of these skills work in an area.</param>
    public static List<PassiveSkill> Import(string text, List<string> errors, bool hasCircles) =>
        SkillSheet.Import<PassiveSkill>(text, errors, static skill => (skill.id, skill.nameLangId),
        "パッシブスキル「{0}」のカラムに「{1}」をインポートすることができませんでした\nパッシブスキルのインポートを終了します\n({2}行目)\n",
        "スキル「{0}」と「{1}」のスキルID「{2}」が重複しています\n\t{1}の登録をスキップします\n", hasCircles ? [] : [nameof(PassiveSkill.circleId)]);
}
