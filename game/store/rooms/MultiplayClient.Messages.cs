using static RoomKey;
using static RoomMessage;
using Code = MultiplayPlayer.ActionStateCode;

/// <summary>What the players of a room tell each other.</summary>
public sealed partial class MultiplayClient
{
    public const int ALL_PLAYER_IN_ROOM = -1;

    private const int CHAT_LOG_MAX = 10;

    /// <summary>Who has sent which symbol in this room, the last ones.</summary>
    public readonly Queue<(int sender, ChatSymbol symbol)> ChatLogs = [];

    /// <summary>What all players of the room draw their chance from.</summary>
    public uint randomSeed { get; set; }

    public Action<MultiplayPlayer, RoomTable> OnReceiveInfo;
    public Action<string> OnReceiveSync;

    /// <summary>What has been said lately, and when: after a broken line it is said again, as nobody knows what got through.</summary>
    private readonly Queue<(int time, Say say)> said = [];

    /// <summary>How far each of the others has been heard.</summary>
    private readonly Dictionary<int, int> heardCounts = [];

    private const int MostEarly = 100;

    /// <summary>What has come before something that was lost with a line: it waits until that has been said again.</summary>
    private readonly Dictionary<(int sender, int count), Heard> early = [];

    private int earlySince;

    private int sayCount;

    private void Say(MultiPlayEventCode code, RoomTable table)
    {
        if (CurrentRoom == null) return;
        while (said.TryPeek(out var oldest) && now - oldest.time > 2 * MISSING_INTERVAL) said.Dequeue();
        Say say = new(code, table, code == MultiPlayEventCode.RequestLeave ? 0 : ++sayCount); // the others don't hear that one
        said.Enqueue((now, say));
        if (isInRoom) line.Send(say);
    }

    private void SayAgain()
    {
        foreach (var (_, say) in said) line.Send(say);
    }

    /// <summary>Everything once, and in the order in which it was said.</summary>
    private void HearInOrder(MultiplayPlayer sender, Heard heard)
    {
        if (heard.count == 0)
        {
            Hear(sender, heard.code, heard.table);
            return;
        }
        heardCounts.TryAdd(sender.number, heard.count - 1); // who comes later hears him from here on
        if (heard.count <= heardCounts[sender.number]) return;
        if (early.Count == 0) earlySince = now;
        early[(sender.number, heard.count)] = heard;
        HearOn(sender);
        if (early.Count > MostEarly) SkipWhatIsLost();
    }

    private void HearOn(MultiplayPlayer sender)
    {
        while (CurrentRoom != null && early.Remove((sender.number, heardCounts[sender.number] + 1), out var next))
        {
            heardCounts[sender.number]++;
            Hear(sender, next.code, next.table);
        }
    }

    /// <summary>What nobody has said again by now never comes.</summary>
    private void SkipWhatIsLost()
    {
        foreach (var sender in others.Where(sender => early.Keys.Any(place => place.sender == sender.number)).ToList())
        {
            heardCounts[sender.number] = early.Keys.Where(place => place.sender == sender.number).Min(static place => place.count) - 1;
            HearOn(sender);
        }
        earlySince = now;
    }

    public void SendPlayerParameters(MultiplayPlayer player, RoomTable table)
    {
        table[TargetID] = player.number;
        Say(MultiPlayEventCode.SendParameters, table);
    }

    public void SendParametersForAllPlayers(RoomTable table)
    {
        table[TargetID] = ALL_PLAYER_IN_ROOM;
        Say(MultiPlayEventCode.SendParameters, table);
    }

    public void SetCurrentActionState(Code state)
    {
        LocalPlayer.ActionState = state;
        SendPlayerParameters(LocalPlayer, new() { [TargetState] = (int)state });
    }

    /// <summary>A piece of a battle, and how far it brings the player and the others.</summary>
    public void SetInfoData(RoomTable table, Code own, Code others)
    {
        (table[TargetID], table[TargetState], table[OtherState]) = (LocalPlayer.number, (int)own, (int)others);
        if (isMaster && IsCreateRoomPlayer && OrderedIds != null) table[OrderList] = OrderedIds.ToArray();
        if (CurrentRoom != null) SetStates(LocalPlayer, own, others);
        else LocalPlayer.ActionState = Code.Disconnect;
        Say(MultiPlayEventCode.SendInfo, table);
    }

    /// <summary>In a battle whoever moves says how far all are. Before it only the host does.</summary>
    private bool Leads(MultiplayPlayer sender) => LeftIds != null || sender.number == CurrentRoom.master;

    private void SetStates(MultiplayPlayer sender, Code own, Code others)
    {
        foreach (var player in CurrentRoom.Players.Values) player.ActionState = player == sender ? own : others;
    }

    private void Log(MultiplayPlayer sender, ChatSymbol symbol)
    {
        if (ChatLogs.Count == CHAT_LOG_MAX) ChatLogs.Dequeue();
        ChatLogs.Enqueue((sender.number, symbol));
        sender.LastSymbol = symbol;
    }

    private void TakeNews(RoomMessage news)
    {
        switch (news)
        {
            case Heard heard when CurrentRoom.Players.TryGetValue(heard.number, out var sender) && heard.table != null:
                Notice(sender);
                HearInOrder(sender, heard);
                break;
            case Returned: SayAgain(); break;
            case Joined joined: TakeNewcomer(PlayerOf(joined.member), joined.master); break;
            case Left left: TakeDeparture(left.number, left.master); break;
            case Shown shown: CurrentRoom.IsVisible = shown.isVisible; break;
        }
    }

    private void Hear(MultiplayPlayer sender, MultiPlayEventCode code, RoomTable table)
    {
        int target = table.Number(TargetID, ALL_PLAYER_IN_ROOM);
        switch (code)
        {
            case MultiPlayEventCode.SendParameters:
                foreach (var player in CurrentRoom.Players.Values)
                {
                    bool isHisToTell = player == sender || sender.number == CurrentRoom.master;
                    if (isHisToTell && (target == ALL_PLAYER_IN_ROOM || target == player.number)) player.SetParameters(table);
                }
                if (sender.number == CurrentRoom.master) TakeRules(table);
                break;
            case MultiPlayEventCode.RequestLeave when sender.number == CurrentRoom.master:
                if (target == ALL_PLAYER_IN_ROOM) SetLeaveRoom(LeaveCause.Deleted);
                else if (target == LocalPlayer.number) SetLeaveRoom(LeaveCause.Kicked);
                break;
            case MultiPlayEventCode.RequestSync: ReceiveRequestSync(sender, table); break;
            case MultiPlayEventCode.SymbolChat: Log(sender, (ChatSymbol)table.Number(RoomKey.ChatSymbol)); break;
            case MultiPlayEventCode.SendInfo when target == sender.number:
                sender.SetParameters(table);
                if (Leads(sender) && table.State(OtherState) is { } others) SetStates(sender, sender.ActionState, others);
                if (sender.number == CurrentRoom.master) TakeRules(table);
                if (OnReceiveInfo == null) Disconnect(); // the others would wait for a battle that isn't here
                else OnReceiveInfo(sender, table);
                break;
        }
    }

    private void TakeRules(RoomTable table)
    {
        if (table.ContainsKey(RandomSeed)) randomSeed = uint.TryParse(table.Text(RandomSeed), out uint seed) ? seed : 0;
        if (table.Texts(OrderList) is { } order) OrderedIds = order;
    }
}

[Offered]
public partial class MultiplayClient
{
    /// <param name="isEndOfAction">The others also hear where the player stands, and what he has done.</param>
    public void SetCurrentActionState(Code state, bool isEndOfAction)
    {
        if (!isEndOfAction)
        {
            SetCurrentActionState(state);
            return;
        }
        LocalPlayer.ActionState = state;
        SendPlayerParameters(LocalPlayer, new()
        {
            [TargetState] = (int)state, [PosX] = LocalPlayer.posX, [PosY] = LocalPlayer.posY,
            [isChange] = LocalPlayer.isChange, [RoomKey.action] = (int)LocalPlayer.action,
        });
    }

    public void SendPlayerPosition(MultiplayPlayer player) => SendPlayerParameters(player, new() { [PosX] = player.posX, [PosY] = player.posY });

    public void SendChatSymbol(ChatSymbol symbol)
    {
        Say(MultiPlayEventCode.SymbolChat, new() { [RoomKey.ChatSymbol] = (int)symbol });
        Log(LocalPlayer, symbol);
    }
}
