/// <summary>Imports skills from the files of other tools.</summary>
[Offered]
public static class SkillList
{
    /// <summary>Imports skills from a spreadsheet. Problems are added to <paramref name="errors"/>.</summary>
    public static List<Skill> Import(string text, List<string> errors) => SkillSheet.Import<Skill>(text, errors, static skill => (skill.id, skill.langNameID),
        "スキル「{0}」のカラムに「{1}」をインポートすることができませんでした\nスキルのインポートを終了します\n({2}行目)\n",
        "スキル「{0}」と「{1}」のスキルID「{2}」が重複しています\n\t{1}の登録をスキップします\n");

    /// <summary>Imports skills from the short format of older tools, which doesn't contain the keys of their names.</summary>
    public static List<Skill> Import(byte[] bytes)
    {
        var skills = new List<Skill>();
        for (var data = new BinDataImport(bytes); !data.isEnd();)
            skills.Add(new()
            {
                // in the order of the file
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
    /// <param name="hasCircles">Whether to import the area, which only some of these skills have.</param>
    public static List<PassiveSkill> Import(string text, List<string> errors, bool hasCircles) =>
        SkillSheet.Import<PassiveSkill>(text, errors, static skill => (skill.id, skill.nameLangId),
        "パッシブスキル「{0}」のカラムに「{1}」をインポートすることができませんでした\nパッシブスキルのインポートを終了します\n({2}行目)\n",
        "スキル「{0}」と「{1}」のスキルID「{2}」が重複しています\n\t{1}の登録をスキップします\n", hasCircles ? [] : [nameof(PassiveSkill.circleId)]);
}
