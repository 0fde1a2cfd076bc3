/// <summary>Fetches bundles and reads tables on the way from the title to home.</summary>
public partial class DownLoaderPageManager : ManagerPageBase;
