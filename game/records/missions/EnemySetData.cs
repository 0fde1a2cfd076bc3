/// <summary>A set of enemies for a map: its waves in order, and its rewards.</summary>
public class EnemySetData(List<WaveInfo> waves)
{
    public List<WaveInfo> enemySet = waves;
    public int gemDropNormal, gemDropRare, gemDropSpecial;
    public int towerGemNormal, towerGemRare, towerGemSpecial, towerExp;

    public EnemySetData() : this([]) { }

    public static string GetPackingBinPath() => "enemysetdatabin/enemyset";

    public static string GetPackingBinName() => "enemyset";

    public EnemySetData Clone()
    {
        var clone = (EnemySetData)MemberwiseClone();
        clone.enemySet = enemySet.Select(wave => wave.Clone()).ToList();
        return clone;
    }
}

/// <summary>An enemy set that a map can choose. A rate of 1000 means that it is certain.</summary>
public class EnemySet
{
    public int enemySetId, rate;
    public int towerGemNormal, towerGemRare, towerGemSpecial, towerExp;

    public EnemySet Clone() => (EnemySet)MemberwiseClone();
}
