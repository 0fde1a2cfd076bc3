using System.Collections.Concurrent;
using System.Net.WebSockets;

/// <summary>Connects to the rooms of a game server.</summary>
/// <param name="server">Returns the server's address, which is the same as for all requests.</param>
/// <param name="patience">
/// In seconds. A connection can break without an error. So if nothing was received for this long, the other end is asked, and the connection is given up if no
/// answer comes within the same time.
/// </param>
public sealed class SocketRoomService(Func<string> server, int patience = 5) : IRoomService
{
    public const string Path = "rooms";

    /// <summary>In bytes. The list of a whole lobby comes as one message.</summary>
    private const int LongestMessage = 1 << 20;

    public IRoomLine Open(string address) => new Line(string.IsNullOrEmpty(address) ? server() : address, TimeSpan.FromSeconds(patience));

    private sealed class Line : IRoomLine
    {
        private readonly ClientWebSocket socket = new();
        private readonly RoomPipe pipe;
        private readonly ConcurrentQueue<RoomMessage> received = [];
        private volatile bool isOver;

        public Line(string address, TimeSpan patience)
        {
            (socket.Options.KeepAliveInterval, socket.Options.KeepAliveTimeout, socket.Options.Proxy) = (patience, patience, OuterProxy.instance);
            pipe = new(socket, LongestMessage);
            _ = Run(address, patience);
        }

        public bool isOpen => !isOver || !received.IsEmpty;

        public void Send(RoomMessage message) => pipe.Send(message);

        public RoomMessage Receive() => received.TryDequeue(out var message) ? message : null;

        public void Close() => pipe.Close();

        private async Task Run(string address, TimeSpan patience)
        {
            try
            {
                using var limit = new CancellationTokenSource(patience);
                await socket.ConnectAsync(new Uri(new Uri(address.StartsWith("http") ? $"ws{address[4..]}" : address), Path), limit.Token).ConfigureAwait(false);
                await pipe.Run(received.Enqueue).ConfigureAwait(false);
            }
            catch (Exception failure) when (failure is WebSocketException or OperationCanceledException or UriFormatException or ArgumentException)
            {
                Log.Info($"no connection to the rooms of {address}: {failure.Message}");
            }
            finally
            {
                isOver = true;
                socket.Dispose();
            }
        }
    }
}
