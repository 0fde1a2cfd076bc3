using BattleCompute;
using BattleScript;
using static BattleCompute.CharacterUnitCompute;

namespace Tests.Battle;

/// <summary>How the scripts of skills are read.</summary>
public sealed class SkillScriptTests : WorldTest
{
    private static DetailScript Read(string text) => Assert.Single(new Param(text));

    private static DamageInfo Wishes(string text)
    {
        var info = new DamageInfo();
        foreach (var effect in new Param(text)) effect.CalculateInfo(null, info);
        return info;
    }

    private static AbilityBuff.Info Born(string text) => new AbilityBuff(text).info;

    private static PassiveStatus Lasting(string text)
    {
        var passive = new PassiveStatus();
        new AbilityBuff(text).AddBuff(passive);
        return passive;
    }

    [Theory]
    [InlineData("attack:x2", "攻撃力2倍で攻撃する")]
    [InlineData("atkdown:50%:1:3", "50%の確率で攻撃力ダウンを1ランクアップし、3ターン間延長する")]
    [InlineData("atkup:2", "攻撃力アップを2ランクアップし、7ターン間延長する")]
    [InlineData("heal", "HPを##（固定値）回復する")]
    [InlineData("buildup:5", "敵を倒す度に攻撃力5%アップ ※上限有り")]
    [InlineData("buildup:5:0.3", "敵を倒す度に攻撃力5%アップ 上限30%")]
    public void EffectsAreDescribedForSkillAuthors(string text, string told) => Assert.Equal(told, Read(text).Describe(7));

    [Fact]
    public void EveryEffectHasADescription() =>
        Assert.All(Enum.GetNames<ScriptType>(), static name => Assert.NotEqual("", Read(name.ToLowerInvariant()).Describe(1)));

    [Fact]
    public void DescriptionsOfFieldEffectsContainTheirTurns()
    {
        Assert.All(Enum.GetNames<ScriptType>().Where(static name => name.StartsWith("Gimmick")), static name =>
        {
            var effect = Read($"{name.ToLowerInvariant()}:300");
            Assert.Contains("(?=.*4ターンの間)", string.Format(effect.RegexFormat(), effect.GetScriptTextParams(4)));
        });
        Assert.Equal(["300", "12", "4"], Read("gimmickpoison:300:12:5").GetScriptTextParams(4));
    }

    [Fact]
    public void UnknownEffectsAreIgnored()
    {
        Assert.Equal([ScriptType.AtkUp, ScriptType.Heal], new Param("nosuchword:1&atkup:10&& heal:5&heal:20%&3&").Select(effect => effect.type));
        Assert.Empty(new Param(["atkup&heal"]));
        Assert.Equal((true, true, false), (Read("Atk_Up:10").current, Read("_atkup").current, Read("ATKUP").current));
        Assert.Equal(ScriptType.ChangeAttribute, Read("changeattrbute:3:2").type);
        Assert.All(Enum.GetValues<ScriptType>(), type => Assert.Equal(type, Read($"{type}".ToLowerInvariant()).type));
    }

    [Theory]
    [InlineData("10%", 0.1f, TextType.Percent, "10%")]
    [InlineData("-10%", -0.1f, TextType.Percent, "-10%")]
    [InlineData("+3", 3, TextType.Plus, "+3")]
    [InlineData("1.5x", 1.5f, TextType.Multi, "x1.5")]
    [InlineData("X2", 0, TextType.Normal, "0")]
    [InlineData("", 0, TextType.Normal, "0")]
    [InlineData("10%/30%", 0.1f, TextType.Percent, "10%")]
    [InlineData("100/200%", 100, TextType.Percent, "10000%")]
    public void ArgumentsCanHaveSeveralFormats(string argument, float value, TextType type, string label)
    {
        var effect = Read($"atkup:{argument}");
        Assert.Equal((value, type, label), (effect.Rate(0), effect.GetTextType(0), effect.GetText()));
    }

    [Fact]
    public void ArgumentCanBeARangeOrACondition()
    {
        var effect = Read("heal:20%:h50%:2.5:10/30");
        Assert.Equal((4, 0, 2, 10, 7), (effect.length, effect.Rate(1), effect.Fix(2), effect.Fix(3), effect.FixOrDefault(4, 7)));
        effect.SetLevel(0.5f);
        Assert.Equal((20, 3, "24"), (effect.Fix(3), effect.LvIdx, effect.GetLevelText(0.7f)));
        Assert.Equal("", Read("heal").GetText());
    }

    [Fact]
    public void AttackEffectsSetTheDamageInfo()
    {
        var info = Wishes("attack:x9&attacklink:x1:x1.5:x2&absattack:x3:50%&absattack:x4:10%&chakradamage:-2&bind:50%:1");
        Assert.Equal((4, 0.6f, -2), (info.dmgRate, info.absRate, info.chakra));
        Assert.Equal([1, 1.5f], info.dmgBox);
        Assert.Equal((BuffType.Bind, 0), (info.buffType, info.buffSlot));

        info = Wishes("fixattack:1000:1&speeddownattack:x2:100%:1:2&scapegoatsensor:10%&ignorerelief");
        Assert.Equal((1000, 1, 2, 0.1f, true), (info.dmgFix, info.fixUnder, info.dmgRate, info.scapeGoatIgnore, info.ignoreRelief));
        Assert.Equal((BuffType.SpeedDown, 1), (info.buffType, info.buffSlot));
        Assert.Equal((BuffType.AttrKiller5, 1), (Wishes("addattrkiller:7:1:2").buffType, Wishes("addattrkiller:7:1:2").buffSlot));
        Assert.Null(Wishes("relief:20%&attacklink&hprise:3&nextmapdispel").dmgRate);
    }

    [Fact]
    public void AbilitiesSetTheValuesAtTheStart()
    {
        var info = Born("heal:10&heal:5&chakrarise:-2&ignoregimmick:1:3&attrabs:2:50%&attrabs:6:9%&status:1:1&speedrise:x1.5&speedrise:+7&atkrise:30&attackedchakraheal:20%:1");
        Assert.Equal((15, -2, 0b101, 1.5f, 7, 30), (info.heal, info.chakraRise, info.ignoreGimmick, info.viewSpdRate, info.viewSpdFix, info.viewAtkRise));
        Assert.Equal([0, 0.5f, 0, 0, 0], info.attrAbs);
        Assert.Equal((0.2f, 1), (Assert.Single(info.attackedChakraHeal).percent, info.attackedChakraHeal[0].value));
    }

    [Fact]
    public void PassiveEffectsAddUp()
    {
        var passive = Lasting("relief:20%&relief:20%&resbind:30%&dmgboost:20%&skilldmgboost:10%&healboost:30.6&criticalrise:x1.5&criticalrise:x1.5&atkfall:-100:h50%&attrrelief:6:50%&attrrelief:2:50%");
        Assert.Equal(0.64f, passive.relief, 5);
        Assert.Equal((0.3f, 31, 2.25f, -100), (passive.resist[(int)BuffType.Bind], passive.healBoost, passive.criticalRise, passive.atkRise));
        Assert.Equal([1, 0.5f, 1, 1, 1], passive.attrRelief);
        Assert.Equal(2, Lasting("atkdown:10%:1:1&chainheal:5&typekiller:1:x2:x1&attackcounter:10%:x1").atkBuffs.Count);
    }

    [Theory]
    [InlineData("gimmickheal:500", Gimmick.Type.Heal, 500, 0, -1, -1)]
    [InlineData("gimmickburst:500:7:0", Gimmick.Type.Damage, 500, 7, -1, 7)]
    [InlineData("gimmickattrboost:1.5", Gimmick.Type.AttrBoost, 150, 0, -1, -1)]
    [InlineData("gimmickbind:4:10", Gimmick.Type.Bind, 0, 4, 10, 4)]
    public void SkillsCreateFieldEffects(string text, Gimmick.Type kind, int strength, int picture, int life, int needed)
    {
        var effect = Read(text);
        var laid = effect.gimmick;
        Assert.Equal((kind, strength, picture, life, needed), (laid.type, laid.param1, laid.mapGimmickId, laid.life, effect.gimmickId));
        Assert.NotSame(laid, effect.gimmick);
    }
}
