/// <summary>Friends, requests and helpers.</summary>
public partial class FriendPageManager : ManagerPageBase;
