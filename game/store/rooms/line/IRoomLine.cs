/// <summary>The service that connects players.</summary>
public interface IRoomService
{
    /// <param name="address">The address of a region's rooms. Null for the service itself, which sends the list of regions.</param>
    IRoomLine Open(string address);
}

/// <summary>A connection to the service. Received messages are queued until they are read. Messages that are sent over a broken connection are lost.</summary>
public interface IRoomLine
{
    /// <summary>Also true while connecting. False after the connection was closed or lost and all received messages have been read.</summary>
    bool isOpen { get; }

    void Send(RoomMessage message);

    /// <summary>Returns the next message, or null.</summary>
    RoomMessage Receive();

    void Close();
}
