/// <summary>The arena, where teams of other players wait.</summary>
public partial class ArenaPageManager : ManagerPageBase;
