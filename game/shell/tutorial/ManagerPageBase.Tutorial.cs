/// <summary>This manager as one of those in this folder, or null.</summary>
public partial class ManagerPageBase
{
    [Offered]
    public TutorialPageManager tutorialPageManager => this as TutorialPageManager;
}
