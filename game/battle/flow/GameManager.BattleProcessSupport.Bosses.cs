using System.Collections;

public partial class GameManager
{
    /// <summary>Replaces a defeated boss with the next one behind a white screen, sometimes on another map.</summary>
    public abstract partial class BattleProcessSupport
    {
        /// <summary>Whether the screen is white, or fading to or from white.</summary>
        protected bool isSyncEvent;
        private UITexture cacheWhiteTexture;
        private readonly Queue<CharacterUnit> cachedBeatOffUnits = [];
        /// <summary>The id of the map to which a defeated boss has changed; 0 for the original map.</summary>
        protected uint cachedChangeMapId;
        private Vector2? cachedChangePoolPosition, cachedChangePoolDir;

        private void KeepPlaceForNextBoss(CharacterUnit boss)
        {
            cachedBeatOffUnits.Enqueue(boss);
            if (!boss.isBeatOffPoolPosition) return;
            cachedChangePoolPosition = boss.mapPosition;
            if (!boss.isBossParts) cachedChangePoolDir = boss.dir;
        }

        public virtual void NextBossSetting(CharacterUnit unit)
        {
            if (cachedChangePoolPosition is { } point) unit.mapPosition = AreaCenterToMap(point);
            if (cachedChangePoolDir is { } dir) unit.dir = dir;
            cachedChangePoolPosition = cachedChangePoolDir = null;
        }

        // ---- the white screen -----------------------------------------------------------------------------------

        public virtual void FadeInWhiteBoard()
        {
            if (cacheWhiteTexture != null) return;
            isSyncEvent = true;
            gm.SetSyncStopper(() => isSyncEvent);
            cacheWhiteTexture = gm.CreateWhiteBoard(gm.container.panelHudUnder);
            gm.AddTask(new FadeInOut(cacheWhiteTexture, _ => ClearFallen(), true));
        }

        private void ClearFallen()
        {
            gm.timeMng.SetTime(BattleTimeManager.TimeCase.Slow, false);
            foreach (var part in gm.GetEmUnits().Where(unit => unit.bossParts == BossBase.Parts.Destructible).ToList()) part.EscapeSet();
            uint mapId = 0;
            while (cachedBeatOffUnits.TryDequeue(out var fallen))
            {
                fallen.HideDeadAction();
                if (fallen.changeMapId != 0) mapId = fallen.changeMapId;
            }
            gm.StartRoutine(ChangeLoadMap(mapId));
        }

        public virtual void FadeOutWhiteBoard()
        {
            if (cacheWhiteTexture == null) return;
            isSyncEvent = true;
            gm.AddTask(new FadeInOut(cacheWhiteTexture, board =>
            {
                isSyncEvent = false;
                LiveObject.Destroy(board.sceneObject);
            }, false));
            cacheWhiteTexture = null;
        }

        /// <summary>Fades to white at the end of the game's very first battle.</summary>
        protected void InAppFadeExit()
        {
            if (cacheWhiteTexture == null) cacheWhiteTexture = gm.CreateWhiteBoard(gm.container.tutorialTopPanel);
            gm.AddTask(new FadeInOut(cacheWhiteTexture, _ => gm.ClearBattleExit(), true));
        }

        // ---- changing the map -----------------------------------------------------------------------------------

        private IEnumerator ChangeLoadMap(uint mapId)
        {
            if (mapId == 0)
            {
                isSyncEvent = false;
                yield break;
            }
            cachedChangeMapId = mapId;
            SpriteResourceManager.instance.MapListClear();
            gm.mapManager.ChangeLoadMap(mapId);
            yield return null;
            for (int i = gm.gimmicks.Count - 1; i >= 0; i--)
            {
                if (i < gm.gimmicks.Count && gm.gimmicks[i].isMapGimmick) gm.RemoveGimmick(gm.gimmicks[i]);
            }
            yield return null;
            foreach (var unit in gm.GetAllMyUnits().Concat(gm.GetBackUnits())) UnitSpriteCreate.instance.AddLoadGimmickList(unit.order);
            gm.ReloadAIUnitGimmick();
            while (!gm.mapManager.isFinishedLoadMap) yield return null;
            if (gm.container.map.isChangeMapChip) DeployAnew();
            gm.SetGimmickLoadList();
            SetMapGimmick();
            yield return SpriteResourceManager.instance.LoadAll();
            yield return gm.LoadEndGimmick();
            isSyncEvent = false;
        }

        /// <summary>Moves the units, because there may now be walls where they were.</summary>
        private void DeployAnew()
        {
            int place = 0;
            foreach (var buddy in deck)
            {
                int floor = place++;
                if (!buddy.isFront || !buddy.front.isAlive) continue;
                buddy.front.mapPosition = MapToAreaCenter(Map.ToPosition(gm.container.map.deployFloors[floor]));
                buddy.front.UpdatePushPoint();
                buddy.front.MountController();
            }
        }
    }
}
