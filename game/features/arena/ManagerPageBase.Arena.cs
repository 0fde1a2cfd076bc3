/// <summary>This manager as one of those in this folder, or null.</summary>
public partial class ManagerPageBase
{
    public ArenaPageManager arenaPageManager => this as ArenaPageManager;
}

public partial class PageBase
{
    [Awaiting("pages that ask for their manager by its short name")]
    protected ArenaPageManager apm => mpb.arenaPageManager;
}
