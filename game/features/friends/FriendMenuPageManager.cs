/// <summary>What can be done with friends.</summary>
public partial class FriendMenuPageManager : ManagerPageBase;
