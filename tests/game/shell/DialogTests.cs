using Viewer;
using static CommonManager;

namespace Tests.Games;

/// <summary>The windows over the scenes, pressed where a player would press them.</summary>
public sealed class DialogTests : WorldTest
{
    private static CommonManager cm => CommonManager.instance;
    private static TransitMode Shown => cm.pageManager.transitMode;

    public DialogTests()
    {
        SceneManager.GoWithoutOverlay();
        ProjectManager.Create().CreateCommonManager();
        World.Step(3);
    }

    private static void Press(string name)
    {
        World.Step(15);
        string hindrance = Finger.Click(name, World.Step);
        Assert.True(hindrance == null, hindrance);
        World.Step();
    }

    /// <summary>The next question has the same buttons in the same place.</summary>
    [Fact]
    public void QuickTapDoesNotAnswerTheNextQuestion()
    {
        int answers = 0;
        Ask();
        World.Step(40);
        Assert.Null(Finger.Click("rootPageDialogWindow/CommonButton(Clone):2", World.Step));
        var yes = Touches.current.position;
        foreach (int frames in (int[])[10, 15, 20, 20])
        {
            World.Step(frames);
            Touch(); // a player who keeps tapping hasn't read it either
        }
        Assert.Equal(1, answers);
        World.Step(30);
        Touch();
        Assert.Equal(2, answers);

        void Touch() => Finger.Click($"{yes.x},{Screen.height - yes.y}", World.Step);

        void Ask() => cm.OpenCommonDialog(CommonDialogType.MissionRejoin, close =>
        {
            answers++;
            close();
            Ask();
        }, static close => close());
    }

    [Fact]
    public void EachNoticeOpensByTypeAndClosesByItsButton()
    {
        foreach (var type in Enum.GetValues<ConfirmDialogType>())
        {
            int answers = 0;
            cm.OpenConfirmDialog(type, close =>
            {
                answers++;
                close();
            }, "a", "b");
            Assert.Equal((TransitMode.Common_ConfirmDialogWindow, 0), (Shown, answers));
            cm.pageManager.dataPageConfirmDialogWindow.window.buttons[0].OnClick();
            Assert.Equal((TransitMode.Common_In, 1), (Shown, answers));
        }
        Assert.Empty(errors);
    }

    [Fact]
    public void EachQuestionAcceptsYesNoAndTheBackKey()
    {
        foreach (var type in Enum.GetValues<CommonDialogType>())
        {
            if (type == CommonDialogType.SettingChangeVoice) continue;
            List<string> answers = [];
            foreach (Action answer in new Action[] { () => Buttons()[1].OnClick(), () => Buttons()[0].OnClick(), SceneManager.instance.UseBackKeyCallback })
            {
                cm.OpenCommonDialog(type, close => Hear("yes", close), close => Hear("no", close), "a", "b", "c");
                answer();
                Assert.False(cm.isOpenCommonDialogOpen);
                Assert.False(SceneManager.instance.IsExistBackKeyCallback());
            }
            Assert.Equal(["yes", "no", "no"], answers);

            void Hear(string said, Action close)
            {
                answers.Add(said);
                close();
            }
        }
        Assert.Empty(errors);

        static CommonButton[] Buttons() => (Shown == TransitMode.Common_DialogWindow
            ? cm.pageManager.dataPageDialogWindow : cm.pageManager.dataPageCustumDialogWindow).window.buttons;
    }

    [Fact]
    public void FullDiskIsReportedOnceAndSavingContinuesLater()
    {
        string file = Path.Combine(Folders.data, "preferences.json"), taken = $"{file}.{Environment.ProcessId}.new";
        for (int outage = 1; outage <= 2; outage++)
        {
            Preferences.Save(); // finishes a save that is under way
            Directory.CreateDirectory(taken); // acts like a full disk
            Preferences.Set("outage", outage);
            StepPatiently(static () => Preferences.isStuck);
            cm.ConnectOpen(); // the notice waits while a request is under way
            World.Step(300);
            Assert.Equal(TransitMode.Common_Connecting, Shown);
            cm.ConnectClose();
            StepUntil(static () => Shown == TransitMode.Common_ConfirmDialogWindow);
            Assert.Contains(Folders.data, cm.pageManager.dataPageConfirmDialogWindow.bodyLabel.text);
            Press("rootPageConfirmDialogWindow/CommonButton(Clone)");
            World.Step(600);
            Assert.Equal(TransitMode.Common_In, Shown);

            Directory.Delete(taken);
            StepPatiently(static () => !Preferences.isStuck);
            Assert.Contains($"\"outage\":{outage}", File.ReadAllText(file));
        }
        Assert.Equal(2, errors.Count);

        // The disk's time doesn't depend on the game's frames.
        static void StepPatiently(Func<bool> isDone) => Assert.True(SpinWait.SpinUntil(() =>
        {
            World.Step();
            return isDone();
        }, TimeSpan.FromMinutes(1)));
    }

    /// <summary>In this case, more room on the disk wouldn't help.</summary>
    [Fact]
    public void UnreadableSettingsAskForARestart()
    {
        var (data, patience) = (Folders.data, Preferences.patience);
        (Folders.data, Preferences.patience) = (Directory.CreateTempSubdirectory("scouts").FullName, TimeSpan.Zero);
        using (File.Open(Path.Combine(Folders.data, "preferences.json"), FileMode.Create, FileAccess.ReadWrite, FileShare.None))
        {
            _ = Preferences.Has("");
            StepUntil(static () => Shown == TransitMode.Common_ConfirmDialogWindow);
            Assert.Contains("start it again", cm.pageManager.dataPageConfirmDialogWindow.bodyLabel.text);
        }
        Directory.Delete(Folders.data, true);
        (Folders.data, Preferences.patience) = (data, patience);
    }

    [Fact]
    public void LostRequestIsRepeatedOncePerPress()
    {
        int calls = 0;
        cm.ConnectOpen();
        World.Step(5);
        Assert.True(SceneManager.instance.isConnectOpen);
        cm.OpenNetwokError(() => calls++);
        cm.pageManager.TransitPage(TransitMode.Common_In); // as going back does
        cm.ConnectOpen(); // the page behind it sends a request
        World.Step(2);
        Assert.True(cm.isOpenNetworkErrorDialog);
        cm.ConnectOpen(); // another request starts below the notice
        Press("rootPageNetworkError/CommonButton(Clone)");
        Assert.Equal((1, TransitMode.Common_Connecting), (calls, cm.pageManager.transitMode));
        cm.ConnectClose();
        World.Step(30);
        Assert.False(cm.isOpenNetworkErrorDialog);
        Assert.NotNull(Finger.Click("rootPageNetworkError/CommonButton(Clone)", World.Step));
        Assert.Equal(1, calls);

        int bundles = 0;
        cm.OpenNetwokError(() => bundles++);
        cm.OpenNetwokError(() => calls++); // lost at the same time
        Press("rootPageNetworkError/CommonButton(Clone)");
        Assert.Equal((1, 2), (bundles, calls));

        cm.OpenNetwokError(() => calls++); // lost once more: from now on, the notice offers a way out
        Press("rootPageNetworkError/CommonButton(Clone)");
        SceneManager.instance.UseBackKeyCallback(); // answers no
        World.Step(30);
        Assert.True(cm.isOpenNetworkErrorDialog);
        SceneManager.instance.UseBackKeyCallback();
        World.Step(30);
        Press("rootPageDialogWindow/CommonButton(Clone):2");
        World.Step(30);
        Assert.Equal((2, false), (calls, cm.isOpenNetworkErrorDialog));
        Assert.Empty(errors);
    }

    [Fact]
    public void LostRequestIsKeptIfLeavingIsNotPossible()
    {
        int calls = 0;
        cm.OpenNetwokError(static () => { });
        Press("rootPageNetworkError/CommonButton(Clone)");
        cm.OpenNetwokError(() => calls++);
        Press("rootPageNetworkError/CommonButton(Clone)");
        World.Step(15);
        SceneManager.instance.Go(TransitMode.Title_Title);
        cm.pageManager.dataPageDialogWindow.window.buttons[1].OnClick();
        World.Step(60);
        Press("rootPageNetworkError/CommonButton(Clone):2");
        Assert.Equal(1, calls);
    }

    [Fact]
    public void WindowFitsItsTextAndLongTextsAreScrolled()
    {
        var page = cm.pageManager.pageDialogWindow;
        var dialog = cm.pageManager.dataPageDialogWindow;
        page.Open("Title", "one", "", "", null, null);
        Assert.Equal(288, dialog.windowBg.height);
        page.Open("Title", "one\ntwo\nthree", "", "", null, null);
        Assert.Equal(368, dialog.windowBg.height);
        page.Open("", "one", "", "", null, null);
        Assert.Equal(254, dialog.windowBg.height);
        string law = string.Join('\n', Enumerable.Repeat("A line.", 60));
        page.Open("Title", law, "", "", null, null);
        Assert.Equal((888, 640), (dialog.windowBg.height, dialog.bodyLabel.height));
        page.OpenScrollDialog("Title", law, "", "", null, null);
        Assert.Equal((670, 2400), (dialog.windowBg.height, dialog.bodyLabel.height));
        page.Open("Title", "one", "", "", null, null);
        Assert.Equal(288, dialog.windowBg.height);
        Press("rootPageDialogWindow/CommonButton(Clone)");
        Assert.False(cm.isOpenCommonDialogOpen);
        Assert.Empty(errors);
    }

    [Fact]
    public void NumberIsChosenByArrowsOrSliderAndUpdatesTheText()
    {
        int chosen = 0;
        var page = cm.pageManager.pageMultiSelectWindow;
        page.Open("Room", "{0}", "Sure?", "", "", count => chosen = count, null, static (count, text) => string.Format(text, count * 5), null, 5);
        Assert.Equal((TransitMode.Common_MultiselectWindow, 1), (Shown, page.count));
        Press("more");
        Press("more");
        var data = cm.pageManager.dataPageMultiSelectWindow;
        Assert.Equal((3, "[000000]15", "3/5"), (page.count, data.bodyLabel.text, ((MultiSelectDialog)data.window).multiSelectCounter.countLabel.text));
        Press("slider"); // its middle
        Assert.Equal(3, page.count);
        for (int i = 0; i < 2; i++) Press("more");
        Assert.Equal(5, page.count);
        Press("rootPageMultiSelectWindow/CommonButton(Clone):2");
        Assert.Equal((5, TransitMode.Common_MultiselectWindow), (chosen, Shown));
        page.Close();

        page.Open("Room", "", "", "", "", count => chosen = count, () => chosen = -1, null, null, 0); // nothing to pay with
        World.Step(15);
        Assert.Equal((1, "1/1"), (page.count, ((MultiSelectDialog)data.window).multiSelectCounter.countLabel.text));
        SceneManager.instance.UseBackKeyCallback();
        Assert.Equal(-1, chosen);
        Assert.Empty(errors);
    }

    [Fact]
    public void QuestionAboutAPlayerShowsThatPlayer()
    {
        List<string> answers = [];
        for (int i = 0; i < 3; i++)
        {
            cm.OpenCommonFriendDialog(new() { player_id = 7, player_name = $"Ren {i}", player_rank = 9 }, "Friends", "Ask him?", "", "",
                close => Hear("yes", close), close => Hear("no", close));
            World.Step();
            Assert.Equal($"Ren {i}", cm.pageManager.rootPageFriendDialogWindow.GetBelow<FriendListItem>().nameValue.text);
            if (i == 2) SceneManager.instance.UseBackKeyCallback(); // means no, and leads back into the scene
            else Press(i == 0 ? "rootPageFriendDialogWindow/CommonButton(Clone):2" : "rootPageFriendDialogWindow/CommonButton(Clone)");
            Assert.Equal((TransitMode.Common_In, false), (Shown, SceneManager.instance.IsExistBackKeyCallback()));
        }
        Assert.Equal(["yes", "no", "no"], answers);
        Assert.Single(cm.pageManager.rootPageFriendDialogWindow.GetAllBelow<FriendListItem>());
        Assert.Empty(errors);

        void Hear(string said, Action close)
        {
            answers.Add(said);
            close();
        }
    }

    [Fact]
    public void ClosingTheTermsReturnsToTheWindowBefore()
    {
        int answers = 0;
        cm.AgreementConfirmOpen("Shop", () => answers++);
        Press("purchases");
        Assert.Equal(TransitMode.Common_Agreement, Shown);
        Press("rootPageAgreement/ok");
        Assert.Equal((TransitMode.Common_AgreementConfirm, "Shop"), (Shown, cm.pageManager.dataPageAgreementConfirm.titleLabel.text));
        Press("rootPageAgreementConfirm/CommonButton(Clone)");
        Assert.Equal((TransitMode.Common_In, 1, false), (Shown, answers, SceneManager.instance.IsExistBackKeyCallback()));
        Assert.Empty(errors);
    }

    [Fact]
    public void FullListNoticeOffersItsChoicesAndCanBeClosed()
    {
        NetworkManager.instance.startUpData = new(); // the list can't grow
        List<string> answers = [];
        foreach (string button in new[] { "", ":3", ":4" })
        {
            Open();
            Press($"rootPageCharaListFullDialogWindow/narrow_button(Clone){button}");
            Assert.Equal(TransitMode.Common_In, Shown);
        }
        Open();
        World.Step(15);
        Assert.NotNull(Finger.Click("rootPageCharaListFullDialogWindow/narrow_button(Clone):2", World.Step));
        SceneManager.instance.UseBackKeyCallback();
        Assert.Equal(["sell", "enhance", "close", "close"], answers);
        Assert.False(SceneManager.instance.IsExistBackKeyCallback());
        Assert.Empty(errors);

        void Open() => cm.OpenCharaListFullDialog(() => answers.Add("sell"), () => answers.Add("extend"), () => answers.Add("enhance"), () =>
        {
            answers.Add("close");
            cm.pageManager.TransitPage(TransitMode.Common_In);
        });
    }

    [Fact]
    public void RequiredInputHasOneButtonThatTheBackKeyPressesToo()
    {
        List<string> typed = [];
        cm.pageManager.pageRoomIDInputWindow.Open("system_403", "12345", "system_78", InputFilter.Digits, 5, typed.Add, null);
        World.Step(15);
        var asked = cm.pageManager.dataPageRoomIDInputWindow;
        Assert.Equal(0, MathF.Round(Assert.Single(asked.window.buttons).baseBg.transform.localPosition.x));
        SceneManager.instance.UseBackKeyCallback();
        Assert.Equal(["12345"], typed);

        cm.pageManager.OpenRoomIDSetting(typed.Add);
        World.Step(15);
        Assert.Equal(2, asked.window.buttons.Length);
        SceneManager.instance.UseBackKeyCallback();
        Assert.Single(typed); // the back key has cancelled the second input
        Assert.Empty(errors);
    }

    [Fact]
    public void SettingsAreKeptOnlyWhenConfirmed()
    {
        var player = ExternalData.instance.userInfo;
        foreach (bool isKept in new[] { false, true })
        {
            cm.OpenMenuSettingDialog(false, true, null);
            Press("pvpNoticeObject/off");
            Press("storyObject/off");
            Assert.Equal((false, false), (player.isLocalPush, player.isStoryPlay));
            if (isKept) cm.pageManager.dataPageOtherMenuSetting.window.buttons[0].OnClick();
            else SceneManager.instance.UseBackKeyCallback();
            Assert.Equal((!isKept, !isKept), (player.isLocalPush, player.isStoryPlay));
        }
        var window = cm.pageManager.dataPageOtherMenuSetting;
        float before = player.bgm;
        cm.OpenMenuSettingDialog(false, true, null);
        foreach (bool isChosen in new[] { false, true }) // the question about the language doesn't undo other settings
        {
            cm.pageManager.OnClickSettingSystemButton();
            Press("storyObject/on");
            window.BgmSlider.value = before / 2;
            cm.pageManager.OnClickSettingLanguageButton();
            window.languageList.selectLanguage = Engine.UILabel.Language.ko;
            StepUntil(static () => Shown != TransitMode.Common_OtherMenu_Setting);
            Assert.Equal((before, false), (player.bgm, player.isStoryPlay));
            World.Step(60);
            Press($"rootPageDialogWindow/CommonButton(Clone){(isChosen ? ":2" : "")}");
            Assert.Equal((before / 2, true), (player.bgm, player.isStoryPlay));
        }
        Assert.Equal((int)Engine.UILabel.Language.ko, player.language);
        Assert.Empty(errors);
    }

    [Fact]
    public void ScrollBarShowsThePositionInALongText()
    {
        int closed = 0;
        string law = string.Join('\n', Enumerable.Repeat("A line.", 60));
        cm.CommonScrollWindowOpen(law, "Law", () => closed++, isDefaultTitle: false);
        World.Step(15);
        var data = cm.pageManager.dataPageCommonScrollWindow;
        var (view, bar) = (data.window.GetBelow<UIScrollView>(), data.window.GetBelow<ScrollViewBar>());
        Assert.Equal(("Law", "", true), (data.titleLabel.text, data.headerLabel.text, bar.knob.enabled));
        view.share = Vector2.one;
        World.Step();
        Assert.Equal(bar.knob.height - bar.bar.height, bar.knob.transform.localPosition.y);
        Press("rootPageCommonScrollWindow/CommonButton(Clone)");
        cm.CommonScrollWindowWithTitleBoxOpen("Short", "Law", () => closed++);
        World.Step(15);
        Assert.Equal((false, false), (bar.knob.enabled, data.titleLabel.sceneObject.isActiveSelf));
        Assert.Equal("Law", ((CommonWindowBase)data.window).titleBox.GetBelow<UILabel>().text);
        SceneManager.instance.UseBackKeyCallback();
        Assert.Equal(2, closed);
        Assert.Empty(errors);
    }
}
