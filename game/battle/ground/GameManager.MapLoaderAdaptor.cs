public partial class GameManager
{
    /// <summary>Loads a map into the battle.</summary>
    public class MapLoaderAdaptor(GameManager gm) : MapLoader.IDestinationAdaptor
    {
        private MapManager maps => gm.mapManager;

        public MapLoader.CallerType callerType => MapLoader.CallerType.Battle;
        public GameReferenceContainer grc => gm.container;
        public uint mapId => maps.missionInfo.mapList[maps.mapIndex];
        public MapInfo mapInfo => maps.mapInfo;
        public EnemySetData enemySetData => maps.enemySet;
        public Map map => grc.map;
        public uint prevMapBgId { get => maps.prevMapBgId; set => maps.prevMapBgId = value; }
        public SceneObject mapObjSortTextureTemplate => grc.mapObjSortTextureTemplate;
        public SceneObject mapObjSortAnimTemplate => grc.mapObjSortAnimationTemplate;
        public Transform mapEffectBackRoot => grc.mapEffectBackRoot;
        public Transform mapInCharaRoot => grc.mapInCharaRoot;
        public List<MapObjSort> mapObjSorts => maps.mapObjSorts;
        public List<MapObjSort> mapObjBacks => maps.mapObjBacks;
        public List<EnvEffect> mapEffects => maps.mapEffects;
    }
}
