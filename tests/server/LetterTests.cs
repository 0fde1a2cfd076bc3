using Server;

namespace Tests.Servers;

/// <summary>Tests the letters that new players get in their first days.</summary>
public sealed class LetterTests : RequestTest
{
    /// <param name="error">By how many days the clock is wrong while the player signs up.</param>
    [Theory]
    [InlineData(0)]
    [InlineData(400)]
    [InlineData(-400)]
    [InlineData(-20_000)]
    public void NewPlayersGetOneLetterADayUntilTheyHaveAll(int error)
    {
        Clock.Ahead = TimeSpan.FromDays(error);
        SignUp("Hana");
        Assert.Contains(nm.startUpData.m_mission_stage_open.Values, static stage => stage.op_date <= Clock.Now);
        MustAnswer(nm.Date);
        var seen = new List<int>();
        // The player is absent on day 3, and the second visit on day 2 brings nothing.
        foreach (int day in (int[])[0, 1, 2, 2, 4, 5, 6, 7, 8, 9])
        {
            Clock.Ahead = TimeSpan.FromDays(day);
            SignIn();
            seen.AddRange(LettersToday());
            MustAnswer(nm.Date);
        }
        Assert.Equal([1, 2, 3, 4, 5, 6, 7], seen);
        MustAnswer(nm.BoxList);
        var letters = ed.userInfo.boxListData.u_box.Values.Select(static present => present.message_title)
            .Where(static note => note.StartsWith("Letter")).Distinct(); // some letters contain two things
        Assert.Equal(Enumerable.Range(1, 7).Select(static day => $"Letter for day {day}"), letters);
        Assert.Empty(errors);
    }

    [Fact]
    public void NoLettersArriveAfterTwoWeeks()
    {
        SignUp("Hana");
        MustAnswer(nm.Date);
        foreach (int day in (int[])[1, 16])
        {
            Clock.Ahead = TimeSpan.FromDays(day);
            StartAgain();
            MustAnswer(nm.Date);
        }
        Assert.Empty(LettersToday());
    }

    /// <summary>Returns today's letters. Gifts for festivals have no present_id.</summary>
    private static IEnumerable<int> LettersToday() =>
        (ed.getLoginBonusPresentInfoDataList ?? []).Where(static gift => gift.present_id != 0).Select(static letter => (int)letter.login_count);

    [Fact]
    public void ReturningPlayersAreWelcomedBackOnce()
    {
        SignUp("Hana");
        MustAnswer(nm.Date);
        uint presents = nm.box_count;
        Clock.Ahead = TimeSpan.FromDays(20);
        StartAgain();
        MustAnswer(nm.Date);
        var welcome = ed.getLoginBonusComebackInfoData;
        Assert.Equal([(2u, 3u), (6u, 3000u)], welcome.event_info.Values.Select(static line => (line.type, line.num)));
        Assert.EndsWith("comeback_banner.png", welcome.img_url);
        Assert.Equal(0, welcome.login_count); // no gift for a second day is announced
        Assert.True(nm.box_count >= presents + 2);
        MustAnswer(nm.Player);
        Assert.True(ed.isComebackUser); // the home page shows a banner for returning players
        Clock.Ahead = TimeSpan.FromDays(27);
        StartAgain();
        MustAnswer(nm.Player);
        Assert.False(ed.isComebackUser);
        MustAnswer(nm.Date);
        Assert.Null(ed.getLoginBonusComebackInfoData is { event_info.Count: > 0 } again ? again : null);
    }
}
