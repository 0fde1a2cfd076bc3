using System.Net.WebSockets;
using System.Text;
using System.Threading.Channels;

/// <summary>Carries messages over a socket, in order. Both ends use it.</summary>
public sealed class RoomPipe(WebSocket socket)
{
    private const int LongestMessage = 1 << 20, MostWaiting = 4096;

    private readonly Channel<string> waiting = Channel.CreateBounded<string>(new BoundedChannelOptions(MostWaiting) { SingleReader = true });

    /// <summary>Who doesn't listen for long loses his line.</summary>
    public void Send(RoomMessage message)
    {
        if (!waiting.Writer.TryWrite(message.Write()) && !waiting.Reader.Completion.IsCompleted) socket.Abort();
    }

    /// <summary>Ends the line when all is said.</summary>
    public void Close() => waiting.Writer.TryComplete();

    /// <summary>Goes on until one side closes the line, or it breaks.</summary>
    public async Task Run(Action<RoomMessage> heard)
    {
        try { await Task.WhenAll(SendAll(), ReceiveAll(heard)).ConfigureAwait(false); }
        catch (Exception end) when (end is WebSocketException or IOException or OperationCanceledException or ObjectDisposedException or FormatException)
        {
            socket.Abort();
        }
    }

    private async Task SendAll()
    {
        await foreach (string text in waiting.Reader.ReadAllAsync().ConfigureAwait(false))
            await socket.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, true, default).ConfigureAwait(false);
        if (socket.State is WebSocketState.Open or WebSocketState.CloseReceived) await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, "", default).ConfigureAwait(false);
    }

    private async Task ReceiveAll(Action<RoomMessage> heard)
    {
        var text = new MemoryStream();
        var piece = new byte[4096];
        try
        {
            while (await socket.ReceiveAsync(piece.AsMemory(), default).ConfigureAwait(false) is { MessageType: not WebSocketMessageType.Close } got)
            {
                if (text.Length + got.Count > LongestMessage) throw new FormatException("too long a message");
                text.Write(piece, 0, got.Count);
                if (!got.EndOfMessage) continue;
                heard(RoomMessage.Read(Encoding.UTF8.GetString(text.GetBuffer(), 0, (int)text.Length)));
                text.SetLength(0);
            }
        }
        finally { Close(); }
    }
}
