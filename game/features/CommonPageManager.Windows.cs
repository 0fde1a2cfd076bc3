/// <summary>The overlay's windows that belong to features.</summary>
public partial class CommonPageManager
{
    private partial void AddFeaturePages()
    {
        pages.AddPage(pageFriendDialogWindow = new(this, rootPageFriendDialogWindow));
        pages.AddPage(pageRoomSettingWindow = new(this, rootPageRoomSettingWindow));
        pages.AddPage(pageRoomIDInputWindow = new(this, rootPageRoomIDInputWindow));
        pages.AddPage(pageCommonSortFilterWindow = new(this, rootPageCommonSortFilterWindow));
        AddBonusPages();
        AddSpecialLoginBonusPage();
        AddLeaguePages();
    }
}
