using Net;

namespace Tests.Games;

/// <summary>The friend menu, the lists of friends, and the unit that is lent to them.</summary>
public sealed class FriendPagesTests : WorldTest
{
    private static ExternalData store => ExternalData.instance;

    public FriendPagesTests() => DepartureTests.GiveUnits();

    [Fact]
    public void FriendMenuOpensTheExistingLists()
    {
        var menu = DepartureTests.Enter<FriendMenuPageManager>(TransitMode.Friend_Menu_Top);
        Assert.Equal(Scenes.Exists(nameof(SceneList.SceneMailBox)) ? 6 : 5, menu.list.GetAllBelow<FriendMenuListItem>().Count);
        UIManager.instance.OnClickSelectFriendMenu(UIManager.FriendMenuType.HelperSetting);
        World.Step(60);
        Assert.Equal("Friend_HelperSetting", $"{(TransitMode)store.transitParamTo}");
        Assert.Equal(1ul, store.helperCharaNo); // without a choice, the leader is lent
        Assert.Empty(errors);
    }

    [Fact]
    public void FriendsAreListedInTheChosenOrder()
    {
        store.friendListType = ExternalData.FriendListType.MailBox; // this list sends no request
        var page = DepartureTests.Enter<FriendPageManager>(TransitMode.Friend_Top);
        ProjectManager.Create().CreateCommonManager();
        World.Step(3);
        var friends = new[] { 5u, 9u, 7u }
            .Select(static level => new FriendData { player_id = level, player_name = $"{level}", chara_id = store.teamUnits.GetAt(0).Key,
                chara_level = level, player_rank = level + 40 });
        page.dataPageFriendTop.friendList.Initialize(ExternalData.FriendListType.MailBox, friends, InfiniteScrollItemBase.SortType.None, InfiniteScrollItemBase.SortOrder.up, null, []);
        foreach (var (order, names) in ((InfiniteScrollItemBase.SortOrder, string[])[])[(InfiniteScrollItemBase.SortOrder.up, ["5", "7", "9"]),
            (InfiniteScrollItemBase.SortOrder.down, ["9", "7", "5"])])
        {
            page.OnClickSortButton();
            (store.sortFilterState.data.sortType, store.sortFilterState.data.sortOrder) = ((int)InfiniteScrollItemBase.SortType.Level, (int)order);
            CommonManager.instance.CloseSortFilterWindow(isDecision: true);
            World.Step(5);
            Assert.Equal(names, page.dataPageFriendTop.friendList.GetAllBelow<FriendListItem>()
                .OrderByDescending(static row => row.transform.localPosition.y).Select(static row => row.nameValue.text));
            bool isDown = order == InfiniteScrollItemBase.SortOrder.down;
            Assert.Equal((!isDown, isDown), (page.dataPageFriendTop.sortOrderUp.isActiveSelf, page.dataPageFriendTop.sortOrderDown.isActiveSelf));
        }
        foreach (bool isShown in (bool[])[false, true])
        {
            page.OnClickSortButton();
            Array.Fill(store.sortFilterState.data.filterAttrs, isShown);
            CommonManager.instance.CloseSortFilterWindow(isDecision: true);
            World.Step(5);
            var list = page.dataPageFriendTop.friendList;
            Assert.Equal((!isShown, !isShown), (list.filterMark.isActiveSelf, list.nobodyPasses.isActiveSelf));
        }

        var friend = page.dataPageFriendTop.friendList.GetAllBelow<FriendListItem>().Single(static row => row.nameValue.text == "7");
        Assert.Equal("47", friend.rankValue.text);
        var portrait = friend.unitIcon;
        Assert.True(portrait.Get<BoxCollider>().enabled);
        portrait.OnClick(); // opens the details of the friend's unit
        World.Step(90);
        Assert.Equal(("UnitDetail_Status", 7u), ($"{(TransitMode)store.transitParamTo}", store.getDatailCharaData.chara_level));
        UIManager.instance.OnClickBackButton();
        World.Step(90);
        Assert.Equal("Friend_Top", $"{(TransitMode)store.transitParamTo}");
        Assert.Empty(errors);
    }

    /// <summary>The buttons of a row depend on the list.</summary>
    [Fact]
    public void ListCanBeDraggedByItsButtons()
    {
        store.friendListType = ExternalData.FriendListType.MailBox; // this list sends no request
        var list = DepartureTests.Enter<FriendPageManager>(TransitMode.Friend_Top).dataPageFriendTop.friendList;
        list.Initialize(ExternalData.FriendListType.Request, Enumerable.Range(1, 12).Select(static id => new FriendData { player_id = (ulong)id, player_name = $"{id}" }),
            InfiniteScrollItemBase.SortType.None, InfiniteScrollItemBase.SortOrder.up, null, []);
        World.Step(60);
        var button = list.sceneObject.FindBelow("takeBack");
        var place = Camera.Seeing(button.layer).ToScreen(button.transform.position);
        var fromMiddle = new Vector2(place.x - Screen.width / 2f, Screen.height / 2f - place.y);
        float before = list.table.transform.localPosition.y;
        Pupil.Pull(fromMiddle, fromMiddle + new Vector2(0, -200));
        Assert.True(list.table.transform.localPosition.y > before + 100, $"{before} {list.table.transform.localPosition.y}");
        Assert.Empty(errors);
    }
}
