namespace AIPattern;

/// <summary>The action that an enemy's AI has chosen, with all its parameters. Without any data, the enemy attacks every turn.</summary>
public partial class AIPatternController
{
    /// <summary>A countdown that never ends.</summary>
    private const int Never = 99;

    private AIData Wish => m_CurrentSubState?.m_Data;

    public AIAction.Type GetAction() => Wish?.GetAction() ?? AIAction.Type.Attack;

    public uint GetActionSkillId() => GetAction() == AIAction.Type.Skill ? Wish.m_ComParam.GetSkillId() : 0;

    public AIType.Type GetAIType() => m_CurrentAIType;

    /// <summary>The cell to aim at, if the type needs one.</summary>
    public IVector2 GetAttackPoint() => m_CurrentAttackPoint;

    /// <summary>The heading of the countdown.</summary>
    public AITurnType.Type GetAITurnType() => (AITurnType.Type)(m_CurrentSubState?.m_TurnType.m_AITurnType ?? 0);

    public int GetTurn() => GetAction() == AIAction.Type.Stop ? Never : GetFirstTurn();

    /// <summary>The countdown of an enemy that has just appeared, even if it only waits.</summary>
    public int GetFirstTurn() => Math.Max(0, (int)(Wish?.m_Turn ?? 1));

    public uint GetCharacterId0() => Wish?.m_ComParam.GetCharacterId0() ?? 0;
    public uint GetCharacterId1() => Wish?.m_ComParam.GetCharacterId1() ?? 0;
    public uint GetCharacterId2() => Wish?.m_ComParam.GetCharacterId2() ?? 0;

    public uint GetLevel0() => Wish?.m_ComParam.GetLevel0() ?? 1;
    public uint GetLevel1() => Wish?.m_ComParam.GetLevel1() ?? 1;
    public uint GetLevel2() => Wish?.m_ComParam.GetLevel2() ?? 1;

    public uint GetMax0() => Wish?.m_ComParam.GetMax0() ?? 1;
    public uint GetMax1() => Wish?.m_ComParam.GetMax1() ?? 1;
    public uint GetMax2() => Wish?.m_ComParam.GetMax2() ?? 1;

    public int GetBuffAtkUpValue() => Wish?.m_ComParam.GetBuffAtkUpValue() ?? 0;
    public int GetBuffProtectValue() => Wish?.m_ComParam.GetBuffProtectValue() ?? 0;
    public int GetBuffBarrierValue() => Wish?.m_ComParam.GetBuffBarrierValue() ?? 0;

    public int GetBuffAtkUpTurn() => Wish?.m_ComParam.GetBuffAtkUpTurn() ?? 1;
    public int GetBuffProtectTurn() => Wish?.m_ComParam.GetBuffProtectTurn() ?? 1;
    public int GetBuffBarrierTurn() => Wish?.m_ComParam.GetBuffBarrierTurn() ?? 1;
}
