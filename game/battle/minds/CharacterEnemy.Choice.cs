using AIPattern;
using BattleCompute;
using GameBattle;
using static AIPattern.AIType.Type;

/// <summary>Chooses what an enemy does, and from where.</summary>
public partial class CharacterEnemy
{
    public override ActionManager.ActionInfo GetAIActionInfo()
    {
        if (attackTurn > 0 || buff.isBind()) return null;
        buff.CurrentReset();
        if (isArena)
        {
            PileUpChakra();
            return buff.isBind() ? null : base.GetAIActionInfo();
        }
        var mind = aiController;
        TellDeed();
        switch (mind.GetAction())
        {
            case AIAction.Type.Stop: return null;
            case AIAction.Type.Escape: return Escape();
            case AIAction.Type.Change: return new ChangeInfo(mind.GetCharacterId0(), mind.GetLevel0());
            case AIAction.Type.Resurrect: return new ResurrectInfo(mind.GetCharacterId0());
            case AIAction.Type.Create:
                return new CreateInfo(
                    new(mind.GetCharacterId0(), mind.GetLevel0(), mind.GetMax0()), new(mind.GetCharacterId1(), mind.GetLevel1(), mind.GetMax1()),
                    new(mind.GetCharacterId2(), mind.GetLevel2(), mind.GetMax2()));
            case AIAction.Type.Split:
                return new SplitInfo(
                    mind.GetCharacterId0(), mind.GetLevel0(), new(mind.GetCharacterId1(), mind.GetLevel1(), mind.GetMax1()),
                    new CreateInfo.Call(mind.GetCharacterId2(), mind.GetLevel2(), mind.GetMax2()));
            case AIAction.Type.Buff:
                return new BuffInfo(
                    mind.GetCharacterId0(), mind.GetCharacterId1(), mind.GetCharacterId2(), mind.GetBuffAtkUpValue(), mind.GetBuffAtkUpTurn(),
                    mind.GetBuffProtectValue(), mind.GetBuffProtectTurn(), mind.GetBuffBarrierValue(), mind.GetBuffBarrierTurn());
            case AIAction.Type.Skill when buff.GetBuff(BuffType.SkillBind).isActive:
                return isBossParts ? null : Aim(Strike(), _attackInfo, Target);
            case AIAction.Type.Skill when FindSkill():
                return Aim(UseSkill(), _skillsInfo[useSkillIndex], aiController.GetAIType());
            default: return Aim(Strike(), _attackInfo, aiController.GetAIType());
        }
    }

    private void TellDeed()
    {
        BattleWitness.Tell(aiController.GetAction());
        BattleWitness.Tell(aiController.GetAITurnType());
        if (aiController.GetAction() is AIAction.Type.Attack or AIAction.Type.Skill) BattleWitness.Tell(aiController.GetAIType());
    }

    private EscapeInfo Escape()
    {
        if (hpBar != null) hpBar.escape = true;
        return new();
    }

    private bool FindSkill()
    {
        var index = aiSkillIds.IndexOf(aiController.GetActionSkillId());
        if (index < 0 || aiSkills[index].id == 0) return false;
        useSkillIndex = index;
        return true;
    }

    private AttackInfo Strike()
    {
        atkType = UseAttackType.Attack;
        if (controller != null) controller.SetExIndex(0, false);
        return new();
    }

    private AttackInfo UseSkill()
    {
        var isSecret = aiSkills[useSkillIndex].id == unitInfo.sSkillId;
        changeAtkType = true;
        atkType = isSecret ? UseAttackType.Secret : UseAttackType.Skill;
        if (controller != null)
        {
            controller.SetVoice(isSecret ? [unitInfo.sSkillVoice] : []);
            controller.SetExIndex(useSkillIndex, _skillsInfo[useSkillIndex].compute.isExCounter());
        }
        return isSecret ? new SecretInfo() : new SkillInfo();
    }

    private AttackInfo Aim(AttackInfo action, AttackParamInfo attack, AIType.Type type)
    {
        Prepare(action, attack);
        var point = FindStrikePoint(attack, type, action.targetDeck);
        action.selectPos = isBossParts ? mapPosition : moveAreaCall(this, point);
        action.searchPos = point + attack.circle.OffsetToVector2();
        return action;
    }

    private Vector2 FindStrikePoint(AttackParamInfo attack, AIType.Type type, IEnumerable<CharacterUnit> targets) => type switch
    {
        Current => mapPosition,
        Floor => Map.ToPosition(aiController.GetAttackPoint()) - GameManager.halfScreen,
        _ => GetAreaPointTarget(FindTarget(type, targets), attack, rangeType switch
        {
            AIRange.Type.Near => 0,
            AIRange.Type.Center => 0.5f,
            AIRange.Type.Far => 1,
            _ => -1,
        }, targets),
    };

    private CharacterUnit FindTarget(AIType.Type type, IEnumerable<CharacterUnit> targets) => type switch
    {
        LowHP => GameUtility.GetLowHPTarget(mapPosition, targets),
        LowMaxHP => GameUtility.GetLowMaxHPTarget(mapPosition, targets),
        >= Attr1 and <= Attr5 => GameUtility.GetAttrNearTarget(mapPosition, (int)type, targets, this),
        MinRange or MaxRange => GameUtility.GetCircleTarget(type == MinRange, targets, this),
        FarTarget => GameUtility.GetFarTarget(mapPosition, targets, this),
        _ => GameUtility.GetNearTarget(mapPosition, targets, this),
    };
}
