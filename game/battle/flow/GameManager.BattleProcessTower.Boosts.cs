public partial class GameManager
{
    /// <summary>A defeated boss strengthens the player's side from the next floor on.</summary>
    public sealed partial class BattleProcessTower
    {
        /// <summary>The boss whose boost hasn't been announced yet; 0 for none.</summary>
        private int _deadBossId;
        /// <summary>Whether the window about the boost is about to open.</summary>
        private bool dialogWait;

        public override int deadBossId => _deadBossId;
        public override bool isSyncWait => dialogWait;

        public override bool BeatOffEnemy(CharacterUnit unit)
        {
            if (_deadBossId == 0 && unit.bossId != 0 && unit.bossParts != BossBase.Parts.Destructible)
            {
                gm.friendBossBoost.SetBoost(BattleTowerManager.GetBossBoost(unit.bossId), gm.mapIndex);
                _deadBossId = unit.bossId;
            }
            return base.BeatOffEnemy(unit);
        }

        /// <summary>Announces the boost over the field first, then in a window.</summary>
        protected override bool BossBoostGet()
        {
            if (_deadBossId > 0) TellBoost(_deadBossId);
            _deadBossId = 0;
            return gm.floorEffect == null && !gm.bpMng.IsOpenBossBoostWindow;
        }

        private void TellBoost(int boss)
        {
            gm.floorEffect = gm.CreateBoostGetEffect();
            if (gm.floorEffect == null)
            {
                OpenBoostWindow();
                return;
            }
            gm.floorEffect.SetPlayEndDestroy(true);
            gm.floorEffect.SetDestroyEndCallback(OpenBoostWindow);

            void OpenBoostWindow()
            {
                gm.bpMng.OpenBossBoostWindow(BattleTowerManager.GetBossBoost(boss));
                dialogWait = true;
            }
        }

        private void TakeBoost()
        {
            gm.boostMng.BoostCheck(gm.friendBossBoost, true);
            if (gm.friendBossBoost.GetFirstHealHp(gm.mapIndex) is > 0 and var heal) gm.DamageHeal(heal);
        }

        public override void FixedUpdate(bool advance)
        {
            base.FixedUpdate(advance);
            dialogWait = false;
        }
    }
}
