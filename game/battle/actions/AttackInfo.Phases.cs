using BattleCompute;
using static GameBattle.AttackInfo.AttackPhase;
using static GameUtility;

namespace GameBattle;

/// <summary>How an attack is shown, step by step.</summary>
public partial class AttackInfo
{
    public enum AttackPhase
    {
        Start, Move, Teleport, MoveEnd, MoveRepeat, Attack, SkillLoad, AttackWait, AttackEnd, Compute, ChainWait, FollowStart, FollowWait,
        Result, End,
    }

    private const float FollowZoom = 0.9f;

    protected AttackPhase phase;
    /// <summary>The centre of all targets.</summary>
    protected Vector2 avgPoint;
    /// <summary>The index of the next target to go to, from the last to the first. If negative, the unit hits all targets from where it is.</summary>
    private int teleport = -1;
    private ICalculateObject atkDirTarget;
    private float atkSpeed = 1;
    private int chainEmitIndex;
    private float chainTime;
    private readonly List<FollowAttackInfo> followUnits = [];
    /// <summary>All units that have pursued pushed units.</summary>
    private readonly List<CharacterUnit> followers = [];
    private ResultUpdate resultUpdater;
    /// <summary>Whether a player's turn has passed without a hit. The reason is shown at the end.</summary>
    private bool hasMissed;

    public override void Update()
    {
        ChainUpdate();
        if (!MoveUpdate())
        {
            if (isMoveOnly && !unit.isBossParts) GoThere();
            else MainUpdate();
        }
        chainUnits.RemoveAll(partner => partner.Update());
        followUnits.RemoveAll(partner => partner.Update());
    }

    private void GoThere()
    {
        if (unit.viewPosition != selectPos) UnitRun();
        isMoveOnly = false;
        hasMissed = unit.isPlayerControl && unit.isAttackMove;
        phase = End;
    }

    protected virtual void MainUpdate()
    {
        switch (phase)
        {
            case AttackPhase.Start:
                UpdateAveragePoint();
                phase = unit.isBossParts ? MoveEnd : Move;
                break;
            case Move:
                if ((selectPos - unit.viewPosition).lengthSquared >= cAtkTeleportNearPow)
                {
                    UnitRun();
                    move.SetEndT(cAtkMoveEndT);
                }
                phase = MoveEnd;
                break;
            case MoveEnd:
                foreach (var target in targets) target.dirInverse = target.mapPosition - selectPos;
                MountAction();
                if (teleport >= 0) phase = MoveRepeat;
                else StrikeAllAtOnce();
                break;
            case MoveRepeat:
                GoToNextTarget();
                phase = Attack;
                break;
            case Attack when isMoveOnly || !unit.isPlay: // a boss's part without a target keeps playing its idle motion
                AddSpeed();
                phase = teleport < 0 ? AttackPhase.AttackEnd : MoveRepeat;
                break;
            case AttackPhase.AttackEnd:
                AttackEnd();
                break;
            case ChainWait when chainUnits.Count == 0:
                phase = AttackPhase.Compute;
                break;
            case AttackPhase.Compute:
                phase = FollowStart;
                if (!isExCounter && !isMoveOnly) ComputeCommit();
                break;
            case FollowStart:
                BlowStart();
                phase = FollowWait;
                break;
            case FollowWait when followUnits.Count == 0:
                EndFollow();
                phase = Result;
                break;
            // An attack that was cancelled or hits nobody has no results, and the units still have their last ones.
            case Result when isExCounter || isMoveOnly || resultUpdater.Update():
                phase = End;
                break;
            case End:
                EndPhase();
                break;
        }
    }

    // ---- movement -----------------------------------------------------------------------------------------------

    private void UnitRun() => move = new CharacterUnit.MoveUnitData(unit, unit.viewPosition, selectPos, true, null);

    protected void UpdateAveragePoint()
    {
        avgPoint = searchPos;
        if (!modules.Any()) return;
        GetTargetArea(out var min, out var max, null, modules);
        unit.targetAreaWidth = max.x - min.x;
        avgPoint = (min + max) * 0.5f;
    }

    /// <summary>Takes the items at the unit's new position, and shows what the field effects there give.</summary>
    protected void MountAction()
    {
        if (isItem) gm.ViewUseItem(selectPos);
        if (isViewBuff) unit.SetStatusEffect(buffLabel, debuffLabel);
        isItem = isViewBuff = false;
    }

    // ---- hits ---------------------------------------------------------------------------------------------------

    /// <summary>
    /// A motion without a part for each target is a single hit on all. So the joining units don't wait until the attacker reaches their target.
    /// </summary>
    private void StrikeAllAtOnce()
    {
        unit.dir = avgPoint - selectPos;
        if (!isMoveOnly) unit.AnimAttack();
        ReadyBlows();
        foreach (var partner in chainUnits) partner.CheckAll();
        phase = Attack;
    }

    private void GoToNextTarget()
    {
        atkDirTarget = teleport < targets.Count ? targets[teleport] : gimmicks[teleport - targets.Count];
        teleport--;
        unit.SetUserTargets([atkDirTarget]);
        move = new CharacterUnit.TeleportUnitData(unit, atkDirTarget.viewPosition, AttackStartMotion);
    }

    private bool AttackStartMotion()
    {
        unit.dir = atkDirTarget.mapPosition - selectPos;
        unit.AnimAttack();
        ReadyBlows();
        var x = unit.isReverse ? -atkDirTarget.mapPosition.x : atkDirTarget.mapPosition.x;
        if (x > SystemConfig.virtualScreenWidth / 2 - cAtkCameraFollowW) gm.SafeFollowTo(new(selectPos.x * 0.5f, 0));
        foreach (var partner in chainUnits) partner.Check(atkDirTarget);
        return false;
    }

    /// <summary>The unit becomes faster from target to target.</summary>
    private void AddSpeed()
    {
        atkSpeed += cAttackAddSpeed;
        unit.SetMotionSpeed(atkSpeed);
        foreach (var partner in chainUnits) partner.AddSpeed(atkSpeed);
    }

    /// <summary>Some motions decide themselves when the pushed units start to slide.</summary>
    protected void ReadyBlows()
    {
        if (unit.GetAnimDetail() is not { blowCount: > 0 }) return;
        foreach (var target in blowUnits) target.SetupBlowCallBack();
    }

    protected void AttackEnd()
    {
        gm.SafeZoomReset();
        BossBattleManager.instance.Enable(true, unit);
        if (unit.viewPosition != selectPos && !unit.isBossParts) move = new CharacterUnit.TeleportUnitData(unit, selectPos, unit.AnimIdle);
        else unit.AnimIdle();
        phase = ChainWait;
    }

    /// <summary>Shows the joining units one after another.</summary>
    public override void ChainUpdate()
    {
        if (chainEmitIndex >= chainList.Count) return;
        EmitChainCutInEffect(chainList);
        chainTime += Time.delta;
        if (chainTime <= cChainWait) return;
        chainTime = 0;
        var partner = chainList[chainEmitIndex++];
        if (partner.isEnemy) EmitChainEffect(partner, true);
    }

    // ---- results ------------------------------------------------------------------------------------------------

    private void ComputeCommit()
    {
        var counters = paramInfo.compute.ComputeCommit();
        Commit(chainList);
        if (IsExCounterMode) return;
        foreach (var counter in counters) _manager.InsertInfo(counter, new CounterInfo());
    }

    private static void Commit(List<CharacterUnit> units)
    {
        foreach (var unit in units) unit.ComputeCommit();
        foreach (var unit in units) unit.CheckAlive();
    }

    /// <summary>Lets other units pursue the pushed ones.</summary>
    private void BlowStart()
    {
        if (blowUnits.Count == 0) return;
        foreach (var target in blowUnits)
        {
            target.computeResult.DamageReset();
            target.UpdatePassiveStatus();
        }
        var count = 0;
        foreach (var partner in SearchChainUnit(unit.currentDeck, blowUnits))
        {
            if (partner == unit || !partner.IsPursuit(blowUnits)) continue;
            var follow = new FollowAttackInfo(partner, ++count * cChainEmitWait, blowUnits);
            if (!follow.hit) continue;
            followUnits.Add(follow);
            followers.Add(partner);
            comboCount += follow.comboCount;
        }
        if (followers.Count == 0) return;
        EmitFollowEffect();
        RewardCheck(true);
        gm.SafeFollowTo(GetAveragePoint(null, followUnits.SelectMany(follow => follow.targetResult)).FlipY());
        gm.SafeZoom(FollowZoom);
    }

    private void EndFollow()
    {
        if (followers.Count > 0)
        {
            Commit([.. followers, .. blowUnits]);
            gm.SafeZoomReset();
        }
        gm.markerMng.GetMarker().ClearPoint();
        gm.EndDamageLabel();
        resultUpdater = new(targets.Prepend(unit).Union(chainList).Union(followers).ToList());
    }

    private void EndPhase()
    {
        foreach (var target in targets) target.AnimIdle();
        MountAction();
        if (hasMissed) gm.CreateBuddyLabel(NobodyLabel, unit.viewPosition.FlipY()); // not at the waist, where healed HP are shown
        SetEnd();
    }
}
