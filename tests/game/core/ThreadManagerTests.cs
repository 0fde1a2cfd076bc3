namespace Tests.Core;

public class ThreadManagerTests : WorldTest
{
    [Fact]
    public void JobsRunInOrderAndCallBackOnTheMainThread()
    {
        var manager = ThreadManager.instance;
        var main = Thread.CurrentThread;
        var said = new List<string>();
        for (int i = 0; i < 3; i++)
        {
            int job = i;
            manager.RequestJob(
                _ => Say(said, $"work {job} {Thread.CurrentThread == main}"),
                _ => Say(said, $"done {job} {Thread.CurrentThread == main}"), "job");
        }
        manager.RequestJob(null, null, "empty");
        manager.RequestJob(null, _ => manager.RequestJob(null, _ => Say(said, "last"), "next"), "asks for more");
        StepUntil(() => said.Contains("last"));
        Assert.Equal(["work 0 False", "work 1 False", "work 2 False"], said.Where(line => line.StartsWith("work")));
        Assert.Equal(["done 0 True", "done 1 True", "done 2 True", "last"], said.Where(line => !line.StartsWith("work")));
        Assert.Equal(0, manager.JobCount);
    }

    private static void Say(List<string> said, string line)
    {
        lock (said) said.Add(line);
    }

    [Fact]
    public void FailedJobIsReportedAndTheNextOnesRun()
    {
        ThreadManager.Job failed = null, next = null;
        ThreadManager.instance.RequestJob(_ => throw new InvalidDataException("torn"), job => failed = job, "table");
        ThreadManager.instance.RequestJob(_ => { }, job => next = job, "next");
        StepUntil(() => next != null);
        Assert.True(failed is { isFinished: false, failure: InvalidDataException } && next is { isFinished: true, failure: null });
        Assert.Contains("table", Assert.Single(errors));
        Assert.Equal(0, ThreadManager.instance.JobCount);
    }

    [Fact]
    public void RequestRestartsAStoppedWorker()
    {
        ThreadManager.instance.StopThread();
        Assert.False(ThreadManager.instance.IsAlive);
        bool done = false;
        ThreadManager.instance.RequestJob(null, _ => done = true, "late");
        StepUntil(() => done);
    }
}
