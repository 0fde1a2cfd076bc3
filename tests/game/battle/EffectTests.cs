using BattleCompute;

namespace Tests.Battle;

/// <summary>Lasting effects on units.</summary>
public sealed class EffectTests : WorldTest
{
    private readonly GameManager battle;
    private readonly BuffStatus status = new();

    public EffectTests()
    {
        battle = new SceneObject("battle").Add<GameManager>();
        BuffStatus.DefaultSetting(new());
    }

    public override void Dispose()
    {
        BuffStatus.Free();
        base.Dispose();
    }

    private IBuff Give(BuffType type, int value, int turn)
    {
        var buff = status.GetBuff(type);
        buff.Add(value, turn);
        return buff;
    }

    [Fact]
    public void NewEffectsLoseNoTurnInTheirFirstTurn()
    {
        var bind = Give(BuffType.Bind, 0, 1);
        status.SetSharedId(7);
        status.TurnUpdate();
        Assert.Equal((1, 7, true), (bind.getTurn, status.GetSharedId(), status.isBind()));
        status.TurnUpdate();
        Assert.Equal((0, -1, true), (bind.getTurn, status.GetSharedId(), status.isNormalAttack()));
        Assert.False(bind.Reset());
    }

    [Fact]
    public void RanksAddUpToTheMaximumOfTheirTable()
    {
        var attack = Give(BuffType.AtkUp, 2, 3);
        Assert.Equal(8 / 6f, attack.getFloat);
        attack.Add(9, 1);
        attack.SetInstant(50);
        Assert.Equal((4, 12 / 6f + 0.5f), (attack.getTurn, attack.getFloat));
        Assert.Equal((1, 0), (status.GetBuff(BuffType.AtkDown).getFloat, status.GetBuff(BuffType.Slip).getFloat));

        var critical = Give(BuffType.CriticalRise, 1, 1);
        critical.SetInstant(100);
        Assert.Equal(2.2f, critical.getFloat);
        BuffStatus.Free();
        Assert.Equal(1.5f, attack.getFloat); // without its table, a rank has no effect
    }

    [Fact]
    public void BarrierIsGivenByRankAndReducedByDamage()
    {
        var barrier = Give(BuffType.Barrier, 9, 2);
        Assert.Equal((6000, false), (barrier.getInt, barrier.Add(0, 0) && barrier.getInt > 6000));
        barrier.SetInstant(500);
        barrier.SubValue(700);
        Assert.Equal(5800, barrier.getInt);
        barrier.SubValue(9999);
        Assert.False(barrier.isActive);

        Assert.False(status.AddBoostBarrier(0, 2));
        status.CleanUp();
        Assert.True(status.AddBoostBarrier(500, 2));
        status.TurnUpdate(); // a boost loses a turn at once
        Assert.Equal((500, 1), (barrier.getInt, barrier.getTurn));
    }

    [Fact]
    public void RandomAttributeIsOneOfFive()
    {
        var attribute = status.GetBuff(BuffType.ChangeAttribute);
        for (var i = 0; i < 50; i++)
        {
            Assert.True(attribute.Add(0, 2));
            attribute.expand = true;
            Assert.InRange(attribute.getInt, 1, 5);
        }
    }

    [Fact]
    public void SomeEffectsLastForATimeInsteadOfTurns()
    {
        status.TimerBuffStart();
        var speed = Give(BuffType.SpeedUp, 1, 3);
        var attack = Give(BuffType.AtkUp, 1, 3);
        status.CleanUp();
        status.TurnUpdate();
        Assert.Equal((3, 2), (speed.getTurn, attack.getTurn));
        speed.Timer = 1.2f;
        Assert.Equal(2, speed.getTurn);
        speed.Timer = 0;
        Assert.Equal(1, speed.getFloat);
    }

    [Fact]
    public void DebuffsAreRemovedSeparatelyAndEffectsAreSaved()
    {
        Give(BuffType.AtkUp, 1, 3);
        Give(BuffType.Slip, 2, 3);
        Give(BuffType.ResSlip, 1, 3);
        status.AddTransform(1);
        var saved = new BuffStatus.InterruptedBuff();
        saved.Record(status);
        Assert.True(status.DebuffReset());
        Assert.Equal((true, false), (status.isBuff(), status.isDebuff()));

        var restored = new BuffStatus();
        Json.Read<BuffStatus.InterruptedBuff>(Json.Write(saved)).Reflect(restored);
        Assert.Equal(0.02f, restored.GetBuff(BuffType.Slip).getFloat);
        Assert.False(restored.isTransform());
        restored.TurnUpdate(); // the effect was given in the interrupted turn
        Assert.Equal(3, restored.GetBuff(BuffType.Slip).getTurn);

        var passive = new BattleScript.PassiveStatus();
        passive.SetBuffResult(restored);
        Assert.Equal(0.05f, passive.resist[(int)BuffType.Slip]);
        Assert.Equal(0, passive.resist[(int)BuffType.ResSlip]);
    }

    [Fact]
    public void TransformationEndsAfterItsTurns()
    {
        status.AddTransform(2);
        var ends = Enumerable.Range(0, 4).Select(_ =>
        {
            status.TurnUpdate();
            return status.isTransExit();
        });
        Assert.Equal([false, false, true, false], ends);
    }

    [Fact]
    public void RandomCheckUsesTheRollOfThePreviousCheck()
    {
        battle.SetSeed(5);
        Assert.True(battle.IsTurnRandCheck(0));
        Assert.False(battle.IsTurnRandCheck(0));
        Assert.True(battle.IsTurnRandCheck(1));
        Assert.Equal(5, new GameUtility.RandomInt(5, 5).Value);
        var draws = Enumerable.Range(0, 200).Select(_ => new GameUtility.RandomInt(3, 5).Value).Distinct().Order();
        Assert.Equal([3, 4, 5], draws);
        Assert.Equal((new(7, 8), new(3, 4), new(3)), (new GameUtility.RandomInt(3, 5) { Min = 7 },
            new GameUtility.RandomInt(3, 5) { Max = 2 }, new GameUtility.RandomInt(3, 5) { maxValid = false }));
    }
}
