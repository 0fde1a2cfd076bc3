using System.Collections;
using Gimmick;

/// <summary>The field effects of a battle: those of its map, and those that attacks create.</summary>
public partial class GameManager
{
    private GimmickViewer gimmickView;

    /// <summary>Requests the graphics of all field effects.</summary>
    public void SetGimmickLoadList()
    {
        foreach (var point in container.map.mapGimmickList.SelectMany(info => info.maps)) EffectSpriteCreate.instance.AddLoadGimmick(point);
        for (var i = gimmicks.Count - 1; i >= 0; i--) gimmicks[i].AddLoadList();
    }

    /// <summary>
    /// Sets up the field effects after their graphics have been loaded. In a resumed battle, it also removes the objects of those that were destroyed.
    /// </summary>
    public IEnumerator LoadEndGimmick()
    {
        if (waveMng.waveSkip) RemoveDestroyed();
        for (var i = gimmicks.Count - 1; i >= 0; i--)
        {
            var gimmick = gimmicks[i];
            gimmick.LoadEndAttachObject(mapManager.mapObjSorts, CreateGimmickEffect);
            for (var effects = gimmick.SetFloorEffect(CreateMapGimmickEffect); effects.MoveNext();) yield return effects.Current;
            GimmickSetup(gimmick);
        }
        UpdateGimmickMesh(true);
    }

    private void RemoveDestroyed()
    {
        var standing = gimmicks.Where(gimmick => gimmick.isMapGimmick).Select(gimmick => gimmick.status.data.mapGimmickId);
        foreach (var id in container.map.mapGimmickList.Select(info => info.data.mapGimmickId).Except(standing))
        {
            var index = mapManager.mapObjSorts.FindIndex(mapObject => mapObject.mapGimmickId == id);
            if (id == 0 || index < 0) continue;
            mapManager.mapObjSorts[index].Trash();
            mapManager.mapObjSorts.RemoveAt(index);
        }
    }

    /// <summary>Creates the field effects that an attack leaves on the ground.</summary>
    public void CreateSkillGimmick(CharacterUnit.AttackParamInfo attack, Vector2 point)
    {
        point += attack.circle.OffsetToVector2();
        foreach (var data in attack.compute.gimmickList)
        {
            var gimmick = Gimmick.Create.Get(data.type);
            gimmick.TrapInit(data, attack.circle, attack.owner, point, GetMyUnits(), GetEmUnits());
            gimmick.LoadEndAttachObject(null, CreateGimmickEffect);
            GimmickSetup(gimmick);
            gimmicks.Add(gimmick);
        }
        UpdateGimmickMesh(true);
    }

    public void GimmickSetup(IGimmick gimmick)
    {
        gimmick.SetUseImageData();
        gimmick.Update();
    }

    // ---- the areas on the ground --------------------------------------------------------------------------------

    /// <summary>The areas are shown while a player chooses.</summary>
    public void SetGimmickView(bool isShown)
    {
        if (gimmickView != null) gimmickView.SetActive(isShown);
    }

    /// <param name="force">Whether to redraw areas that haven't changed, too.</param>
    public void UpdateGimmickMesh(bool force)
    {
        if (gimmickView == null)
            gimmickView = GimmickViewer.Create(new() { parent = container.panelBgRoot, layer = viewLayer,
                renderQueue = renderQueue_bgPanel + GameUtility.cGimmickOffsetQueue });
        gimmickView.UpdateGimmickMesh(gimmicks, force);
    }

    // ---- removal ------------------------------------------------------------------------------------------------

    public void RemoveGimmick(IGimmick gimmick)
    {
        var index = gimmicks.IndexOf(gimmick);
        if (index < 0) return;
        RemoveGimmick(ref index);
        UpdateGimmickMesh(true);
    }

    /// <summary>Also removes the object that represents it, and all other field effects that share this object.</summary>
    /// <param name="index">Reduced by the number of removed entries before it.</param>
    public void RemoveGimmick(ref int index)
    {
        var gimmick = gimmicks[index];
        Lose(index);
        var mos = gimmick.mos;
        if (mos == null) return;
        for (var i = gimmicks.Count - 1; i >= 0; i--)
        {
            if (gimmicks[i].mos != mos) continue;
            Lose(i);
            if (i < index) index--;
        }
        if (gimmick.isMapGimmick)
        {
            foreach (var standing in mapManager.mapObjSorts.Where(standing => standing.mapGimmickId == mos.mapGimmickId)) AddLostData(standing);
            mapManager.mapObjSorts.RemoveAll(standing => standing.mapGimmickId == mos.mapGimmickId);
        }
        if (mapManager.mapObjGimmicks.Remove(mos)) AddLostData(mos);

        void Lose(int place)
        {
            AddLostData(gimmicks[place]);
            gimmicks.RemoveAt(place);
        }
    }
}
