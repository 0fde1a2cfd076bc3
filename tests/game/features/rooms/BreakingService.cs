namespace Tests.Features;

/// <summary>A connection to the room service for a single player, which can break, lose messages or be slow.</summary>
internal sealed class BreakingService(IRoomService whole) : IRoomService
{
    private IRoomLine last;

    /// <summary>Whether all messages to the service are lost.</summary>
    public bool losesAll;

    /// <summary>The delay of each answer, in milliseconds.</summary>
    public int delay;

    public IRoomLine Open(string address) => last = new Line(this, whole.Open(address));

    public void Break() => last.Close();

    private sealed class Line(BreakingService service, IRoomLine whole) : IRoomLine
    {
        private readonly Queue<(int due, RoomMessage message)> underWay = [];

        public bool isOpen => whole.isOpen;

        public void Send(RoomMessage message)
        {
            if (!service.losesAll) whole.Send(message);
        }

        public void Close() => whole.Close();

        public RoomMessage Receive()
        {
            while (whole.Receive() is { } message) underWay.Enqueue((MultiplayClient.now + service.delay, message));
            return underWay.TryPeek(out var next) && next.due <= MultiplayClient.now ? underWay.Dequeue().message : null;
        }
    }
}
