/// <summary>The pages that lie over every scene: bars, covers, dialogs and windows.</summary>
public partial class CommonPageManager : ManagerPageBase
{
    public DataPageCommon dataPageCommon = new();

    /// <summary>Goes to a mode. A callback is what the page for a lost connection repeats.</summary>
    public void NextPage(TransitMode mode, Action retryCallback) => TransitPage(mode);
}
