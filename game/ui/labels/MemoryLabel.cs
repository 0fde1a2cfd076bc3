/// <summary>Shows developers the memory usage, the frequency of garbage collections, and the frame rate.</summary>
public sealed class MemoryLabel : Component
{
    private const double BetweenLooks = 0.3, Megabyte = 1_000_000;

    public UILabel numbers;

    private long allocMem, peakAlloc, collectAlloc, lastAllocMemory, allocRate;
    private double lastAllocSet, lastCollect, delta, lastFrameTime, lastDeltaTime;
    private int lastCollectNum, lastFrame;

    /// <summary>The time before isn't counted.</summary>
    protected override void OnEnabled()
    {
        lastAllocSet = lastCollect = lastFrameTime = Time.realNow;
        (lastCollectNum, lastFrame, lastAllocMemory) = (GC.CollectionCount(0), Time.frame, GC.GetTotalMemory(false));
    }

    protected override void OnFrame()
    {
        double now = Time.realNow;
        int collections = GC.CollectionCount(0);
        if (collections != lastCollectNum)
            (lastCollectNum, delta, lastCollect, lastDeltaTime, collectAlloc) = (collections, now - lastCollect, now, now - lastFrameTime, allocMem);
        lastFrameTime = now;
        allocMem = GC.GetTotalMemory(false);
        peakAlloc = Math.Max(peakAlloc, allocMem);
        if (now - lastAllocSet > BetweenLooks) Show(now);
    }

    private void Show(double now)
    {
        if (allocMem >= lastAllocMemory) allocRate = allocMem - lastAllocMemory; // otherwise, memory was freed meanwhile
        numbers.text = FormattableString.Invariant($"""
            Currently allocated : {allocMem / Megabyte:0}mb
            Peak allocated : {peakAlloc / Megabyte:0}mb (last collect {collectAlloc / Megabyte:0} mb)
            Allocation rate : {allocRate / Megabyte:0.0}mb
            Collection frequency : {delta:0.00}s
            Last collect delta : {lastDeltaTime:0.000}s ({(lastDeltaTime > 0 ? 1 / lastDeltaTime : 0):0.0} fps)
            {(Time.frame - lastFrame) / (now - lastAllocSet):0.0} fps
            """);
        (lastAllocMemory, lastAllocSet, lastFrame) = (allocMem, now, Time.frame);
    }
}
