namespace AIPattern;

public partial class AIPatternController
{
    /// <summary>The state of an enemy's AI in the saved battle.</summary>
    public class MileStone
    {
        public int m_CurrentSeqId = None, m_CurrentSubStateIndex = None;
        public bool isChangeState;
        public int m_ChangeState = None, m_ReserveState = None, m_ChangeSubState = None, m_AISkip = None;
        public AIType.Type m_CurrentAIType;
        public int m_CurrentAttackPoint_x, m_CurrentAttackPoint_y;
        public int m_CurrentRepeatCount = None, m_RepeatCount = None;
        /// <summary>Keys and counts, alternating.</summary>
        public int[] m_UseSkillList = [];

        /// <summary>Players' units have no AI.</summary>
        public void Record(AIPatternController controller)
        {
            if (controller == null) return;
            m_CurrentSeqId = controller.m_CurrentState?.m_SeqId ?? None;
            m_CurrentSubStateIndex = controller.m_CurrentState?.m_AIPattenData.IndexOf(controller.m_CurrentSubState) ?? None;
            isChangeState = controller.IsChangeState;
            (m_ChangeState, m_ReserveState) = (controller.m_ChangeState, controller.m_ReserveState);
            (m_ChangeSubState, m_AISkip) = (controller.m_ChangeSubState, controller.m_AISkip);
            m_CurrentAIType = controller.m_CurrentAIType;
            (m_CurrentAttackPoint_x, m_CurrentAttackPoint_y) = (controller.m_CurrentAttackPoint.x, controller.m_CurrentAttackPoint.y);
            (m_CurrentRepeatCount, m_RepeatCount) = (controller.m_CurrentRepeatCount, controller.m_RepeatCount);
            m_UseSkillList = controller.m_UseSkillList.SelectMany(entry => new[] { entry.Key, entry.Value }).ToArray();
        }

        public void Reflect(AIPatternController controller)
        {
            if (controller == null) return;
            controller.m_CurrentState = controller[m_CurrentSeqId];
            controller.m_CurrentSubState = controller.m_CurrentState?.m_AIPattenData.ElementAtOrDefault(m_CurrentSubStateIndex);
            controller.IsChangeState = isChangeState;
            (controller.m_ChangeState, controller.m_ReserveState) = (m_ChangeState, m_ReserveState);
            (controller.m_ChangeSubState, controller.m_AISkip) = (m_ChangeSubState, m_AISkip);
            controller.m_CurrentAIType = m_CurrentAIType;
            controller.m_CurrentAttackPoint = new(m_CurrentAttackPoint_x, m_CurrentAttackPoint_y);
            (controller.m_CurrentRepeatCount, controller.m_RepeatCount) = (m_CurrentRepeatCount, m_RepeatCount);
            for (var i = 0; i + 1 < m_UseSkillList.Length; i += 2) controller.m_UseSkillList[m_UseSkillList[i]] = m_UseSkillList[i + 1];
        }
    }
}
