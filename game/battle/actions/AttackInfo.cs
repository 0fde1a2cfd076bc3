using Gimmick;
using static CharacterBase;
using static GameUtility;

namespace GameBattle;

/// <summary>
/// A unit's attack, from the movement to the last hit of the joining units. The result is calculated in the first step, then shown, and only then applied to
/// all units.
/// </summary>
public partial class AttackInfo : ActionManager.ActionInfo
{
    /// <summary>Where the unit goes, and where it aims.</summary>
    public Vector2 selectPos, searchPos;
    public float searchRot;
    public CharacterUnit.AttackParamInfo paramInfo;
    /// <summary>The units that the area may cover.</summary>
    public IEnumerable<CharacterUnit> targetDeck;

    protected List<CharacterUnit> targets = [];
    /// <summary>Field effects that it hits.</summary>
    protected List<IGimmick> gimmicks = [];
    /// <summary>Whether there is nothing to hit, so that the unit only moves.</summary>
    protected bool isMoveOnly;
    /// <summary>Whether a prepared counterattack has cancelled the technique.</summary>
    protected bool isExCounter;

    /// <summary>The texts about field effects at the unit's new position.</summary>
    private string buffLabel = "", debuffLabel = "";
    private bool isItem, isViewBuff = true;

    public virtual UseAttackType atkType => UseAttackType.Attack;
    /// <summary>Whether this is the counterattack to another technique.</summary>
    public virtual bool IsExCounterMode => false;
    protected bool isTypeNormalAttack => atkType == UseAttackType.Attack;

    protected IEnumerable<IModuleAccessor> modules => targets.Concat<IModuleAccessor>(gimmicks);

    public override bool Start()
    {
        if (unit.buff.isBind()) return false;
        gm.mapManager.BeginDeadEnemyIncrement();
        unit.mapPosition = selectPos;
        isItem = !unit.isEnemy;
        if (isItem) gm.HideUseItem(selectPos);
        SimulateGimmickEffect(selectPos);
        unit.StandUpdate_GimmickResult(out buffLabel, out debuffLabel);
        SearchCheck();
        (_noBlindTargets, _noBlindGimmick) = (targets, gimmicks);

        teleport = isTypeNormalAttack && unit.isMultiAttackMotion ? targets.Count + gimmicks.Count - 1 : -1;
        if (teleport < 0)
        {
            unit.SetUserTargets(targets);
            unit.SetUserOtherTargets(gimmicks);
        }
        gm.StartDamageLabel();
        gm.AddPushUnit(unit);
        isMoveOnly = targets.Count + gimmicks.Count == 0 && !paramInfo.compute.isGimmickList && !(unit.isEnemy && atkType == UseAttackType.Skill);
        MarkOnField();
        if (isMoveOnly) return true;
        unit.ChakraConsumption(paramInfo, IsExCounterMode);
        Compute();
        return true;
    }

    /// <summary>Finds the targets.</summary>
    protected virtual void SearchCheck() => GameManager.SearchUnit(
        unit, searchPos, searchRot, selectPos, paramInfo, targetDeck, GetGimmickList(paramInfo), ref targets, ref gimmicks);

    /// <summary>Draws the area or, without a target, the path.</summary>
    private void MarkOnField()
    {
        var marker = gm.markerMng.GetMarker();
        marker.ClearPoint();
        marker.StartFadeOut();
        marker.topView = marker.lastBack = false;
        if (isMoveOnly)
        {
            marker.SetColor(GetAtkLineColor(atkType), 0.5f);
            marker.AddPoint(unit.viewPosition);
            marker.AddPoint(selectPos);
            return;
        }
        marker.color = Color.white;
        marker.blockTexType = unit.isEnemy ? BattleRangeBlock.TextureType.Enemy : GetBlockTexType(atkType);
        marker.AddRangeCircle_Custom(searchPos + cCenterOffset, searchRot, paramInfo, null, 1);
    }

    /// <summary>Ends everything that the attack has started.</summary>
    public override void Destroy()
    {
        EndBlindScreen();
        gm.markerMng.GetMarker().ClearPoint();
        gm.EndDamageLabel();
        gm.mapManager.EndDeadEnemyIncrement();
    }
}
