using AIPattern;

/// <summary>When an enemy acts. In the arena, each one waits until all others have acted.</summary>
public partial class CharacterEnemy
{
    public override void WaveTurn()
    {
        if (isArena) attackTurn = playerNumber;
        else
        {
            aiController = info.pattern;
            aiController.UpdateSubState();
            aiController.UpdateState();
            attackTurn = aiController.GetFirstTurn();
            ReadMind();
            if (aiController.IsCurrentState()) aiController.OnFinishAction();
        }
        UpdateTurnLabel();
        StartAddAction();
    }

    public override void TurnUpdate()
    {
        if (aiActionType == AIAction.Type.Stop) BattleWitness.Tell(AIAction.Type.Stop);
        if (attackTurn > 0 && (isArena || (!buff.isBind() && aiActionType != AIAction.Type.Stop))) attackTurn--;
        base.TurnUpdate();
        if (!isArena) currentTurn++;
        UpdateTurnLabel();
    }

    public override void AIPreRefresh()
    {
        if (aiController != null)
        {
            var hasWaited = aiActionType == AIAction.Type.Stop;
            if (aiController.UpdateSubState() && hasWaited) TakeNextTurn(); // it had no countdown until now
            else ReadMind();
        }
        UpdateTurnLabel();
    }

    public override bool AIRefreshImmediate()
    {
        if (aiController == null) return true;
        if (attackTurn != 0 || buff.isBind()) return false;
        if (aiController.GetAction() == AIPattern.AIAction.Type.Skill) aiController.IncrementSkillCount();
        if (aiController.IsCurrentState()) aiController.OnFinishAction();
        aiController.UpdateState();
        TakeNextTurn();
        return attackTurn != 0;
    }

    public override void AIRefresh()
    {
        if (isArena)
        {
            if (attackTurn == 0) attackTurn = gm.unitPvPLength;
        }
        else if (!AIRefreshImmediate() && aiController.UpdateSubState()) TakeNextTurn();
        UpdateTurnLabel();
        StartAddAction();
    }

    private void TakeNextTurn()
    {
        attackTurn = aiController.GetTurn();
        ReadMind();
    }

    private void ReadMind()
    {
        if (aiController != null) (aiTurnType, aiActionType) = (aiController.GetAITurnType(), aiController.GetAction());
    }
}
