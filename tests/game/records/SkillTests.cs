namespace Tests.Masters;

public class SkillTests
{
    private static readonly PlayerParamInfo Info = new()
    {
        typeNamesJP = ["", "剣", "弓"],
        attrNamesJP = ["", "心", "技", "体", "勇", "知", "無", "光"],
    };

    [Theory]
    [InlineData("ATK*1.2", 0, 0, "攻撃力を1.2倍にする")]
    [InlineData("ATK*1.2/DEF+10", 0, 0, "攻撃力を1.2倍にする/防御力を+10する")]
    [InlineData("DPOISON", 1, 50, "毒を無効化する")]
    [InlineData("RPARALYZE-2", 0, 0, "麻痺を2秒間短くする")]
    [InlineData("RPARALYZE+1.5", 0, 0, "麻痺を0秒間短くする")]
    [InlineData("SUPERCOMP+10", 0, 0, "マップクリア時にHPを+10％回復する")]
    [InlineData("ATK*1.5", 1, 50, "後衛HPが50%以上の時 攻撃力を1.5倍にする")]
    [InlineData("COSTCUT+2", 0, 0, "デッキコストを-2する")]
    [InlineData("LPUP-5", 0, 0, "チームの獲得リミットポイントを+5％する")]
    [InlineData("B7'ATK*1.1", 0, 0, "弓タイプと光属性への攻撃力を1.1倍にする")]
    [InlineData("ATK/atk*1.2/FOO+1", 0, 0, "")]
    public void AbilityHasADefaultExplanation(string script, int state, int stateParam, string explanation)
    {
        var skill = new AbilitySkill { script = script, state = state, stateParam = stateParam };
        Assert.Equal(explanation, skill.GetAbilitySkillDefaultExplanation(Info));
    }

    [Fact]
    public void SkillsAreReadFromTheOldBinaryFormat()
    {
        byte[] first = [5, 0, 0, 0, (byte)'a', 0, 2, 200, 1, 0xFF, 9, 5, 0, 7, 0, 0, 0, (byte)'b', 0, 0, 8, 0, 0, 0, 0, 0, 0, (byte)'c', 0];
        var skills = SkillList.Import([.. first, .. first]);
        Assert.Equal(2, skills.Count);
        var skill = skills[1];
        Assert.Equal((5u, "a", 2, 200, 1, -1, 9, 5), (skill.id, skill.nameJP, skill.rangeType, skill.range1, skill.range2, skill.turn, skill.push, skill.type));
        Assert.Equal(("", 7, "b", "", 8u, "c"), (skill.filter, skill.skillBoneId, skill.script, skill.secondScript, skill.circleId, skill.langEffectInfo1ID));
    }

    [Fact]
    public void SkillImportStopsAtAnInvalidNumber()
    {
        List<string> errors = [];
        var abilities = AbilitySkillList.Import("id\tnameJP\tnameLangId\tscript\tstate\tcolour\r\n"
            + "5\t心\tname_5\tATK*1.2\t -1 \tred\tbeyond\r\n\r\n5\t\tname_6\r\n7\t\tname_7\r\n8\t\tname_8\t\tmany\r\n9", errors);
        Assert.Equal([(5u, "", "name_5", "ATK*1.2", -1), (7u, "", "name_7", "", 0)],
            abilities.Select(static skill => (skill.id, skill.nameJP, skill.nameLangId, skill.script, skill.state)));
        Assert.Equal(["アビリティ「name_5」と「name_6」のアビリティID「5」が重複しています\n\tname_6の登録をスキップします\n",
            "アビリティスキル「state」のカラムに「many」をインポートすることができませんでした\nアビリティスキルのインポートを終了します(5行目)\n"], errors);
        Assert.Equal([0u, 3u], new[] { false, true }.Select(hasCircles => PassiveSkillList.Import("circleId\n3", errors, hasCircles).Single().circleId));
    }

    [Theory]
    [InlineData("ATK*1.2&DEF+10", 0, 0, "攻撃力を1.2倍に、防御力を+10する")]
    [InlineData("ATK*1.2/DEF+10", 0, 0, "攻撃力を1.2倍にする/防御力を+10する")]
    [InlineData("ATK*1.5", 1, 50, "後衛HPが50%以上の時攻撃力を1.5倍にする")]
    [InlineData("RSP+5/MSP-3", 0, 0, "回復速度を5倍にする/発動SPを-3する")]
    [InlineData("DPOISON/ATK*1.2&FOO+1/ATK*1.2&DEF", 0, 0, "")]
    public void PassiveSkillHasADefaultExplanation(string script, int state, int stateParam, string explanation)
    {
        var skill = new PassiveSkill { script = script, state = state, stateParam = stateParam };
        Assert.Equal(explanation, skill.GetPassiveSkillDefaultExplanation(Info));
    }

    [Theory]
    [InlineData("B3'ATK*1.1", 1 << 2, 1 << 3, 1.1f)]
    [InlineData("'ATK*1.1", -1, -1, 1.1f)]
    [InlineData("ATK*1.2.5", -1, -1, 1.7f)]
    [InlineData("A'DEF-10", 1 << 1, 0, -10f)]
    public void EffectHasAUnitFilterAndAValue(string script, int typeMask, int attrMask, float value)
    {
        var assist = Assert.Single(AbilitySkillAssist.CreateAssists(script, "", 0, 0, 0, 0));
        Assert.Equal((typeMask, attrMask), (assist.typeMask, assist.attrMask));
        Assert.Equal(value, assist.value, 0.0001f);
    }

    [Fact]
    public void UnknownEffectIsExplainedAsAnError()
    {
        Assert.Equal("Script Error", new AbilitySkillAssist("B3'WHAT*2", "", 0, 0, 0, 0).GetAbilitySkillExplanationUS(null));
        Assert.Equal("Script Error", new PassiveSkillAssist("WHAT*2", 0, 0, 0, 0).GetPassiveSkillExplanationUS(null));
        Assert.Equal("スクリプトエラー", new PassiveSkillAssist("WHAT*2", 0, 0, 0, 0).GetPassiveSkillExplanationJP(null));
    }

    [Fact]
    public void EffectAppliesToUnitsOfItsTypesOrAttributes()
    {
        var assist = new AbilitySkillAssist("B3'ATK*1.1", "", 0, 0, 0, 0);
        Assert.True(AbilitySkillAssist.IsAssistable(assist, new Unit { type = 2 }));
        Assert.True(AbilitySkillAssist.IsAssistable(assist, new Unit { type2 = 2 }));
        Assert.True(AbilitySkillAssist.IsAssistable(assist, new Unit { attr = 3 }));
        Assert.False(AbilitySkillAssist.IsAssistable(assist, new Unit { type = 1, attr = 2 }));

        var forPartners = new PassiveSkillAssist("ATK*1.1", (int)SkillAssist.State.Partner, 1, 0, 0);
        Assert.False(PassiveSkillAssist.IsAssistable(forPartners, new Unit()));
    }

    [Fact]
    public void ConditionsAndIconsHaveTexts()
    {
        Assert.Equal("敵が2体の時", SkillAssist.GetStateText(SkillAssist.State.AttackerCount, 2, 0));
        Assert.Equal("敵が2～4体の時", SkillAssist.GetStateText(SkillAssist.State.AttackerCount, 2, 4));
        Assert.Equal(["", "Ability_rare01", "Ability_rare09"], new[] { 0, 1, 12 }.Select(AbilitySkillAssist.GetIconSpriteRareName));
        Assert.Equal("Ability42_LimitPointUp", AbilitySkillAssist.GetIconSpriteMainName((int)AbilitySkillAssist.IconType.LpUp));
    }

    [Fact]
    public void SkillsTargetOneOrAllUnits()
    {
        Assert.True(new Skill { type = (int)Skill.TargetType.Enemy }.TargetSingle);
        Assert.True(new Skill { type = (int)Skill.TargetType.MineNoSelf }.TargetAll);
        var others = new Skill { type = (int)Skill.TargetType.AllNoSelf };
        Assert.False(others.TargetAll || others.TargetSingle || others.TargetNone);
    }
}
