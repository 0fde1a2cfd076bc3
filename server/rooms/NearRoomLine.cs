namespace Server;

/// <summary>Connects to a hall in the same program. Messages are converted to text, as for a remote connection, but arrive at once.</summary>
public sealed class NearRoomService(RoomHall hall) : IRoomService
{
    public IRoomLine Open(string address) => new Line(hall);

    private sealed class Line : IRoomLine
    {
        private readonly Queue<string> received = [];
        private readonly RoomHall.Visitor visitor;
        private bool isClosed;

        public Line(RoomHall hall) => visitor = new(hall, message => received.Enqueue(message.Write()));

        public bool isOpen => !isClosed;

        public void Send(RoomMessage message)
        {
            if (!isClosed) visitor.Hear(RoomMessage.Read(message.Write()));
        }

        public RoomMessage? Receive() => !isClosed && received.TryDequeue(out string? text) ? RoomMessage.Read(text) : null;

        public void Close()
        {
            if (isClosed) return;
            isClosed = true;
            visitor.Leave();
        }
    }
}
