/// <summary>This manager cast to a type from this folder, or null.</summary>
public partial class ManagerPageBase
{
    [Offered]
    public OtherMenuPageManager otherMenuPageManager => this as OtherMenuPageManager;
}

public partial class PageBase
{
    [Offered]
    protected OtherMenuPageManager ompm => mpb.otherMenuPageManager;
}
