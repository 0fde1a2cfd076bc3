/// <summary>How battles are scaled in the arena. Rates are percentages; the opposing side is the stored team.</summary>
public class ArenaParamData
{
    public int arenaAtk = 100, arenaHp = 100, arenaDef = 100;
    public int arenaTurn = 10;
    /// <summary>Chakra at the start; below 0 adds to what the unit itself has.</summary>
    public int arenaSP = -1, arenaEnemySP = -1;
    public int[] attributeAtks = [100, 100, 100, 100, 100], attributeHPs = [100, 100, 100, 100, 100];
    public int[] attributeEnemyAtks = [100, 100, 100, 100, 100], attributeEnemyHPs = [100, 100, 100, 100, 100];

    public ArenaParamData Clone() => (ArenaParamData)MemberwiseClone();
}

public class ArenaParamBin
{
    public ArenaParamData arenaParamData = new();
}
