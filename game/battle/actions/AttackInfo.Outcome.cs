using static CharacterBase;
using static GameConfig.SubMissionConditionType;
using static GameUtility;

namespace GameBattle;

/// <summary>The results of an attack.</summary>
public partial class AttackInfo
{
    /// <summary>The joining units that are still acting, and all units that have joined.</summary>
    protected readonly List<AttackChainInfo> chainUnits = [];
    private readonly List<CharacterUnit> chainList = [];
    private readonly List<CharacterUnit> blowUnits = [];
    private bool isBossTarget;
    private int comboCount;

    [Offered]
    public IEnumerable<CharacterUnit> eBlowUnits => blowUnits;

    private void Compute()
    {
        if (!IsExCounterMode && !isTypeNormalAttack) AnswerTechnique();
        if (isExCounter) return;

        Refresh(unit);
        for (var i = targets.Count - 1; i >= 0; i--) Refresh(targets[i]);
        isBossTarget = targets.Any(target => target.isBoss || target.bossParts == BossBase.Parts.Body);
        foreach (var gimmick in gimmicks)
        {
            gimmick.computeResult.Reset();
            gimmick.buff.BuffReset();
            gimmick.buff.DebuffReset();
            gimmick.passive.ResetBuffResult();
            gimmick.passive.SetBuffResult(gimmick.buff);
        }
        if (paramInfo.compute.isChainBase()) FindPartners();
        var hits = paramInfo.compute.DamageComputes(targets, gimmicks, IsExCounterMode, paramInfo.circle, searchPos);
        comboCount += hits * (isTypeNormalAttack ? unit.GetAttackHitCount() : unit.GetExAttackHitCount());
        unit.SetChainHitEffect(chainList.Count > 0);
        GimmickCheck(paramInfo, selectPos);
        RewardCheck(false);
        foreach (var target in targets.Where(target => target.computeResult.isPush))
        {
            gm.AddPushUnit(target);
            blowUnits.Add(target);
        }
        gm.PushCharacterUpdate();
    }

    private static void Refresh(CharacterUnit unit)
    {
        unit.computeResult.Reset();
        unit.UpdatePassiveStatus();
    }

    /// <summary>Units with a prepared counterattack strike back at the whole other side, directly after this action.</summary>
    private void AnswerTechnique()
    {
        for (var i = targets.Count - 1; i >= 0; i--)
        {
            var target = targets[i];
            if (!target.buff.isCounterWait || target.isDefender == unit.isDefender) continue;
            var isSecret = target.buff.ExCounterId == 1 && target.isPlayer;
            AttackInfo answer = isSecret ? new ExCounterInfo_Secret() : new ExCounterInfo_Skill();
            (answer.selectPos, answer.searchPos) = (target.mapPosition, selectPos);
            (answer.paramInfo, answer.targetDeck) = (target.getExCounterParamInfo, unit.currentDeck);
            target.attackType = answer.atkType;
            _manager.InsertInfo(target, answer);
            isExCounter = true;
        }
    }

    private void FindPartners()
    {
        foreach (var partner in SearchChainUnit(unit.currentDeck, targets.Where(target => target.isDefender != unit.isDefender))) Join(partner);
        foreach (var partner in SearchChainUnit(unit.currentDeck, gimmicks)) Join(partner);
    }

    private void Join(CharacterUnit partner)
    {
        if (partner == unit || chainList.Contains(partner)) return;
        chainList.Add(partner);
        var joined = new AttackChainInfo(partner, chainList.Count * cChainEmitWait, targets, gimmicks);
        chainUnits.Add(joined);
        comboCount += joined.comboCount;
    }

    /// <summary>Updates the player's records, and gives the bonus for a long combo.</summary>
    private void RewardCheck(bool isFollow)
    {
        if (unit.isEnemy) return;
        gm.SetMaxSubAchivement((int)HitCount, comboCount);
        if (isBossTarget)
        {
            gm.SetSubAchivement((int)SkillLastAttack, isTypeNormalAttack ? 0 : 1);
            gm.SetSubAchivement((int)ComboLastAttack, chainList.Count + 1);
        }
        gm.SetMaxDamage(paramInfo.compute.MaxDamage());
        SafeComboBonusCall(comboCount);
        if (!isFollow && !isTypeNormalAttack) gm.AddSubAchivement((int)(atkType == UseAttackType.Skill ? SkillUsed : SSkillUsed), 1);
    }
}
