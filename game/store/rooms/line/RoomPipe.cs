using System.Diagnostics;
using System.Net.WebSockets;
using System.Text;
using System.Threading.Channels;

/// <summary>Carries messages over a socket, in order. Both ends use it.</summary>
/// <param name="longest">So many bytes the other end may say at once.</param>
/// <param name="quickest">And so many in a second. Whoever says more is heard later: he can't drown others in what they have to read.</param>
public sealed class RoomPipe(WebSocket socket, int longest, int quickest = int.MaxValue)
{
    private const int MostWaiting = 1 << 20;

    /// <summary>So many bytes the shortest message counts as: what it makes others say isn't short.</summary>
    private const int LeastCount = 1 << 10;

    private readonly Channel<byte[]> waiting = Channel.CreateUnbounded<byte[]>(new() { SingleReader = true });

    /// <summary>Bytes that the other end hasn't taken yet.</summary>
    private int unsent;

    /// <summary>Who doesn't listen for long loses his line.</summary>
    public void Send(RoomMessage message)
    {
        byte[] text = Encoding.UTF8.GetBytes(message.Write());
        if (Interlocked.Add(ref unsent, text.Length) > MostWaiting) socket.Abort();
        else waiting.Writer.TryWrite(text);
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
                if (text.Length + got.Count > longest) throw new FormatException("too long a message");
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
