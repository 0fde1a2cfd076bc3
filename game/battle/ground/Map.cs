/// <summary>
/// The ground of a battle: 11 by 11 chips that define where units can stand, enter and leave, and the other data of the map. Its origin is the upper left
/// corner of the first chip, half a chip outside the field.
/// </summary>
public partial class Map : Component
{
    public const int cGridX = 75, cGridY = 105, cGridHxH = 32;

    public static readonly IVector2 cGrid = new(cGridX, cGridY);
    /// <summary>Indexed by <see cref="Attr"/>.</summary>
    public static readonly string[] attrNames = ["影", "水面", "足跡", "毒", "低速", "スリップSP"];

    private const int DeployPoints = 6, AnyWay = 5;
    private const int LowestPoison = 10, LowestSpDamage = 1;
    private const float ShadowUnit = 1 / 256f;

    public enum Chip
    {
        Wall, Floor, Enter, Exit, Rock, DeployFloor, VipFloor, Outer, DeployFloor1, DeployFloor2, DeployFloor3, DeployFloor4, DeployFloor5,
        DeployFloor6, Enter1 = 16, Enter2, Enter3, Enter4, Enter5, Enter6, Enter7, Enter8, Enter9, Enter10, Count,
    }

    public enum Attr { Shadow, Water, FootPrint, Poison, Slow, SlipSp }

    [NotKept] public uint mapId;
    [NotKept] public string title, subTitle;
    [NotKept] public MapInfo.ClearCond clearCound;
    [NotKept] public MapInfo.Marutai marutai;
    [NotKept] public uint vipUnitId;
    [NotKept] public int hp, poisonDamage, spDamage, healRate;
    [NotKept] public float shearShadowHeight, shearShadowSlide, shearShadowAlpha, shearShadowHeadAlpha;
    /// <summary>The chips and their <see cref="Attr"/> by column and row. So far, no map has the second.</summary>
    [NotKept] public int[,] map = new int[MapArray.Size, MapArray.Size], attr;
    [NotKept] public bool isChangeMapChip;
    [NotKept] public List<MapObj> mapObjList = [];
    [NotKept] public List<EnvEff> mapEffList = [];
    [NotKept] public List<MapItemInfo> mapItemList = [];
    [NotKept] public List<Gimmick.Info> mapGimmickList = [];
    [NotKept] public List<Gimmick.GVector2> exItemPointList = [];
    /// <summary>Where the player's units start, and in which direction they look.</summary>
    [NotKept] public IVector2[] deployFloors = new IVector2[DeployPoints];
    [NotKept] public int[] deployWays = new int[DeployPoints];
    [NotKept] public int vipWay;
    [NotKept] public List<IVector2> enters = [], exits = [];
    /// <summary>Additional walls, or null.</summary>
    [NotKept] public MapContext mapContext;
    /// <summary>Copies that the battle may change.</summary>
    [NotKept] public List<WaveInfo> attackerSet = [];

    /// <summary>Walls that aren't on the map.</summary>
    public class MapContext(bool isEnter, List<IVector2> walls)
    {
        public bool isEnter = isEnter;
        public List<IVector2> walls = walls;

        public MapContext() : this(false, []) { }
    }

    public void Init(MapInfo mapInfo, MapBgInfo mapBgInfo, EnemySetData enemySetData, MapLoader.CallerType callerType)
    {
        (title, subTitle) = (mapInfo.title, mapInfo.subTitle);
        (clearCound, marutai, vipUnitId) = ((MapInfo.ClearCond)mapInfo.clearCond, (MapInfo.Marutai)mapInfo.marutai, mapInfo.vipUnitId);
        (hp, healRate) = (mapInfo.hp, mapInfo.healRate);
        poisonDamage = Math.Max(LowestPoison, mapInfo.poisonDamage);
        spDamage = Math.Max(LowestSpDamage, mapInfo.spDamage);

        (shearShadowHeight, shearShadowSlide) = (mapBgInfo.shearShadowHeight * ShadowUnit, mapBgInfo.shearShadowSlide * ShadowUnit);
        (shearShadowAlpha, shearShadowHeadAlpha) = (mapBgInfo.shearShadowAlpha * ShadowUnit, mapBgInfo.shearShadowHeadAlpha * ShadowUnit);
        isChangeMapChip = mapBgInfo.isChangeMapChip;
        (mapObjList, mapEffList, mapGimmickList) = (mapBgInfo.mapObjList, mapBgInfo.envEffList, mapBgInfo.mapGimmickList);
        mapItemList = mapInfo.mapItemList;
        SetDeployWays(mapInfo);

        attackerSet = [];
        if (callerType != MapLoader.CallerType.Battle) return;
        if (enemySetData != null) attackerSet.AddRange(enemySetData.enemySet.Select(wave => wave.Clone()));
        if (attackerSet.Count == 0) attackerSet.Add(new());
    }

    public void SetDeployWays(MapInfo mapInfo)
    {
        deployWays = new int[DeployPoints];
        if (mapInfo.deployWays?.Length == DeployPoints) mapInfo.deployWays.CopyTo(deployWays, 0);
        else Array.Fill(deployWays, AnyWay);
        vipWay = mapInfo.vipWay;
    }

    public void SetMapChip(MapArray layout)
    {
        map = layout.ToArray();
        (enters, exits) = ([], []);
        int deployed = 0;
        Array.Fill(deployFloors, new(5, 8));
        for (int y = 0; y < MapArray.Size; y++)
        {
            for (int x = 0; x < MapArray.Size; x++)
            {
                if (map[x, y] == (int)Chip.DeployFloor) map[x, y] = (int)(deployed < DeployPoints ? Chip.DeployFloor1 + deployed++ : Chip.Floor);
                int chip = map[x, y];
                if (chip == (int)Chip.Exit) exits.Add(new(x, y));
                else if (isEnter(chip)) enters.Add(new(x, y));
                else if (isPut(chip)) deployFloors[chip - (int)Chip.DeployFloor1] = new(x, y);
            }
        }
    }

    /// <summary>The fraction of the lost HP that a team regains on the way to the next map.</summary>
    public float GetDamageHealRate() => Math.Clamp(healRate * 0.01f, 0, 1);
}
