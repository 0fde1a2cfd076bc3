using static BattleTimeManager;

namespace Tests.Battle;

public sealed class BattleSpeedTests : WorldTest
{
    public override void Dispose()
    {
        Time.scale = 1;
        base.Dispose();
    }

    [Fact]
    public void ReasonWithTheHighestPrioritySetsTheBattleSpeed()
    {
        var clock = new BattleTimeManager();
        clock.SetTime(TimeCase.Double, true); // ignored before Initialize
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
