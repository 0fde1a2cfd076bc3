/// <summary>This manager as one of those in this folder, or null.</summary>
public partial class ManagerPageBase
{
    [Offered]
    public ArenaPageManager arenaPageManager => this as ArenaPageManager;
}

public partial class PageBase
{
    [Offered]
    protected ArenaPageManager apm => mpb.arenaPageManager;
}
