using Code = MultiplayPlayer.ActionStateCode;

/// <summary>What a player tells those in his room. Others may have written it: whoever reads a value says what he expects.</summary>
public sealed class RoomTable : OrderedDictionary<RoomKey, object>
{
    public int Number(RoomKey key, int otherwise = 0) => this.GetValueOrDefault(key) switch
    {
        int number => number,
        long number and >= int.MinValue and <= int.MaxValue => (int)number,
        _ => otherwise,
    };

    public float Fraction(RoomKey key) => Fraction(this.GetValueOrDefault(key));

    private static float Fraction(object value) => value switch
    {
        float number => number,
        double number => (float)number,
        int number => number,
        long number => number,
        _ => 0,
    };

    public Vector3 Point(RoomKey key) =>
        this.GetValueOrDefault(key) is IEnumerable<object> all && all.Select(Fraction).ToList() is [var x, var y, var z] ? new(x, y, z) : default;

    public bool Flag(RoomKey key) => this.GetValueOrDefault(key) is true;

    /// <summary>How far somebody in the room is. Whether he is in it at all, only his own line knows.</summary>
    public Code? State(RoomKey key) => (Code)Number(key) is >= Code.Entered and <= Code.TempMaster and var state && Number(key) == (int)state ? state : null;

    public string Text(RoomKey key) => this.GetValueOrDefault(key) as string;

    public string[] Texts(RoomKey key) => this.GetValueOrDefault(key) is IEnumerable<object> all ? [.. all.OfType<string>()] : null;
}

/// <summary>The keys of a <see cref="RoomTable"/>. What stands before <see cref="TargetID"/> describes a player and is kept with him.</summary>
public enum RoomKey : byte
{
    turn = 1, position, isChange, action, SyncKey, ChatSymbol, ActiveBuddy, DataJson, TargetID, InfoType, PosX, PosY, TargetState,
    OtherState, RandomSeed, OrderList, StampId,
}

/// <summary>What a <see cref="RoomTable"/> is about.</summary>
public enum MultiPlayEventCode : byte { SendParameters, RequestLeave, RequestSync, SymbolChat, SendInfo }

public enum BattleInfoType { ActionInfo, NextInfo, Point, Stamp }

/// <summary>What a host's text holds; its name stands in front of the text.</summary>
public enum JsonDataKind { NoData, MultiPlayerList, GuestInfoList, LeagueTeam, LeagueTokkouStartTime }

public enum ChatSymbol : byte { SymbolNull, Symbol01, Symbol02, Symbol03, Symbol04 }

/// <summary>Steps on which the players of a room agree.</summary>
public static class SyncKeyString
{
    public const string BattleStart = "Bst", Continue = "Ctn", GiveUp = "Gvu", GameOver = "Gov", GameExit = "Gex",
        LeagueHost = "Rph", LeagueGuest = "Rpg", LeagueReady = "Rpr", RematchReady = "Frr";
}
