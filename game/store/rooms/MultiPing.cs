/// <summary>Measures the round-trip time to several servers, with a few attempts each.</summary>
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

    /// <summary>Whether even the fastest server didn't answer in time.</summary>
    public bool isTimeOut => servers.Count > 0 && isDoneAll && pingResult.Min() >= timeOutValue;

    /// <summary>The index of the fastest server.</summary>
    [Offered]
    public int minIndex => pingResult.IndexOf(pingResult.Min());

    /// <summary>The average round-trip time of each server, in milliseconds. During the measurement, it is the sum so far.</summary>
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

    /// <summary>Counts the answers that have arrived, and sends the next requests. Never blocks.</summary>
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
