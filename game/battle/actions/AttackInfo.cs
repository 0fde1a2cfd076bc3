using Gimmick;
using static CharacterBase;
using static GameUtility;

namespace GameBattle;

/// <summary>
/// A unit's attack, from its way to the target to the last blow of those who joined. Its outcome is reckoned in the first step, then it is
/// shown, and only then do all take their results.
/// </summary>
public partial class AttackInfo : ActionManager.ActionInfo
{
    /// <summary>Where the unit goes, and where it aims.</summary>
    public Vector2 selectPos, searchPos;
    public float searchRot;
    public CharacterUnit.AttackParamInfo paramInfo;
    /// <summary>Whom the area may cover.</summary>
    public IEnumerable<CharacterUnit> targetDeck;

    protected List<CharacterUnit> targets = [];
    /// <summary>Field effects that it hits.</summary>
    protected List<IGimmick> gimmicks = [];
    /// <summary>Nobody is hit: the unit only goes there.</summary>
    protected bool isMoveOnly;
    /// <summary>A stance has answered the technique, which does nothing now.</summary>
    protected bool isExCounter;

    /// <summary>What the ground gives the unit where it stands.</summary>
    private string buffLabel = "", debuffLabel = "";
    private bool isItem, isViewBuff = true;

    public virtual UseAttackType atkType => UseAttackType.Attack;
    /// <summary>It answers another technique.</summary>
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

    /// <summary>Finds out who is hit.</summary>
    protected virtual void SearchCheck() => GameManager.SearchUnit(
        unit, searchPos, searchRot, selectPos, paramInfo, targetDeck, GetGimmickList(paramInfo), ref targets, ref gimmicks);

    /// <summary>Draws the area, or the way.</summary>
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

    /// <summary>Whatever it has begun ends with it.</summary>
    public override void Destroy()
    {
        EndBlindScreen();
        gm.markerMng.GetMarker().ClearPoint();
        gm.EndDamageLabel();
        gm.mapManager.EndDeadEnemyIncrement();
    }
}
