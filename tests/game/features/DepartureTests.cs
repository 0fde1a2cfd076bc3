using Net;
using Tests.Data;
using Viewer;
using static GameConfig;
using static InfiniteScrollItemBase;

namespace Tests.Games;

/// <summary>The pages before a battle, from the list of missions to the team.</summary>
public sealed class DepartureTests : WorldTest
{
    private static ExternalData store => ExternalData.instance;

    public DepartureTests() => GiveUnits();

    /// <summary>Goes to a page without an overlay.</summary>
    internal static T Enter<T>(TransitMode page) where T : ManagerPageBase
    {
        SceneManager.GoWithoutOverlay();
        SceneManager.instance.Go(page);
        World.Step(60);
        return SceneManager.instance.GetPageManager<T>();
    }

    /// <summary>Gives the player six units in four teams.</summary>
    internal static void GiveUnits()
    {
        TableRoad.LoadPacked();
        uint[] scouts = [.. store.teamUnits.Keys.Take(6)];
        store.userInfo.playerData = new()
        {
            u_status = new() { player_rank = 1, chara_list_max = 100, stamina = 20 },
            u_chara = new(scouts.Select((id, i) => KeyValuePair.Create($"{i + 1}", new CharaData { chara_no = (ulong)i + 1, chara_id = id, chara_level = 1 }))),
            u_chara_team_mission = new()
            {
                ["1"] = new() { team_no = 1, member1_chara_no = 1, member2_chara_no = 2, main_team_flag = 1 },
                ["2"] = new() { team_no = 2, member1_chara_no = 3 },
                ["3"] = new() { team_no = 3, member1_chara_no = 4, member3_chara_no = 5 },
                ["4"] = new() { team_no = 4, member1_chara_no = 6 },
            },
        };
    }

    private static LocationPageManager Enter(TransitMode page)
    {
        SceneManager.GoWithoutOverlay();
        SceneManager.instance.Go(page);
        World.Step(60);
        return SceneManager.instance.GetPageManager<LocationPageManager>();
    }

    [Fact]
    public void ThreeRowsShowAnyNumberOfTeamsAndWrapAround()
    {
        var carousel = Enter(TransitMode.Location_Top).rollListAdviser;
        Assert.Equal("1/4", carousel.centerRow.deckNo.text);
        foreach (var (direction, team) in new[] { (-1, 4), (-1, 3), (1, 4), (1, 1), (1, 2) })
        {
            carousel.Turn(direction);
            World.Step(90);
            Assert.Equal((team, $"{team}/4", false), (store.getCurrentMissionTeamNo, carousel.centerRow.deckNo.text, carousel.isRollListStatic));
            Assert.Equal(($"{store.GetMissionTeamHP((uint)team):#,0}", $"{store.GetMissionTeamCost((uint)team)}"),
                (carousel.centerRow.teamTotalHp.text, carousel.centerRow.teamTotalCost.text));
        }
        Assert.Empty(errors);
    }

    /// <summary>A drag may also begin on an arrow.</summary>
    [Fact]
    public void EachTapOnAnArrowTurnsOneTeamEvenDuringATurn()
    {
        Enter(TransitMode.Location_Top);
        for (int tap = 0; tap < 3; tap++)
        {
            Assert.Null(Finger.Click("RightButton", World.Step));
            World.Step(4);
        }
        World.Step(90);
        Assert.Equal(4, store.getCurrentMissionTeamNo);
        var arrow = Finger.PointOf(World.FindAll<BoxCollider>().Find(static collider => collider.name == "RightButton"));
        Pull(arrow, arrow - new Vector2(300, 0), frames: 20);
        World.Step(90);
        Assert.Equal(1, store.getCurrentMissionTeamNo);
        Assert.Empty(errors);
    }

    /// <summary>The end of the movement is too small to be seen.</summary>
    [Fact]
    public void ButtonsWorkAsSoonAsTheNextTeamLooksAtRest()
    {
        Enter(TransitMode.Location_Top);
        Assert.Null(Finger.Click("RightButton", World.Step));
        World.Step(30);
        Assert.Null(Finger.Click("UnitPositionChangeButton", World.Step));
        World.Step(60);
        Assert.Equal((TransitMode.Location_Top_ChangePosition, 2), ((TransitMode)store.transitParamTo, store.getCurrentMissionTeamNo));
        Assert.Empty(errors);
    }

    [Fact]
    public void PlaceOfATeamThatIsLeavingCannotBeFilled()
    {
        var teams = Enter(TransitMode.Location_Top).rollListAdviser;
        var left = teams.centerRow.itemUnits;
        teams.Turn(1);
        for (int i = 0; i < 60 && store.getCurrentMissionTeamNo == 1; i++) World.Step();
        var place = Finger.PointOf(left[5].unitIcon.Get<BoxCollider>()); // in the last column, which leaves last
        Pull(place, place, frames: 1);
        World.Step(90);
        Assert.Equal((TransitMode.Location_Top, 2), ((TransitMode)store.transitParamTo, store.getCurrentMissionTeamNo));
        Tap(teams.centerRow.itemUnits[1].unitIcon);
        Tap(Listed(5));
        Assert.Equal([3ul, 5, 0, 0, 0, 0], store.GetTeamCharaNos(2));
        Assert.Empty(errors);
    }

    [Fact]
    public void UnitsSwapPlacesButTheLeadersPlaceIsNeverEmpty()
    {
        var manager = Enter(TransitMode.Location_Top_ChangePosition);
        var places = manager.rollListAdviser.centerRow.itemUnits;
        Assert.False(places[4].unitIcon.isChangePosition); // the helper's place
        foreach (int place in (int[])[0, 3]) store.AddSelectUnitIconBases(places[place].unitIcon); // one unit is dragged over the other
        World.Step();
        Assert.Equal([3], Enumerable.Range(0, 6).Where(place => places[place].landing.isActiveSelf));
        store.ClearSelectUnitIconBases();
        Assert.False(manager.ChangePlaces(places[0].unitIcon, places[2].unitIcon));
        Assert.True(manager.ChangePlaces(places[1].unitIcon, places[5].unitIcon));
        Assert.True(manager.ChangePlaces(places[0].unitIcon, places[5].unitIcon));
        Assert.Equal([2ul, 0, 0, 0, 0, 1], store.GetTeamCharaNos(1));
        Assert.Equal((2ul, 1ul), (places[0].unitIcon.charaNo, places[5].unitIcon.charaNo));
        Assert.Empty(errors);
    }

    /// <summary>The dragged unit passes over others on the way.</summary>
    [Theory]
    [InlineData(1, 2)]
    [InlineData(5, 2)]
    [InlineData(3, 0)]
    [InlineData(3, 2)]
    public void DraggedUnitSwapsWithTheOneWhereItIsReleased(int from, int to)
    {
        store.userInfo.playerData.u_chara_team_mission["1"] = new() { team_no = 1, member1_chara_no = 1, member2_chara_no = 2, member3_chara_no = 3,
            member4_chara_no = 4, member5_chara_no = 5, main_team_flag = 1 };
        var places = Enter(TransitMode.Location_Top_ChangePosition).rollListAdviser.centerRow.itemUnits;
        var (carried, replaced) = (places[from].unitIcon.charaNo, places[to].unitIcon.charaNo);
        Pull(PointOf(from), PointOf(to), frames: 20);
        Assert.Equal((replaced, carried), (places[from].unitIcon.charaNo, places[to].unitIcon.charaNo));

        Vector2 PointOf(int place) => Camera.Seeing(places[place].unitIcon.sceneObject.layer).ToScreen(places[place].unitIcon.transform.position);
    }

    [Fact]
    public void TeamPlacesAreFilledFromTheUnitList()
    {
        Tap(Enter(TransitMode.Location_Top).rollListAdviser.centerRow.itemUnits[3].unitIcon);
        Tap(Listed(5));
        Assert.Equal([1ul, 2, 0, 5, 0, 0], store.GetTeamCharaNos(1));
        Tap(Team.itemUnits[1].unitIcon);
        Tap(Icons.Single(static icon => icon.isDelete));
        Assert.Equal([1ul, 0, 0, 5, 0, 0], store.GetTeamCharaNos(1));
        Assert.Equal("Location_Top", $"{(TransitMode)store.transitParamTo}");
        Assert.Empty(errors);
    }

    [Fact]
    public void WholeTeamIsChosenAtOnceButNotWithoutALeader()
    {
        Enter(TransitMode.Location_Top).OnClickUnitMemberAllChangeButton();
        World.Step(60);
        var chosen = SceneManager.instance.GetPageManager<UnitPageManager>().unitAddMulti;
        foreach (ulong no in (ulong[])[1, 2, 6]) Tap(Listed(no)); // the first two were chosen and are removed; the third becomes the leader
        Assert.Equal([6ul, 0, 0, 0, 0, 0], chosen.iconBaseList.Select(static icon => icon.charaNo));
        Tap(Listed(3));
        Tap(Listed(6));
        Assert.False(store.selectCharaList.Exists(static entry => entry.location_id == 1));
        Tap(Listed(4));
        chosen.OnClickAddMultiCommit();
        World.Step(60);
        Assert.Equal([4ul, 3, 0, 0, 0, 0], store.GetTeamCharaNos(1));
        Assert.Empty(errors);
    }

    /// <summary>Tsuru has 50% more HP in her own story.</summary>
    [Fact]
    public void BattleStartsWithTheHpShownOnTheTeamPage()
    {
        const uint Tsuru = 10090, Campaign = 13;
        const int Stage = 4001;
        NetworkManager.instance.startUpData = new() { m_special_attack_open = new() { ["1"] = new(1, Campaign, DateTime.MinValue, DateTime.MaxValue) } };
        var chosen = store.userInfo.selectMissionData;
        (chosen.category, chosen.stage_id, store.userInfo.stageId) = ((int)StageCategory.SideStory, Stage, Stage);
        uint mission = store.GetStageData(StageCategory.SideStory, Stage).missionList[0];
        BareBattle.Prepare(mission, new CharaData(Tsuru) { chara_level = 20, ability_count = 4, plus_s = 7 });
        store.transitParam = new(SceneList.SceneLocation, TransitMode.Location_Top);
        int usual = store.GetMissionTeamHP(1);
        store.transitParam = new(SceneList.SceneLocation, TransitMode.Location_Top_mission_Solo_Setting);
        int told = store.GetMissionTeamHP(1);
        BareBattle.Enter(mission, 7);
        Assert.True(BareBattle.StepUntil(static () => BareBattle.Battle.GetPhase() == GameManager.Phase.Touch, 2000));
        Assert.Equal((told, true), (BareBattle.Battle.currentHP.value, told > usual));
    }

    private static LocationListItem Team => SceneManager.instance.GetPageManager<LocationPageManager>().rollListAdviser.centerRow;

    private static IEnumerable<UnitIconBase> Icons =>
        SceneManager.instance.GetPageManager<UnitPageManager>().rootPageTop.sceneObject.GetAllBelow<UnitIconBase>();

    private static UnitIconBase Listed(ulong charaNo) => Icons.Single(icon => icon.charaNo == charaNo);

    private static void Tap(UnitIconBase icon)
    {
        icon.OnClick();
        World.Step(60);
    }

    [Fact]
    public void BondWindowCombinesAUnitWithOneOfEachOtherPair()
    {
        Assert.Equal([0, 2, 4], LocationConnectSkillWindowHeader.Combine(0, 0));
        Assert.Equal([3, 0, 5], LocationConnectSkillWindowHeader.Combine(3, 1));
        Assert.Equal([5, 1, 2], LocationConnectSkillWindowHeader.Combine(5, 2));
    }

    [Theory]
    [InlineData(20, 20, true, null)]
    [InlineData(19, 20, false, "Mission_StaminaRecovery")]
    [InlineData(0, 21, false, null)] // even full stamina wouldn't be enough
    public void MissionStartsOnlyWithEnoughStamina(uint stamina, int needed, bool isGoing, string recovery)
    {
        SceneManager.GoWithoutOverlay();
        SceneManager.instance.Go(TransitMode.Mission_Story_Stage_Normal);
        World.Step(60);
        store.userInfo.playerData.u_status.stamina = stamina;
        bool hasGone = false;
        UIManager.instance.CheckPlayerStamina(needed, TransitMode.Mission_StaminaRecovery, () => hasGone = true);
        World.Step(5);
        Assert.Equal((isGoing, recovery ?? "Mission_Story_Stage_Normal"), (hasGone, $"{(TransitMode)store.transitParamTo}"));
    }

    [Fact]
    public void UnitsOfOneNameAreSortedTogetherAndMaterialsLast()
    {
        var (a, b, c) = (store.teamUnits.GetAt(0).Value, store.teamUnits.GetAt(1).Value, store.teamUnits.GetAt(2).Value);
        (a.albumId, b.albumId, c.albumId) = (2, 1, 3);
        string own = c.langId;
        c.langId = b.langId;
        var units = new[] { a, b, c }.Select(static unit => new CharaData { chara_id = unit.id, chara_level = 1 }).ToList();
        Assert.Equal([b.id, c.id, a.id], UnitListData.SortList(units, SortType.CharNo, SortOrder.up).Select(static unit => unit.chara_id));
        Assert.Equal([a.id, c.id, b.id], UnitListData.SortList(units, SortType.CharNo, SortOrder.down).Select(static unit => unit.chara_id));
        Assert.Equal([b.id, a.id, c.id], UnitListData.SortList(units, SortType.SubAttribute, SortOrder.up).Select(static unit => unit.chara_id));
        c.langId = own;
        int kind = c.type3;
        c.type3 = 90; // a material
        Assert.Equal(c.id, UnitListData.SortList(units, SortType.Affiliation, SortOrder.up)[^1].chara_id);
        c.type3 = kind;
        (a.charaTypes, b.charaTypes, c.charaTypes) = ([4, 0, 0], [4, 7, 0], [4, 0, 0]); // units with more affiliations come first, whatever the order before
        Assert.Equal([b.id, a.id, c.id], UnitListData.SortList(units, SortType.Affiliation, SortOrder.up).Select(static unit => unit.chara_id));
        units.Reverse();
        Assert.Equal([b.id, a.id, c.id], UnitListData.SortList(units, SortType.Affiliation, SortOrder.up).Select(static unit => unit.chara_id));
    }

    [Fact]
    public void SortingByAttackCountsPlusPoints()
    {
        uint unit = store.teamUnits.GetAt(0).Value.id;
        var units = new uint[] { 0, 9, 4 }.Select(fed => new CharaData { chara_id = unit, chara_level = 1, plus_a = fed }).ToList();
        foreach (var order in (SortType[])[SortType.Attack, SortType.L_Attack])
            Assert.Equal([9u, 4, 0], UnitListData.SortList(units, order, SortOrder.down).Select(static unit => unit.plus_a));
    }

    [Fact]
    public void HelpersAreSortedByTheirLentUnit()
    {
        var (first, second) = (store.teamUnits.GetAt(0).Value, store.teamUnits.GetAt(1).Value);
        var friends = new[] { (second, 5u, 9), (first, 3u, 1), (first, 7u, 5) }.Select((friend, i) => new FriendData
        {
            player_id = (ulong)i, chara_id = friend.Item1.id, chara_level = friend.Item2, last_access_date = new DateTime(2026, 1, friend.Item3),
        }).ToList();
        Assert.Equal([1ul, 0, 2], UnitListData.SortList(friends, SortType.Level, SortOrder.up).Select(friend => friend.player_id));
        Assert.Equal([0ul, 2, 1], UnitListData.SortList(friends, SortType.LastPlay, SortOrder.up).Select(friend => friend.player_id));
        Assert.Equal([0ul, 1, 2], UnitListData.SortList(friends, SortType.RegNo, SortOrder.up).Select(friend => friend.player_id));
        Assert.Equal([2ul, 1, 0], UnitListData.SortList(friends, SortType.RegNo, SortOrder.down).Select(friend => friend.player_id));
        Assert.Equal([2ul, 1, 0], UnitListData.SortList(friends, SortType.Luck, SortOrder.up)
            .Select(friend => friend.player_id)); // all are equal: by album number, the higher level first
    }

    [Fact]
    public void FieldEffectRowCanBePressedWithoutAPopup()
    {
        var window = Assets.Load<SceneObject>("missions/fields").Copy().Get<GimmickSymbolManager>();
        window.InitGimmickData(store.mapGimmickListData.First(static mission => mission.Value.Count > 0).Key);
        var row = window.gimmickGrid.transform.GetChild(0).sceneObject;
        row.Send("OnPress", true);
        row.Send("OnPress", false);
        Assert.Empty(errors);
    }

    [Fact]
    public void ChangedTeamShowsANoticeOfItsBonds()
    {
        var all = store.teamUnits.Keys.Select(static id => new CharaData(id)).ToList();
        var team = (from a in all from b in all from c in all where a != b && b != c && a != c select new List<CharaData> { a, b, c })
            .First(static team => ConnectSkillProducer.CheckNoticeCharaDatas(team).Count > 1);
        store.transitParam = new(SceneList.SceneLocation, TransitMode.Location_Top_mission_Solo_Setting);
        new SceneObject("root").Add<UIRoot>();
        var notice = Assets.Load<SceneObject>("departure/connect_notice").Copy().Get<ConnectSkillProducer>();
        notice.GetParameta(team);
        World.Step(110);
        Assert.Equal(3, notice.GetAllBelow<ConnectSkillNoticeMove>().Count); // the title and two rows
        World.Step(600);
        Assert.True(notice == null);
        notice = Assets.Load<SceneObject>("departure/connect_notice").Copy().Get<ConnectSkillProducer>();
        notice.GetParameta(team);
        store.transitParam = new(SceneList.SceneHome, TransitMode.Home_Home);
        World.Step(2);
        Assert.True(notice == null);
        Assert.Empty(errors);
    }
}

/// <summary>Tests the same pages with a server and the overlay.</summary>
public sealed class DepartureRoadTests : RoadTest
{
    /// <summary>The summary goes on from the drops to the rank and the team, and ends with all sheets to browse.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void SkippedBattlesAreShownOneByOneAndThenTogether(int battles)
    {
        var store = ExternalData.instance;
        visitor.Go(TransitMode.Mission_Story_Stage_Normal);
        store.battleSkipRewards = [.. Enumerable.Range(0, battles).Select(static number => new BattleSkipDropInfoListItem.BattleSkipReward
        {
            listNo = number, coin = 5, beforeRank = 1, afterRank = 1,
            luckDropItemList = [new(0, 2, (uint)GameConfig.PresentItemType.BattleSkipBill, 0, 0)],
        })];
        visitor.Go(TransitMode.Location_BattleSkip_Result);
        var manager = SceneManager.instance.GetPageManager<LocationPageManager>();
        var list = manager.dataPageLocationBattleSkipResult.infiniteScrollList;
        StepUntil(() => list.IsTotalIndex, "the last sheet");
        Assert.Equal((battles + 1, 1), (list.max, list.TotalRewardInfo.GetAllBelow<BattleSkipDropRewardIcon>().Count));
        for (int i = 0; i < 4; i++)
        {
            Assert.Equal(TransitMode.Location_BattleSkip_Result, (TransitMode)store.transitParamTo);
            World.Step(90);
            StepUntil(() => manager.dataPageLocationBattleSkipResult.okButton.isEnabled, "the button");
            if (i == 3) LeafByWheel(list);
            manager.OnClickBattleSkipResultOk();
        }
        StepUntil(() => (TransitMode)store.transitParamTo != TransitMode.Location_BattleSkip_Result, "the next page");
        Assert.Empty(errors);
    }

    [Fact]
    public void SkippingBattlesCostsWhatThePageShowsEvenAfterADoubleTap()
    {
        var store = ExternalData.instance;
        visitor.GetTickets();
        visitor.Go(TransitMode.Mission_PlayMode);
        Touch("battleSkipButton");
        WaitFor(TransitMode.Location_BattleSkip_Top);
        Touch("more");
        var manager = SceneManager.instance.GetPageManager<LocationPageManager>();
        var page = manager.dataPageLocationBattleSkipTop;
        var (tickets, stamina, shown) = (store.getBattleSkipBill, store.getStamina, (page.useTicketValueLabel.text, page.useStaminaValueLabel.text));
        manager.OnClickBattleSkip();
        manager.OnClickBattleSkip();
        WaitFor(TransitMode.Location_BattleSkip_Result);
        MustAnswer(NetworkManager.instance.Player);
        Assert.Equal(tickets - 2, store.getBattleSkipBill);
        Assert.Equal(($"{tickets} → {store.getBattleSkipBill}", $"{stamina} → {store.getStamina}"), shown);
        Assert.Empty(errors);
    }

    /// <summary>A step of the wheel is far less than a sheet, but turns a whole one.</summary>
    private static void LeafByWheel(InfiniteScrollBattleSkipDropInfoList list)
    {
        foreach (int way in new[] { 1, -1 })
        {
            int before = list.NowIndex;
            for (int i = 0; i < 4; i++)
            {
                Touches.Scroll(new Vector2(Screen.width / 2, Screen.height / 2), way);
                World.Step(15);
            }
            World.Step(60);
            Assert.Equal(before - way, list.NowIndex);
            Assert.InRange(Math.Abs(list.table.y - 700 * list.NowIndex), 0, 5);
        }
    }

    [Fact]
    public void MissionListKeepsItsScrollPositionAndMode()
    {
        var (store, events) = (ExternalData.instance, GameConfig.StageCategory.Event);
        UIManager.instance.OpenStage(events, store.getCategoryProgressList(events).Keys.MaxBy(id => store.GetStageData(events, id).missionList.Count));
        StepUntil(static () => SceneManager.IsExsistNowScene(SceneList.SceneMission));
        World.Step(60);
        var list = SceneManager.instance.GetPageManager<MissionPageManager>().dataPageMission.scrollList;
        StepUntil(() => !list.IsAutoScroll);
        list.table.MovePosition(0.5f);
        list.ModeChange(MissionListItem.MissionListViewMode.Reward);
        float place = list.table.y;
        visitor.Go(TransitMode.Mission_PlayMode);
        SceneManager.instance.BackAction();
        World.Step(60);
        Assert.Equal((TransitMode.Mission_Event_Mission, place, MissionListItem.MissionListViewMode.Reward),
            ((TransitMode)store.transitParamTo, list.table.y, list.mode));
        Assert.NotEqual(0, place);
        Assert.Empty(errors);
    }

    [Fact]
    public void LockedMissionSaysWhatUnlocksIt()
    {
        const uint Ferry = 2002, SecondMission = 200202, LastMission = 200203, Needed = 5;
        var store = ExternalData.instance;
        var (later, next) = (store.GetMissionInfo(SecondMission), store.GetMissionInfo(LastMission));
        var before = (later.openJewelLimitedTotalCount, next.openJewelLimitedTotalCount);
        (later.openJewelLimitedTotalCount, next.openJewelLimitedTotalCount) = (2 * Needed, Needed); // only the one that opens next is listed
        UIManager.instance.OpenStage(GameConfig.StageCategory.Event, (int)Ferry);
        StepUntil(static () => SceneManager.IsExsistNowScene(SceneList.SceneMission));
        World.Step(60);
        Touch("mission_row(Clone):2");
        Assert.Equal((TransitMode.Mission_Event_Mission, true), ((TransitMode)store.transitParamTo, CommonManager.instance.isOpenCommonDialogOpen));
        string gems = store.GetGemLimitedName(NetworkManager.instance.GetStageLimitedGemId(Ferry));
        Assert.Contains(World.FindAll<UILabel>(), label => label.text.Contains(store.GetLanguageData("mission_locked").Split('\n')[^1])
            && label.text.Contains(gems) && label.text.Contains($"{Needed}"));
        (later.openJewelLimitedTotalCount, next.openJewelLimitedTotalCount) = before;
        Assert.Empty(errors);
    }

    /// <summary>The details of an event have a button that leads to its missions, and its missions have one that opens the details.</summary>
    [Fact]
    public void NewsCloseAfterALinkToThePageBehindThem()
    {
        const int Market = 2001, Ferry = 2002;
        var news = WebviewPageManager.instance;
        UIManager.instance.OpenStage(GameConfig.StageCategory.Event, Market);
        WaitFor(TransitMode.Mission_Event_Mission);
        foreach (int stage in (int[])[Market, Ferry])
        {
            Touch("newsIcon");
            StepUntil(() => news.isOpenWebview);
            World.Step(60);
            WebViewManager.instance.webviewSceneToClientScene(TransitParam.GetSceneJumpParam($"app?scene=SceneMission&to=1408&data={stage}"));
            World.Step(120);
            Assert.Equal((TransitMode.Mission_Event_Mission, stage, false),
                ((TransitMode)ExternalData.instance.transitParamTo, ExternalData.instance.stageId, news.isOpenTransitWebview));
        }
        Assert.Empty(errors);
    }

    /// <summary>Also after the game was closed during the last battle, which loses the earlier choice.</summary>
    [Fact]
    public void HelperCanBeChangedBeforeARematch()
    {
        var store = ExternalData.instance;
        UIManager.instance.SetSelectMissionData(100101, null);
        store.friendListType = ExternalData.FriendListType.List;
        UIManager.instance.OnClickSoloModeRematch();
        StepUntil(static () => SceneManager.IsExsistNowScene(SceneList.SceneLocation));
        World.Step(60);
        SceneManager.instance.BackAction();
        StepUntil(() => (TransitMode)store.transitParamTo == TransitMode.Friend_Top_Support);
        World.Step(60);
        Assert.NotEmpty(NetworkManager.instance.supportListData.support_list); // only the helper list requests it
        Assert.Empty(errors);
    }

    [Fact]
    public void TeamAboveTheCostLimitCannotStart()
    {
        var store = ExternalData.instance;
        visitor.Go(TransitMode.Location_Top_mission_Solo_Setting);
        var rank = store.GetRankTable((int)store.getPlayerRank);
        var (limit, stamina) = (rank.cost, store.getStamina);
        rank.cost = 1;
        SceneManager.instance.GetPageManager<LocationPageManager>().OnClickMissionStartButton();
        StepUntil(static () => CommonManager.instance.isOpenCommonDialogOpen, "the notice");
        World.Step(60);
        rank.cost = limit;
        Assert.Equal((TransitMode.Location_Top_mission_Solo_Setting, stamina), ((TransitMode)store.transitParamTo, store.getStamina));
        Assert.Empty(errors);
    }

    [Fact]
    public void TeamWithoutALeaderCannotStartAndIsNotKeptAtHome()
    {
        var store = ExternalData.instance;
        visitor.Go(TransitMode.Location_Top_mission_Solo_Setting);
        var manager = SceneManager.instance.GetPageManager<LocationPageManager>();
        Assert.True(Camera.Seeing((int)GameConfig.ObjectLayer.AppOverLayer) != null); // shows the new rank after skipped battles
        manager.rollListAdviser.Turn(1);
        World.Step(90);
        Assert.Equal(2, store.getCurrentMissionTeamNo);
        manager.OnClickMissionStartButton();
        StepUntil(static () => CommonManager.instance.isOpenCommonDialogOpen, "the notice");
        Assert.True(manager.dataPageLocationTop.MissionStartButtonSolo.isEnabled);
        CommonManager.instance.CloseDialog();
        visitor.Go(TransitMode.Home_Home);
        Assert.Equal(1, store.getCurrentMissionTeamNo);

        visitor.Go(TransitMode.Location_Top_mission_Solo_Setting);
        SceneManager.instance.GetPageManager<LocationPageManager>().rollListAdviser.Turn(1);
        World.Step(8);
        SceneManager.instance.Go(TransitMode.Home_Home); // the list is still moving
        StepUntil(static () => SceneManager.IsExsistNowScene(SceneList.SceneHome), "home");
        Assert.Equal(1, store.getCurrentMissionTeamNo);
        Assert.Empty(errors);
    }

    /// <summary>Otherwise, the units that are chosen next would replace the last team that had a leader.</summary>
    [Fact]
    public void EmptyTeamStaysSelectedWhileTheSkillOfACandidateIsShown()
    {
        var store = ExternalData.instance;
        visitor.Go(TransitMode.Location_Top_mission_Solo_Setting);
        var manager = SceneManager.instance.GetPageManager<LocationPageManager>();
        manager.rollListAdviser.Turn(1);
        World.Step(90);
        manager.OnClickUnitMemberAllChangeButton();
        WaitFor(TransitMode.Unit_LocationAddMulti_Mission_Solo);
        World.FindAll<UnitIconBase>().First(static icon => icon.charaNo != 0).OnLongPress();
        WaitFor(TransitMode.UnitDetail_Status);
        Touch("skillTab");
        Touch("watch");
        WaitFor(TransitMode.SkillViewer_PageSkillView);
        WaitFor(TransitMode.UnitDetail_Status);
        Assert.Equal(2, store.getCurrentMissionTeamNo);
        Assert.Empty(errors);
    }

    /// <summary>The list reaches the next team, which has no leader, before the request is repeated.</summary>
    [Fact]
    public void TeamsAreSavedDespiteALostAnswerWhileTheListMoves()
    {
        var store = ExternalData.instance;
        store.AddTeamCharaNo(2, store.userCharas.Values.First().chara_no, 0);
        visitor.Go(TransitMode.Location_Top_mission_Solo_Setting);
        var list = SceneManager.instance.GetPageManager<LocationPageManager>().rollListAdviser;
        list.Turn(1);
        World.Step(90);
        using var road = new BreakingRoad(server.address) { losesFirst = BreakingRoad.Loss.Answer };
        NetworkManager.instance.kvqURL = road.address;
        list.Turn(1);
        SceneManager.instance.Go(TransitMode.Home_Home);
        StepUntil(static () => CommonManager.instance.isOpenNetworkErrorDialog, "the lost answer");
        World.Step(60);
        Touch("rootPageNetworkError/CommonButton(Clone)");
        StepUntil(static () => SceneManager.IsExsistNowScene(SceneList.SceneHome), "home");
        Assert.Equal(2, store.getCurrentMissionTeamNo);
        Assert.Empty(errors);
    }

    /// <summary>The server gives a mission's experience to the team that was the current one when the teams were last saved.</summary>
    [Fact]
    public void TeamToWhichTheListMovedDuringASaveIsSavedLater()
    {
        var store = ExternalData.instance;
        visitor.Go(TransitMode.Location_Top);
        store.AddTeamCharaNo(2, store.userCharas.Values.First().chara_no, 0);
        visitor.Go(TransitMode.UnitMenu_Top);
        visitor.Go(TransitMode.Location_Top);
        store.AddTeamCharaNo(3, store.userCharas.Values.First().chara_no, 0);
        using var road = new BreakingRoad(server.address) { losesFirst = BreakingRoad.Loss.Answer };
        NetworkManager.instance.kvqURL = road.address;
        SceneManager.instance.GetPageManager<LocationPageManager>().rollListAdviser.Turn(1);
        SceneManager.instance.BackAction();
        StepUntil(static () => CommonManager.instance.isOpenNetworkErrorDialog, "the lost answer");
        World.Step(60);
        Touch("rootPageNetworkError/CommonButton(Clone)");
        StepUntil(static () => SceneManager.IsExsistNowScene(SceneList.SceneUnitMenu), "the menu");
        World.Step(60);
        NetworkManager.instance.kvqURL = server.address;
        visitor.Go(TransitMode.Location_Top);
        visitor.Go(TransitMode.Home_Home);
        MustAnswer(NetworkManager.instance.Player);
        Assert.Equal(2, store.getCurrentMissionTeamNo);
        Assert.Empty(errors);
    }

    /// <summary>When the window closes, the program only waits for requests that are already running.</summary>
    [Fact]
    public void ChangedTeamsAreSavedWhenTheGameCloses()
    {
        var store = ExternalData.instance;
        ulong leader = store.userCharas.Values.First().chara_no;
        visitor.Go(TransitMode.Location_Top);
        store.AddTeamCharaNo(2, leader, 0);
        SceneManager.instance.SaveTeamsAtEnd();
        while (HttpConnect.instance.awaited > 0) World.Step();
        MustAnswer(NetworkManager.instance.Player);
        Assert.Equal(leader, store.userInfo.playerData.u_chara_team_mission["2"].member1_chara_no);
        Assert.Empty(errors);
    }

    /// <summary>The list of stages on which a unit has a bonus leads from its page to the arena and to the league.</summary>
    [Theory]
    [InlineData(GameConfig.StageCategory.Arena, TransitMode.Arena_Location)]
    [InlineData(GameConfig.StageCategory.RTPvPChamp, TransitMode.League_BrigadeTeam)]
    public void TeamChosenAfterALinkFromAUnitsPageIsSaved(GameConfig.StageCategory category, TransitMode teams)
    {
        var store = ExternalData.instance;
        store.selectDetailCharaNo = store.userCharas.Values.First().chara_no;
        visitor.Go(TransitMode.UnitDetail_Status);
        StageWay.Enter(category, 0);
        StepUntil(() => SceneManager.IsExsistNowScene(PageBook.Of(teams).scene.scene));
        visitor.Go(teams);
        Touch("RightButton");
        visitor.Go(TransitMode.Home_Home);
        Visitor.Ask(NetworkManager.instance.Player);
        Assert.Equal(2, category == GameConfig.StageCategory.Arena ? store.getCurrentPvPTeamNo : store.currentLeagueTeamNo);
        Assert.Empty(errors);
    }

    /// <summary>The server is told of another current team, because it refuses an empty one.</summary>
    [Fact]
    public void EmptyTeamCanBeFilledAfterTheServerHasRejectedAnother()
    {
        var (store, teams) = OverspendOnFirstTeam();
        teams.Turn(1);
        World.Step(90);
        SceneManager.instance.BackAction();
        StepUntil(static () => CommonManager.instance.pageManager.transitMode == TransitMode.Common_ConfirmDialogWindow, "the notice");
        SceneManager.instance.UseBackKeyCallback();
        World.Step(60);
        Assert.Equal((TransitMode.Location_Top, 2), ((TransitMode)store.transitParamTo, store.getCurrentMissionTeamNo));
        teams.centerRow.itemUnits[0].OnClick();
        WaitFor(TransitMode.Unit_LocationSelectOne);
        Assert.Empty(errors);
    }

    /// <summary>Otherwise, taps on its places would do nothing, and the start button would use the rejected team.</summary>
    [Fact]
    public void TeamToWhichTheListMovesStaysSelectedIfTheServerRejectsTheOneBefore()
    {
        var (store, teams) = OverspendOnFirstTeam();
        using var road = new BreakingRoad(server.address) { losesFirst = BreakingRoad.Loss.Answer };
        NetworkManager.instance.kvqURL = road.address;
        teams.Turn(1);
        SceneManager.instance.BackAction();
        StepUntil(static () => CommonManager.instance.isOpenNetworkErrorDialog, "the lost answer");
        World.Step(60);
        Touch("rootPageNetworkError/CommonButton(Clone)");
        StepUntil(static () => CommonManager.instance.pageManager.transitMode == TransitMode.Common_ConfirmDialogWindow, "the notice");
        SceneManager.instance.UseBackKeyCallback();
        World.Step(60);
        Assert.Equal((TransitMode.Location_Top, 1, 2), ((TransitMode)store.transitParamTo, teams.GetDeckIndex, store.getCurrentMissionTeamNo));
        Assert.Empty(errors);
    }

    private (ExternalData store, LocationRollListAdviser teams) OverspendOnFirstTeam()
    {
        var store = ExternalData.instance;
        uint dearest = store.teamUnits.Values.MaxBy(static unit => unit.cost).id;
        var five = new EventInfoData { type = (uint)PresentItemType.Charactor, num = 5, chara_id = dearest };
        MustAnswer(heard => NetworkManager.instance.AddChara(new() { ["0"] = five }, heard));
        visitor.Go(TransitMode.Location_Top);
        foreach (var (place, chara) in store.userCharas.Values.TakeLast(5).Index()) store.AddTeamCharaNo(place, chara.chara_no);
        return (store, SceneManager.instance.GetPageManager<LocationPageManager>().rollListAdviser);
    }
}
