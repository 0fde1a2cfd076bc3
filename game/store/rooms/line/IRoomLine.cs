/// <summary>Where the service can be reached that connects players.</summary>
public interface IRoomService
{
    /// <param name="address">Where a region's rooms are; null asks the service itself.</param>
    IRoomLine Open(string address);
}

/// <summary>The way to the service and back. What comes waits until it is asked for; what is said to a line that is broken is lost.</summary>
public interface IRoomLine
{
    /// <summary>Also true while it is being made. It ends when it has been closed, or broke and all that came is read.</summary>
    bool isOpen { get; }

    void Send(RoomMessage message);

    /// <summary>The next message, or null.</summary>
    RoomMessage Receive();

    void Close();
}
