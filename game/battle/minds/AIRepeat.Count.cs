namespace AIPattern;

public partial class AIRepeat
{
    /// <summary>Drawn anew each time.</summary>
    public int GetRepeatCount() => m_RepeatStart == m_RepeatEnd ? m_RepeatStart : AIPatternController.Roll(m_RepeatStart, m_RepeatEnd);
}
