using Viewer;
using static TutorialDataAsset;

namespace Tests.Games;

public sealed class TutorialTests : WorldTest
{
    private static ExternalData ed => ExternalData.instance;
    private static TutorialPageManager Pages => TutorialManager.instance.tpm;

    public TutorialTests()
    {
        SceneManager.GoWithoutOverlay();
        ProjectManager.Create().CreateTutorialManager();
        World.Step(3);
    }

    [Fact]
    public void LessonStartsAtHomeAndContinuesByTouches()
    {
        ed.userInfo.playerData = new() { tutorial_id = 3 };
        ed.currentTutorialList = [Event(Categorys.StartEvent), Event(Categorys.TouchEvent), Event(Categorys.Wait)];
        var tutorial = TutorialManager.instance;

        tutorial.PlayTutorialEvent(false);
        Assert.Equal((0, true), (ed.tutorialIndex, ed.isNowTutorialPlay));
        tutorial.PlayTutorialEvent(true);
        World.Step();
        Assert.Equal(1, ed.tutorialIndex);
        Assert.Null(Finger.Click("touchEventCollider", World.Step));
        Assert.Equal(2, ed.tutorialIndex);
        Assert.NotNull(Finger.Click("touchEventCollider", World.Step)); // this event waits for a page, not for a touch
        tutorial.PlayNextEvent();
        Assert.False(ed.isNowTutorialPlay);
        Assert.Empty(errors);

        static TutorialData Event(Categorys category) => new() { category = (ushort)category };
    }

    [Fact]
    public void BannerNamesAFinishedTaskAndClosesByItself()
    {
        ed.achievementsDataList = [new() { id = 7, category = 6, languageTitleId = "{0} wins", value1 = 3 }];
        Pages.pagePanelMissionTelop.Open(new(8, false));
        Assert.Equal(TransitMode.Tutorial_None, Pages.transitMode);
        Pages.pagePanelMissionTelop.Open(new(7, false));
        Assert.Equal((TransitMode.Tutorial_PanelMissionTelop, "3 wins"), (Pages.transitMode, Pages.dataPagePanelMissionTelop.messageLabel.text));
        World.Step(170);
        Assert.Equal(TransitMode.Tutorial_PanelMissionTelop, Pages.transitMode);
        World.Step(30);
        Assert.Equal(TransitMode.Tutorial_None, Pages.transitMode);
        Assert.Empty(errors);
    }

    [Fact]
    public void LongTextCanAlsoBeDraggedWhereItIsEmpty()
    {
        Pages.pageDescriptionDisplay.Open("", "Words[(SPACE)1500]The end", TutorialPageManager.PageDescriptionBase.DisplayKind.CutomMessage);
        World.Step(60);
        var text = Pages.dataPageDescription.rootParent.transform;
        float start = text.localPosition.y;
        Touches.Press(0, new Vector2(375, 600));
        for (float y = 600; y <= 800; y += 20)
        {
            Touches.Move(0, new Vector2(375, y));
            World.Step();
        }
        Assert.InRange(text.localPosition.y - start, 100, 200);
        Touches.Release(0, new Vector2(375, 800));
        World.Step();
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData("Hello [(B)]world[(/B)]!", "Label:[000000]Hello [b]world[/b]![-]")]
    [InlineData("[(B)][(2D)scroll]after", "Texture:scroll|Label:[000000]after[-]")] // the tag ends at the picture
    [InlineData("[(/COLOR)][(/B)][(COLOR)#C5341C][(LINK)close]x", "Label:[000000][/b][-][C5341C][url=close][u]x[-]")]
    [InlineData("[(STYLE)RemoveIndention=true] [(SPACE)30] word \n", "Space:30|Label:[000000]word[-]")]
    [InlineData("[(BUTTON)Go,orange,Link=app?scene=SceneShop&to=2300]", "Button:Go;orange;app?scene=SceneShop&to=2300")]
    [InlineData("[(YESORNOBUTTON)<No,green,Link=close>,<Yes,orange,Link=x>]", "YesOrNoButton:No,green,Link=close;Yes,orange,Link=x")]
    [InlineData("[(TICKETICONS)5,12][(WHAT)]", "TicketIcons:5;12|Label:[000000](WHAT)[-]")]
    public void ExplanationIsBuiltFromItsTags(string text, string pieces) =>
        Assert.Equal(pieces.Replace("\\n", "\n"), string.Join('|', Pages.pageDescriptionDisplay.StringToDescriptionObjectList(text.Replace("\\n", "\n"))
            .Select(static piece => $"{piece.objectType}:{string.Join(';', new[] { piece.labelString, piece.fileName }.Concat(piece.paramScripts).Append(piece.objectType == TutorialPageManager.PageDescriptionBase.ObjectType.Button ? piece.linkScripts : "").Where(static part => part != ""))}")));

    [Theory]
    [InlineData("$(OBJECT)unit_12$\n■Events\n$(OBJECT)5001$\n", "Texture:unit_12|Label:[000000]■Events[-]|Texture:5001")]
    [InlineData("unit_12$(OBJECT)unit_12$$after", "Label:[000000]unit_12[-]|Texture:unit_12|Label:[000000]after[-]")]
    [InlineData("", "")]
    public void MaterialSourcesListStagesAndUnits(string text, string pieces) =>
        Assert.Equal(pieces, string.Join('|', TutorialPageManager.PageDescriptionDisplay.ReadObjectList(text)
            .Select(static piece => $"{piece.objectType}:{piece.labelString}{piece.fileName}")));

    [Fact]
    public void TextChoosesTheWindowStyleOnlyForItself()
    {
        ed.userInfo.playerData = new() { tutorial_id = 7 };
        var (page, window) = (Pages.pageDescriptionDisplay, Pages.dataPageDescription);
        page.Open("Title", "[(STYLE)WindowType=3,Width=560,Height=600]Words", TutorialPageManager.PageDescriptionBase.DisplayKind.CutomMessage);
        World.Step(30);
        Assert.Equal((TutorialPageManager.WindowType.PanelMission, 560, 600), (page.windowType, window.windowBg.width, window.windowBg.height));
        Assert.True(window.window3.isActiveSelf && window.headerParent.sceneObject.isActiveSelf);
        page.Open("", "[(STYLE)WindowType=2]Words", TutorialPageManager.PageDescriptionBase.DisplayKind.CutomMessage);
        page.NextDescriptionPage();
        World.Step(30);
        Assert.True(window.window2.isActiveSelf && !window.window3.isActiveSelf && !window.headerParent.sceneObject.isActiveSelf); // no title, no plate
        foreach (var kind in new[]
        {
            TutorialPageManager.PageDescriptionBase.DisplayKind.ExceedLimit, TutorialPageManager.PageDescriptionBase.DisplayKind.CutomMessage,
        })
        {
            page.Open("", "[(STYLE)Width=560]Words", TutorialPageManager.PageDescriptionBase.DisplayKind.CutomMessage);
            page.NextDescriptionPage();
            World.Step(30);
            page.Open("Title", "Words", kind);
            page.NextDescriptionPage();
            World.Step(30);
            Assert.Equal((TutorialPageManager.WindowType.Normal, 678), (page.windowType, window.windowBg.width));
        }
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    [InlineData(6)]
    public void ExpiringItemsAreShownWithTheirNames(int count)
    {
        const TutorialPageManager.PageDescriptionBase.ObjectType Coins = TutorialPageManager.PageDescriptionBase.ObjectType.LimitedGemIcons;
        var ids = Enumerable.Range(1, count).Select(static id => (uint)id).ToList();
        Pages.pageDescriptionDisplay.Open("Expiring soon", ed.GetLimitedDialogMessage(ids, Coins, "Close", "green", "Link=close", "OK", "orange", "Link=close"),
            TutorialPageManager.PageDescriptionBase.DisplayKind.CutomMessage);
        World.Step(30);
        var view = Pages.dataPageDescription.rootParent;
        var names = view.transform.GetAllBelow<UILabel>().Where(static label => label.text.Contains('_')).ToList();
        Assert.Equal(count, names.Count);
        float foot = view.panel.clipArea.y;
        Assert.All(names, name => Assert.True(name.transform.localPosition.y - name.height / 2f >= foot, "a name lies below the window's text"));
    }

    [Fact]
    public void ExplanationOpensOnceOnItsPageAndCanBeBrowsed()
    {
        ed.userInfo.playerData = new() { tutorial_id = 7 };
        ed.descriptionDisplayDataList = [new() { id = 5, pageData = DescriptionDisplayPageData.Create(TransitMode.Home_Home),
            textData = [new("", "One"), new("Two", "2")] }];
        ed.transitParam = new(SceneList.SceneHome, TransitMode.Home_Home);
        Assert.False(Pages.IsOpenNowDescriptionWindow()); // the server hasn't opened it
        ed.descriptionOpenDataList = [new() { description_open_id = 5, op_date = DateTime.MinValue, ed_date = DateTime.MaxValue }];
        Assert.True(Pages.IsOpenNowDescriptionWindow());
        int next = 0;
        Pages.OpenNowDescriptionWindow();
        UIManager.instance.EnqueuePOPUP_Action(() => next++);
        World.Step(30);
        var window = Pages.dataPageDescription;
        Assert.Equal(("1/2", ""), (window.pageLabel.text, window.headerLabel.text));
        Assert.Null(Finger.Click("closeBtn", World.Step));
        World.Step(20);
        Assert.Equal(("2/2", "Two", 0), (window.pageLabel.text, window.headerLabel.text, next));
        Assert.Null(Finger.Click("previousPage", World.Step));
        World.Step(20);
        Assert.Equal(("1/2", false), (window.pageLabel.text, window.previousPage.isActiveSelf));
        Assert.Null(Finger.Click("closeBtn", World.Step));
        World.Step(20);
        Assert.Null(Finger.Click("closeBtn", World.Step));
        World.Step(60);
        Assert.Equal((TransitMode.Tutorial_None, 1), (Pages.transitMode, next));
        Assert.False(Pages.IsOpenNowDescriptionWindow());
        Assert.Empty(errors);
    }

    [Fact]
    public void ExplanationReturnsUntilItsBoxIsTicked()
    {
        ed.userInfo.playerData = new() { tutorial_id = 7 };
        var description = new DescriptionDisplayData { id = 5, count = 0, textData = [new("", "Words[(EXTENSION)DescriptionHiddenCheckBox,Enough]")] };
        int closed = 0;
        foreach (bool isTicked in (bool[])[false, true])
        {
            Pages.pageDescriptionDisplay.Open(description);
            Pages.closeButtonCallBack = () => closed++;
            World.Step(30);
            if (isTicked) Assert.Null(Finger.Click("DescriptionHiddenCheckBox(Clone)", World.Step));
            Assert.Null(Finger.Click("closeBtn", World.Step));
            World.Step(60);
            Assert.Equal(isTicked ? 1 : 0, ed.userInfo.GetPlayDescriptionCount(5));
        }
        Assert.Equal(2, closed);
        Assert.Empty(errors);
    }

    /// <summary>Both windows lock the screen. The notice closes the explanation, which is still visible for a moment.</summary>
    [Fact]
    public void QuickRetryOfALostRequestOverAnExplanationUnlocksTheScreen()
    {
        ProjectManager.Create().CreateCommonManager();
        World.Step(3);
        var common = CommonManager.instance;
        Pages.pageDescriptionDisplay.Open("Title", "Words", TutorialPageManager.PageDescriptionBase.DisplayKind.Help);
        World.Step(30);
        common.OpenNetwokError(static () => { });
        World.Step(3);
        SceneManager.instance.UseBackKeyCallback(); // repeats the request
        World.Step(60);
        Assert.Equal((false, false), (common.isOpenNetworkErrorDialog, common.pageManager.dataPageCommon.systemMask.enabled));
        Assert.Empty(errors);
    }

    [Fact]
    public void ButtonsInTextsReachOnlyAllowedCallbacks()
    {
        int calls = 0;
        ed.SetAllGetRewardDialogCallback = () => calls++;
        Pages.UrlWorkFromString("callback=OpenAllGetRewardDialog", "");
        Pages.UrlWorkFromString("callback=OpenAllGetRewardDialog", ""); // the callback runs once
        Pages.UrlWorkFromString($"callback={nameof(ed.ClearAllSelectCharaData)}", "");
        Assert.Equal(1, calls);
        Assert.Single(errors);
    }

    [Fact]
    public void OnlyTheHighlightedButtonCanBeTouchedAndContinues()
    {
        ed.userInfo.playerData = new() { tutorial_id = 3 };
        ed.currentTutorialList =
        [
            new() { category = (ushort)Categorys.FocusEvent, focusPosX = 100, focusPosY = 200, focusWidth = 120, focusHeight = 80,
                isMask = true, isFocus = true, isCursor = true },
            new() { category = (ushort)Categorys.TouchEvent },
        ];
        ed.transitParam = new(SceneList.SceneHome, TransitMode.Home_Home);
        var page = new SceneObject("page") { layer = (int)GameConfig.ObjectLayer.AppMainLayer };
        page.Add<UIRoot>();
        var camera = Assets.Load<SceneObject>("common/scene_camera").Copy(page.transform);
        camera.SetLayer(page.layer);
        camera.Get<Camera>().layers = 1 << page.layer;
        var (inside, outside) = (Button("inside", new(100, 200)), Button("outside", new(-100, 200)));
        World.Step(3);
        Assert.Null(Finger.Click("outside", World.Step)); // no lesson runs yet
        TutorialManager.instance.PlayTutorialEvent(false);
        World.Step(3);
        Assert.NotNull(Finger.Click("outside", World.Step));
        Assert.Equal(0, ed.tutorialIndex);
        Assert.Null(Finger.Click("inside", World.Step));
        TutorialEventButton.OnClick(inside); // a double tap
        Assert.Equal(1, ed.tutorialIndex);
        Assert.Empty(World.FindAll<TutorialCursor>()); // the lesson waits for the next page
        Assert.Empty(errors);

        SceneObject Button(string name, Vector3 place)
        {
            var button = new SceneObject(name) { layer = page.layer };
            button.transform.parent = page.transform;
            button.transform.localPosition = place;
            button.Add<BoxCollider>().size = new(60, 60);
            button.Add<UIButton>();
            return button;
        }
    }

    [Fact]
    public void FourPiecesCoverEverythingButTheHighlightedPlace()
    {
        var pieces = TutorialCollider.Around(new(100, -50), new(60, 40))
            .Select(static piece => new Rect(piece.centre.x - piece.size.x / 2, piece.centre.y - piece.size.y / 2, piece.size.x,
                piece.size.y)).ToList();
        Assert.Equal(1334f * 1700 - 60 * 40, pieces.Sum(static piece => piece.width * piece.height), 1f);
        Assert.DoesNotContain(pieces, static piece => piece.Contains(new Vector2(100, -50)) || piece.Contains(new Vector2(129, -31)));
    }
}
