using static BattleTimeManager;

namespace Tests.Battle;

public sealed class ClockTests : WorldTest
{
    public override void Dispose()
    {
        Time.scale = 1;
        base.Dispose();
    }

    [Fact]
    public void TheHighestReasonDecidesHowFastABattleRuns()
    {
        var clock = new BattleTimeManager();
        clock.SetTime(TimeCase.Double, true); // not yet
        Time.scale = 10;
        clock.Initialize();
        float After(TimeCase time, bool enable)
        {
            clock.SetTime(time, enable);
            return Time.scale;
        }
        Assert.Equal([20, 5, 5, 10, 5, 30], new[]
        {
            After(TimeCase.Double, true), After(TimeCase.Slow, true), After(TimeCase.Triple, true), After(TimeCase.Finish, true),
            After(TimeCase.Finish, false), After(TimeCase.Slow, false),
        });
        clock.Destroy();
        Assert.Equal(10, Time.scale);
    }
}
