/// <summary>A set of enemies that a map may use: its waves in order, and what it gives.</summary>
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

/// <summary>Names an enemy set that a map may choose. A rate of 1000 is certain.</summary>
public class EnemySet
{
    public int enemySetId, rate;
    public int towerGemNormal, towerGemRare, towerGemSpecial, towerExp;

    public EnemySet Clone() => (EnemySet)MemberwiseClone();
}
