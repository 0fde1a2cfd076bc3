using Viewer;
using static TransitMode;

namespace Tests.Games;

/// <summary>The tower for a new player, from home to its first floor.</summary>
public sealed class TowerRoadTests : RoadTest
{
    private static ExternalData store => ExternalData.instance;

    /// <summary>The explanation of towers has been read.</summary>
    public TowerRoadTests() => store.userInfo.playDescriptionNo.Add(2);

    private static string Members(uint team) =>
        string.Join(' ', store.GetTowerTeamCharaDatas(team).Select(static chara => chara == null ? "-" : $"{chara.chara_id}"));

    [Fact]
    public void NewPlayerFillsATeamAndEntersTheTower()
    {
        visitor.Go(Home_Home);
        UIManager.instance.OnClickTower();
        WaitFor(Tower_Top);
        Touch("fieldsButton");
        Touch("field_row(Clone)"); // it already shows its effect, so no popup opens
        Touch("CommonButton(Clone)");
        Touch("confirmButton");
        WaitFor(Tower_FirstTimeWarning);
        Touch("CommonButton(Clone)");
        WaitFor(Tower_BrigadeTeamTop);
        Assert.False(store.userInfo.isTowerFirstTime);

        Touch("autoBrigadeTeamButton");
        WaitFor(Tower_AutoBrigadeConfirm);
        Touch("CommonButton(Clone):2");
        WaitFor(Tower_BrigadeTeamTop);
        string filled = Members(1);
        Assert.Equal([false, true, false, true, false, true], filled.Split(' ').Select(static member => member == "-")); // the places in front are filled first
        var (own, saved) = (store.userInfo.towerTeams[0], UserInfo.Load(store.userInfo.saveSlot).towerTeams[0]); // in case the player closes the game here
        Assert.Equal((own.member1CharaNo, own.member3CharaNo), (saved.member1CharaNo, saved.member3CharaNo));
        Touch("autoBrigadeTeamButton"); // no unit is left, and a notice says so
        Touch("CommonButton(Clone)");
        Assert.Equal((Tower_BrigadeTeamTop, filled), ((TransitMode)store.transitParamTo, Members(1)));

        SceneManager.instance.Go(Tower_BrigadeTeamExit);
        WaitFor(Tower_Top);
        Touch("confirmButton");
        WaitFor(Tower_ConfirmTeam);
        uint stamina = store.userInfo.playerData.u_status.stamina;
        SceneManager.instance.GetPageManager<TowerPageManager>().OnClickTowerConfirmTeam_StartBattleButton();
        StepUntil(static () => GameManager.instance != null && GameManager.instance.GetPhase() == GameManager.Phase.ChangeWait);
        Assert.Equal(stamina - 10, store.userInfo.playerData.u_status.stamina);
        Assert.Equal("", string.Join("\n", errors));
    }

    /// <summary>The player may close the game before the team page has opened again.</summary>
    [Fact]
    public void TeamIsSavedAtEachChange()
    {
        store.userInfo.isTowerFirstTime = false;
        store.SetTowerMissionData();
        visitor.Go(Tower_BrigadeTeamTop);
        Touch("cell1/unitIconAnchor/1");
        WaitFor(Unit_TowerSelectOne);
        var chosen = World.FindAll<UnitIconBase>().First(static icon => icon.charaNo != 0 && Finger.IsInFront(icon.Get<BoxCollider>()));
        chosen.OnClick();
        World.Step(2);
        Assert.Equal(store.userInfo.towerTeams[0].member1CharaNo, UserInfo.Load(store.userInfo.saveSlot).towerTeams[0].member1CharaNo);
        Assert.NotEqual(0ul, store.userInfo.towerTeams[0].member1CharaNo);

        visitor.Go(Tower_ChangeTeamPosition);
        var places = SceneManager.instance.GetPageManager<TowerPageManager>().dataPageTowerBrigadeTeam.rollListAdviser.centerRow.itemUnits;
        Pull(PointOf(0), PointOf(2), frames: 20);
        var saved = UserInfo.Load(store.userInfo.saveSlot).towerTeams[0];
        Assert.Equal((0ul, chosen.charaNo), (saved.member1CharaNo, saved.member3CharaNo));

        Vector2 PointOf(int place) => Finger.PointOf(places[place].unitIcon.Get<BoxCollider>());
    }

    [Fact]
    public void EmptyTeamsLeadToTheEditorAndAClosedTowerSaysSo()
    {
        store.userInfo.isTowerFirstTime = false;
        visitor.Go(Tower_Top);
        store.userInfo.playerData.u_sroad[$"{store.selectedTowerMissionId}"] = new() { clear_map_max = 7 };
        visitor.Go(Home_Home);
        visitor.Go(Tower_Top);
        Assert.Equal("7", SceneManager.instance.GetPageManager<TowerPageManager>().dataPageTowerTop.arrivedNowLabel.text);
        Touch("confirmButton");
        WaitFor(Tower_EmptyBrigadeWarning);
        Touch("CommonButton(Clone)");
        WaitFor(Tower_BrigadeTeamTop);
        store.selectedTowerStageId = 0;
        SceneManager.instance.Go(Tower_BrigadeTeamExit);
        WaitFor(Tower_Top);
        Touch("confirmButton");
        Assert.Equal(Tower_Top, (TransitMode)store.transitParamTo);
        Touch("CommonButton(Clone)"); // closes the notice
        Assert.Equal("", string.Join("\n", errors));
    }
}
