/// <summary>Measures how long messages take to several servers and back, a few times each.</summary>
public sealed class MultiPing
{
    private sealed class Server(string address)
    {
        public EchoProbe probe = new(address);
        public readonly string address = address;
        public int left, sent = MultiplayClient.now, result;
    }

    private readonly List<Server> servers = [];
    private int sendCount, timeOutValue;

    public bool isDoneAll => servers.TrueForAll(static server => server.left == 0);

    /// <summary>Not even the quickest one answers in time.</summary>
    public bool isTimeOut => servers.Count > 0 && isDoneAll && pingResult.Min() >= timeOutValue;

    /// <summary>The quickest server.</summary>
    [Offered]
    public int minIndex => pingResult.IndexOf(pingResult.Min());

    /// <summary>What each took on average, in milliseconds; before it is done, all together.</summary>
    public List<int> pingResult => servers.ConvertAll(static server => server.result);

    /// <param name="timeOut">Milliseconds after which an answer counts as lost.</param>
    public bool SendStart(IEnumerable<string> addresses, int number, int timeOut)
    {
        servers.Clear();
        if (number == 0) return false;
        (sendCount, timeOutValue) = (number, timeOut);
        foreach (string address in addresses ?? []) servers.Add(new(address) { left = number });
        return servers.Count > 0;
    }

    /// <summary>Counts the answers that have come, and asks again. It never waits.</summary>
    public void Step()
    {
        foreach (var server in servers)
        {
            if (server.left == 0) continue;
            if (server.probe.isDone) server.result += server.probe.time;
            else if (MultiplayClient.now - server.sent <= timeOutValue) continue;
            else server.result += timeOutValue;
            if (--server.left == 0) server.result /= sendCount;
            else (server.probe, server.sent) = (new(server.address), MultiplayClient.now);
        }
    }
}
