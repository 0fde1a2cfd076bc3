/// <summary>The first scene: it chooses country and language, and fetches what the game needs.</summary>
public partial class BootManager : ManagerPageBase;
