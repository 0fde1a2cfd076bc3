/// <summary>This manager cast to a type from this folder, or null.</summary>
[Offered]
public partial class ManagerPageBase
{
    public AchievementsPageManager achievementsPageManager => this as AchievementsPageManager;
    public PanelMissionPageManager panelMissionPageManager => this as PanelMissionPageManager;
}

[Offered]
public partial class PageBase
{
    protected AchievementsPageManager ampm => mpb.achievementsPageManager;
    protected PanelMissionPageManager pmpm => mpb.panelMissionPageManager;
}
