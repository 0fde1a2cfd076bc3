/// <summary>Plays a story.</summary>
public partial class StoryPageManager : ManagerPageBase;
