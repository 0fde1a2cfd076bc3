/// <summary>A stage map: its chips, its possible enemies and items, and what must be reached or protected.</summary>
public partial class MapInfo
{
    public enum ClearCond { DestroyAll, DestroyBoss }

    public enum Marutai { Goal, Leader, Vip, None }

    public uint mapBgId;
    public MapArray map = new();
    public List<EnemySet> enemySetList = [];
    public List<MapItemInfo> mapItemList = [];
    public string title = "", langMapTitleId = "", subTitle = "", langMapSubTitleId = "";
    public int poisonDamage = 10, spDamage = 5;
    public int clearCond, marutai;
    public uint vipUnitId;
    public int hp = 1, healRate = 50;
    /// <summary>The direction in which a unit looks at each start position.</summary>
    public int[] deployWays = new int[DeployPoints];
    public int vipWay = 5;
    public List<uint> mapSkill = [];

    private const int DeployPoints = 6;
    private const int FullRate = 1000;

    public static string GetPackingBinPath() => "mapdatabin/map";

    public static string GetPackingBinName() => "map";

    /// <summary>Returns the path of a map that is packed on its own.</summary>
    [Offered]
    public static string GetBinPath(int id) => $"mapdatabin/{GetBinName(id)}";

    public static string GetBinName(int id) => $"map_{id}.bytes";

    /// <summary>The names of the clear conditions and of what must be protected, for developers.</summary>
    public static string[] GetClearCondNames() => ["全滅", "ボス討伐"];

    public static string[] GetMarutaiNames() => ["出口", "リーダー", "VIP", "なし"];

    public int GetMaxCoin() => mapItemList.Where(item => item.item == MapItem.Item.Coin).Sum(item => item.coin);

    /// <summary>Returns the enemy sets as text. If a set isn't certain, its rate is added.</summary>
    public string GetWaveString() =>
        string.Join('/', enemySetList.Select(set => set.rate == FullRate ? $"{set.enemySetId}" : $"{set.enemySetId}@{set.rate}"));

    public MapInfo Clone()
    {
        var clone = (MapInfo)MemberwiseClone();
        clone.map = map.Clone();
        clone.mapItemList = mapItemList.Select(item => item.Clone()).ToList();
        clone.deployWays = new int[DeployPoints];
        Array.Copy(deployWays, clone.deployWays, Math.Min(deployWays.Length, DeployPoints));
        clone.enemySetList = enemySetList.Select(set => set.Clone()).ToList();
        clone.mapSkill = [.. mapSkill];
        return clone;
    }
}
