using Server;
using Viewer;
using static TransitMode;

namespace Tests.Games;

/// <summary>The arena's pages, by touches where the buttons are drawn.</summary>
public sealed class ArenaRoadTests : RoadTest
{
    [Fact]
    public void NobodyLeavesBeforeHeHasSeenWhichPhantomComes()
    {
        if (Clock.Now.DayOfWeek == DayOfWeek.Tuesday) // they rest
        {
            bool hasBegun = false;
            Clock.Ahead = TimeSpan.FromDays(1);
            NetworkManager.instance.Date(_ => hasBegun = true);
            StepUntil(() => hasBegun);
            ExternalData.instance.userInfo.SetLastAccessDay();
        }
        for (int battle = 0; battle < 3; battle++) Visitor.WinArenaBattle();
        UIManager.instance.OnClickArena();
        WaitFor(Arena_Top);
        SceneManager.instance.Go(Arena_Confirm);
        StepUntil(static () => World.Find<ArenaPhantomUXManager>() != null && !SceneManager.instance.isTransiting);
        Touch("back");
        Assert.Equal(Arena_Confirm, (TransitMode)ExternalData.instance.transitParamTo);
        StepUntil(static () => World.Find<ArenaPhantomUXManager>() == null);
        Touch("back");
        WaitFor(Arena_Top);
        Assert.Empty(errors);
    }

    public override void Dispose()
    {
        Clock.Ahead = default;
        base.Dispose();
    }
}
