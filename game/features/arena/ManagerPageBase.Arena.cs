/// <summary>This manager cast to a type from this folder, or null.</summary>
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
