using System.Collections;
using static MultiPlayEventKey;
using static RoomMessage;
using Code = MultiplayPlayer.ActionStateCode;

/// <summary>The messages that the players of a room send to each other.</summary>
public sealed partial class MultiplayClient
{
    public const int ALL_PLAYER_IN_ROOM = -1;

    private const int CHAT_LOG_MAX = 10;

    /// <summary>The last chat symbols in this room, with their senders.</summary>
    public readonly Queue<(int sender, ChatSymbol symbol)> ChatLogs = [];

    /// <summary>The random seed that all players of the room share.</summary>
    public uint randomSeed { get; set; }

    public Action<MultiplayPlayer, RoomTable> OnReceiveInfo;
    public Action<string> OnReceiveSync;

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

    /// <summary>Sends a part of a battle, with the resulting states of this player and the others.</summary>
    public void SetInfoData(RoomTable table, Code own, Code others)
    {
        (table[TargetID], table[TargetState], table[OtherState]) = (LocalPlayer.number, (int)own, (int)others);
        if (isMaster && IsCreateRoomPlayer && OrderedIds != null) table[OrderList] = OrderedIds.ToArray();
        if (CurrentRoom != null) SetStates(LocalPlayer, own, others);
        else LocalPlayer.ActionState = Code.Disconnect;
        Say(MultiPlayEventCode.SendInfo, table);
    }

    /// <summary>Whether the sender may set the states of all players. During a battle, this is the player who moves. Before it, only the host.</summary>
    private bool Leads(MultiplayPlayer sender) => LeftIds != null || sender.number == CurrentRoom.master;

    private void SetStates(MultiplayPlayer sender, Code own, Code others)
    {
        foreach (var player in CurrentRoom.Players.Values) player.ActionState = player == sender ? own : others;
    }

    private void AddSymbolChatLog(MultiplayPlayer sender, ChatSymbol symbol)
    {
        if (ChatLogs.Count == CHAT_LOG_MAX) ChatLogs.Dequeue();
        ChatLogs.Enqueue((sender.number, symbol));
        sender.LastSymbol = symbol;
    }

    private void TakeNews(RoomMessage news)
    {
        switch (news)
        {
            case Heard { word: { table: not null } word, number: var number } when CurrentRoom.Players.TryGetValue(number, out var sender):
                sender.LastUpdate = now;
                HearInOrder(sender, word);
                break;
            case Returned: SayAgain(); break;
            case Joined joined: TakeNewcomer(PlayerOf(joined.member, CurrentRoom), joined.master); break;
            case Left left: TakeDeparture(left.number, left.master); break;
            case Shown shown: CurrentRoom.IsVisible = shown.isVisible; break;
        }
    }

    private void Hear(MultiplayPlayer sender, MultiPlayEventCode code, RoomTable table)
    {
        int target = table.Number(TargetID, ALL_PLAYER_IN_ROOM);
        bool isFromMaster = sender.number == CurrentRoom.master;
        switch (code)
        {
            case MultiPlayEventCode.SendParameters:
                foreach (var player in CurrentRoom.Players.Values)
                {
                    bool isHisToTell = player == sender || isFromMaster;
                    if (isHisToTell && (target == ALL_PLAYER_IN_ROOM || target == player.number)) player.SetParameters(table);
                }
                if (isFromMaster) TakeRules(table);
                break;
            case MultiPlayEventCode.RequestLeave when isFromMaster:
                if (target == ALL_PLAYER_IN_ROOM) SetLeaveRoom(LeaveCause.Deleted);
                else if (target == LocalPlayer.number) SetLeaveRoom(LeaveCause.Kicked);
                break;
            case MultiPlayEventCode.RequestSync: ReceiveRequestSync(sender, table); break;
            case MultiPlayEventCode.SymbolChat: AddSymbolChatLog(sender, (ChatSymbol)table.Number(MultiPlayEventKey.ChatSymbol)); break;
            case MultiPlayEventCode.SendInfo when isFromMaster || isMaster: HearOfBattle(sender, target, table); break;
        }
    }

    /// <summary>
    /// Handles a message about the battle. Guests receive each other's messages from the master, who repeats them. Otherwise, three players might receive them
    /// in different orders, and the last message of a leaving player might not reach all.
    /// </summary>
    private void HearOfBattle(MultiplayPlayer sender, int target, RoomTable table)
    {
        var speaker = target == sender.number ? sender : sender.number != CurrentRoom.master ? null
            : CurrentRoom.Players.GetValueOrDefault(target) ?? OrderedPlayers?.FirstOrDefault(player => player.number == target);
        if (speaker == null || speaker == LocalPlayer) return;
        if (isMaster && table.Values.Any(static value => value is IEnumerable)) return; // guests only send numbers, and a text could be too long to repeat
        if (isMaster && others.Any(player => player != sender)) Say(MultiPlayEventCode.SendInfo, table);
        speaker.SetParameters(table);
        if (Leads(sender) && table.State(OtherState) is { } state) SetStates(speaker, speaker.ActionState, state);
        if (speaker.number == CurrentRoom.master) TakeRules(table);
        if (OnReceiveInfo == null) ExecuteDisconnect(); // there is no battle here, and the others would wait for it
        else OnReceiveInfo(speaker, table);
    }

    private void TakeRules(RoomTable table)
    {
        if (table.ContainsKey(RandomSeed)) randomSeed = uint.TryParse(table.Text(RandomSeed), out uint seed) ? seed : 0;
        if (table.Texts(OrderList) is { } order) TakeOrder(order);
    }
}

[Offered]
public partial class MultiplayClient
{
    /// <param name="isEndOfAction">Whether the others also receive the player's position and action.</param>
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
            [isChange] = LocalPlayer.isChange, [MultiPlayEventKey.action] = (int)LocalPlayer.action,
        });
    }

    public void SendPlayerPosition(MultiplayPlayer player) => SendPlayerParameters(player, new() { [PosX] = player.posX, [PosY] = player.posY });

    public void SendChatSymbol(ChatSymbol symbol)
    {
        Say(MultiPlayEventCode.SymbolChat, new() { [MultiPlayEventKey.ChatSymbol] = (int)symbol });
        AddSymbolChatLog(LocalPlayer, symbol);
    }
}
