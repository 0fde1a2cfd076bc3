using System.Collections;

/// <summary>Loads a map onto the field: first the ground, then its graphics. Each load needs a new loader.</summary>
public partial class MapLoader(MapLoader.IDestinationAdaptor adaptor)
{
    public enum CallerType { Battle, StoryEvent }

    /// <summary>Where the map is loaded. Graphics without a template or a parent aren't shown.</summary>
    public partial interface IDestinationAdaptor
    {
        CallerType callerType { get; }
        GameReferenceContainer grc { get; }
        uint mapId { get; }
        MapInfo mapInfo { get; }
        /// <summary>Null if there are no enemies.</summary>
        EnemySetData enemySetData { get; }
        Map map { get; }
        uint prevMapBgId { get; set; }
    }

    /// <param name="useBGChip">Whether to use the chips of the background, if it has any.</param>
    /// <param name="known">Called when the ground is available and only its graphics are still loading.</param>
    /// <param name="finished">Called with the enemies of the previous map.</param>
    public IEnumerator Load(bool useBGChip, Action known, Action<List<WaveInfo>> finished)
    {
        var (map, info) = (adaptor.map, adaptor.mapInfo);
        map.mapId = adaptor.mapId;
        if (info == null) throw new InvalidOperationException("MapLoader is not support Null Map.");
        var (before, pictures) = (map.attackerSet, PicturesOf(map));

        // A fight doesn't need its background.
        MapBgInfo background = null;
        yield return ABRManager.instance.LoadMapBgInfo(info.mapBgId, found => background = found, null);
        if (background == null)
        {
            Log.Warning("MapLoader is not support Null MapBgInfo.");
            background = new();
        }
        map.Init(info, background, adaptor.enemySetData, adaptor.callerType);
        map.SetMapChip(background.isChangeMapChip && useBGChip ? background.changeMaps : info.map);
        adaptor.prevMapBgId = info.mapBgId;
        known?.Invoke();

        yield return FetchPictures();
        yield return CreateMapObjBacks();
        yield return CreateMapObjSorts();
        yield return CreateMapObjAnimations();
        yield return CreateEnvEffects();
        foreach (int left in pictures.Except(PicturesOf(map))) ABRManager.instance.UnloadMapObjTexture(left);
        finished?.Invoke(before);
    }
}
