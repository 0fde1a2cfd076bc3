using System.Collections;

/// <summary>The pictures of a map. They stay at hand until the scene changes, so a map that follows finds those it shares.</summary>
public partial class MapLoader
{
    private const int Cell = 32, Cells = 20;
    private const float CellWidth = 37.5f;

    public partial interface IDestinationAdaptor
    {
        SceneObject mapObjSortTextureTemplate { get; }
        Transform mapEffectBackRoot { get; }
        List<MapObjSort> mapObjSorts { get; }
        List<MapObjSort> mapObjBacks { get; }
    }

    /// <summary>What lies behind everything: pictures as large as the field.</summary>
    public IEnumerator CreateMapObjBacks()
    {
        if (adaptor.mapObjSortTextureTemplate == null) yield break;
        foreach (var thing in adaptor.map.mapObjList.Where(thing => thing is { layer: (int)MapObj.Layer.Back, isEffect: false, isSpriteAnim: false }))
        {
            Texture picture = null;
            yield return ABRManager.instance.LoadMapObjTextureCoroutine(thing.mapObjId, found => picture = found);
            if (picture == Texture.white) continue;

            var made = CreateObject(thing, adaptor.mapObjSortTextureTemplate, adaptor.mapEffectBackRoot);
            float size = adaptor.grc.mapBackTexSize, scale = adaptor.grc.mapFieldHeight / size;
            made.objTexture.mainTexture = picture;
            (made.objTexture.width, made.objTexture.height) = ((int)size, (int)size);
            made.objTexture.transform.localScale = new(thing.isFlip ? -1 : 1, 1, 1);
            made.transform.localScale = new(scale, scale, 1);
            adaptor.mapObjBacks.Add(made);
        }
    }

    private MapObjSort CreateObject(MapObj thing, SceneObject template, Transform root)
    {
        var made = template.Copy(root).Get<MapObjSort>();
        made.sceneObject.SetLayer(root.sceneObject.layer);
        (made.mapGimmickId, made.layer, made.format) = (thing.mapGimmickId, (MapObj.Layer)thing.layer, thing.isSpriteAnim ? MapObj.Format.Animation : MapObj.Format.Texture);
        made.mapPosition = ConvertBossPosition(thing.x, thing.y).FlipY();
        made.baseLine = thing.baseLine;
        return made;
    }

    public Vector2 ConvertBossPosition(int x, int y) => CellToScreen(x, y, adaptor.grc.mapFieldHeight);

    /// <summary>Where a thing stands on a screen whose y goes upwards.</summary>
    public static Vector2 CellToScreen(int x, int y, int fieldHeight) => new(
        (x / Cell - 1) * CellWidth - SystemConfig.virtualScreenWidth / 2f + CellWidth / 2,
        (float)fieldHeight / Cells * (1 - y / Cell) + SystemConfig.virtualScreenHeight / 2f);

    /// <summary>Takes the map's things away before the next one comes.</summary>
    public void Flash()
    {
        foreach (var things in new[] { adaptor.mapObjSorts, adaptor.mapObjBacks })
        {
            foreach (var thing in things) SafeDestroy(thing);
            things.Clear();
        }
    }

    /// <summary>At the battle's end.</summary>
    public void Unload() => Flash();

    public static void SafeDestroy(Component component)
    {
        if (component != null) LiveObject.Destroy(component.sceneObject);
    }
}
