/// <summary>This manager as one of those in this folder, or null.</summary>
public partial class ManagerPageBase
{
    [Awaiting("pages that ask for their manager by its short name")]
    public TutorialPageManager tutorialPageManager => this as TutorialPageManager;
}
