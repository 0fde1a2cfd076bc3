using static MultiPlayEventKey;
using static RoomMessage;

/// <summary>
/// Makes sure that all players of a room receive each message once and in order, even if connections break. Each message also contains how many messages its
/// sender has received from the others. Missing messages are stored and sent again.
/// </summary>
public sealed partial class MultiplayClient
{
    /// <summary>How many messages after a lost one are stored until it arrives. Later ones have to be sent again, too.</summary>
    private const int MostEarly = 1000;

    /// <summary>The messages that some players haven't received yet, with the time when they were first sent.</summary>
    private readonly Queue<(int time, Say word)> kept = [];

    private int sayCount;

    /// <summary>When the stored messages were last sent again.</summary>
    private int lastRepeat;

    private void Say(MultiPlayEventCode code, RoomTable table)
    {
        if (CurrentRoom == null) return;
        Say word = new(code, table, ++sayCount);
        kept.Enqueue((now, word));
        Send(word);
    }

    /// <summary>
    /// Whether some players haven't received this player's last move. If the player has lost the place meanwhile, they have continued without the move.
    /// </summary>
    public bool isMoveUnheard => kept.Any(static said => said.word.code == MultiPlayEventCode.SendInfo
        && said.word.table.Number(InfoType) == (int)BattleInfoType.ActionInfo);

    /// <summary>
    /// Whether some players haven't received the message that this player gives up. If the player left now, it would look like a lost connection.
    /// </summary>
    public bool isGiveUpUnheard => kept.Any(static said => said.word.table.Text(SyncKey) == SyncKeyString.GiveUp);

    /// <summary>
    /// Removes the messages that all players have received. If too many are stored, the oldest are removed as well: a player who has missed that many is
    /// connected, but doesn't process messages.
    /// </summary>
    private void ForgetWhatAllHaveHeard()
    {
        while (kept.TryPeek(out var oldest) && (kept.Count > MostEarly || others.All(player => player.confirmed >= oldest.word.count))) kept.Dequeue();
    }

    private void Send(Say word)
    {
        if (!isInRoom) return;
        ForgetWhatAllHaveHeard();
        line.Send(word with { ears = others.ToDictionary(static player => player.number, static player => new Ears(player.received, player.confirmed)) });
    }

    private void SayAgain()
    {
        lastRepeat = now;
        foreach (var (_, word) in kept.ToList()) Send(word);
    }

    /// <summary>
    /// Tells the others that this player is connected and how many of their messages have arrived. If messages got lost without an error, they are sent again
    /// after a while.
    /// </summary>
    private void ShowPresence()
    {
        Send(new(MultiPlayEventCode.RequestSync, new() { [SyncKey] = "" }));
        if (kept.TryPeek(out var oldest) && now - Math.Max(oldest.time, lastRepeat) > LongestSilence) SayAgain();
    }

    private void HearInOrder(MultiplayPlayer sender, Say word)
    {
        var ears = word.ears?.GetValueOrDefault(LocalPlayer.number); // null until the sender has noticed this player; then it sends all messages
        if (ears != null)
        {
            sender.confirmed = Math.Max(sender.confirmed, ears.heard);
            if (ears.hears > sender.received) sender.early.Clear(); // the sender repeats the following messages
            sender.received = Math.Max(sender.received, ears.hears);
        }
        ForgetWhatAllHaveHeard();
        if (word.count == 0) Hear(sender, word.code, word.table);
        else if (ears != null && word.count > sender.received && word.count - sender.received <= MostEarly) sender.early.TryAdd(word.count, word);
        while (CurrentRoom != null && sender.early.Remove(sender.received + 1, out var next))
        {
            sender.received++;
            Hear(sender, next.code, next.table);
            if (sender.early.Count > 0) OnUpdate?.Invoke(); // the next message may overwrite the values of this one
        }
    }
}
