using Server;
using Viewer;
using static GameConfig;
using static TutorialDataAsset;

namespace Tests.Games;

/// <summary>A new player follows the tutorial from the first visit of the home screen to the end.</summary>
public sealed class LessonWalkTests() : WalkingTest(hasLessons: true)
{
    private static ExternalData ed => ExternalData.instance;
    private static TutorialData Now => sm.getNowPlayTutorialData;

    private readonly List<string> misplaced = [];
    private readonly HashSet<string> tried = [];

    /// <summary>Whether the tutorial waits for the player's next step.</summary>
    private static bool IsAsked => TutorialManager.isInstance && Now is { category: not (ushort)Categorys.StartEvent }
        && !TutorialManager.instance.tpm.touchMaskCollider.enabled && !sm.isTransiting && !sm.isConnectOpen && !IsLostShown;

    /// <summary>Also runs with the first answer to each request lost, in which case the player retries.</summary>
    [Theory]
    [InlineData(BreakingRoad.Loss.None)]
    [InlineData(BreakingRoad.Loss.Answer)]
    public void EveryLessonLeadsToTheNext(BreakingRoad.Loss loss)
    {
        (road.losesFirst, isPatient) = (loss, true);
        Begin();
        Learn();
        Assert.True(misplaced.Count == 0, string.Join("\n", misplaced));
        if (loss != BreakingRoad.Loss.None)
        {
            WaitFor(CommonManager.instance.IsOpenNotificationConfirmDialog, "the notice of a lost connection");
            World.Step(60);
            Touch("rootPageConfirmDialogWindow/CommonButton(Clone)");
        }
        AgreeToDownload(Touch); // some pictures are only downloaded now
        WaitFor(SceneList.SceneDownLoader, TransitMode.DownLoader_LoginBonus);
        World.Step(300); // the login bonus of the first day is stamped
        Touch("loginBonusOKButton");
        WaitFor(SceneList.SceneHome, TransitMode.Home_Home); // and no window is open
        World.Step(120);
        Assert.False(WebviewPageManager.instance.isOpenWebviewActivePage);
        Assert.False(ed.isNowTutorialPlay || TutorialManager.instance.isTutorialPlay);
        Assert.Empty(errors);
    }

    [Fact]
    public void TutorialContinuesIfTheGameIsClosedAfterALostAnswer()
    {
        Begin();
        road.losesFirst = BreakingRoad.Loss.Answer;
        Learn();
        Assert.Empty(errors);
    }

    private void Begin()
    {
        Clock.Ahead = TimeSpan.FromDays((DayOfWeek.Wednesday - Clock.Now.DayOfWeek + 7) % 7); // a weekday without mission bonuses
        TakeAName(Touch);
        WaitFor(static () => GameManager.instance != null && BattleTutorialManager.instance.isTutorialUpdate, "the first battle");
        sm.GetPageManager<BattlePageManager>().ClearBattleExit();
        AgreeToDownload(Touch);
        WaitFor(SceneList.SceneHome, TransitMode.Home_Home);
    }

    /// <summary>Completes all lessons, and checks that nothing is paid or given twice.</summary>
    private void Learn()
    {
        for (int stage = 0; stage < (int)TutorialProgress.Gasha; stage++)
        {
            Assert.Equal(stage, ed.getPlayerTutorialProgress);
            road.Forget();
            while (ed.getPlayerTutorialProgress == stage)
                if (isLeft) ComeHomeAgain();
                else Obey();
        }
        var own = ed.userInfo.playerData;
        Assert.Equal((8950u, 10u, 18u, 4, 7u),
            (own.u_status.coin, own.u_status.stone_free, own.u_status.player_exp, own.u_chara.Count, own.u_chara_material.Values.Single().num));
    }

    /// <summary>Whether a connection is lost and the player closes the game instead of retrying.</summary>
    private bool isLeft => IsLostShown && !isPatient;

    private void ComeHomeAgain()
    {
        var loss = road.losesFirst;
        road.losesFirst = BreakingRoad.Loss.None;
        ComeBack();
        WaitFor(static () => SceneManager.IsExsistNowScene(SceneList.SceneDownLoader), "the download");
        if (!ed.isFinishedTutorial) WaitFor(SceneList.SceneHome, TransitMode.Home_Home);
        road.losesFirst = loss;
    }

    private void Obey()
    {
        int stage = ed.getPlayerTutorialProgress, place = ed.tutorialIndex;
        string what = $"lesson {stage}, step {place}: {(Categorys)(Now?.category ?? 0)} {Now?.navigateMemo}";
        WaitFor(() => IsAsked || IsDone() || Now?.category == (ushort)Categorys.Wait, what);
        if (IsDone()) return;
        World.Step(60);
        if ((TransitMode)sm.nowScene.to == TransitMode.Home_Home
            && SystemTextManager.instance.stpm.transitMode == TransitMode.SystemText_Header)
                misplaced.Add($"{what}: home still has the last page's heading");
        switch ((Categorys)Now.category)
        {
            case Categorys.TouchEvent:
                if (Now.navigateLangId == "lesson_farewell")
                    Assert.Equal([1f], sm.GetPageManager<GashaResultPageManager>().dropView.GetDrops()
                        .Select(static card => card.face.alpha)); // the new unit is still shown
                Assert.Null(Finger.Click("375,600", World.Step));
                break;
            case Categorys.FocusEvent: Press(Now, what); break;
            case Categorys.Wait: WaitFor(() => Act() || IsDone(), what); return;
        }
        WaitFor(IsDone, $"the step after {what}");

        bool IsDone() => ed.getPlayerTutorialProgress != stage || ed.tutorialIndex != place || isLeft;
    }

    /// <summary>Touches the target of the step, which must match the highlighted area.</summary>
    private void Press(TutorialData step, string what)
    {
        string[] name = step.navigateMemo.Split(':');
        var found = World.FindAll<BoxCollider>().FindAll(collider => collider.sceneObject.name.EndsWith(name[0]) && Finger.IsInFront(collider));
        var target = found.ElementAtOrDefault(found.Count > 1 && name.Length > 1 ? int.Parse(name[1]) - 1 : 0); // only the highlighted area can be touched
        if (target == null)
        {
            misplaced.Add($"{what} isn't there; these are: {string.Join(", ", World.FindAll<BoxCollider>().Where(Finger.IsInFront).Select(static collider => FormattableString.Invariant($"{collider.sceneObject.name} {PlaceOf(collider).place}")))}");
            Assert.Fail(string.Join("\n", misplaced));
        }
        var (place, size) = PlaceOf(target);
        if ((place - new Vector2(step.focusPosX, step.focusPosY)).length > 12 || Math.Abs(size.x - step.focusWidth) > 24
            || Math.Abs(size.y - step.focusHeight) > 24)
            misplaced.Add(FormattableString.Invariant($"{what} at={place.x:0},{place.y:0} size={size.x:0},{size.y:0}"));
        if (target.sceneObject.GetAbove<HomeListItem>() != null) Stray(place);
        Click(place);
    }

    /// <summary>Turns home's mode list inside the highlighted area. Touching another mode must do nothing, and the list must turn back.</summary>
    private static void Stray(Vector2 place)
    {
        int step = ed.tutorialIndex;
        var reel = sm.GetPageManager<HomeManager>().dataPageHome.rollListAdviser;
        reel.ImageMove(1);
        StepUntil(() => reel.target == 1);
        Click(place);
        World.Step(150);
        Assert.Equal((step, 0), (ed.tutorialIndex, reel.target));
    }

    private static void Click(Vector2 place) => Finger.Click(FormattableString.Invariant($"{place.x + 375},{667 - place.y}"), World.Step);

    private static (Vector2 place, Vector2 size) PlaceOf(BoxCollider collider)
    {
        var camera = Camera.Seeing(collider.sceneObject.layer);
        Vector2 At(float x, float y) =>
            (Vector2)camera.ToScreen(collider.transform.ToWorld(collider.center
                + new Vector3(x * collider.size.x / 2, y * collider.size.y / 2))) - new Vector2(375, 667);
        var (low, high) = (At(-1, -1), At(1, 1));
        return ((low + high) * 0.5f, high - low);
    }

    /// <summary>Continues the battle and its result pages. Before that, touches everything else that can be touched.</summary>
    private bool Act()
    {
        bool isShow = SceneManager.IsExsistNowScene(SceneList.SceneBattle) || SceneManager.IsExsistNowScene(SceneList.SceneGashaView);
        if (IsLostShown) return false;
        if (!isShow && World.FindAll<BoxCollider>().Find(IsUntried) is { } other)
        {
            Click(PlaceOf(other).place);
            World.Step(20);
        }
        else Pupil.GoOn();
        return false;

        bool IsUntried(BoxCollider collider)
        {
            string name = $"{sm.nowScene.to} {collider.sceneObject.path}";
            return !Pupil.OnwardNames.Contains(collider.sceneObject.name) && Finger.IsInFront(collider)
                && (tried.Add(name) || tried.Add($"{name} again")); // a second touch restores what the first one may have hidden
        }
    }
}
