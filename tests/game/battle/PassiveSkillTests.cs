using BattleCompute;
using BattleScript;

namespace Tests.Battle;

/// <summary>Passive skills: abilities, the skills of partners, bonds and auras.</summary>
public sealed class PassiveSkillTests : WorldTest
{
    private const uint FieldSkill = 990099;

    private sealed class Fighter : CharacterUnit
    {
        public static Fighter At(float x, Unit unit)
        {
            var fighter = new SceneObject("fighter").Add<Fighter>();
            (fighter.info.unit, fighter.mapPosition) = (unit, new(x, 0));
            return fighter;
        }
    }

    public override void Dispose()
    {
        ExternalData.instance.fieldSkills.Remove(FieldSkill);
        base.Dispose();
    }

    [Fact]
    public void AurasAreStrongerNearTheirOwner()
    {
        ExternalData.instance.fieldSkills[FieldSkill] = new()
        {
            id = FieldSkill, nameLangId = "Spring {0} of {1}{3}", stateParam = 2,
            script = "heal:100/300&fixattack:5&resslip:10%/50%&atkfall:-3&chakraheal:1&attrkiller:1:x1/x3",
        };
        var owner = Fighter.At(0, new() { fieldSkillId = FieldSkill });
        var field = new FieldBuff(owner);
        Assert.Equal((true, true, FieldSkill), (field.friendSupport, field.enemySupport, field.id));
        Assert.Equal((true, false), (field.IsMatch(Fighter.At(0, new() { attr = 2 })), field.IsMatch(Fighter.At(0, new() { attr = 3 }))));

        field = new(owner, FieldSkill, new() { width = 400 });
        Assert.Equal([5, 5, 4, 0, 0], new[] { 0, 200, 220, 380, 900 }.Select(x => field.GetLevelInt(new(x, 0))));
        int heal = 1, chakra = 0;
        field.AddBuffPoint(new(220, 0), ref heal, ref chakra);
        Assert.Equal((261, 1, 5), (heal, chakra, field.GetFixDamage(new(220, 0))));
        Assert.Equal("Spring 260 of 42%", field.GetLabel(new(220, 0)));

        var passive = new PassiveStatus();
        field.AddBuff(owner, passive, support: true);
        field.AddBuff(Fighter.At(200, new()), passive, support: true);
        Assert.Equal((0.5f, 0), (passive.resist[(int)BuffType.Slip], passive.atkRise));
        field.AddBuff(Fighter.At(900, new()), passive, support: false);
        Assert.Equal((0.5f, -3), (passive.resist[(int)BuffType.Slip], passive.atkRise));

        var far = new PassiveStatus();
        passive.ResetBuffResult();
        field.AddBuff(Fighter.At(0, new()), passive, support: true);
        field.AddBuff(Fighter.At(900, new()), far, support: true);
        Assert.Equal((3, 1), (passive.atkBuffs[0].Rate(1), far.atkBuffs[0].Rate(1)));
    }

    [Fact]
    public void PartnerSkillAppliesItsEffectsAndHasALabel()
    {
        var partner = new BuddyBuff(new() { nameLangId = "Drum", script = "heal:x30&status:80%&atkrise:+5&badconditionatkrise:9" });
        var passive = new PassiveStatus();
        partner.AddBuff(passive);
        Assert.Equal(("Drum:x30", 30, 0.8f, 1, 5, 0),
            (partner.text, partner.info.heal, partner.info.hpRate, partner.info.atkRate, passive.atkRise, passive.bad_condition_rise));
        Assert.Equal("Drum", new BuddyBuff(new() { nameLangId = "Drum", script = "relief" }).text);
    }

    [Fact]
    public void BondIsActiveWhileItsPartnersMatch()
    {
        BuffStatus.DefaultSetting(new());
        Fighter owner = Fighter.At(0, new() { id = 1, attr = 1 }), first = Fighter.At(0, new() { id = 2, attr = 3 }),
            second = Fighter.At(0, new() { id = 3, attr = 2 });
        CharacterUnit[] team = [owner, first, null, second];
        var link = new ConnectBuff(owner, new() { id = 5, stateType = 2, stateParamId = "3",
            script = "heal:7&barrier:2&bindreset&atkrise:4", battleEffectLangId = "Oath" });
        link.SetUnit(team);
        Assert.Equal((false, 0), (link.IsActive, link.info.heal));

        second.buff.GetBuff(BuffType.ChangeAttribute).Add(3, 2);
        owner.buff.GetBuff(BuffType.Bind).Add(0, 3);
        link.TurnUpdate();
        Assert.True(owner.buff.isBind());
        link.SetUnit(team);
        link.TurnUpdate();
        var passive = new PassiveStatus();
        link.AddBuff(passive);
        Assert.Equal((true, 7, 2, 4, false, 2), (link.IsWakeUp, link.info.heal, link.info.barrier, passive.atkRise, owner.buff.isBind(),
            second.editUnitInfo.attr));
        Assert.Equal([first, second], link);

        link.SetUnit(team);
        Assert.Equal((true, false), (link.IsActive, link.IsWakeUp));
        link.ResetUnit();
        Assert.False(link.IsActive);
        BuffStatus.Free();
    }

    // Each team member is given by its companies. "-" is an empty place.
    [Theory]
    [InlineData(1, "12", "12 12", "12 12")]
    [InlineData(1, "12", "12 12 -", "")]
    [InlineData(1, "12,x,,0,7", "12 7 3", "12 7 3")]
    [InlineData(1, "12,7", "12 12", "")]
    [InlineData(1, "12,7", "12+7 7", "12+7 7")]
    [InlineData(1, "12,7", "12+7 3", "")]
    [InlineData(2, "12", "12 3 12", "12")]
    [InlineData(2, "12", "3 3 12", "")]
    [InlineData(3, "12,7", "3 4 5", "3 4 5")]
    [InlineData(3, "12,7", "3 4 7", "")]
    [InlineData(1, "12", "12", "")]
    public void RuleDecidesWhichPartnersActivateABond(int rule, string wanted, string team, string awake)
    {
        var members = Array.ConvertAll(team.Split(' '),
            text => text == "-" ? null : new Unit { id = 1, nameJP = text, charaTypes = Array.ConvertAll(text.Split('+'), uint.Parse) });
        var matching = ExternalData.instance.ConnectSkillMatch(new ConnectSkill { id = 1, stateType = 3, limited = rule, stateParamId = wanted }, members);
        Assert.Equal(awake, string.Join(' ', matching.Select(member => member.nameJP)));
    }
}
