using System.Collections;
using Gimmick;

/// <summary>The appearance of field effects, and the areas in which they work.</summary>
public partial class GameManager
{
    private const string Areas = "node", BaseLine = "baseline";
    private const float Behind = 100, Before = -100;

    /// <summary>Creates the object that represents a trap on the map. The trap also works without it.</summary>
    public MapObjSort CreateGimmickEffect(int mapGimmickId, Vector2 point)
    {
        if (container.mapObjSortAnimationTemplate == null) return null;
        var made = container.mapObjSortAnimationTemplate.Copy(container.mapInCharaRoot).Get<MapObjSort>();
        (made.mapGimmickId, made.layer, made.format, made.mapPosition) = (mapGimmickId, MapObj.Layer.BackSort, MapObj.Format.Animation, point);
        made.sceneObject.SetLayer(viewLayer);
        made.transform.localScale = Vector3.one;
        made.transform.localPosition = new(GameUtility.mirrorWorld ? -point.x : point.x, -point.y, -GameUtility.cFieldYDepth * point.y * invHeight);
        made.effect = EffectSpriteCreate.instance.CreateGimmickEffect(mapGimmickId);
        if (made.effect != null)
        {
            Place(made.effect, made.transform, renderQueue_centerPanel);
            made.effect.transform.localPosition = Vector3.zero;
            var areas = made.effect.sceneObject.FindBelow(Areas);
            if (areas != null) areas.SetActive(false);
            PlayOnGround(made.effect);
        }
        mapManager.mapObjGimmicks.Add(made);
        return made;
    }

    /// <summary>Creates the graphics of a map's field effect. The parts below "node" define the areas in which it works.</summary>
    public IEnumerator CreateMapGimmickEffect(Status status, Action<SpriteEffectController[]> success)
    {
        var (effects, areas) = (new List<SpriteEffectController>(), new List<GCollision>());
        foreach (var map in status.maps)
        {
            var effect = EffectSpriteCreate.instance.CreateGimmickEffect(map);
            if (effect == null) continue;
            Vector3 point = MapToAreaCenter(map.position).FlipY();
            var queue = renderQueue_centerPanel;
            switch (map.offsetType)
            {
                case OffsetType.Front: point.z = Before; break;
                case OffsetType.Center: point.z = DepthOf(point.y + map.offset); break;
                default: (point.z, queue) = (Behind, renderQueue_bgPanel + GameUtility.cMapGimmickBackOffsetQueue); break;
            }
            Place(effect, container.panelCenterRoot, queue);
            effect.transform.localPosition = point;
            effect.SetLerpPlayer(0.5f);
            var section = 0;
            effect.PlayEffectLabelNext(ref section, loop: true);
            yield return null;
            yield return null; // the first frame shows the effect, the second one moves its parts

            var node = effect.sceneObject.FindBelow(Areas);
            if (node != null)
            {
                foreach (var part in node.transform) areas.Add(AreaOf(part));
                node.SetActive(false);
            }
            var line = map.offsetType == OffsetType.Center ? effect.sceneObject.FindBelow(BaseLine) : null;
            if (line != null) point.z = DepthOf(point.y + line.transform.localPosition.y);
            if (GameUtility.mirrorWorld) point.x = -point.x;
            effect.transform.localPosition = point;
            effect.ResetSyncPlayer();
            PlayOnGround(effect);
            effects.Add(effect);
        }
        (status.collision, status.len) = (areas.ToArray(), areas.Count);
        success?.Invoke(effects.ToArray());

        float DepthOf(float y) => y * invHeight * GameUtility.cFieldYDepth;
    }

    /// <summary>An area is as large as the part's picture. Without a picture, it is two units wide.</summary>
    private GCollision AreaOf(Transform part)
    {
        var scale = Vector2.one;
        var own = part.sceneObject.Get<SSPart>();
        for (var above = own; above != null; above = above.parent) scale *= (Vector2)above.transform.localScale;
        scale *= own != null && own.cellId >= 0 ? own.controller.cellList[(int)own.cellId].size : new Vector2(2, 2);
        var point = (Vector2)container.panelCenterRoot.ToLocal(part.position);
        return new() { point = point.FlipY(), scale = scale, up = ((Vector2)(part.rotation * new Vector3(0, 1))).FlipY() };
    }

    private void Place(SpriteEffectController effect, Transform parent, int renderQueue)
    {
        effect.transform.SetParent(parent);
        effect.transform.localScale = Vector3.one;
        effect.SetLayer(viewLayer);
        effect.SetRenderQueue(renderQueue);
        effect.SetNoCache();
        effect.SetActive(true);
    }

    /// <summary>Some parts may have to be drawn behind or in front of all units.</summary>
    private void PlayOnGround(SpriteEffectController effect)
    {
        effect.SendConstroller(SSControllerMapTransfer);
        var section = 0;
        effect.PlayEffectLabelNext(ref section, loop: true, isRandomStart: true);
    }
}
