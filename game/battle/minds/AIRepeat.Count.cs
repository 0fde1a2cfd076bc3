namespace AIPattern;

public partial class AIRepeat
{
    /// <summary>Returns a new random number at each call.</summary>
    public int GetRepeatCount() => m_RepeatStart == m_RepeatEnd ? m_RepeatStart : AIPatternController.Roll(m_RepeatStart, m_RepeatEnd);
}
