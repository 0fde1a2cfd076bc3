using static CharacterBase;

public partial class GameManager
{
    /// <summary>The result of the battle, defeated units, and the change to the next map.</summary>
    public abstract partial class BattleProcessSupport
    {
        /// <summary>Goes to the given phase unless the fight is over. If both sides are defeated, the player has lost.</summary>
        protected void CheckDestroyToNextPhase(Phase next)
        {
            if (CheckAllDefenderDestroy()) phase = Phase.RefreshGameOver;
            else if (!CheckAllAttackerDestroy()) phase = next;
            else if (hasNextMap) phase = Phase.NextFloor;
            else
            {
                rooms.CheckLeftPlayerAtMissionClear(); // players who leave from now on have finished the mission
                phase = Phase.RefreshGameClear;
            }
        }

        protected virtual bool hasNextMap => gm.mapManager.ExistNextMap();

        protected virtual bool CheckAllDefenderDestroy() => gm.currentHP.value < 1;

        /// <summary>Returns true if the map is won. The remaining enemies then flee.</summary>
        protected virtual bool CheckAllAttackerDestroy()
        {
            if (!gm.mapManager.CheckAllAttackerDestroy()) return false;
            foreach (var enemy in gm.GetEmUnits()) gm.actionMng.SetInfo(enemy, new GameBattle.EscapeInfo());
            return true;
        }

        /// <summary>Called every frame after a victory.</summary>
        protected void UpdateClear()
        {
            ResetMessage();
            if (gm.finishEffect != null || gm.syncActions.Count > 0 || isAction) return;
            if (!gm.clearMng.IsClear)
            {
                gm.timeMng.SetTime(BattleTimeManager.TimeCase.Clear, true);
                if (ed.battleMode == GameConfig.BattleMode.Multi) gm.bpMng.TellVictory();
                gm.clearMng.GameClear();
            }
            gm.clearMng.Update();
        }

        /// <summary>Called every frame after a defeat, or after the player has given up.</summary>
        protected void UpdateFailed(bool isGivenUp)
        {
            if (gm.container.helpMessage.messageType != BattleHelpMessage.MessageType.HostDecides) ResetMessage();
            if (gm.syncActions.Count > 0) return;
            if (!isSyncEvent) FadeOutWhiteBoard(); // usually the next boss does this when it enters
            if (!gm.failedMng.IsFailed)
            {
                gm.timeMng.SetTime(BattleTimeManager.TimeCase.Failed, true);
                if (isGivenUp)
                {
                    foreach (var unit in gm.GetAliveAllUnits()) unit.AnimIdle();
                    gm.failedMng.GameGiveUp();
                }
                else gm.failedMng.GameFailed();
            }
            gm.failedMng.Update();
        }

        public virtual void CallGameOver() => gm.FailedBattleExit();

        public virtual void GiveUpBattleExit()
        {
            _resultCode |= ResultCode.GiveUp;
            gm.GiveUpBattleExit();
        }

        // ---- defeated units -------------------------------------------------------------------------------------

        /// <summary>The player's units share their HP, so all are defeated together.</summary>
        protected virtual bool DefeatUnit(CharacterUnit unit)
        {
            gm.AddSubAchivement((int)GameConfig.SubMissionConditionType.CharaDead, 1);
            foreach (var fallen in gm.GetAllMyUnits()) fallen.DeadAction();
            foreach (var behind in gm.GetBackUnits()) behind.UpdateAlive();
            return false;
        }

        public virtual bool BeatOffEnemy(CharacterUnit unit)
        {
            gm.mapManager.ReceiveEnemyIsDead(unit);
            if (unit.isDropCard) gm.CreateItemCard(unit)?.UseItem();
            if (unit.isDropGem) gm.CreateItemGem(unit)?.UseItem();
            foreach (var own in gm.GetAllMyUnitPlate()) own.KillUp();
            if (!unit.isBoss || gm.mapManager.GetActiveBossCount() == 0) return true;
            KeepPlaceForNextBoss(unit);
            FadeInWhiteBoard();
            return false;
        }

        // ---- the next map ---------------------------------------------------------------------------------------

        protected void NextFloor()
        {
            cachedChangeMapId = 0;
            gm.DamageHeal_Map();
            gm.NextFloorAbilityUnit();
            gm.bpMng.StartBattleMainMode();
            if (gm.currentHP.value < 1)
            {
                phase = Phase.RefreshGameOver;
                return;
            }
            gm.ExitUnit();
            gm.AddLoadRoutine(gm.NextLoadMap());
            phase = Phase.Start;
        }

        /// <summary>Plays an effect on the team's HP bar when the team is healed.</summary>
        public virtual void HealHPBarEffect()
        {
            if (gm.healEffect != null)
            {
                TellNextFloor(gm.healEffect);
                return;
            }
            var effect = gm.CreateHealBarEffect();
            if (effect == null) return;
            gm.healEffect = effect;
            effect.transform.position = gm.container.lifeGauge.GetGlobalBarCenterPoint();
            TellNextFloor(effect);
            PlayOnce(effect);
        }

        private void TellNextFloor(SpriteEffectController effect)
        {
            if (phase == Phase.NextFloor) effect.SetDestroyEndCallback(() => checkPoint = BattleTutorialManager.CheckPoint.NextFloorStart);
        }

        // ---- results of field effects ---------------------------------------------------------------------------

        private void GimmickResult()
        {
            foreach (var unit in allUnits) unit.TurnUpdate_GimmickResult();
        }

        private void GimmickRefresh()
        {
            for (int i = gm.gimmicks.Count - 1; i >= 0; i--)
            {
                if (i < gm.gimmicks.Count && gm.gimmicks[i].TurnRefresh()) gm.RemoveGimmick(gm.gimmicks[i]);
            }
            gm.UpdateGimmickMesh(true);
        }

        private void GimmickDamageResult(bool isTurnOver)
        {
            foreach (var unit in allUnits)
            {
                unit.TurnUpdate_GimmickDamageResult();
                if (isTurnOver && unit.isPlayer) FindPartners(unit);
            }
            foreach (var unit in allUnits) unit.CheckAlive();
        }
    }
}
