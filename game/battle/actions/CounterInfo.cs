using static GameBattle.CounterInfo.CounterPhase;

namespace GameBattle;

/// <summary>A unit strikes back at those that have hit it.</summary>
public class CounterInfo : ActionManager.ActionInfo
{
    public enum CounterPhase { Start, Teleport, Attack, AttackEnd, Compute, Result, End }

    private CounterPhase phase;
    /// <summary>The index of the next target to go to, from the last to the first. If negative, the unit hits all targets from where it is.</summary>
    private int teleport = -1;
    private List<CharacterUnit> targets;
    private CharacterUnit dirTarget;
    private Vector2 startDir;
    private ResultUpdate result;

    public override bool Start()
    {
        targets = unit.computeResult.counterList.Cast<CharacterUnit>().Where(target => target != null && target.isAlive).ToList();
        foreach (var one in targets.Append(unit))
        {
            one.computeResult.Reset();
            one.UpdatePassiveStatus();
        }
        unit.SetChainHitEffect(false);
        if (targets.Count == 0) return false;
        startDir = unit.dir;
        EmitChainEffect(unit, false);
        unit.attackInfo.compute.CounterCompute(targets);
        if (unit.isMultiAttackMotion) teleport = targets.Count - 1;
        return true;
    }

    public override void Update()
    {
        if (MoveUpdate()) return;
        switch (phase)
        {
            case CounterPhase.Start:
                gm.StartDamageLabel();
                unit.buffVisible = false;
                phase = Teleport;
                if (teleport >= 0) break;
                unit.SetUserTargets(targets);
                unit.AnimAttack();
                phase = CounterPhase.Attack;
                break;
            case Teleport:
                dirTarget = targets[teleport--];
                unit.SetUserTargets([dirTarget]);
                move = new CharacterUnit.TeleportUnitData(unit, dirTarget.viewPosition, Attack);
                phase = CounterPhase.Attack;
                break;
            case CounterPhase.Attack when !unit.isPlay:
                phase = teleport < 0 ? AttackEnd : Teleport;
                break;
            case AttackEnd:
                if (unit.viewPosition == unit.mapPosition) unit.AnimIdle();
                else move = new CharacterUnit.TeleportUnitData(unit, unit.mapPosition, Idle);
                phase = Compute;
                break;
            case Compute:
                unit.attackInfo.compute.ComputeCommit();
                gm.EndDamageLabel();
                result = new(targets);
                phase = Result;
                break;
            case Result when result.Update():
                phase = End;
                break;
            case End:
                SetEnd();
                break;
        }
    }

    public override void Destroy()
    {
        gm.EndDamageLabel();
        if (unit != null) unit.buffVisible = true;
    }

    private bool Attack()
    {
        unit.dir = -dirTarget.dir;
        unit.AnimAttack();
        return false;
    }

    private bool Idle()
    {
        unit.dir = startDir;
        unit.AnimIdle();
        return false;
    }
}
