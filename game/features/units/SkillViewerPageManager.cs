/// <summary>Shows a scout's skills in action.</summary>
public partial class SkillViewerPageManager : ManagerPageBase;
