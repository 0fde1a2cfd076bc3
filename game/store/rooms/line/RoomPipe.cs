using System.Diagnostics;
using System.Net.WebSockets;
using System.Text;
using System.Threading.Channels;

/// <summary>Sends and receives messages over a socket, in order. It is used on both ends.</summary>
/// <param name="longest">The maximum size of a received message, in bytes.</param>
/// <param name="quickest">
/// The maximum number of bytes that are read within a second. Further messages are read later, so that one player can't flood the others.
/// </param>
public sealed class RoomPipe(WebSocket socket, int longest, int quickest = int.MaxValue)
{
    private const int MostWaiting = 1 << 20;

    /// <summary>The number of bytes that even the shortest message counts as, since it may cause longer messages to others.</summary>
    private const int LeastCount = 1 << 10;

    private readonly Channel<byte[]> waiting = Channel.CreateUnbounded<byte[]>(new() { SingleReader = true });

    /// <summary>The number of bytes that haven't been sent yet.</summary>
    private int unsent;

    /// <summary>Queues a message. If the other end doesn't read for too long, the connection is aborted.</summary>
    public void Send(RoomMessage message)
    {
        byte[] text = Encoding.UTF8.GetBytes(message.Write());
        if (Interlocked.Add(ref unsent, text.Length) > MostWaiting) socket.Abort();
        else waiting.Writer.TryWrite(text);
    }

    /// <summary>Closes the connection after all queued messages have been sent.</summary>
    public void Close() => waiting.Writer.TryComplete();

    /// <summary>Runs until one end closes the connection or it breaks.</summary>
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
        await foreach (byte[] text in waiting.Reader.ReadAllAsync().ConfigureAwait(false))
        {
            await socket.SendAsync(text, WebSocketMessageType.Text, true, default).ConfigureAwait(false);
            Interlocked.Add(ref unsent, -text.Length);
        }
        if (socket.State is WebSocketState.Open or WebSocketState.CloseReceived)
            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, "", default).ConfigureAwait(false);
    }

    private async Task ReceiveAll(Action<RoomMessage> heard)
    {
        var text = new MemoryStream();
        var piece = new byte[4096];
        var (second, inThisSecond) = (Stopwatch.StartNew(), 0L);
        try
        {
            while (await socket.ReceiveAsync(piece.AsMemory(), default).ConfigureAwait(false) is { MessageType: not WebSocketMessageType.Close } got)
            {
                if (text.Length + got.Count > longest) throw new FormatException("the message is too long");
                text.Write(piece, 0, got.Count);
                if (!got.EndOfMessage) continue;
                heard(RoomMessage.Read(Encoding.UTF8.GetString(text.GetBuffer(), 0, (int)text.Length)));
                inThisSecond += Math.Max(text.Length, LeastCount);
                text.SetLength(0);
                if (inThisSecond > quickest && second.ElapsedMilliseconds < 1000)
                    await Task.Delay(1000 - (int)second.ElapsedMilliseconds).ConfigureAwait(false);
                if (second.ElapsedMilliseconds < 1000) continue;
                second.Restart();
                inThisSecond = 0;
            }
        }
        finally { Close(); }
    }
}
