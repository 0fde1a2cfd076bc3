using Net;
using Viewer;
using static SelectGashaData;
using static TransitMode;

namespace Tests.Games;

/// <summary>Sealed letters, from their banners to the scouts that they bring, with a server that draws them.</summary>
public sealed class LetterRoadTests : RoadTest
{
    private static ExternalData store => ExternalData.instance;

    [Fact]
    public void DailyFreeLetterCanBeOpenedOnce()
    {
        visitor.Go(Gasha_Top);
        int units = store.userInfo.playerData.u_chara.Count;
        Touch("draw_button(Clone)"); // the page opens at the free letter
        WaitForQuestion(Gasha_RareGashaConfirm);
        Touch("start");
        WaitFor(GashaView_Top);
        var show = SceneManager.instance.GetPageManager<GashaViewPageManager>().gashaUXManager;
        Pull(show, 400); // not far enough, and it springs back
        World.Step(300);
        Assert.False(show.isEnd);
        Pull(show, 200);
        StepUntil(() => (TransitMode)store.transitParamTo == GashaResult_Result);
        WaitFor(GashaResult_Result);
        Assert.Single(store.dropResultDataList);
        Assert.Equal((units + 1, false), (store.userInfo.playerData.u_chara.Count + store.userInfo.playerData.u_chara_material.Count,
            GashaOffer.FindOpen().Exists(static offer => offer.gashaRareType == GashaType.DailyFree)));

        var table = SceneManager.instance.GetPageManager<GashaResultPageManager>().dropView;
        var bars = CommonManager.instance.CommonLayer;
        int frame = 0, crossed = 0; // the introduction of a scout covers the whole screen
        StepUntil(() =>
        {
            var middle = new Vector2(375, 600);
            if (++frame % 20 == 5) Touches.Press(0, middle);
            else if (frame % 20 == 10) Touches.Release(0, middle);
            if (bars.isActive && table.introduction.sceneObject.isActive) crossed++;
            return (TransitMode)store.transitParamTo == Gasha_Top; // from the scout's details, not from the table
        });
        Assert.True(crossed <= 1 && bars.isActive, $"the bars covered the scout for {crossed} frames"); // they return with the scout's details
        Assert.Empty(errors);
    }

    /// <summary>On some days, a window first says that a bonus ends.</summary>
    private static void WaitForQuestion(TransitMode page)
    {
        WaitFor(page);
        if (TutorialManager.instance.IsOpenDescriptionPage()) Touch("closeBtn");
    }

    private static void Pull(GashaUXManager show, float to)
    {
        StepUntil(() => show.isWaiting);
        Touches.Press(0, new Vector2(375, 500));
        World.Step(5);
        Touches.Move(0, new Vector2(375, to));
        World.Step(5);
        Touches.Release(0, new Vector2(375, to));
    }

    [Fact]
    public void AnimationShowsAsManyLettersAsWereOpened()
    {
        for (int opened = 2; opened <= 10; opened++)
        {
            store.SetCharaDropResultDatas(new(store.teamUnits.Values.Take(opened).Select(static (unit, i) =>
                KeyValuePair.Create($"{i}", new EventInfoData(0, 1, 1, new CharaData(unit.id))))), isGasha: true);
            visitor.Go(GashaView_Top);
            var show = SceneManager.instance.GetPageManager<GashaViewPageManager>().gashaUXManager;
            Pull(show, 200);
            HashSet<(string name, bool hasPicture)> seen = [];
            StepUntil(() =>
            {
                foreach (var part in show.GetAllBelow<SSPart>())
                    if (part.subMaterial is { } material) seen.Add((part.name, material.mainTexture != null));
                return show.isEnd;
            });
            Assert.DoesNotContain(seen, static part => !part.hasPicture);
            Assert.Equal((opened, opened, opened), (Count("letter"), Count("seal"), Count("ring")));

            int Count(string name) => seen.Count(part => part.name.StartsWith(name));
        }
        Assert.Empty(errors);
    }

    /// <summary>The banners above and the list below always show the same letter.</summary>
    [Fact]
    public void TapsAndArrowsChooseTheLetterInBothLists()
    {
        visitor.Go(Gasha_Top);
        World.Step(60);
        var page = SceneManager.instance.GetPageManager<GashaPageManager>();
        var (row, list) = (page.dataPageGashaTop.bannerRollListAdviser, page.drawList);
        int last = GashaOffer.FindOpen().Count - 1;
        Touch($"small_banner(Clone):{last + 1}"); // the left neighbour
        Assert.Equal((last, last), (list.target, row.target));
        Touch("topArrowButton");
        Assert.Equal((last - 1, last - 1), (list.target, row.target));
        Touch("BannerRightButton");
        Assert.Equal((last, last), (list.target, row.target));
        Assert.Empty(errors);
    }

    [Fact]
    public void EachTapOnAnArrowCountsEvenDuringAnAnimation()
    {
        visitor.Go(Gasha_Top);
        var page = SceneManager.instance.GetPageManager<GashaPageManager>();
        var row = page.GetAllBelow<GashaListItem>().Find(static row => row.rollListAdviser.max > 3);
        page.drawList.SetCenterChild(row.gasha_no);
        World.Step(120);
        Tap(row.OnClickRightArrow);
        Assert.Equal(3, row.rollListAdviser.target);
        Tap(page.OnClickTopArrowButton);
        Assert.Equal(row.gasha_no - 3, page.drawList.target);
        Tap(page.dataPageGashaTop.bannerRollListAdviser.OnBannerRightButton);
        Assert.Equal(row.gasha_no, page.drawList.target);
        Assert.Empty(errors);

        static void Tap(Action arrow)
        {
            for (int tap = 0; tap < 3; tap++)
            {
                arrow();
                World.Step(8);
            }
            World.Step(90);
        }
    }

    /// <summary>A drag by half a picture is enough, however slow it is, and it may begin on an arrow.</summary>
    [Theory]
    [InlineData("leftArrow")]
    [InlineData("rightArrow")]
    public void PicturesOfALetterCanBeDragged(string arrow)
    {
        visitor.Go(Gasha_Top);
        var page = SceneManager.instance.GetPageManager<GashaPageManager>();
        var row = page.GetAllBelow<GashaListItem>().Find(static row => row.rollListAdviser.max > 2);
        page.drawList.SetCenterChild(row.gasha_no);
        World.Step(120);
        var start = Finger.PointOf(row.sceneObject.FindBelow(arrow).Get<BoxCollider>());
        int way = arrow == "leftArrow" ? 1 : -1;
        Touches.Press(0, start);
        foreach (int pulled in (int[])[40, 200, 440])
        {
            World.Step(5);
            Touches.Move(0, start + new Vector2(way * pulled, 0));
        }
        World.Step(30);
        Touches.Release(0, start + new Vector2(way * 440, 0));
        World.Step(90);
        Assert.Equal((way < 0 ? 1 : row.rollListAdviser.max - 1, row.gasha_no), (row.rollListAdviser.target, page.drawList.target));
        Assert.Empty(errors);
    }

    [Fact]
    public void FreeLetterCostsNothingAndOffersNoPaidOne()
    {
        visitor.Go(Gasha_Top);
        Assert.True(CommonManager.instance.pageManager.dataPageCommon.footer.freeLetter.isActive); // the footer marks it
        SceneManager.instance.GetPageManager<GashaPageManager>().GetAllBelow<GashaListItem>()
            .First(static row => row.offer?.rare is { first_free_count: > 0 }).GetAllBelow<GashaButton>().Single().OnClickSelectGasha();
        WaitFor(Gasha_EventGashaConfirm);
        Assert.Equal(("0", true), (SceneManager.instance.GetPageManager<GashaPageManager>().dataGashaConfirm.useJewelNum.text,
            SceneManager.instance.GetPageManager<GashaPageManager>().dataGashaConfirm.gashaOK.isActive));
        store.deletefirstFreeGashaCount(store.selectGashaData.gasha_id); // as if it had been opened
        UIManager.instance.ExitGashaEvent();
        WaitFor(Gasha_Top);
        Assert.Empty(errors);
    }

    /// <summary>Jewels can be used instead of tickets.</summary>
    [Fact]
    public void TicketOpensOneLetterAndOffersTheNext()
    {
        bool isGiven = false;
        ExternalData.nm.ModGashaTicket(1, 2, _ => isGiven = true);
        StepUntil(() => isGiven);
        visitor.Go(Gasha_Top);
        World.Step(40);
        Ways(GashaType.Ticket)[0].OnClickSelectGasha();
        for (int i = 0; i < 2; i++)
        {
            WaitForQuestion(Gasha_TicketGashaConfirm);
            Touch("start");
            WaitFor(GashaView_Top);
            Assert.Single(store.dropResultDataList);
            UIManager.instance.ExitGashaEvent();
            if (i > 0) break;
            StepUntil(static () => SceneManager.instance.GetNowSceneCache() is GashaPageManager { transitMode: Gasha_TicketGashaConfirm });
            Assert.False(SceneManager.instance.GetPageManager<GashaPageManager>().dataGashaConfirm.start.isEnabled); // so that quick taps use no ticket
        }
        WaitFor(Gasha_Top); // no ticket is left
        Ways(GashaType.Ticket)[1].OnClickSelectGasha();
        WaitForQuestion(Gasha_RareGashaConfirm);
        Touch("cancel");
        WaitFor(Gasha_Top);
        Assert.Empty(errors);
    }

    private static List<GashaButton> Ways(GashaType kind) => [.. SceneManager.instance.GetPageManager<GashaPageManager>().GetAllBelow<GashaListItem>()
        .First(row => row.offer.gashaRareType == kind && row.offer.id == 1).GetAllBelow<GashaButton>()];

    [Fact]
    public void LetterCannotBeOpenedWithoutEnoughJewels()
    {
        visitor.Go(Gasha_Top);
        Ways(GashaType.Rare)[1].OnClickSelectGasha(); // ten for 50 jewels
        WaitForQuestion(Gasha_RareGashaConfirm);
        var page = SceneManager.instance.GetPageManager<GashaPageManager>();
        Assert.Equal((false, true), (page.dataGashaConfirm.gashaOK.isActive, page.dataGashaConfirm.gashaNG.isActive));
        Assert.Equal(("50", $"{store.getPlayerJewel}"), (page.dataGashaConfirm.useJewelNum.text, page.dataGashaConfirm.totalJewelNum.text));
        Touch("cancel");
        WaitFor(Gasha_Top);
        Assert.Empty(errors);
    }

    /// <summary>Also if the player has left the question about another letter without going back to the list.</summary>
    [Fact]
    public void ReminderOfTheFreeLetterLeadsToIt()
    {
        visitor.Go(Gasha_Top);
        Ways(GashaType.Ticket)[1].OnClickSelectGasha();
        WaitForQuestion(Gasha_RareGashaConfirm);
        Touch("0_home");
        WaitFor(Home_Home);
        WebviewPageManager.instance.CloseWebview();
        World.Step(60);
        TutorialManager.instance.tpm.AllClose();
        World.Step(60);
        string[] link = store.GetLanguageData("letters_reminder_text").Split("Link=app?");
        UIManager.instance.LoadSceneFromString(link[1].Split('>')[0]);
        WaitFor(Gasha_Top);
        Assert.NotNull(GashaOffer.FindOpen()[SceneManager.instance.GetPageManager<GashaPageManager>().drawList.target].free);
        Assert.Empty(errors);
    }

    /// <summary>The player has opened the free letter in another window. This one still offers it.</summary>
    [Fact]
    public void LetterThatIsNoLongerFreeTakesNoJewelsUnasked()
    {
        visitor.Go(Gasha_Top);
        var row = SceneManager.instance.GetPageManager<GashaPageManager>().GetAllBelow<GashaListItem>()
            .First(static row => row.offer?.rare is { first_free_count: > 0 });
        MustAnswer(heard => ExternalData.nm.EventGasha(row.offer.id, 1, 0, heard));
        uint jewels = store.getPlayerJewel;
        row.GetAllBelow<GashaButton>().Single().OnClickSelectGasha();
        WaitForQuestion(Gasha_EventGashaConfirm);
        Assert.Equal("0", SceneManager.instance.GetPageManager<GashaPageManager>().dataGashaConfirm.useJewelNum.text);
        Touch("start");
        StepUntil(static () => CommonManager.instance.pageManager.transitMode == Common_ConfirmDialogWindow || (TransitMode)store.transitParamTo == GashaView_Top);
        Assert.Equal((jewels, Common_ConfirmDialogWindow), (store.getPlayerJewel, CommonManager.instance.pageManager.transitMode));
        Assert.Empty(errors);
    }
}
