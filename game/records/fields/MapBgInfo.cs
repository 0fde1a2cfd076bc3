/// <summary>What is drawn of a map apart from the units. Shadow values are in 256ths.</summary>
public class MapBgInfo
{
    /// <summary>The background brings its own chips.</summary>
    public bool isChangeMapChip;
    public MapArray changeMaps = new();
    public List<MapObj> mapObjList = [];
    public List<EnvEff> envEffList = [];
    public List<Gimmick.Info> mapGimmickList = [];
    public int shearShadowHeight = 128, shearShadowSlide, shearShadowAlpha = 192, shearShadowHeadAlpha = 255;

    public static string GetPackingBinPath() => "MapBgDataBin/mapbg";

    public static string GetPackingBinName() => "mapbg";

    /// <summary>Where a background lies that is packed by itself.</summary>
    [Offered]
    public static string GetBinPath(int id) => $"mapbgdatabin/{GetBinName(id)}";

    public static string GetBinName(int id) => $"mapbg_{id}.bytes";

    /// <summary>The objects among which the units stand, the farthest first.</summary>
    public List<SortMapObj> GetSortedMapObjList() =>
        mapObjList.Select((mapObj, index) => new SortMapObj(mapObj, index))
            .Where(entry => (MapObj.Layer)entry.mapObj.layer is MapObj.Layer.BackSort or MapObj.Layer.Sort)
            .Order(new SortMapObj.Comparer()).ToList();

    public List<MapObj> GetBossMapObjList() =>
        mapObjList.Where(mapObj => (MapObj.Layer)mapObj.layer is MapObj.Layer.FriendBoss or MapObj.Layer.FoeBoss).ToList();

    public MapBgInfo Clone()
    {
        var clone = (MapBgInfo)MemberwiseClone();
        clone.changeMaps = changeMaps.Clone();
        clone.mapObjList = mapObjList.Select(mapObj => mapObj.Clone()).ToList();
        clone.envEffList = envEffList.Select(effect => effect.Clone()).ToList();
        clone.mapGimmickList = mapGimmickList.Select(gimmick => gimmick.Clone).ToList();
        return clone;
    }
}
