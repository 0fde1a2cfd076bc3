using System.Text.Json.Nodes;
using Net;
using Server;

namespace Speed;

/// <summary>A player's way to the server over a net that nobody can rely on. What a socket does with it happens here in the frames' time.</summary>
internal sealed class BadLine(Outing outing, int player, Random chance)
{
    /// <summary>Seconds: an attempt that isn't answered is given up, and so is a line whose other end says nothing for long.</summary>
    private const double LongestAttempt = 5, ClientPatience = 5;

    private const int Longest = 120;

    private readonly Outing outing = outing;
    private readonly int player = player;
    private readonly List<Call> calls = [];
    private readonly double usualDelay = chance.NextDouble() * 0.2;

    /// <summary>Until then nothing gets through, and until then no new line can be made.</summary>
    private double silentUntil, closedUntil;

    private int breaks;
    private bool hasLost;

    /// <summary>When the server last heard something from him.</summary>
    public double heardAt { get; private set; }

    private double delay => 0.01 + usualDelay + chance.NextDouble() * (chance.Next(20) == 0 ? 1.2 : 0.05);

    public void Step()
    {
        foreach (var call in calls.ToList()) call.Step();
        calls.RemoveAll(static call => call.isOver);
    }

    /// <param name="closed">Seconds in which nobody gets through again.</param>
    /// <param name="client">How many seconds later he notices it; his end and the server's hardly ever do at the same time.</param>
    public void Break(double closed, double client, double server)
    {
        outing.Note($"{player}: his line breaks for {closed:0.0} s; he notices after {client:0.0}, the server after {server:0.0}");
        closedUntil = Math.Max(closedUntil, outing.now + closed);
        breaks++;
        calls.ForEach(call => call.Break(client, server));
    }

    /// <summary>The server is gone, and knows of no line any more.</summary>
    public void LoseServer(double client) => calls.ForEach(call => call.Break(client, 0));

    /// <summary>What is said comes later, unless one end loses its patience.</summary>
    public void Hold(double seconds)
    {
        outing.Note($"{player}: his line is silent for {seconds:0.0} s");
        silentUntil = closedUntil = outing.now + seconds;
        double patience = ClientPatience + chance.NextDouble() * ClientPatience;
        var held = calls.ToList();
        if (seconds > patience) outing.After(patience, () => held.ForEach(call => call.Break(0, seconds - patience)));
    }

    public (Action<string> say, Func<string> hear, Func<bool> isOpen, Action hangUp) Dial()
    {
        var call = new Call(this);
        calls.Add(call);
        return (call.Say, call.Hear, () => call.isOpen, call.HangUp);
    }

    /// <summary>A call to the server. It can be lost on its way there, and its answer on the way back: then he hears null, after a while.</summary>
    public void Ask(string path, string text, Action<string> heard)
    {
        if (!outing.hasBegun)
        {
            heard(outing.server.Answer(path, text));
            return;
        }
        outing.Note($"{player}: asks for {path}");
        bool isShort = outing.weather == Weather.Short;
        hasLost = outing.weather != Weather.Calm && !(isShort && hasLost) && chance.Next(3) == 0;
        bool isAnswerLost = hasLost && chance.Next(2) == 0;
        Carry(hasLost && !isAnswerLost, () =>
        {
            string answer = outing.server.Answer(path, text);
            if (outing.isTold) outing.Note($"{player}: {path} answers {HttpConnect.JsonToObject<CommonData>(answer, true).status_code}");
            Carry(isAnswerLost, () => heard(answer));
        });

        void Carry(bool isLost, Action arrive)
        {
            int before = breaks;
            outing.After(Math.Max(0, Math.Max(closedUntil, silentUntil) - outing.now) + delay, () =>
            {
                if (!isLost && breaks == before && outing.hall != null)
                {
                    arrive();
                    return;
                }
                outing.Note($"{player}: {path} is lost");
                outing.After(chance.Next(3) > 0 ? delay : chance.NextDouble() * (isShort ? 1 : LongestAttempt), () => heard(null));
            });
        }
    }

    /// <summary>What matters to whoever follows a battle.</summary>
    private static string Shorten(string text)
    {
        int end = text.IndexOf(' ');
        if (end < 0 || JsonNode.Parse(text[end..]) is not JsonObject message) return text;
        if (message["table"] is not JsonObject table) return text.Length > Longest ? $"{text[..Longest]}…" : text;
        var about = table.Select(static pair => pair.Key == nameof(RoomKey.InfoType) ? $"{(BattleInfoType)(int)pair.Value}"
            : pair.Key is nameof(RoomKey.TargetState) or nameof(RoomKey.OtherState) ? $"{pair.Key}={(MultiplayPlayer.ActionStateCode)(int)pair.Value}"
            : $"{pair.Key}={pair.Value?.ToJsonString()}");
        return $"{text[..end]}{(message["number"] is { } number ? $" from {number}" : "")} #{message["count"]} {(MultiPlayEventCode)(int)message["code"]} {string.Join(' ', about)}";
    }

    private sealed class Call
    {
        private readonly BadLine way;
        private readonly Queue<(double due, string text)> toServer = [], toClient = [];
        private readonly double opens;
        private double lastToServer, lastToClient, clientEnd = double.MaxValue, serverEnd = double.MaxValue;
        private bool isBroken, isHungUp;
        private RoomHall.Visitor visitor;

        public Call(BadLine way)
        {
            this.way = way;
            double wait = Math.Max(0, way.closedUntil - now) + way.delay;
            opens = now + wait;
            if (wait < LongestAttempt && way.outing.hall != null) return;
            (isBroken, clientEnd) = (true, now + (way.outing.hall == null ? way.delay : LongestAttempt));
            way.outing.Note($"{way.player}: nobody answers him");
        }

        private double now => way.outing.now;

        public bool isOver => isBroken && visitor == null && now >= clientEnd || isHungUp && isBroken && visitor == null;

        public bool isOpen => now < clientEnd || toClient.Count > 0;

        public void Say(string text)
        {
            if (way.outing.isTold) way.outing.Note($"{way.player} → {Shorten(text)}{(isBroken ? " (lost)" : "")}");
            if (isBroken) return;
            toServer.Enqueue((lastToServer = Math.Max(lastToServer, Math.Max(opens, now) + way.delay), text));
        }

        public string Hear()
        {
            if (!toClient.TryPeek(out var next) || next.due > now || now < way.silentUntil && !isBroken) return null;
            if (way.outing.isTold) way.outing.Note($"{way.player} ← {Shorten(next.text)}");
            return toClient.Dequeue().text;
        }

        public void HangUp()
        {
            if (isHungUp) return;
            isHungUp = true;
            if (!isBroken) toServer.Enqueue((Math.Max(lastToServer, now), null));
            toClient.Clear();
            clientEnd = now;
        }

        /// <summary>What is under way is lost.</summary>
        public void Break(double client, double server)
        {
            if (isBroken) return;
            isBroken = true;
            toServer.Clear();
            var arrived = toClient.Where(message => message.due <= now).ToList();
            toClient.Clear();
            arrived.ForEach(toClient.Enqueue);
            (clientEnd, serverEnd) = (now + client, now + server);
        }

        public void Step()
        {
            if (now >= serverEnd) Leave();
            if (isBroken || now < opens || now < way.silentUntil) return;
            visitor ??= new(way.outing.hall, message =>
            {
                if (!isBroken && !isHungUp) toClient.Enqueue((lastToClient = Math.Max(lastToClient, now + way.delay), message.Write()));
            });
            while (toServer.TryPeek(out var next) && next.due <= now)
            {
                toServer.Dequeue();
                if (next.text == null)
                {
                    isBroken = true;
                    Leave();
                    return;
                }
                way.heardAt = now;
                visitor.Hear(RoomMessage.Read(next.text));
            }
        }

        private void Leave()
        {
            visitor?.Leave();
            visitor = null;
        }
    }
}
