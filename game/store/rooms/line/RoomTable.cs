using Code = MultiplayPlayer.ActionStateCode;

/// <summary>The values of a message between players. Another program may have written them, so they are read by methods that check the type.</summary>
public sealed class RoomTable : OrderedDictionary<MultiPlayEventKey, object>
{
    public int Number(MultiPlayEventKey key, int otherwise = 0) => this.GetValueOrDefault(key) switch
    {
        int number => number,
        long number and >= int.MinValue and <= int.MaxValue => (int)number,
        _ => otherwise,
    };

    public float Fraction(MultiPlayEventKey key) => Fraction(this.GetValueOrDefault(key));

    private static float Fraction(object value) => value switch
    {
        float number => number,
        double number => (float)number,
        int number => number,
        long number => number,
        _ => 0,
    };

    public Vector3 Point(MultiPlayEventKey key) =>
        this.GetValueOrDefault(key) is IEnumerable<object> all && all.Select(Fraction).ToList() is [var x, var y, var z] ? new(x, y, z) : default;

    public bool Flag(MultiPlayEventKey key) => this.GetValueOrDefault(key) is true;

    /// <summary>
    /// Returns the state of a player in a room. Other states are ignored, since only the player's own connection can determine whether the player is in a room.
    /// </summary>
    public Code? State(MultiPlayEventKey key) =>
        (Code)Number(key) is >= Code.Entered and <= Code.TempMaster and var state && Number(key) == (int)state ? state : null;

    public string Text(MultiPlayEventKey key) => this.GetValueOrDefault(key) as string;

    public string[] Texts(MultiPlayEventKey key) => this.GetValueOrDefault(key) is IEnumerable<object> all ? [.. all.OfType<string>()] : null;
}

/// <summary>
/// The keys of a <see cref="RoomTable"/>. Values before <see cref="TargetID"/> describe a player and are stored in <see cref="MultiplayPlayer.ParamTable"/>.
/// </summary>
public enum MultiPlayEventKey : byte
{
    turn = 1, position, isChange, action, SyncKey, ChatSymbol, ActiveBuddy, DataJson, TargetID, InfoType, PosX, PosY, TargetState,
    OtherState, RandomSeed, OrderList, StampId,
}

/// <summary>The purpose of a <see cref="RoomTable"/>.</summary>
public enum MultiPlayEventCode : byte { SendParameters, RequestLeave, RequestSync, SymbolChat, SendInfo }

public enum BattleInfoType { ActionInfo, NextInfo, Point, Stamp }

/// <summary>The kind of data in a host's text. Its name is written in front of the data.</summary>
public enum JsonDataKind { NoData, MultiPlayerList, GuestInfoList, LeagueTeam, LeagueTokkouStartTime }

public enum ChatSymbol : byte { SymbolNull, Symbol01, Symbol02, Symbol03, Symbol04 }

/// <summary>Steps that the players of a room report to each other.</summary>
public static class SyncKeyString
{
    public const string BattleStart = "Bst", Continue = "Ctn", GiveUp = "Gvu", GameOver = "Gov", GameExit = "Gex", NotBegun = "Nbg",
        LeagueHost = "Rph", LeagueGuest = "Rpg", LeagueReady = "Rpr", RematchReady = "Frr";
}
