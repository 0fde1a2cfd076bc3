using static ExternalData;
using static TransitMode;

/// <summary>The entries of the friends' menu.</summary>
public partial class UIManager
{
    public static readonly MenuEntry[] FriendMenu =
    [
        new((int)FriendMenuType.FriendList, Open(FriendListType.List, Friend_Top)) { news = static () => (long)ed.getFriendNewCount },
        new((int)FriendMenuType.HelperSetting, Open(FriendListType.List, Friend_HelperSetting)),
        new((int)FriendMenuType.SerchFriend, Open(FriendListType.List, Friend_SearchFriend)),
        new((int)FriendMenuType.MailBox, Open(FriendListType.MailBox, Friend_Top_MailBox))
        {
            isThere = static () => Scenes.Exists(nameof(SceneList.SceneMailBox)), news = static () => ed.getUnreadMailCount, most = (60, "＋"),
        },
        new((int)FriendMenuType.AcceptList, Open(FriendListType.Accept, Friend_Top_Accept)) { news = static () => ed.getAcceptListCount, most = (50, "") },
        new((int)FriendMenuType.RequestList, Open(FriendListType.Request, Friend_Top_Request)),
    ];

    public void OnClickSelectFriendMenu(FriendMenuType row)
    {
        if (sm.GetSceneCache(SceneList.SceneFriendMenu) == null || MenuEntry.Of(FriendMenu, (int)row) is not { } entry) return;
        Play(SE_Type.SE_SELECT);
        if (row == FriendMenuType.SerchFriend) ed.paramMode = GameConfig.BattleMode.Normal;
        entry.enter();
    }

    private static Action Open(FriendListType list, TransitMode page) => () =>
    {
        ed.friendListType = list;
        sm.Go(page);
    };
}
