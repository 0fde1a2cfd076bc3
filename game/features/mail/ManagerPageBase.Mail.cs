/// <summary>This manager cast to a type from this folder, or null.</summary>
[Offered]
public partial class ManagerPageBase
{
    public MailBoxPageManager mailBoxPageManager => this as MailBoxPageManager;
    public PresentBoxPageManager presentBoxPageManager => this as PresentBoxPageManager;
}

[Offered]
public partial class PageBase
{
    protected MailBoxPageManager mbpm => mpb.mailBoxPageManager;
    protected PresentBoxPageManager pbpm => mpb.presentBoxPageManager;
}
