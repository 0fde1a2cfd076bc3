using System.Collections;

/// <summary>Shows a battle's map without the battle: <c>./play --scene SceneMapTest</c>.</summary>
public sealed class CheckMapSceneManager : Component, MapLoader.IDestinationAdaptor
{
    private const float Near = 1, Far = 1.25f, TimeToNear = 0.5f, TimeToFar = 1;

    public Transform zoomRoot;
    public UIPanel panelBg, panelCenter, panel;
    public Map ownMap;
    public SceneObject pictureTemplate, animationTemplate, effectTemplate;
    public Transform backRoot, floorRoot, inCharaRoot, frontRoot;
    public DebugMenuList controls;
    public UILabel told;
    public MapChips chips;

    private List<uint> maps = [];
    private MapLoader mapLoader;
    private GameUtility.CLerp zoom = new(TimeToNear) { start = Near };
    private bool isZoomIn = true;

    // ---- target of the map loader -------------------------------------------------------------------------------

    public MapLoader.CallerType callerType => MapLoader.CallerType.Battle;
    public GameReferenceContainer grc { get; private set; }
    public uint mapId { get; private set; }
    public MapInfo mapInfo { get; private set; }
    public EnemySetData enemySetData => null;
    public Map map => ownMap;
    public uint prevMapBgId { get; set; }
    public SceneObject mapObjSortTextureTemplate => pictureTemplate;
    public SceneObject mapObjSortAnimTemplate => animationTemplate;
    public Transform mapEffectBackRoot => backRoot;
    public Transform mapInCharaRoot => inCharaRoot;
    public List<MapObjSort> mapObjSorts { get; } = [];
    public List<MapObjSort> mapObjBacks { get; } = [];
    public List<EnvEffect> mapEffects { get; } = [];

    protected override IEnumerator OnStartRoutine()
    {
        ProjectManager.Create();
        yield return MasterLoader.Load(MasterKind.Main, withFirst: true);
        grc = sceneObject.Add<GameReferenceContainer>();
        (grc.panelBg, grc.panelCenter, grc.panel, grc.map, grc.mapEffectTemplate) = (panelBg, panelCenter, panel, ownMap, effectTemplate);
        (grc.mapEffectBackRoot, grc.mapEffectFloorRoot, grc.mapEffectFrontRoot, grc.mapInCharaRoot) = (backRoot, floorRoot, frontRoot, inCharaRoot);

        maps = [.. ExternalData.instance.missionInfoList.Values.SelectMany(static mission => mission.mapList ?? []).Distinct().Order()];
        controls.Show([
            new("マップID", value: () => $"{mapId}") { step = change => Choose(maps[(maps.IndexOf(mapId) + change + maps.Count) % maps.Count]) },
            LikeEditorGUILayout.IntField("マップIDを入力", () => (int)mapId, id =>
            {
                if (maps.Contains((uint)id)) Choose((uint)id);
            }),
            new("ズーム", OnClickChangeZoom, () => isZoomIn ? "100%" : "80%"), new("マップを消す", DeleteMapObject),
            new("チップと道", () => chips.sceneObject.SetActive(!chips.sceneObject.isActiveSelf)),
        ]);
        if (maps.Count > 0) Choose(maps[0]);
    }

    private void Choose(uint id)
    {
        if (id == mapId) return;
        mapId = id;
        StopAllRoutines();
        StartRoutine(StartMap());
    }

    private IEnumerator StartMap()
    {
        told.text = "";
        mapInfo = null;
        yield return ABRManager.instance.LoadMapInfo(mapId, found => mapInfo = found, null);
        DeleteMapObject();
        if (mapInfo == null)
        {
            told.text = $"{mapId:D}: ×";
            yield break;
        }
        mapLoader = new(this);
        yield return mapLoader.Load(useBGChip: false, null, null);
        told.text = $"{ExternalData.instance.GetLanguageData(mapInfo.title)}  BG {mapInfo.mapBgId:D}";
        chips.Show(map);
        controls.UpdateListState();
    }

    private void DeleteMapObject() => mapLoader?.Unload();

    /// <summary>The row shows the size that a tap selects.</summary>
    private void OnClickChangeZoom()
    {
        zoom = new(isZoomIn ? TimeToNear : TimeToFar) { start = zoom, next = isZoomIn ? Near : Far, easing = GameUtility.EaseOutQuart };
        isZoomIn = !isZoomIn;
    }

    protected override void OnFrame()
    {
        zoom.time = 1;
        zoomRoot.localScale = new Vector3(1 / zoom, 1 / zoom, 1);
    }
}
