using System.Collections;

public partial class GameManager
{
    /// <summary>A boss falls and another one takes its place, perhaps on another ground: behind a white screen.</summary>
    public abstract partial class BattleProcessSupport
    {
        /// <summary>The screen is white, or on its way there or back.</summary>
        protected bool isSyncEvent;
        private UITexture cacheWhiteTexture;
        private readonly Queue<CharacterUnit> cachedBeatOffUnits = [];
        /// <summary>The ground to which a beaten boss has changed the map; 0 for the map's own.</summary>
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

        /// <summary>The first battle of all ends in white.</summary>
        protected void InAppFadeExit()
        {
            if (cacheWhiteTexture == null) cacheWhiteTexture = gm.CreateWhiteBoard(gm.container.tutorialTopPanel);
            gm.AddTask(new FadeInOut(cacheWhiteTexture, _ => gm.ClearBattleExit(), true));
        }

        // ---- another ground -------------------------------------------------------------------------------------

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

        /// <summary>Where units stood there may be walls now.</summary>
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
