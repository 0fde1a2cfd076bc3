using static BattleHelpMessage;
using static CharacterBase;

public partial class GameManager
{
    /// <summary>The beginning and end of turns, and what enemies do between them.</summary>
    public abstract partial class BattleProcessSupport
    {
        protected void TurnSetUp()
        {
            gm.touchMng.Reset();
            gm.touchBuddyUnit = null;
            _turn++;
            gm.itemMng.TurnUpdate();
            foreach (var unit in allUnits)
            {
                unit.buff.CleanUp();
                if (!unit.isEnemy) FindPartners(unit);
            }
        }

        private void FindPartners(CharacterUnit unit)
        {
            if (unit.isFieldMount)
            {
                unit.UpdateConnectBuff();
                gm.connectMng.Add(unit);
            }
            else unit.ResetConnectBuff();
            unit.PrevTurnUpdate();
        }

        // ---- whose turn it is -----------------------------------------------------------------------------------

        /// <summary>Returns the units whose turn is over to their resting state.</summary>
        protected void PreBuddyLastUpdate()
        {
            if (currentBuddy == null)
            {
                currentBuddy = _deck.ElementAtOrDefault(getCurrentDeckIndex);
                return;
            }
            currentBuddy.front.SetFrontRiseUp(false);
            currentBuddy.front.AnimIdle();
            if (currentBuddy.isBack) currentBuddy.back.SetBackRiseUp(false);
        }

        /// <summary>Selects the next place whose unit is alive. If there is none, the turn stays where it is.</summary>
        protected void SelectNextBuddy()
        {
            BuddyUnit[] team = [.. deck];
            for (int i = 1; i <= team.Length; i++)
            {
                int next = (index + i) % team.Length;
                if (!UpdateSelectBuddy(team[next])) continue;
                index = next;
                return;
            }
        }

        protected bool UpdateSelectBuddy(BuddyUnit buddy)
        {
            if (!buddy.isFront || !buddy.front.isAlive) return false;
            currentBuddy = buddy;
            gm.touchMng.SetCurrentBuddy(buddy);
            buddy.front.SetFrontRiseUp(true);
            buddy.front.AnimChainIdle();
            if (buddy.isBack) buddy.back.SetBackRiseUp(true);
            PlayOnce(gm.TurnStartEffect(buddy.front.ControllerTrans));
            return true;
        }

        protected static void PlayOnce(SpriteEffectController effect)
        {
            if (effect == null) return;
            effect.SetPlayEndDestroy(true);
            effect.PlayEffect();
        }

        /// <summary>Applies boosts and field effects when the turn passes to another place.</summary>
        protected void BuddyChangeSetUp()
        {
            TakeBoosts(gm.friendBossBoost);
            gm.SetGimmickView(true);
            if (gm.gimmickDead)
            {
                // The team has just continued after field effects had defeated it.
                isActiveEnemy = gm.gimmickDead = false;
                return;
            }
            foreach (var gimmick in gm.gimmicks.ToArray())
            {
                gimmick.TurnDecrement();
                gimmick.TurnUpdate(currentBuddy, isActiveEnemy, true);
            }
            GimmickResult();
            GimmickRefresh();
            GimmickDamageResult(false);
            gm.gimmickDead = gm.currentHP.value < 1;
            if (!gm.gimmickDead) isActiveEnemy = false;
        }

        private void TakeBoosts(BossBoostData boost)
        {
            if (boost.IsFullHeal()) gm.DamageHeal_Full();
            if (boost.IsBarrier(out int barrier, out int turns))
            {
                foreach (var unit in gm.GetAllMyUnitPlate())
                    gm.CreateStatusLabel(unit.buff.AddBoostBarrier(barrier, turns) ? GameUtility.BarrierLabel : GameUtility.IneffLabel, unit);
            }
            if (boost.IsFullChakra())
            {
                foreach (var unit in gm.GetAllMyUnitPlate()) unit.ChakraMax();
            }
            gm.boostMng.BoostCheck(boost);
        }

        protected void UnitPreparation(bool isHeard)
        {
            if (currentBuddy is { isFront: true }) currentBuddy.front.PileUpChakra();
            if (currentBuddy is { isBack: true }) currentBuddy.back.PileUpChakra();
            SetSide(true);
            if (isHeard) Play(SE_Type.SE_CHAEA_ACTIVE_AUDIO);
        }

        private void SetSide(bool isEnabled)
        {
            if (gm.viewer != null) gm.viewer.sideEnable = isEnabled;
        }

        // ---- after an action ------------------------------------------------------------------------------------

        /// <summary>Whether a unit is still acting.</summary>
        protected bool isAction => !gm.actionMng.ActionUpdate();

        /// <summary>Shows that the unit can't act. Returns true once the player has read it.</summary>
        protected bool UpdateBindMessage()
        {
            var help = gm.container.helpMessage;
            if (help.messageType != MessageType.Bind)
            {
                help.ViewMessage(MessageType.Bind);
                return false;
            }
            if (!help.isClose) return false;
            help.CloseTypeReset();
            return true;
        }

        protected void ResetMessage() => gm.container.helpMessage.ViewMessage(MessageType.None);

        protected void BuddyRefresh()
        {
            if (currentBuddy is { isFront: true }) currentBuddy.front.attackType = UseAttackType.Attack;
            if (currentBuddy is { isBack: true }) currentBuddy.back.attackType = UseAttackType.Attack;
        }

        protected void TurnUpdate()
        {
            foreach (var unit in allUnits) unit.gRes.Reset();
            gm.ViewMapSetCharacter();
            for (int i = gm.gimmicks.Count - 1; i >= 0; i--) gm.gimmicks[i].TurnUpdate(null, true, false);
            GimmickResult();
            GimmickRefresh();

            bool isAnyAlive = false;
            foreach (var unit in allUnits.Where(unit => unit.isAlive))
            {
                unit.TurnUpdate();
                isAnyAlive |= unit.isPlayer;
            }
            if (isAnyAlive && gm.friendBossBoost.GetHealHp(gm.mapIndex) is > 0 and var heal) gm.DamageHeal(heal);
            gm.friendBossBoost.TurnNext();
            gm.enemyBossBoost.TurnNext();
            gm.boostMng.BoostCheck(gm.friendBossBoost);
            GimmickDamageResult(true);
            foreach (var unit in allUnits) unit.CheckAlive();
        }

        protected virtual void MissionTurnIncrement()
        {
            gm.AddSubAchivement((int)GameConfig.SubMissionConditionType.TurnCount, 1);
            _missionTurn++;
        }

        // ---- enemies --------------------------------------------------------------------------------------------

        /// <summary>The index of the enemy that acts next, and the number of enemies when they began.</summary>
        private int emActionIdx, emActionLen;

        protected void EnemyTurnSetup() => (emActionIdx, emActionLen) = (0, enemyList.Count);

        /// <summary>Announces the boost that a defeated boss gives, if there is one. Returns true when nothing is left to show.</summary>
        protected virtual bool BossBoostGet() => true;

        /// <summary>Lets the enemies act one after another. One may act several times in a row. Returns true when all have acted.</summary>
        protected bool UpdateEnemies()
        {
            gm.OtherInputUpdate();
            if (isEvent || isAction || !BossBoostGet()) return false;
            BeginEnemyAction();
            while (emActionIdx < emActionLen)
            {
                var enemy = enemyList[emActionIdx];
                if (SetEnemyInfo(enemy))
                {
                    if (enemy.AIRefreshImmediate()) emActionIdx++;
                    EndEnemyAction();
                    return false;
                }
                emActionIdx++;
            }
            EndEnemyAction();
            return true;
        }

        private bool SetEnemyInfo(CharacterUnit enemy)
        {
            if (!enemy.isAlive) return false; // field effects may have defeated it in the turn in which it would have acted
            var action = enemy.GetAIActionInfo();
            if (action is GameBattle.AttackInfo { paramInfo.isTarget: true } && gm.currentHP.value == 0)
            {
                enemy.DestroyStandEffectWait();
                action = null;
            }
            if (!gm.actionMng.SetInfo(enemy, action)) return false;
            isActiveEnemy = true;
            return true;
        }

        private void BeginEnemyAction()
        {
            CheckAllAttackerDestroy(); // if the map is won, the remaining enemies flee
            gm.markerMng.Clear();
        }

        private void EndEnemyAction()
        {
            GimmickRefresh();
            gm.ViewMapSetCharacter();
            gm.boostMng.BoostCheck(gm.friendBossBoost);
        }

        // ---- new enemies ----------------------------------------------------------------------------------------

        protected virtual void CreateEnemyAtTurnStart()
        {
            if (!isInterruptedSetUp) gm.mapManager.CreateEnemyAtTurnStart();
        }

        protected virtual void CreateEnemyAtTurnNextStart() => gm.mapManager.CreateEnemyAtTurnStart();

        protected virtual void CreateEnemyAtTurnNextEnd() => gm.mapManager.CreateEnemyAtTurnEnd();
    }
}
