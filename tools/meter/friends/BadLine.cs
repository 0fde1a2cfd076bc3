using System.Text.Json.Nodes;
using Net;
using Server;

namespace Speed;

/// <summary>A player's unreliable connection to the server. It replaces a socket, and its time is that of the frames.</summary>
internal sealed class BadLine(Outing outing, int player, Random chance)
{
    /// <summary>In seconds. An attempt without an answer is given up after this time, and so is a line on which nothing arrives any more.</summary>
    private const double LongestAttempt = 5, ClientPatience = 5;

    private const int Longest = 120;

    private readonly Outing outing = outing;
    private readonly int player = player;
    private readonly List<Call> calls = [];
    private readonly double usualDelay = chance.NextDouble() * 0.2;

    /// <summary>Until these times, no message arrives, and no new line can be opened.</summary>
    private double silentUntil, closedUntil;

    private int breaks;
    private bool hasLost;

    /// <summary>When the server has last received something from the player.</summary>
    public double heardAt { get; private set; }

    private double delay => 0.01 + usualDelay + chance.NextDouble() * (chance.Next(20) == 0 ? 1.2 : 0.05);

    public void Step()
    {
        foreach (var call in calls.ToList()) call.Step();
        calls.RemoveAll(static call => call.isOver);
    }

    /// <param name="closed">Seconds in which no new line can be opened.</param>
    /// <param name="client">Seconds until the player notices the break. The server usually notices it at another time.</param>
    public void Break(double closed, double client, double server)
    {
        outing.Note($"{player}: the connection breaks for {closed:0.0} s; the player notices it after {client:0.0}, the server after {server:0.0}");
        closedUntil = Math.Max(closedUntil, outing.now + closed);
        breaks++;
        calls.ForEach(call => call.Break(client, server));
    }

    /// <summary>Called when the server has ended. All its lines are lost.</summary>
    public void LoseServer(double client) => calls.ForEach(call => call.Break(client, 0));

    /// <summary>Delays all messages. If it takes too long, one end gives up the line.</summary>
    public void Hold(double seconds)
    {
        outing.Note($"{player}: the connection is silent for {seconds:0.0} s");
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

    /// <summary>Sends a request to the server. The request or its answer can get lost. If so, the callback receives null after a while.</summary>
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

    /// <summary>Shortens a message to what is important in a battle.</summary>
    private static string Shorten(string text)
    {
        int end = text.IndexOf(' ');
        if (end < 0 || JsonNode.Parse(text[end..]) is not JsonObject message) return text;
        if (message["table"] is not JsonObject table) return text.Length > Longest ? $"{text[..Longest]}…" : text;
        var about = table.Select(static pair => pair.Key == nameof(MultiPlayEventKey.InfoType) ? $"{(BattleInfoType)(int)pair.Value}"
            : pair.Key is nameof(MultiPlayEventKey.TargetState) or nameof(MultiPlayEventKey.OtherState)
                ? $"{pair.Key}={(MultiplayPlayer.ActionStateCode)(int)pair.Value}"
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
            way.outing.Note($"{way.player}: the server doesn't answer");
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

        /// <summary>Messages that haven't arrived yet are lost.</summary>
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
