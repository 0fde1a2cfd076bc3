/// <summary>A page's heading, with its back and its help button.</summary>
public partial class SystemTextPageManager : ManagerPageBase
{
    /// <summary>Where the help button leads.</summary>
    public TransitParam helpTransitParam = new();

    /// <summary>Shows the heading of the page that was asked for.</summary>
    public void OpenHeader() { }

    /// <summary>The next page has another heading: this one leaves first.</summary>
    public bool IsCloseHeader(TransitMode mode) => false;
}
