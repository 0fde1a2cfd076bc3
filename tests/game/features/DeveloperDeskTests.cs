using Viewer;
using static TransitMode;

namespace Tests.Games;

/// <summary>The developer pages, which change a player from within the game.</summary>
public sealed class DeveloperDeskTests : VisitorTest
{
    private static ExternalData store => ExternalData.instance;
    private static DebugAPIPageManager desk => SceneManager.instance.GetPageManager<DebugAPIPageManager>();

    private static List<DebugMenuListItem> Rows => World.FindAll<DebugMenuListItem>().ToList();

    private static void Choose(string line) => Touch($"row(Clone):{Rows.FindIndex(row => row.title.text == line) + 1}");

    private static void Write(string line, string text)
    {
        var field = Rows.Find(row => row.title.text.StartsWith(line)).input;
        field.isSelected = true;
        World.Step();
        field.value = text;
        field.isSelected = false;
        World.Step();
    }

    private static void Touch(string name)
    {
        string hindrance = Finger.Click(name, World.Step);
        Assert.True(hindrance == null, hindrance);
        World.Step(40);
    }

    /// <summary>Reads the notice after a call and closes it, which leads back to a menu.</summary>
    private static void Read(string notice)
    {
        StepUntil(static () => CommonManager.instance.pageManager.transitMode == Common_ConfirmFrameWindow);
        World.Step(40);
        Assert.EndsWith(notice, CommonManager.instance.pageManager.dataPageConfirmFrameWindow.bodyLabel.text);
        Touch("rootPageConfirmFrameWindow/CommonButton(Clone)");
    }

    private static void Enter(string number)
    {
        Rows[0].input.value = number;
        Choose("OK");
    }

    [Fact]
    public void PlayerGetsTheEnteredValues()
    {
        visitor.Go(Debug_PlayerAPI);
        Choose("スタミナ入力");
        Enter("77");
        Read("スタミナを更新しました");
        Assert.Equal((77u, Debug_PlayerAPI), (store.getStamina, desk.transitMode));

        Choose("アイテム所持数更新");
        Choose(store.GetItemLanguage((uint)GameConfig.PresentItemType.Coin, 0));
        Assert.Equal($"{store.getPlayerCoin}", Rows[0].input.value);
        Enter("123456");
        Read("アイテムの所持数を更新しました");
        Assert.Equal(123456u, store.getPlayerCoin);

        visitor.Go(Debug_ModStepGashaWindow);
        Enter("2");
        Read("更新しました");
        Assert.All(NetworkManager.instance.startUpData.m_gasha_stepup.Values,
            static series => Assert.Equal(2, store.GetGashaUserStepupData(series.gasha_stepup_id)));

        visitor.Go(Debug_RTPvP2API);
        Choose("アカデミーリーグを修了する");
        Read("更新しました");
        Assert.True(store.GetPlayerLeagueData(store.getOpenLeagueCycleId).title_id > 2 && store.userInfo.playerData.rtpvp2_academy_flag == 0);

        visitor.Go(Debug_MissionSupport);
        Choose("助っ人ポイント＋5");
        Read("確認できます");

        visitor.Go(Debug_SystemAPI);
        Choose("プレゼントボックス追加");
        uint presents = NetworkManager.instance.box_count;
        Choose(store.GetItemLanguage((uint)GameConfig.PresentItemType.Coin, 0));
        Enter("5");
        Read("プレゼントボックスに追加しました");
        Assert.Equal((presents + 1, Debug_SystemAPI), (NetworkManager.instance.box_count, desk.transitMode));

        visitor.Go(Debug_CheckBannerURL);
        Assert.NotEmpty(Rows);
        StepUntil(static () => Rows.TrueForAll(static row => row.value.text == "✓"));

        visitor.Go(Debug_SystemAPI);
        desk.menuList.MoveWindowTop(20);
        World.Step(60);
        Rows.Find(static row => row.title.text == "サウンド").OnClickRow();
        World.Step(2);
        Rows.Find(static row => row.value.text is "SE" or "JG" or "VOICE").OnClickRow();
        Assert.Contains(World.FindAll<AudioSource>(), static source => source.isPlaying);

        visitor.Go(Debug_FriendAPI);
        Choose("ダミーフレンドを3人追加");
        Read("ダミーフレンドを3人追加しました");
        visitor.Go(Debug_UserInfoDataViewer);
        Choose(PageBook.Of(Debug_NewFriend).title);
        StepUntil(static () => desk.transitMode == Debug_NewFriend);
        Assert.All(Rows.Skip(1), static row => Assert.Equal("NEW", row.value.text)); // the player hasn't looked at the new friends yet
        Assert.Empty(errors);
    }

    [Fact]
    public void UnitsAreAddedAndChangedAsEntered()
    {
        visitor.Go(Debug_AddChara);
        uint first = uint.Parse(Rows[0].input.value);
        desk.OnClickCharaSelectRight();
        uint kind = uint.Parse(Rows[0].input.value);
        Assert.NotEqual(first, kind);
        Write("ID", $"{first}");
        Assert.Equal($"{first}", Rows[0].input.value);
        Write("ID", $"{kind}");
        Write("ID", "1"); // no unit has this id
        int had = store.userCharas.Count;
        Write("追加数", "2");
        Write("ラック", "9999");
        Choose("追加");
        Read("キャラクターを追加しました");
        var given = store.userCharas.Values.Last();
        var master = store.GetUnit(kind, GameConfig.BattleMode.Normal);
        Assert.Equal((had + 2, kind, GameConfig.rareLuckValues[master.rare]), (store.userCharas.Count, given.chara_id, given.luck));
        Assert.True(store.userInfo.IsNewChara(given));

        visitor.Go(Debug_ModChara);
        World.Step(20); // a page ignores touches until it is shown
        desk.OnClickCharaSelectLeft(); // selects the last unit
        Write("レベル", "7");
        Assert.Equal(given.chara_level, store.userCharas.Values.Last().chara_level); // nothing changes before the server has confirmed it
        Choose("更新");
        Read("キャラクターを更新しました");
        Assert.Equal(7u, store.userCharas.Values.Last().chara_level);
        visitor.Go(Debug_AddChara); // each page keeps its own choice of unit, and the number is 1 again
        Assert.Equal(($"{kind}", "1"), (Rows[0].input.value, Rows[1].input.value));

        store.helperCharaNo = given.chara_no; // the helper unit is kept, though it is in no team
        NetworkManager.instance.CharaSupport(given.chara_no, static _ => { });
        visitor.Go(Debug_CharaAPI);
        Choose("一括削除【キャラリスト内】");
        Touch("rootPageFrameWindow/CommonButton(Clone):2");
        Read("全キャラクターを解任しました");
        Assert.Contains($"{given.chara_no}", store.userCharas.Keys);
        Assert.Empty(errors);
    }

    [Fact]
    public void BeginnerTasksAndStagesCanBeCompleted()
    {
        visitor.Go(Debug_BeginnerAchievementUpdate);
        var task = store.achievementsCategoryDataListOnlyTutorial[0]; // a first mission
        Choose(Rows[1].title.text);
        Read("達成しました");
        Assert.True(store.IsClearAchievement((uint)task.id, true));

        foreach (var (page, all) in new[] { (Debug_BeginnerAchievementUpdate, store.achievementsCategoryDataListOnlyTutorial),
            (Debug_BeginnerPanelMissionUpdate, store.achievementsCategoryDataListOnlyBeginnerPanel) })
        {
            visitor.Go(page);
            Choose("全て達成");
            Read("達成しました");
            Assert.All(all, static task => Assert.True(store.IsClearAchievement((uint)task.id, true)));
        }

        visitor.Go(Debug_ModMissionIndividual);
        Rows.Find(static row => row.title.text.StartsWith("STAGE 04")).OnClickRow(); // far ahead of the player
        Choose("更新");
        Read("ミッションの進捗を更新しました");
        Assert.True(store.getCategoryProgressList(GameConfig.StageCategory.Story)[1004]);
        visitor.Go(Debug_ModMissionIndividual);
        for (int touch = 0; touch < 2; touch++) Choose("全てチェック / 解除");
        Choose("更新");
        Read("ミッションの進捗を更新しました");
        Assert.Equal((false, true), (store.IsMissionClear(100101), store.IsMissionClear(100001))); // the lessons stay cleared
        Assert.Empty(errors);
    }

    [Fact]
    public void TasksThatNeedTimeAreListedAndTheOthersCompleted()
    {
        var trials = store.achievementsCategoryDataListOnlyTutorial;
        int counted = trials[0].state;
        trials[0].state = 4; // days
        visitor.Go(Debug_BeginnerAchievementUpdate);
        Choose("全て達成");
        Read($"達成できませんでした：\n{store.GetLanguageData(trials[0].languageTitleId, trials[0].value1)}");
        trials[0].state = counted;
        Assert.All(trials, task => Assert.Equal(task != trials[0], store.IsClearAchievement((uint)task.id, true)));
        Assert.Empty(errors);
    }

    [Fact]
    public void PanelsCountMissionsThatAreResetLater()
    {
        visitor.Go(Debug_ModMissionSelect);
        foreach (string command in new[] { "ノーマル全開放", "ノーマル全閉鎖" })
        {
            Choose(command);
            Read("ミッションの進捗を更新しました");
        }
        Assert.False(store.IsMissionClear(100101));
        visitor.Go(Debug_RTPvP2LockStateWindow);
        Choose("初心者パネル達成"); // wins only the missions that the panels still lack
        Read("達成しました");
        Assert.True(store.isCompleteBeginnerAchievement);
        Assert.False(store.IsMissionClear(100101)); // the panels had counted it before
        Assert.Empty(errors);
    }

    [Fact]
    public void LeagueRecordAndExplanationCountsCanBeEdited()
    {
        visitor.Go(Debug_RTPvP2API);
        Choose("アカデミーリーグを修了する");
        Read("更新しました");
        visitor.Go(Debug_RTPvP2API);
        Choose("各数値入力");
        StepUntil(static () => desk.transitMode == Debug_RTPvP2RankTitleWinInputWindow);
        World.Step(40);
        Choose("決勝進出"); // also sets the points that the final requires
        Choose("OK");
        Read("更新しました");
        var record = store.GetPlayerLeagueData(store.getOpenLeagueCycleId);
        Assert.Equal((1, store.GetPrelimTitleId(store.getOpenLeagueCycleId)), (record.final_status, record.title_id));

        visitor.Go(Debug_TarnwoldAPI);
        Choose("ターンウォルド武闘場各数値入力");
        StepUntil(static () => desk.transitMode == Debug_TarnwoldRankTitleWinInputWindow);
        World.Step(40);
        Write("勝", "7");
        Choose("OK");
        Read("更新しました");
        Assert.Equal(7, store.GetPlayerLeagueData(store.getOpenLeagueCycleId).win_count);

        visitor.Go(Debug_DescriptionCount);
        Rows[1].OnClickMore();
        Rows[1].OnClickMore();
        string id = $"{store.descriptionDisplayDataList[0].id}";
        Assert.False(store.userInfo.playDescriptionCounterList.ContainsKey(id));
        Choose("更新");
        Read("更新しました");
        Assert.Equal(2, store.userInfo.playDescriptionCounterList[id]);

        visitor.Go(Debug_DescriptionDateLast);
        Rows[1].OnClickRow();
        Write(Rows[1].title.text, "20260131");
        Choose("更新");
        Read("更新しました");
        Assert.Equal(new DateTime(2026, 1, 31), store.userInfo.playDescriptionDateList[id]);
        Write(Rows[1].title.text, "2026"); // not a date
        Rows[2].OnClickRow();
        Rows[2].OnClickRow();
        Choose("更新");
        Read("更新しました");
        Assert.Equal([KeyValuePair.Create(id, TimeUtility.GetNow().Date)], store.userInfo.playDescriptionDateList);
        Assert.Empty(errors);
    }
}
