using Viewer;
using static TransitMode;

namespace Tests.Games;

/// <summary>Opens every page as an existing player, touches everything that can be touched, and returns with the back key.</summary>
public sealed class EveryPageTests : VisitorTest
{
    /// <summary>
    /// Pages whose back key isn't checked: notices that open another page (as in the league's team details), room pages, since there is no room server, and
    /// battles in the arena, which can't be left.
    /// </summary>
    private static bool IsException(TransitMode page) =>
        page is OtherMenu_RenameConfirm or Friend_MultiTop or Friend_MultiTop_mode or Battle_Main || $"{page}".StartsWith("League_TeamDetail");

    private readonly HashSet<string> touched = [];
    private readonly HashSet<TransitMode> seen = [];
    private readonly List<string> troubles = [];

    private static SceneManager sm => SceneManager.instance;
    private static CommonPageManager windows => CommonManager.instance.pageManager;

    /// <summary>The pages and windows that are open over each other, from top to bottom.</summary>
    private readonly record struct Sight(TransitMode web, TransitMode told, TransitMode window, TransitMode page)
    {
        public static Sight now => new(
            WebviewPageManager.instance.isOpenTransitWebview ? WebviewPageManager.instance.transitMode : 0,
            TutorialManager.instance.tpm.transitMode is var told and (Tutorial_DescriptionDisplay or Tutorial_BeginnerAchievement) ? told : 0,
            windows.transitMode > Common_Connecting ? windows.transitMode : 0, sm.GetNowSceneCache().transitMode);

        public bool isPage => this == new Sight(0, 0, 0, page);

        /// <summary>The layers below the top one of `other`.</summary>
        public Sight Below(Sight other) => other.web != 0 ? this with { web = 0 } : new(0, 0, other.told != 0 ? window : 0, page);
    }

    [Fact]
    public void EveryPageOpensWithoutErrorsAndBackClosesOnlyTheTopLayer()
    {
        ExternalData.instance.userInfo.isStoryPlay = false; // stories are left by their own button
        FillLists();
        foreach (var (scene, first) in Visitor.Places)
        {
            if (scene == SceneList.SceneLeague) Visitor.HoldMatches();
            visitor.Go(first);
            foreach (var page in Visitor.PagesOf(sm.GetNowSceneCache()).ToList())
                while (LeadsAway(page)) { }
        }
        visitor.Go(Title_Title); // a page without the common bars
        foreach (var window in Enum.GetValues<TransitMode>().Where(IsLeftOut))
        {
            windows.TransitPage(window);
            Rest();
            Press();
            var after = Sight.now;
            if (after.window == window || after.window == Common_DialogWindow || after.page != Title_Title) // the question whether to leave
                troubles.Add($"{window} became {after}");
            CommonManager.instance.CloseDialog();
        }
        Assert.True(troubles.Count == 0, string.Join("\n", troubles));
    }

    /// <summary>Gives the player a friend and selects a letter, because empty lists lead back, and a letter's page needs one.</summary>
    private static void FillLists()
    {
        var (nm, ed) = (NetworkManager.instance, ExternalData.instance);
        Visitor.Ask(nm.AddFriendRequest);
        Visitor.Ask(nm.AcceptList);
        Visitor.Ask(heard => nm.Accept(nm.acceptListData.accept_list.Values.First().player_id, heard));
        Visitor.Ask(nm.MailList);
        ed.SetSelectMailData(nm.mailListData.u_mail.Values.First());
    }

    /// <summary>Whether no touch has opened the window so far. Two windows are left out, since they can't open without their data.</summary>
    private bool IsLeftOut(TransitMode window) => window is > Common_NetworkError and < Transit_Page and not (Common_LeagueMatching or Common_SpecialLoginBonusWindow)
        && windows.pages.IsKnown(window) && !seen.Contains(window);

    /// <summary>
    /// Touches everything that wasn't touched on another page, then goes back. Returns true if that ended on another page, so that this one must be opened
    /// again.
    /// </summary>
    private bool LeadsAway(TransitMode page)
    {
        ExternalData.instance.SetCurrentLeagueTeamNo(1); // the selected team may be empty, which blocks the pages behind it
        errors.Clear(); // the touches before may cause errors that a player can't, since the test opened the page directly
        visitor.Go(page);
        troubles.AddRange(errors.Select(error => $"{page}: {error}"));
        if (SceneManager.IsExsistNowScene(SceneList.SceneDebugAPI)) return false; // touches there change the player's data
        CommonManager.instance.ConnectClose(); // no other players will come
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
                isCovered = !now.isPage || touchable.Count * 2 < most, // by a window, or by an element of the page itself
                hasMoved = isCovered && now.page == free && after.Below(now) != now.Below(now);
            if ((isStuck && !Refuses(now) || hasMoved) && !IsException(now.page)) troubles.Add($"{now} became {after}");
            if (isStuck || !isCovered) return isNew && now.page != own;
        }
    }

    private static bool Refuses(Sight sight) =>
        sight.isPage && (PageBook.Of(sight.page).refusesBackKey || PageBook.Of(sight.page).scene.refusesBackKey);

    private static void Press()
    {
        foreach (var field in World.FindAll<UIInput>()) field.isSelected = false; // otherwise the back key would only leave the text field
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
