using Net;

namespace Tests.Data;

public class TeamTests : WorldTest
{
    private static ExternalData store => ExternalData.instance;

    public TeamTests()
    {
        store.units[10013] = new() { id = 10013 };
        store.userInfo.playerData = new()
        {
            u_chara = new(Enumerable.Range(1, 9)
                .Select(no => KeyValuePair.Create($"{no}", new CharaData { chara_no = (ulong)no, chara_id = 10013, chara_level = 1 }))),
            u_chara_team_pvp = new() { ["1"] = new() { member1_chara_no = 1, member2_chara_no = 2, member3_chara_no = 99, main_team_flag = 1 }, ["2"] = new() },
            u_chara_team_rtpvp2 = new() { ["1"] = new(), ["2"] = new() { member2_chara_no = 2, member5_chara_no = 5, main_team_flag = 1 } },
        };
        store.userInfo.towerTeams = [new() { member2CharaNo = 2, member3CharaNo = 88 }, new() { member4CharaNo = 4 }, new()];
    }

    [Fact]
    public void UnitsChangePlacesInEveryKindOfTeam()
    {
        Select((1, 1), (2, 2));
        store.ChangePvPTeamLocation();
        Assert.Equal([2ul, 1, 0], store.GetPvPTeamCharaNos(1));
        Select((1, 2), (7, 0));
        store.ChangePvPTeamLocation();
        Assert.Equal([2ul, 7, 0], store.GetPvPTeamCharaNos(1));

        Select((2, 2), (5, 1));
        store.ChangeLeagueTeamLocation();
        Assert.Equal([0ul, 5, 0, 0, 2, 0], store.GetLeagueTeamCharaNos(2));

        Select((2, 2), (4, 1));
        store.ChangeTowerTeamLocation();
        Assert.Equal((4ul, 2ul), (store.userInfo.towerTeams[0].member2CharaNo, store.userInfo.towerTeams[1].member4CharaNo));
    }

    [Fact]
    public void SelectedUnitLeavesItsTeam()
    {
        Select((2, 2));
        store.DeletePvPTeamLocation();
        store.DeleteLeagueTeamLocation();
        store.RemoveTowerTeamSelectCharaData();
        Assert.Equal([1ul, 0, 0], store.GetPvPTeamCharaNos(1));
        Assert.Equal([0ul, 0, 0, 0, 5, 0], store.GetLeagueTeamCharaNos(2));
        Assert.Equal((0ul, 4ul), (store.userInfo.towerTeams[0].member2CharaNo, store.userInfo.towerTeams[1].member4CharaNo));
    }

    [Fact]
    public void TeamNumberIsLimitedToExistingTeams()
    {
        store.isMemberChange = false;
        store.SetCurrentPvPTeam(0);
        Assert.Equal((1, false), (store.getCurrentPvPTeamNo, store.isMemberChange));
        store.SetCurrentPvPTeam(9);
        Assert.Equal((2, true, "1"), (store.getCurrentPvPTeamNo, store.isMemberChange, store.GetPvPTeamName(0)));
        store.SetCurrentLeagueTeamNo(1);
        Assert.Equal(1, store.currentLeagueTeamNo);
    }

    [Fact]
    public void TowerRemovesMissingUnitsAndListsUsedTeams()
    {
        Assert.Equal([true, false], [store.TrimAllTowerTeams(true), store.TrimAllTowerTeams(true)]);
        Assert.Equal([0ul, 2, 0, 0, 0, 0], store.GetTowerTeamCharaNos(1));
        store.ResetUsedTowerTeams();
        store.UpdateUsedTowerTeam(3);
        store.UpdateUsedTowerTeam(1);
        store.DefeatUsedTowerTeam();
        store.UpdateUsedTowerTeam(2);
        Assert.Equal("1,2", store.GetUsedTowerTeam());
    }

    private static void Select(params (ulong chara_no, int location)[] units) =>
        store.selectCharaList = units.Select(unit => new ExternalData.SelectUICharaData(unit.chara_no, unit.location)).ToList();
}
