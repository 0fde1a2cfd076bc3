using Gimmick;

public partial class ActionManager
{
    /// <summary>What several actions show or ask of the battle.</summary>
    public partial class ActionInfo
    {
        private bool isBlind;

        /// <summary>Darkens all but those who matter.</summary>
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

        /// <summary>A unit joins in.</summary>
        protected void EmitChainEffect(CharacterUnit target, bool se)
        {
            target.SetPauseLockState(true);
            target.BattleUpdate();
            if (se) Play("SE_104_enemy_coop");
            var effect = _manager.chainEffect = gm.CreateEffect(target.isEnemy ? BattleEffects.ChainEnemy : BattleEffects.Chain);
            if (effect == null) return;
            effect.transform.position = target.WaistPosition;
            effect.transform.localPosition += new Vector3(0, 0, -1);
            PlayOnce(effect);
        }

        /// <summary>Shows the unit with those who join it, when they are one or two.</summary>
        protected void EmitChainCutInEffect(List<CharacterUnit> partners)
        {
            var isSeen = !unit.isEnemy && !_chainCutIn && partners.Count is 1 or 2;
            _chainCutIn = true;
            if (!isSeen) return;
            var effect = _manager.cutInEffect = PlayOnce(gm.CreateEffect(partners.Count == 1 ? BattleEffects.ChainCutInOfTwo
                : BattleEffects.ChainCutInOfThree));
            unit.SetChainEffect(effect, 0);
            for (var i = 0; i < partners.Count; i++) partners[i].SetChainEffect(effect, i + 1);
        }

        /// <summary>The unit leads others after those who were pushed.</summary>
        protected void EmitFollowEffect()
        {
            if (_manager.followEffect == null) _manager.followEffect = PlayOnce(gm.CreateEffect(BattleEffects.Follow));
            unit.ParentLinkController(_manager.followEffect);
        }

        /// <summary>It goes with its end.</summary>
        private static SpriteEffectController PlayOnce(SpriteEffectController effect)
        {
            if (effect == null) return null;
            effect.SetPlayEndDestroy(true);
            effect.SetActive(true);
            effect.PlayEffect();
            return effect;
        }

        protected void SafeComboBonusCall(int combo) => _isOne &= !gm.ComboBonus(unit, combo, _isOne);

        // ---- the ground -----------------------------------------------------------------------------------------

        /// <summary>Lays out what the attack leaves behind.</summary>
        protected void GimmickCheck(CharacterUnit.AttackParamInfo paramInfo, Vector2 point)
        {
            if (paramInfo.compute.isGimmickList) gm.CreateSkillGimmick(paramInfo, point);
        }

        protected static IEnumerable<IGimmick> GetGimmickList(CharacterUnit.AttackParamInfo paramInfo) => gm.gimmicks.Where(paramInfo.isTargetGimmick);

        /// <summary>What the ground would do to the unit at a point.</summary>
        protected void SimulateGimmickEffect(Vector2 point)
        {
            unit.gRes.Reset();
            foreach (var gimmick in gm.gimmicks) gimmick.Simulate(unit, point);
        }
    }
}
