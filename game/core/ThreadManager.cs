/// <summary>
/// Runs jobs on a background thread, in the order of their requests. Use the results of a job in its finished callback, which is called on the main thread,
/// even if the job has failed.
/// </summary>
public sealed class ThreadManager : SingleObject<ThreadManager>
{
    public sealed class Job(Action<Job> updateCallback, Action<Job> finishedCallback, string name)
    {
        internal readonly string name = name;
        public readonly Action<Job> updateCallback = updateCallback, finishedCallback = finishedCallback;

        internal readonly TaskCompletionSource ending = new();

        /// <summary>Whether the job has ended without a failure.</summary>
        public bool isFinished { get; internal set; }

        public Exception failure { get; internal set; }
    }

    /// <summary>The time in seconds after which an idle worker ends. The next request starts another.</summary>
    private const float StopThreadSeconds = 10;

    private readonly Queue<Job> requestJobs = new(), finishedJobs = new();
    private readonly object lockObject = new();
    private int updatingJobs;
    private Thread worker;

    public void RequestJob(Action<Job> callback, Action<Job> finished, string name)
    {
        lock (lockObject)
        {
            var job = new Job(callback, finished, name);
            Errands.Add(job.ending.Task);
            requestJobs.Enqueue(job);
            Monitor.Pulse(lockObject);
        }
        StartThread();
    }

    /// <summary>The number of jobs that are waiting, are running, or still have to call back.</summary>
    public int JobCount
    {
        get { lock (lockObject) return requestJobs.Count + updatingJobs + finishedJobs.Count; }
    }

    public bool IsAlive
    {
        get { lock (lockObject) return worker != null; }
    }

    public void StartThread()
    {
        lock (lockObject)
        {
            if (worker != null) return;
            worker = new Thread(Work) { IsBackground = true, Name = nameof(ThreadManager) };
            worker.Start();
        }
    }

    /// <summary>Lets the worker end after its current job.</summary>
    public void StopThread()
    {
        lock (lockObject)
        {
            worker = null;
            Monitor.PulseAll(lockObject);
        }
    }

    protected override void OnCreated() => StartThread();

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        StopThread();
    }

    protected override void OnFrame()
    {
        while (TakeFinished() is { } job) job.finishedCallback(job);
    }

    private Job TakeFinished()
    {
        lock (lockObject) return finishedJobs.TryDequeue(out var job) ? job : null;
    }

    private void Work()
    {
        while (TakeRequest() is { } job)
        {
            Run(job);
            lock (lockObject)
            {
                updatingJobs--;
                if (job.finishedCallback != null) finishedJobs.Enqueue(job);
            }
            job.ending.SetResult();
        }
    }

    /// <summary>Waits for a job. Null if the worker has to end.</summary>
    private Job TakeRequest()
    {
        lock (lockObject)
        {
            while (worker == Thread.CurrentThread)
            {
                if (requestJobs.TryDequeue(out var job))
                {
                    updatingJobs++;
                    return job;
                }
                if (!Monitor.Wait(lockObject, TimeSpan.FromSeconds(StopThreadSeconds)) && requestJobs.Count == 0) worker = null;
            }
            return null;
        }
    }

    private static void Run(Job job)
    {
        try
        {
            job.updateCallback?.Invoke(job);
            job.isFinished = true;
        }
        catch (Exception failure)
        {
            job.failure = failure;
            Log.Error($"Job {job.name} has failed", failure);
        }
    }
}
