/// <summary>Everything that is drawn on a map except the units. Shadow values are in 256ths.</summary>
public class MapBgInfo
{
    /// <summary>Whether the background has its own map chips.</summary>
    public bool isChangeMapChip;
    public MapArray changeMaps = new();
    public List<MapObj> mapObjList = [];
    public List<EnvEff> envEffList = [];
    public List<Gimmick.Info> mapGimmickList = [];
    public int shearShadowHeight = 128, shearShadowSlide, shearShadowAlpha = 192, shearShadowHeadAlpha = 255;

    public static string GetPackingBinPath() => "MapBgDataBin/mapbg";

    public static string GetPackingBinName() => "mapbg";

    /// <summary>Returns the path of a background that is packed on its own.</summary>
    [Offered]
    public static string GetBinPath(int id) => $"mapbgdatabin/{GetBinName(id)}";

    public static string GetBinName(int id) => $"mapbg_{id}.bytes";

    /// <summary>Returns the objects that are drawn between the units, farthest first.</summary>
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
