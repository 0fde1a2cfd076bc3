/// <summary>The departure: teams and their places.</summary>
public partial class LocationPageManager : ManagerPageBase;
