/// <summary>Signs the player in; a new one gives a name.</summary>
public partial class ConnectPageManager : ManagerPageBase;
