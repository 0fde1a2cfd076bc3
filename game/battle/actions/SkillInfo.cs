using static GameBattle.AttackInfo.AttackPhase;
using static CharacterBase;

namespace GameBattle;

/// <summary>A technique: the unit appears in the middle of its targets and hits them all at once, while the field is dark.</summary>
public partial class SkillInfo : AttackInfo
{
    private bool loadStart, loadEffect;

    public override UseAttackType atkType => UseAttackType.Skill;
    /// <summary>The displayed name. If empty, that of the technique is shown.</summary>
    protected virtual string getDefaultCutInLabel => paramInfo.exCounterLabel;

    protected override void SearchCheck()
    {
        if (!unit.buff.GetBuff(BattleCompute.BuffType.SkillBind).isActive) base.SearchCheck();
    }

    protected override void MainUpdate()
    {
        switch (phase)
        {
            case AttackPhase.Start:
                foreach (var partner in chainUnits) partner.CheckAll();
                if (!isMoveOnly && !isExCounter) BeginBlindScreen();
                UpdateAveragePoint();
                phase = !unit.isBossParts ? Teleport : isExCounter ? AttackPhase.AttackEnd : MoveEnd;
                break;
            case Teleport:
                unit.AtkStandEffectDestroy();
                if (unit.IsAtkStandEffectWait() || !chainUnits.TrueForAll(partner => partner.isLastAction)) break;
                phase = AttackPhase.AttackEnd;
                if (isExCounter) break;
                move = new CharacterUnit.TeleportUnitData(unit, avgPoint, SkillStartMotion, LoadEffectMotion);
                phase = MoveEnd;
                break;
            case MoveEnd when !unit.isBossParts || LoadEffectMotion():
                if (unit.isBossParts) SkillStartMotion();
                else LookAtUser();
                MountAction();
                phase = Attack;
                break;
            case Attack when !unit.isPlay:
                phase = AttackPhase.AttackEnd;
                break;
            case AttackPhase.AttackEnd:
                EndBlindScreen();
                AttackEnd();
                break;
            case AttackPhase.Compute:
                SpriteResourceManager.instance.UnLoadEffect();
                base.MainUpdate();
                break;
            case > AttackPhase.AttackEnd:
                base.MainUpdate();
                break;
        }
    }

    /// <summary>The unit stays away until its technique has been loaded.</summary>
    private bool LoadEffectMotion()
    {
        if (loadStart) return loadEffect;
        loadStart = true;
        LookAtTargets();
        unit.PresetAnimEx_Action(IsExCounterMode);
        UnitSpriteCreate.instance.AddLoadEx(unit.GetExAnimation());
        gm.LoadRuntimeEffect(() => loadEffect = true);
        return loadEffect;
    }

    private bool SkillStartMotion()
    {
        LookAtTargets();
        unit.AnimEx_Action(IsExCounterMode);
        StartSkillLabel(getDefaultCutInLabel);
        var motion = unit.GetAnimDetail();
        var isStance = paramInfo.compute.isExCounter() && !IsExCounterMode;
        if (isStance) unit.SetCutInCallBack(null);
        else if (motion is null or { cutinCount: 0, cutinSevenCount: 0 }) StartCutIn();
        else unit.SetCutInCallBack(StartCutIn);
        unit.SetCutInSevenCallBack(StartSevenCutIn);
        unit.SetCriMovieCallback(MovieCutInIndex);
        ReadyBlows();
        return true;
    }

    private void LookAtTargets()
    {
        if (paramInfo.targetType != Skill.TargetType.Self || IsExCounterMode || unit.isBossParts) unit.dir = avgPoint - unit.mapPosition;
    }

    private void LookAtUser()
    {
        foreach (var target in targets)
        {
            if (target != unit) target.dirInverse = avgPoint - unit.mapPosition;
        }
    }
}

public class SecretInfo : SkillInfo
{
    public override UseAttackType atkType => UseAttackType.Secret;
}

public class LimitedInfo : SkillInfo
{
    public override UseAttackType atkType => UseAttackType.Limited;
}
