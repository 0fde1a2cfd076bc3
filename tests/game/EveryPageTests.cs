using Viewer;
using static TransitMode;

namespace Tests.Games;

/// <summary>A player who has begun looks at everything that stands, touches whatever can be touched, and goes back with the back key.</summary>
public sealed class EveryPageTests : VisitorTest
{
    /// <summary>Notices that lead on, as from all teams of the league, rooms without a hall, and the arena, which nobody leaves.</summary>
    private static bool IsException(TransitMode page) =>
        page is OtherMenu_RenameConfirm or Friend_MultiTop or Friend_MultiTop_mode or Battle_Main || $"{page}".StartsWith("League_TeamDetail");

    private readonly HashSet<string> touched = [];
    private readonly HashSet<TransitMode> seen = [];
    private readonly List<string> troubles = [];

    private static SceneManager sm => SceneManager.instance;
    private static CommonPageManager windows => CommonManager.instance.pageManager;

    /// <summary>What lies over each other, from the top down.</summary>
    private readonly record struct Sight(TransitMode web, TransitMode told, TransitMode window, TransitMode page)
    {
        public static Sight now => new(
            WebviewPageManager.instance.isOpenTransitWebview ? WebviewPageManager.instance.transitMode : 0,
            TutorialManager.instance.tpm.transitMode is var told and (Tutorial_DescriptionDisplay or Tutorial_BeginnerAchievement) ? told : 0,
            windows.transitMode > Common_Connecting ? windows.transitMode : 0, sm.GetNowSceneCache().transitMode);

        public bool isPage => this == new Sight(0, 0, 0, page);

        /// <summary>What lies deeper than the top of another sight.</summary>
        public Sight Below(Sight other) => other.web != 0 ? this with { web = 0 } : new(0, 0, other.told != 0 ? window : 0, page);
    }

    [Fact]
    public void EveryPageOpensWithoutAWordInTheLogAndTheBackKeyClosesOnlyWhatLiesOnTop()
    {
        ExternalData.instance.userInfo.isStoryPlay = false; // they are left by their own button
        foreach (var (scene, first) in Visitor.Places)
        {
            if (scene == SceneList.SceneLeague) Visitor.HoldMatches();
            visitor.Go(first);
            foreach (var page in Visitor.PagesOf(sm.GetNowSceneCache()).ToList())
                while (LeadsAway(page)) { }
        }
        visitor.Go(Title_Title); // has no bars, which belong to every window
        foreach (var window in Enum.GetValues<TransitMode>().Where(IsLeftOut))
        {
            windows.TransitPage(window);
            Rest();
            Press();
            var after = Sight.now;
            if (after.window == window || after.window == Common_DialogWindow || after.page != Title_Title) // which asks whether he wants to leave
                troubles.Add($"{window} became {after}");
            CommonManager.instance.CloseDialog();
        }
        Assert.True(troubles.Count == 0, string.Join("\n", troubles));
    }

    /// <summary>No touch has led to the window. Two of them can't open without what they show.</summary>
    private bool IsLeftOut(TransitMode window) => window is > Common_NetworkError and < Transit_Page and not (Common_LeagueMatching or Common_SpecialLoginBonusWindow)
        && windows.pages.IsKnown(window) && !seen.Contains(window);

    /// <summary>Touches what he hasn't touched elsewhere, and goes back when nothing new is left. True if he got lost before he had touched all.</summary>
    private bool LeadsAway(TransitMode page)
    {
        ExternalData.instance.SetCurrentLeagueTeamNo(1); // he may have turned to one without anybody, with whom no page beyond can be reached
        errors.Clear(); // of what nobody can touch who came by himself
        visitor.Go(page);
        troubles.AddRange(errors.Select(error => $"{page}: {error}"));
        if (SceneManager.IsExsistNowScene(SceneList.SceneDebugAPI)) return false; // touches there change the player
        CommonManager.instance.ConnectClose(); // others are waited for in vain
        var (own, free, most, isNew) = (Sight.now.page, Transit_NONE, 0, false);
        while (true)
        {
            var (now, touchable) = (Sight.now, FindTouchable());
            seen.Add(now.window);
            if (now.isPage && now.page != free) (free, most) = (now.page, 0);
            if (now.isPage) most = Math.Max(most, touchable.Count);
            if (touchable.Keys.FirstOrDefault(touched.Add) is { } next)
            {
                isNew = true;
                Touches.Press(0, touchable[next]);
                World.Step(2);
                Touches.Release(0, touchable[next]);
                Rest();
                continue;
            }
            Press();
            var after = Sight.now;
            bool isStuck = after == now && FindTouchable().Keys.ToHashSet().SetEquals(touchable.Keys),
                isCovered = !now.isPage || touchable.Count * 2 < most, // by a window, or by something of the page's own
                hasMoved = isCovered && now.page == free && after.Below(now) != now.Below(now);
            if ((isStuck && !Refuses(now) || hasMoved) && !IsException(now.page)) troubles.Add($"{now} became {after}");
            if (isStuck || !isCovered) return isNew && now.page != own;
        }
    }

    private static bool Refuses(Sight sight) =>
        sight.isPage && (PageBook.Of(sight.page).refusesBackKey || PageBook.Of(sight.page).scene.refusesBackKey);

    private static void Press()
    {
        foreach (var field in World.FindAll<UIInput>()) field.isSelected = false; // it would be left first
        Keys.Press(Key.Back);
        World.Step();
        Keys.Release(Key.Back);
        Rest();
    }

    private static void Rest()
    {
        World.Step(25);
        for (int i = 0; i < MostFrames && (sm.isTransiting || sm.isConnectOpen || sm.isTransitMaskCollider); i++) World.Step();
        World.Step(15);
    }

    private static Dictionary<string, Vector2> FindTouchable()
    {
        var found = new Dictionary<string, Vector2>();
        foreach (var collider in World.FindAll<BoxCollider>())
        {
            if (Camera.Seeing(collider.sceneObject.layer) is not { } camera) continue;
            var place = camera.ToScreen(collider.transform.ToWorld(collider.center));
            if (TouchTarget.At(place, out _) == collider.sceneObject) found.TryAdd(collider.sceneObject.path, place);
        }
        return found;
    }
}
