using static StageEnum;

/// <summary>A way to play a mission. Disabled if the stage doesn't allow it.</summary>
public sealed class MissionPlayModeButton : Component
{
    public Condition m_PlayMode;

    public void SetEnable(StageData stage) => SetEnable(IsCondition(stage, (uint)m_PlayMode, (uint)m_PlayMode));

    public void SetEnable(bool isEnabled) => Get<UIButton>().isEnabled = isEnabled;
}
