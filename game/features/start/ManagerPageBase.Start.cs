/// <summary>This manager cast to a type from this folder, or null.</summary>
[Offered]
public partial class ManagerPageBase
{
    public TitleManager titleManager => this as TitleManager;
    public NotesPageManager notesPageManager => this as NotesPageManager;
    public ConnectPageManager connectPageManager => this as ConnectPageManager;
    public DownLoaderPageManager downLoaderPageManager => this as DownLoaderPageManager;
    public OnDemandPageManager onDemandPageManager => this as OnDemandPageManager;
}

[Offered]
public partial class PageBase
{
    protected TitleManager tm => mpb.titleManager;
    protected NotesPageManager npm => mpb.notesPageManager;
    protected ConnectPageManager copm => mpb.connectPageManager;
    protected DownLoaderPageManager dpm => mpb.downLoaderPageManager;
    protected OnDemandPageManager odpm => mpb.onDemandPageManager;
}
