using Gimmick;

public partial class ActionManager
{
    /// <summary>Functions with which several actions show something or query the battle.</summary>
    public partial class ActionInfo
    {
        private bool isBlind;

        /// <summary>Darkens everything except the units and field effects that are involved.</summary>
        protected void BeginBlindScreen()
        {
            isBlind = true;
            gm.SkillBeginBlind();
            unit.BlindClear();
            foreach (var target in _noBlindTargets) target.BlindClear();
            foreach (var gimmick in _noBlindGimmick) gimmick.BlindClear();
        }

        protected void EndBlindScreen()
        {
            if (isBlind) gm.SkillEndBlind();
            isBlind = false;
        }

        /// <summary>Shows that a unit joins the attack.</summary>
        protected void EmitChainEffect(CharacterUnit target, bool se)
        {
            target.SetPauseLockState(true);
            target.BattleUpdate();
            if (se) Play("SE_104_enemy_coop");
            var effect = _manager.chainEffect = target.isEnemy ? gm.CreateChainEnemyEffect() : gm.CreateChainEffect();
            if (effect == null) return;
            effect.transform.position = target.WaistPosition;
            effect.transform.localPosition += new Vector3(0, 0, -1);
            PlayOnce(effect);
        }

        /// <summary>Shows a cut-in of the unit and those that join it, if these are one or two.</summary>
        protected void EmitChainCutInEffect(List<CharacterUnit> partners)
        {
            var isSeen = !unit.isEnemy && !_chainCutIn && partners.Count is 1 or 2;
            _chainCutIn = true;
            if (!isSeen) return;
            var effect = _manager.cutInEffect = PlayOnce(gm.CreateChainCutInEffect(countFirst: partners.Count == 1));
            unit.SetChainEffect(effect, 0);
            for (var i = 0; i < partners.Count; i++) partners[i].SetChainEffect(effect, i + 1);
        }

        /// <summary>Shows that the unit leads others in the pursuit of pushed units.</summary>
        protected void EmitFollowEffect()
        {
            if (_manager.followEffect == null) _manager.followEffect = PlayOnce(gm.CreateFollowEffect());
            unit.ParentLinkController(_manager.followEffect);
        }

        /// <summary>Plays the effect once and then destroys it.</summary>
        private static SpriteEffectController PlayOnce(SpriteEffectController effect)
        {
            if (effect == null) return null;
            effect.SetPlayEndDestroy(true);
            effect.SetActive(true);
            effect.PlayEffect();
            return effect;
        }

        protected void SafeComboBonusCall(int combo) => _isOne &= !gm.ComboBonus(unit, combo, _isOne);

        // ---- field effects --------------------------------------------------------------------------------------

        /// <summary>Creates the field effects that the attack leaves behind.</summary>
        protected void GimmickCheck(CharacterUnit.AttackParamInfo paramInfo, Vector2 point)
        {
            if (paramInfo.compute.isGimmickList) gm.CreateSkillGimmick(paramInfo, point);
        }

        protected static IEnumerable<IGimmick> GetGimmickList(CharacterUnit.AttackParamInfo paramInfo) => gm.gimmicks.Where(paramInfo.isTargetGimmick);

        /// <summary>Previews what the field effects would do to the unit at a point.</summary>
        protected void SimulateGimmickEffect(Vector2 point)
        {
            unit.gRes.Reset();
            foreach (var gimmick in gm.gimmicks) gimmick.Simulate(unit, point);
        }
    }
}
