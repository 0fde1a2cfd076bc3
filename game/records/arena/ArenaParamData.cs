/// <summary>The scale of battle values in the arena. Rates are in percent. The enemy is the opponent's stored team.</summary>
public class ArenaParamData
{
    public int arenaAtk = 100, arenaHp = 100, arenaDef = 100;
    public int arenaTurn = 10;
    /// <summary>The skill power at the start. -1 stands for the unit's own value, and each lower number for one less.</summary>
    public int arenaSP = -1, arenaEnemySP = -1;
    public int[] attributeAtks = [100, 100, 100, 100, 100], attributeHPs = [100, 100, 100, 100, 100];
    public int[] attributeEnemyAtks = [100, 100, 100, 100, 100], attributeEnemyHPs = [100, 100, 100, 100, 100];

    public ArenaParamData Clone() => (ArenaParamData)MemberwiseClone();
}

public class ArenaParamBin
{
    public ArenaParamData arenaParamData = new();
}
