using Server;
using Speed;
using Viewer;
using static TransitMode;

namespace Tests.Games;

/// <summary>Stages that close while the player is in a mission: the rewards are still paid, and a notice says that the stage has closed.</summary>
public sealed class StageClosingTests : RoadTest
{
    private const int MondaysTrial = 5002;

    private static ExternalData store => ExternalData.instance;
    private static NetworkManager nm => NetworkManager.instance;

    /// <summary>Sets the clock to a Monday, a minute before midnight, and chooses the trial's last mission, which can be won three times a day.</summary>
    internal static void ChooseTrialAtMidnight()
    {
        var today = Clock.Now.Date;
        Clock.Ahead += today.AddDays((DayOfWeek.Monday - today.DayOfWeek + 7) % 7 + 1).AddMinutes(-1) - Clock.Now;
        Visitor.Ask(nm.Date);
        store.userInfo.SetLastAccessDay();
        var trial = store.GetStageData(MondaysTrial);
        Visitor.Ask(static heard => nm.ModStamina(99, heard));
        UIManager.instance.SetSelectStageData(0, trial, static () => { });
        UIManager.instance.SetSelectMissionData(trial.missionList[^1], null);
    }

    internal static void BeginDay()
    {
        Clock.Ahead += TimeSpan.FromMinutes(2);
        Visitor.Ask(nm.Date);
        store.userInfo.SetLastAccessDay();
    }

    /// <summary>Wins the selected mission. Returns the result's last page when its buttons are there.</summary>
    private static BattleResultPageManager.DataPageBattleResultGuestReward Win(Action meanwhile)
    {
        store.SetMissionPlayMode(ExternalData.MissionPlayMode.Solo);
        Visitor.Ask(heard => nm.StartSolo(store.missionId, [], 0, 0, 0, 0, 0, 0, 0, heard));
        meanwhile?.Invoke();
        Assert.Equal(200, Visitor.Ask(heard => nm.ResultSolo(store.userInfo.hash, [], 0, [], [], heard)));
        store.SetCharaDropResultDatas(null, false); // the recruited units have already been shown
        SceneManager.instance.Go(BattleResult_GuestReward);
        WaitFor(BattleResult_GuestReward);
        var data = SceneManager.instance.GetPageManager<BattleResultPageManager>().dataPageBattleResultGuestReward;
        StepUntil(() =>
        {
            if (data.rematchButton.isActiveAndEnabled) return true;
            Pupil.GoOn(); // a lucky drop may add a box that has to be opened
            return false;
        });
        return data;
    }

    [Fact]
    public void MissionThatCanOnlyBeWonOnceIsNotOfferedAgain()
    {
        const int Extras = 2005;
        var today = Clock.Now.Date;
        Clock.Ahead += today.AddDays((DayOfWeek.Saturday - today.DayOfWeek + 6) % 7 + 1).AddHours(12) - Clock.Now;
        Visitor.Ask(nm.Date);
        store.userInfo.SetLastAccessDay();
        UIManager.instance.SetSelectStageData(0, store.GetStageData(Extras), static () => { });
        UIManager.instance.SetSelectMissionData(store.GetStageData(Extras).missionList[0], null);
        Assert.False(Win(null).rematchButton.isEnabled);
        Assert.Empty(errors);
    }

    [Fact]
    public void NextMissionWithoutPlaysLeftIsNotOffered()
    {
        ChooseTrialAtMidnight();
        Clock.Ahead -= TimeSpan.FromHours(12);
        Visitor.Ask(nm.Date);
        var (key, limit) = nm.startUpData.m_mission_limited.First(static entry => entry.Value.mission_id == store.missionId);
        store.AddOrReplaceLimitedMissionInfo(new()
        {
            [key] = new() { mission_limited_id = limit.mission_limited_id, count = (byte)limit.limited_count, up_date = Clock.Now.Date },
        });
        UIManager.instance.SetSelectMissionData(store.GetStageData(MondaysTrial).missionList[^2], null);
        var data = Win(null);
        Assert.True(data.rematchButton.isEnabled);
        Assert.False(data.nextMissionButton.isEnabled);
        Assert.Empty(errors);
    }

    [Fact]
    public void TrialClosedDuringItsBattleIsPaidButNotOfferedAgain()
    {
        ChooseTrialAtMidnight();
        uint tokens = store.userInfo.playerData.u_status.jewel_rare;
        var data = Win(BeginDay);
        Assert.True(store.userInfo.playerData.u_status.jewel_rare > tokens);
        Assert.False(data.rematchButton.isEnabled || data.nextMissionButton.isEnabled || data.limitedTimes.isActive);
        data.okButton.OnClick();
        WaitFor(Mission_Event_Stage_Trial);

        SceneManager.instance.Go(Location_Top_mission_Solo_Setting); // or the player was already on the team page
        WaitFor(Location_Top_mission_Solo_Setting);
        uint stamina = store.userInfo.playerData.u_status.stamina;
        UIManager.instance.OnClickSelectMissionStageSolo();
        StepUntil(static () => CommonManager.instance.pageManager.transitMode == Common_ConfirmDialogWindow);
        World.Step(60);
        Assert.Contains(store.GetLanguageData("system_522"), CommonManager.instance.pageManager.dataPageConfirmDialogWindow.bodyLabel.text);
        Touch("CommonButton(Clone)");
        WaitFor(Mission_Event_Stage_Trial);
        Assert.Equal(stamina, store.userInfo.playerData.u_status.stamina);
        Assert.Empty(errors);
    }

    [Fact]
    public void ResultOfAClosedTowerLeadsHome()
    {
        Assert.True(store.SetTowerMissionData());
        store.sroadResultData = new();
        visitor.Go(BattleResult_TowerGetCharaExp);
        store.selectedTowerStageOpenData.ed_date = Clock.Now.AddMinutes(-1);
        SceneManager.instance.GetPageManager<BattleResultPageManager>().OnClickPageBattleResult_TowerGetCharaExp();
        WaitFor(Home_Home);
    }
}
