/// <summary>This manager as one of those in this folder, or null.</summary>
public partial class ManagerPageBase
{
    public OtherMenuPageManager otherMenuPageManager => this as OtherMenuPageManager;
}

public partial class PageBase
{
    [Awaiting("pages that ask for their manager by its short name")]
    protected OtherMenuPageManager ompm => mpb.otherMenuPageManager;
}
