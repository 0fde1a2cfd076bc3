using System.Collections;

/// <summary>The pictures of a map. When another map follows, the pictures of both maps are kept, and the others are released.</summary>
public partial class MapLoader
{
    private const int Cell = 32, Cells = 20;
    private const float CellWidth = 37.5f;
    /// <summary>Above the pictures of the ground, below shadows and areas.</summary>
    private const int OverGround = 20;

    public partial interface IDestinationAdaptor
    {
        SceneObject mapObjSortTextureTemplate { get; }
        Transform mapEffectBackRoot { get; }
        Transform mapInCharaRoot { get; }
        List<MapObjSort> mapObjSorts { get; }
        List<MapObjSort> mapObjBacks { get; }
        List<EnvEffect> mapEffects { get; }
    }

    /// <summary>Loads all pictures at once. Later requests then return them immediately.</summary>
    private IEnumerator FetchPictures() =>
        ABRManager.instance.Together(PicturesOf(adaptor.map).Select(static id => ABRManager.instance.LoadMapObjTextureCoroutine(id, static _ => { })));

    private static HashSet<int> PicturesOf(Map map) =>
        [.. map.mapObjList.Where(static thing => thing is { isEffect: false, isSpriteAnim: false })
            .Select(static thing => thing.mapObjId), .. map.mapEffList.Select(static effect => effect.mapObjId)];

    /// <summary>Creates the background: pictures as large as the field.</summary>
    public IEnumerator CreateMapObjBacks() => CreatePictures(MapObj.Layer.Back, adaptor.mapEffectBackRoot, (made, picture) =>
    {
        int size = adaptor.grc.mapBackTexSize;
        made.objTexture.SetSize(size, size);
        made.transform.localScale = Vector3.one * ((float)adaptor.grc.mapFieldHeight / size);
        adaptor.mapObjBacks.Add(made);
    });

    /// <summary>Creates the objects among the units, so that units can step behind them.</summary>
    public IEnumerator CreateMapObjSorts() => CreatePictures(MapObj.Layer.Sort, adaptor.mapInCharaRoot, (made, picture) =>
    {
        var own = made.sceneObject.Add<UIPanel>(); // widgets in the same panel would share its depth, too
        (own.renderQueueMode, own.startingRenderQueue) = (RenderQueueMode.Explicit, adaptor.grc.panelCenter.startingRenderQueue);
        made.objTexture.pivot = Pivot.Bottom;
        made.objTexture.SetSize((int)(picture.width / ImageScale.mapObjImageScaleX), (int)(picture.height / ImageScale.mapObjImageScaleY));
        var place = made.mapPosition.FlipY();
        made.transform.localPosition = new(place.x, place.y, (place.y - made.baseLine) / SystemConfig.virtualScreenHeight * GameUtility.cFieldYDepth);
        adaptor.mapObjSorts.Add(made);
    });

    /// <summary>Leaves out pictures that can't be loaded, because a fight doesn't need them.</summary>
    private IEnumerator CreatePictures(MapObj.Layer layer, Transform root, Action<MapObjSort, Texture> place)
    {
        if (adaptor.mapObjSortTextureTemplate == null) yield break;
        foreach (var thing in adaptor.map.mapObjList.Where(thing => thing.layer == (int)layer && thing is { isEffect: false, isSpriteAnim: false }))
        {
            Texture picture = null;
            yield return ABRManager.instance.LoadMapObjTextureCoroutine(thing.mapObjId, found => picture = found);
            if (picture == Texture.white) continue;
            var made = adaptor.mapObjSortTextureTemplate.Copy(root).Get<MapObjSort>();
            made.sceneObject.SetLayer(root.sceneObject.layer);
            (made.mapGimmickId, made.layer, made.format) = (thing.mapGimmickId, layer, MapObj.Format.Texture);
            (made.mapPosition, made.map, made.baseLine) = (ConvertBossPosition(thing.x, thing.y).FlipY(), (thing.x / Cell, thing.y / Cell), thing.baseLine);
            made.objTexture.mainTexture = picture;
            made.objTexture.flip = thing.isFlip ? Flip.Horizontally : Flip.None;
            place(made, picture);
        }
    }

    /// <summary>
    /// Creates weather and light: behind everything, on the ground, or in front of all units. Effects that the previous map also had continue.
    /// </summary>
    public IEnumerator CreateEnvEffects()
    {
        var grc = adaptor.grc;
        foreach (var gone in adaptor.mapEffects.Where(known => !adaptor.map.mapEffList.Exists(effect => effect.mapObjId == known.mapObjId)).ToList())
        {
            SafeDestroy(gone);
            adaptor.mapEffects.Remove(gone);
        }
        foreach (var effect in adaptor.map.mapEffList)
        {
            var root = (EnvEff.Layer)effect.layer switch
            {
                EnvEff.Layer.Back => grc.mapEffectBackRoot,
                EnvEff.Layer.Floor => grc.mapEffectFloorRoot,
                EnvEff.Layer.Front => grc.mapEffectFrontRoot,
                _ => null,
            };
            if (root == null || grc.mapEffectTemplate == null) continue;
            var kept = adaptor.mapEffects.Find(known => known.mapObjId == effect.mapObjId);
            if (kept != null)
            {
                kept.transform.siblingIndex = kept.transform.parent.childCount - 1; // later effects are drawn in front
                continue;
            }
            Texture picture = null;
            yield return ABRManager.instance.LoadMapObjTextureCoroutine(effect.mapObjId, found => picture = found);
            if (picture == Texture.white) continue;
            var made = grc.mapEffectTemplate.Copy(root).Get<EnvEffect>();
            made.sceneObject.SetLayer(root.sceneObject.layer);
            made.Init(effect, picture, root == grc.mapEffectFrontRoot ? grc.panel.startingRenderQueue - 1 : grc.panelBg.startingRenderQueue + OverGround);
            adaptor.mapEffects.Add(made);
        }
    }

    public Vector2 ConvertBossPosition(int x, int y) => CellToScreen(x, y, adaptor.grc.mapFieldHeight);

    /// <summary>Returns the position of an object on a screen with y upwards.</summary>
    public static Vector2 CellToScreen(int x, int y, int fieldHeight) => new(
        (x / Cell - 1) * CellWidth - SystemConfig.virtualScreenWidth / 2f + CellWidth / 2,
        (float)fieldHeight / Cells * (1 - y / Cell) + SystemConfig.virtualScreenHeight / 2f);

    /// <summary>Removes the objects of the map before the next one comes.</summary>
    public void Flash()
    {
        Clear(adaptor.mapObjSorts);
        Clear(adaptor.mapObjBacks);
    }

    /// <summary>Called at the end of the battle.</summary>
    public void Unload()
    {
        Flash();
        Clear(adaptor.mapEffects);
    }

    private static void Clear<T>(List<T> things) where T : Component
    {
        foreach (var thing in things) SafeDestroy(thing);
        things.Clear();
    }

    public static void SafeDestroy(Component component)
    {
        if (component != null) LiveObject.Destroy(component.sceneObject);
    }
}
