/// <summary>One of the hall's further ways.</summary>
public sealed class LeagueMenuButton : Component
{
    public UIPanel panel;
    public UIButton button;

    /// <summary>Nobody taps what can't be seen yet.</summary>
    public void UpdateAlpha(float alpha)
    {
        panel.alpha = alpha;
        panel.takesTouches = alpha >= 1;
    }
}
