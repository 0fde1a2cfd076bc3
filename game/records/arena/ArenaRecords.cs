/// <summary>The points at which a player leaves an arena floor.</summary>
public class ArenaPoint
{
    public int floor, apt;
    public int abase = 500;
    public int gemNormal, gemRare, gemSpecial;

    public ArenaPoint Clone() => (ArenaPoint)MemberwiseClone();
}

/// <summary>The reward for a range of final ranks, in this region and worldwide.</summary>
public class ArenaRankingReward : RewardCommon
{
    public int rankingStart = 1, rankingEnd = 1;
    public int regionId = 1;
    public int gRankingStart = 1, gRankingEnd = 1;

    public int GetRankingStart(bool useGlobal) => IsGlobal(useGlobal) ? gRankingStart : rankingStart;

    public int GetRankingEnd(bool useGlobal) => IsGlobal(useGlobal) ? gRankingEnd : rankingEnd;

    public ArenaRankingReward Clone() => CloneAs<ArenaRankingReward>();

    private static bool IsGlobal(bool useGlobal) => useGlobal && !SystemConfig.isJapanRom;
}

/// <summary>A row of an arena ranking.</summary>
public class ArenaRank
{
    public uint arank;
    public string name;
    public uint rank, uid;
    public ulong oid;
    public uint apt, wnum, lnum;

    public ArenaRank Clone() => (ArenaRank)MemberwiseClone();
}

/// <summary>Rankings and past arenas in the format of the first servers.</summary>
[Offered]
public class ResBase
{
    public int res;
}

[Offered]
public class ResArenaRankingAll : ResBase
{
    public ArenaRank[] arank;
}

[Offered]
public class ResArenaRankingFriend : ResBase
{
    public ArenaRank[] frank;
}

[Offered]
public class ResArenaRecord : ResBase
{
    public ArenaRecord[] records;
}

/// <summary>A past arena, and whether its result has been published.</summary>
public class ArenaRecord
{
    public enum Stat { Aggregate, Result }

    public int aid;
    public string name;
    public int stat;

    public ArenaRecord Clone() => (ArenaRecord)MemberwiseClone();
}
