using System.Collections;
using static GameUtility;

/// <summary>The animated objects of a map, and the bodies of bosses, which are hidden parts of the map until the boss appears.</summary>
public partial class MapLoader
{
    private const float BehindUnits = 50;
    private const int BelowGround = 50;

    public partial interface IDestinationAdaptor
    {
        SceneObject mapObjSortAnimTemplate { get; }
    }

    public IEnumerator CreateMapObjAnimations()
    {
        var things = adaptor.map.mapObjList.Where(static thing => thing is { isSpriteAnim: true, isEffect: false }
            && (MapObj.Layer)thing.layer is MapObj.Layer.Sort or MapObj.Layer.FriendBoss or MapObj.Layer.FoeBoss).ToList();
        if (SpriteResourceManager.isBare) things.RemoveAll(static thing => thing.mapGimmickId == 0); // objects that can be hit are needed even without graphics
        if (things.Count == 0 || adaptor.mapObjSortAnimTemplate == null) yield break;
        foreach (var thing in things) MapObjSpriteCreate.AddLoadList(thing.mapObjId);
        yield return MapObjSpriteCreate.LoadMapObj();
        foreach (var thing in things) adaptor.mapObjSorts.Add(CreateAnimation(thing));
    }

    private MapObjSort CreateAnimation(MapObj thing)
    {
        var (root, isBoss) = (adaptor.mapInCharaRoot, (MapObj.Layer)thing.layer != MapObj.Layer.Sort);
        var made = adaptor.mapObjSortAnimTemplate.Copy(root).Get<MapObjSort>();
        var place = ConvertBossPosition(thing.x, thing.y);
        (made.mapGimmickId, made.layer, made.format) = (thing.mapGimmickId, (MapObj.Layer)thing.layer, MapObj.Format.Animation);
        (made.mapPosition, made.baseLine, made.isBackObj) = (place.FlipY(), thing.baseLine, thing.isBackMapObj);
        made.transform.localPosition = new(place.x, place.y,
            isBoss ? BehindUnits : (place.y - thing.baseLine) / SystemConfig.virtualScreenHeight * cFieldYDepth);
        made.transform.localScale = new(thing.isFlip ? -1 : 1, 1, 1);
        made.spriteController = MapObjSpriteCreate.CreateMapObj(thing.mapObjId);
        if (made.spriteController != null) Start(made.spriteController, made, isBoss);
        made.sceneObject.SetLayer(root.sceneObject.layer);
        if (isBoss) made.sceneObject.SetActive(false); // it becomes visible when the boss appears
        return made;
    }

    private void Start(SpriteEffectController animation, MapObjSort made, bool isBoss)
    {
        var grc = adaptor.grc;
        animation.transform.SetParent(made.transform);
        (animation.transform.localPosition, animation.transform.localScale) = (Vector3.zero, Vector3.one);
        animation.SetRenderQueue(made.isBackObj ? grc.panelBg.startingRenderQueue - BelowGround : grc.panelCenter.startingRenderQueue - (isBoss ? 1 : 0));
        if (made.isBackObj || isBoss) animation.SetOrderLayer(made.isBackObj ? OrderLayer.Ground : OrderLayer.Back);
        animation.SetActive(true);
        int section = 0;
        animation.PlayEffectLabelNext(ref section, loop: true, isRandomStart: true);
    }
}
