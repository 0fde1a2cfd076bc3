using Desktop;

namespace Tests.OnDesktop;

public sealed class FrameClockTests
{
    [Theory]
    [InlineData(60, 600, 1, 1)]
    [InlineData(59.94, 601, 1, 2)] // now and then, two frames run before a picture
    [InlineData(144, 250, 0, 1)]
    [InlineData(30, 1200, 2, 2)]
    [InlineData(10, 2400, 4, 4)] // too slow: the remaining frames are dropped
    public void GameRunsAtSixtyFramesASecondOnAnyScreen(double picturesPerSecond, int expectedFrames, int fewest, int most)
    {
        var clock = new FrameClock();
        int total = 0;
        const int pictures = 600;
        for (int i = 0; i < pictures; i++)
        {
            double unevenness = i % 2 == 0 ? 0.001 : -0.001;
            int frames = clock.Frames(1 / picturesPerSecond + unevenness);
            Assert.InRange(frames, fewest, most);
            total += frames;
        }
        Assert.InRange(total, expectedFrames - 1, expectedFrames + 1);
    }
}
