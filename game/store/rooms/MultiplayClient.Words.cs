using static RoomKey;
using static RoomMessage;

/// <summary>
/// Whatever is said in a room is heard by all, once and in its order, however often their lines break. Each word also tells how far its speaker has heard
/// the others; what somebody lacks is kept, and said again.
/// </summary>
public sealed partial class MultiplayClient
{
    /// <summary>So far ahead of a lost word others are kept. What lies beyond is said again later, too.</summary>
    private const int MostEarly = 1000;

    /// <summary>What not all have heard yet, and when it was said first.</summary>
    private readonly Queue<(int time, Say word)> kept = [];

    private int sayCount;

    /// <summary>When all that was kept was said again.</summary>
    private int lastRepeat;

    private void Say(MultiPlayEventCode code, RoomTable table)
    {
        if (CurrentRoom == null) return;
        Say word = new(code, table, ++sayCount);
        kept.Enqueue((now, word));
        Send(word);
    }

    /// <summary>Not all have heard the player's last move. If he has lost his place, they have gone on without it.</summary>
    public bool isMoveUnheard => kept.Any(static said => said.word.code == MultiPlayEventCode.SendInfo
        && said.word.table.Number(InfoType) == (int)BattleInfoType.ActionInfo);

    /// <summary>Not all have heard that the player gives up. If he leaves now, he seems to have lost his line.</summary>
    public bool isGiveUpUnheard => kept.Any(static said => said.word.table.Text(SyncKey) == SyncKeyString.GiveUp);

    /// <summary>Nor does anything wait for somebody who lacks more than he could keep: he is there, but doesn't listen.</summary>
    private void ForgetWhatAllHaveHeard()
    {
        while (kept.TryPeek(out var oldest) && (kept.Count > MostEarly || others.All(player => player.hears >= oldest.word.count))) kept.Dequeue();
    }

    private void Send(Say word)
    {
        if (!isInRoom) return;
        ForgetWhatAllHaveHeard();
        line.Send(word with { ears = others.ToDictionary(static player => player.number, static player => new Ears(player.heard, player.hears)) });
    }

    private void SayAgain()
    {
        lastRepeat = now;
        foreach (var (_, word) in kept.ToList()) Send(word);
    }

    /// <summary>The others hear that the player is there, and how far he has heard them. If anything was lost without a sign, it is said again after a while.</summary>
    private void ShowPresence()
    {
        Send(new(MultiPlayEventCode.RequestSync, new() { [SyncKey] = "" }));
        if (kept.TryPeek(out var oldest) && now - Math.Max(oldest.time, lastRepeat) > LongestSilence) SayAgain();
    }

    private void HearInOrder(MultiplayPlayer sender, Say word)
    {
        var ears = word.ears?.GetValueOrDefault(LocalPlayer.number); // none as long as he hasn't noticed the player: then he tells him all
        if (ears != null)
        {
            sender.hears = Math.Max(sender.hears, ears.heard);
            if (ears.hears > sender.heard) sender.early.Clear(); // he says again what follows
            sender.heard = Math.Max(sender.heard, ears.hears);
        }
        ForgetWhatAllHaveHeard();
        if (word.count == 0) Hear(sender, word.code, word.table);
        else if (ears != null && word.count > sender.heard && word.count - sender.heard <= MostEarly) sender.early.TryAdd(word.count, word);
        while (CurrentRoom != null && sender.early.Remove(sender.heard + 1, out var next))
        {
            sender.heard++;
            Hear(sender, next.code, next.table);
            if (sender.early.Count > 0) OnUpdate?.Invoke(); // what follows may hide what this has told
        }
    }
}
