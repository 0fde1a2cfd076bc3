namespace Tests.Games;

/// <summary>How the effects of abilities and supports on a unit's values add up.</summary>
public sealed class AssistParamTests
{
    private static AbilitySkillAssist Trait(string script) => new(script, "", 0, 0, 0, 0);

    [Fact]
    public void EffectsAddUpWithinTheirLimits()
    {
        var sum = new UnitBase.AssistParam();
        foreach (string script in (string[])["ATK*1.5", "ADDATK+2", "HP*1.5", "RNG+20", "STUNTIME+2.7", "DDISEASE"]) sum.ApplyAbilitySkill(Trait(script));
        Assert.Equal((7, 4, 9, 120), (sum.ApplyAtk(3), sum.ApplyHp(3), sum.ApplyRange(1), sum.assistStunFrame));
        Assert.Equal((0, 9999999), (sum.ApplyAtk(-10), sum.ApplyAtk(8_000_000)));
        Assert.True(sum.IsAttribute(0x2) && !sum.IsAttribute(0x4));
        sum.isStunned = true;
        sum.ResetAssists();
        Assert.Equal((3, 1, 0, true, false), (sum.ApplyAtk(3), sum.ApplyRange(1), sum.assistAttribute, sum.isLastStunned, sum.isStunned));
        Assert.Equal(("[ff0000]5[ffffff]", "[72f6f6]5[ffffff]"), (UnitBase.Hp(5, 0), UnitBase.Hp(5, 1)));
    }
}
