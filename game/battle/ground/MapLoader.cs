using System.Collections;

/// <summary>Brings a map onto the field: first the ground, then what is seen of it. One for each load.</summary>
public partial class MapLoader(MapLoader.IDestinationAdaptor adaptor)
{
    public enum CallerType { Battle, StoryEvent }

    /// <summary>Where the map goes. Whatever is missing of its looks isn't shown.</summary>
    public partial interface IDestinationAdaptor
    {
        CallerType callerType { get; }
        GameReferenceContainer grc { get; }
        uint mapId { get; }
        MapInfo mapInfo { get; }
        /// <summary>Null where no enemies come.</summary>
        EnemySetData enemySetData { get; }
        Map map { get; }
        uint prevMapBgId { get; set; }
    }

    /// <param name="useBGChip">The background's own chips count, if it has any.</param>
    /// <param name="known">Told when the ground is there and only what is seen of it is on its way.</param>
    /// <param name="finished">Gets those who came on the map before.</param>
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
