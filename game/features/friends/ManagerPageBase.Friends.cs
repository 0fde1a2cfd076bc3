/// <summary>This manager cast to a type from this folder, or null.</summary>
[Offered]
public partial class ManagerPageBase
{
    public FriendMenuPageManager friendMenuPageManager => this as FriendMenuPageManager;
    public FriendPageManager friendPageManager => this as FriendPageManager;
}

[Offered]
public partial class PageBase
{
    protected FriendMenuPageManager fmpm => mpb.friendMenuPageManager;
    protected FriendPageManager fpm => mpb.friendPageManager;
}
