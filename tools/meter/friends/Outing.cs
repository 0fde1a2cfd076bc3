using Server;

namespace Speed;

/// <summary>How bad the connections are.</summary>
internal enum Weather
{
    /// <summary>Nothing breaks, but messages are delayed.</summary>
    Calm,
    /// <summary>All breaks are shorter than the time for which a place is kept, so they have no consequences.</summary>
    Short,
    /// <summary>Anything can happen, and players can be away for too long.</summary>
    Wild,
}

/// <summary>
/// Two or three friends go on a mission together, or two fight each other, each in a separate game and over connections that break. Everything is determined by
/// a seed, frame by frame.
/// </summary>
internal sealed class Outing : IDisposable
{
    private const int MostPlayers = 3, BetweenMatches = 3;
    private const double LongestBattle = 1800;

    private const string SignOfLife = "#0 RequestSync SyncKey=\"\"";

    private static readonly OwnGame[] Games = new OwnGame[MostPlayers];

    public readonly Weather weather;
    public readonly OwnServer server;
    private readonly Random chance;
    private readonly bool isMatch;
    private readonly Action<string> told;
    private readonly List<Friend> friends = [];
    private readonly List<string> errors = [];
    private readonly PriorityQueue<Action, (double due, int order)> later = new();
    private int frame, planned;

    public int breaks, silences, newServers;

    /// <summary>In seconds. In wild weather, the time for which a place is kept starts again with each restart of the server.</summary>
    private double longestWait => weather == Weather.Wild ? 200 : 60;

    /// <summary>Seconds since the start of the run.</summary>
    public double now => (double)frame / Time.FramesPerSecond;

    /// <summary>Whether the run has started. Before that, no request is lost.</summary>
    public bool hasBegun => frame > 0;

    /// <summary>Null while the server isn't running.</summary>
    public RoomHall hall => server.hall;

    private sealed record Friend(int number, BadLine line, OwnGame game)
    {
        public readonly Action step = game.Find<Action>(nameof(Companion.Step));
        public readonly Action<double> sleep = game.Find<Action<double>>(nameof(Companion.Sleep));
        public readonly Func<string> tell = game.Find<Func<string>>(nameof(Companion.Tell)), end = game.Find<Func<string>>(nameof(Companion.End)),
            purse = game.Find<Func<string>>(nameof(Companion.Purse));
        public readonly Func<int> steps = game.Find<Func<int>>(nameof(Companion.Steps));
        public readonly Func<List<ulong>> missed = game.Find<Func<List<ulong>>>(nameof(Companion.Missed));
        public readonly List<string> journal = game.Find<Func<List<string>>>(nameof(Companion.Journal))(), errors = game.Find<Func<List<string>>>(nameof(Companion.Errors))();

        public ulong id => Player.FirstId + (ulong)number - 1;

        public int lastSteps, toldSteps;
        public double movedAt, standsUntil;
        /// <summary>Only every n-th frame is run.</summary>
        public int slowness = 1;
    }

    /// <param name="told">Receives all events of the run.</param>
    public Outing(int seed, Weather weather, Action<string> told)
    {
        (this.weather, this.told, chance) = (weather, told, new(seed));
        Log.heard += HearServer;
        server = new(this, seed);
        isMatch = seed % BetweenMatches == 0;
        int players = !isMatch && chance.Next(4) == 0 ? 3 : 2;
        for (int number = 1; number <= players; number++)
        {
            var game = Games[number - 1] ??= new();
            var line = new BadLine(this, number, new(seed * 100 + number));
            game.Find<Action<int, int, int, bool, Func<(Action<string>, Func<string>, Func<bool>, Action)>, Action<string, string, Action<string>>,
                Action<ulong, string, uint>>>(nameof(Companion.Begin))(seed, number, players, isMatch, line.Dial, line.Ask, server.Equip);
            friends.Add(new(number, line, game));
        }
    }

    public void Dispose()
    {
        server.Dispose();
        Log.heard -= HearServer;
    }

    private void HearServer(LogLevel level, string text)
    {
        if (level != LogLevel.Info) errors.Add(text);
    }

    public void Note(string text)
    {
        if (isTold && !text.Contains(SignOfLife)) told($"{now,7:0.00} {text}");
    }

    public bool isTold => told != null;

    public void After(double seconds, Action action) => later.Enqueue(action, (now + seconds, planned++));

    /// <returns>What went wrong, or null.</returns>
    public string Run()
    {
        if (weather != Weather.Calm) After(chance.NextDouble() * 10, BeginStorm);
        while (friends.Any(static friend => friend.end() == null))
        {
            Step();
            if (FindFault() is { } fault) return $"{fault}: {Tell()}";
        }
        return FindUnfairness() is { } end ? $"{end}: {Tell()}" : null;
    }

    private bool hasHostLeft => friends[0].end() == Companion.HasLeft;

    /// <summary>
    /// Winners must be rewarded exactly once. As long as no player has lost their place, winners must not report that another winner has left.
    /// </summary>
    private string FindUnfairness()
    {
        if (isMatch) return Companion.IsFair(friends[0].end(), friends[1].end(), weather) ? null : "it ends unfairly";
        var winners = friends.Where(static friend => friend.end() == Companion.Won).ToList();
        foreach (var friend in winners)
            if (friend.purse() != server.PurseOf(friend.id)) return $"{friend.number} sees {friend.purse()}, and the server has {server.PurseOf(friend.id)}";
        if (weather == Weather.Wild || hasHostLeft) return null;
        foreach (var friend in winners)
            if (winners.Find(other => friend.missed().Contains(other.id)) is { } missed) return $"{friend.number} says that {missed.number} had left";
        string[] ends = [.. friends.Select(static friend => friend.end()).Except([Companion.HasLeft]).Distinct()];
        return ends.Length > 1 ? "it ends in different ways" : ends.Contains(Companion.Alone) ? "they don't meet" : null;
    }

    public string Tell() => string.Join("; ", friends.Select(static friend => $"{friend.number} {friend.end() ?? friend.tell()}")) + $" after {now:0} s";

    private void Step()
    {
        frame++;
        while (later.TryPeek(out var action, out var when) && when.due <= now)
        {
            later.Dequeue();
            action();
        }
        foreach (var friend in friends) friend.line.Step();
        foreach (var friend in friends)
        {
            if (now < friend.standsUntil || frame % friend.slowness > 0) continue;
            friend.step();
            if (friend.steps() == friend.lastSteps) continue;
            (friend.lastSteps, friend.movedAt) = (friend.steps(), now);
            Note($"{friend.number}: {friend.tell()}");
        }
    }

    private string FindFault()
    {
        if (now > LongestBattle) return "it doesn't end";
        if (errors.Count > 0) return $"the server reports an error: {errors[0]}";
        foreach (var friend in friends)
        {
            lock (friend.errors)
                if (friend.errors.Count > 0) return $"{friend.number} reports an error: {friend.errors[0]}";
            if (friend.steps() > 0 && friend.end() == null && now - friend.movedAt > longestWait) return $"{friend.number} waits forever";
            if (weather != Weather.Wild && friend.end() == Companion.SentHome && !hasHostLeft) return $"{friend.number} is sent home";
            var first = friends[0].journal;
            int known = Math.Min(first.Count, friend.journal.Count);
            for (; friend.toldSteps < known; friend.toldSteps++)
                if (first[friend.toldSteps] != friend.journal[friend.toldSteps])
                    return $"{friend.number} sees another battle\n    {first[friend.toldSteps]}\n    {friend.journal[friend.toldSteps]}\n   ";
        }
        return null;
    }

    // ---- the weather ------------------------------------------------------------------------------------------------

    /// <summary>Breaks come in groups: they affect several players at once, and happen again while players are returning.</summary>
    private void BeginStorm()
    {
        int strength = chance.Next(1, 4);
        foreach (var friend in friends)
        {
            if (chance.Next(5) == 0) continue;
            double time = chance.NextDouble();
            for (int i = 0; i < strength; i++)
            {
                After(time, () => Strike(friend));
                time += chance.Next(2) == 0 ? chance.NextDouble() : chance.NextDouble() * 6;
            }
        }
        if (chance.Next(12) == 0) After(chance.NextDouble() * 3, LoseServer);
        After(4 + chance.NextDouble() * 25, BeginStorm);
    }

    private void Strike(Friend friend)
    {
        if (now < friend.standsUntil) return;
        double silent = now - friend.line.heardAt;
        bool isShort = weather == Weather.Short;
        switch (chance.Next(7))
        {
            case 0 when !isShort || silent < 2:
                silences++;
                friend.line.Hold(chance.NextDouble() * (isShort ? 4 : 10));
                break;
            case 1:
                friend.standsUntil = now + chance.NextDouble() * (isShort ? 0.5 : 3);
                break;
            case 2:
                friend.slowness = chance.Next(2, 5);
                After(chance.NextDouble() * 2, () => friend.slowness = 1);
                break;
            case 3 when chance.Next(3) == 0:
                if (isShort && silent > 2) break;
                double asleep = 5 + chance.NextDouble() * (isShort ? 5 : 35);
                Note($"{friend.number}: sleeps for {asleep:0.0} s");
                friend.standsUntil = now + asleep;
                friend.sleep(0);
                After(asleep, () => friend.sleep(asleep));
                break;
            default:
                if (isShort && silent > 6) break;
                breaks++;
                bool isEarly = silent < 2;
                double closed = chance.Next(3) > 0 ? 0 : chance.NextDouble() * (isShort ? isEarly ? 2 : 0 : 8);
                if (!isShort && chance.Next(20) == 0) closed = 12 + chance.NextDouble() * 30;
                friend.line.Break(closed, Notice(isShort ? isEarly ? 2 : 0.2 : 10), Notice(22));
                break;
        }
    }

    /// <summary>Most ends notice a break immediately, others only when nothing has arrived for a while.</summary>
    private double Notice(double latest) => chance.Next(3) > 0 ? chance.NextDouble() * 0.1 : chance.NextDouble() * latest;

    private void LoseServer()
    {
        if (hall == null || weather == Weather.Short && friends.Any(friend => now - friend.line.heardAt > 2)) return;
        newServers++;
        Note("the server restarts");
        server.End();
        foreach (var friend in friends) friend.line.LoseServer(Notice(2));
        After(chance.NextDouble() * 2, server.Begin);
    }
}
