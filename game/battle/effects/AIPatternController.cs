namespace AIPattern;

/// <summary>
/// An enemy's mind at work. Of ways out with equal numbers the first in the data is taken. Attacks every turn until it is built.
/// </summary>
public partial class AIPatternController(IAIPatternChara chara, AIPatternList pattern)
{
    private readonly IAIPatternChara m_Chara = chara;
    private readonly AIPatternList m_AIPattern = pattern;

    // ---- driven by the unit -------------------------------------------------------------------------------------

    public bool IsCurrentState() => false;

    /// <summary>True when the state has changed.</summary>
    public bool UpdateSubState() => false;

    public void UpdateState() { }

    public void OnFinishAction() { }

    public void IncrementSkillCount() { }

    // ---- what it wants ------------------------------------------------------------------------------------------

    public AIAction.Type GetAction() => AIAction.Type.Attack;

    public uint GetActionSkillId() => 0;

    public AIType.Type GetAIType() => m_Chara._DefaultAI;

    /// <summary>The cell to aim at, where the type asks for one.</summary>
    public IVector2 GetAttackPoint() => IVector2.zero;

    /// <summary>How the countdown is headed; plainly when there is nothing to do.</summary>
    public AITurnType.Type GetAITurnType() => AITurnType.Type.Normal;

    public int GetTurn() => 1;

    public int GetFirstTurn() => 1;

    /// <summary>The parameters of the action; all zero without one.</summary>
    public ActionData GetComParam() => default;

    /// <summary>Where a mind stands, in the saved battle.</summary>
    public class MileStone
    {
        private const int None = -1;

        public int m_CurrentSeqId = None, m_CurrentSubStateIndex = None;
        public bool isChangeState;
        public int m_ChangeState = None, m_ReserveState = None, m_ChangeSubState = None, m_AISkip = None;
        public AIType.Type m_CurrentAIType;
        public int m_CurrentAttackPoint_x, m_CurrentAttackPoint_y;
        public int m_CurrentRepeatCount = None, m_RepeatCount = None;
        /// <summary>Keys and counts in turn.</summary>
        public int[] m_UseSkillList = [];

        public void Record(AIPatternController controller) { }

        public void Reflect(AIPatternController controller) { }
    }
}
