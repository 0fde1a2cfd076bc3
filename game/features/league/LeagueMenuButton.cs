/// <summary>A button of the league's menu.</summary>
public sealed class LeagueMenuButton : Component
{
    public UIPanel panel;
    public UIButton button;

    /// <summary>Buttons can only be tapped when fully visible.</summary>
    public void UpdateAlpha(float alpha)
    {
        panel.alpha = alpha;
        panel.takesTouches = alpha >= 1;
    }
}
