/// <summary>This manager as one of those in this folder, or null.</summary>
public partial class ManagerPageBase
{
    public TutorialPageManager tutorialPageManager => this as TutorialPageManager;
}
