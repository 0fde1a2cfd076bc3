/// <summary>Fetches what the next page shows, where that isn't on the device yet.</summary>
public partial class OnDemandPageManager : ManagerPageBase;
