/// <summary>Returns this manager as one of the types in this folder, or null.</summary>
public partial class ManagerPageBase
{
    [Offered]
    public TutorialPageManager tutorialPageManager => this as TutorialPageManager;
}
