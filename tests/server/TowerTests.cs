using Net;

namespace Tests.Servers;

/// <summary>Tests the tower's requests with the real server.</summary>
public sealed class TowerTests : RequestTest
{
    private const uint Tower = 300101;

    private static ExternalData.SRoadResultData Result => ed.sroadResultData;
    private static int Floors => ed.GetMissionInfo(Tower).mapCount;

    private static ulong[] Own => [.. ed.userCharas.Values.Select(static chara => chara.chara_no)];

    private static string Teams(params ulong[] members) => string.Join(',', members.Concat(new ulong[18 - members.Length]));

    private static int Climb(string teams) => Ask(heard => nm.StartSRoad(Tower, teams, heard));

    private static void TurnBack(int floors, params uint[] teams)
    {
        foreach (uint team in teams) ed.SendTowerTeam(team);
        MustAnswer(heard => nm.GiveUpSRoad(ed.userInfo.hash, ed.GetUsedTowerTeam(), "", 1, (ushort)floors, heard));
        Assert.Equal("", ed.userInfo.hash);
    }

    private static void Begin()
    {
        SignUp("Hana");
        Assert.True(ed.SetTowerMissionData());
    }

    [Fact]
    public void EachFloorPaysAndFirstTimeRewardsOnlyOnce()
    {
        Begin();
        var first = ed.userCharas.Values.First();
        uint stamina = Status.stamina, coins = Status.coin;
        Assert.Equal(200, Climb(Teams(Own)));
        Assert.Equal(stamina - 10, Status.stamina);
        TurnBack(3, 1);
        Assert.Equal(3, ed.GetSRoadProgressMax(Tower));
        Assert.Equal(["1", "2", "3"], Result.map_event_info.Keys);
        Assert.Equal(["1", "2", "3"], Result.map_first_event_info.Keys);
        Assert.Equal(["3"], Result.rare_map_event_info.Keys); // a boss drops tokens for the exchange
        Assert.Equal((coins + 200 + 300 + 400 + 500, 3u), (Status.coin, Status.jewel_normal));
        Assert.True(ed.userCharas[$"{first.chara_no}"].chara_level > first.chara_level);

        MustAnswer(nm.Stamina);
        Assert.Equal(200, Climb(Teams(Own)));
        TurnBack(4, 2); // the second team is empty
        Assert.Equal(["4"], Result.map_first_event_info.Keys);
        Assert.Empty(Result.afterCharas);

        // A team that is replaced without a defeat has fought, too.
        MustAnswer(nm.Stamina);
        Assert.Equal(200, Climb(string.Join(',', new ulong[] { Own[0], 0, 0, 0, 0, 0, Own[1], 0, 0, 0, 0, 0, Own[2], 0, 0, 0, 0, 0 })));
        TurnBack(4, 1, 2, 1);
        Assert.Equal(Own.Take(2).Order(), Result.afterCharas.Select(static unit => unit.chara_no).Order());
        Assert.Empty(errors);
    }

    [Fact]
    public void ReachingTheTopPaysABonusAndEndsTheClimb()
    {
        Begin();
        Assert.Equal(200, Climb(Teams(Own)));
        string hash = ed.userInfo.hash;
        uint[] goals = [.. ed.subMissionAchievementInfo.subMissionInfoList.Select(static goal => (uint)goal.info.id)];
        Assert.NotEmpty(goals);
        MustAnswer(heard => nm.ResultSRoad(hash, "1", "", goals, 300, 12, heard));
        Assert.Equal(("", Floors), (ed.userInfo.hash, ed.GetSRoadProgressMax(Tower)));
        Assert.True(ed.IsMissionClear(Tower) && ed.isGetSelectedTowerCompleteRewards && Status.player_exp > 0);
        Assert.NotEmpty(Result.mission_event_info);
        Assert.Equal((20u, 2u), (Result.mission_bonus_event_info.Values.Single().num, Result.hit_bonus_event_info.Values.Single().num));
        Assert.Equal((0u, 3u + 5 + 8 + 12 + 20 + 22 + 24 + 26 + 28 + 40 + 20 + 2), (Result.tokkouTavolenCoinCorrection, Status.jewel_normal));
        Assert.Equal(409, Ask(heard => nm.ResultSRoad(hash, "1", "", [], 300, 12, heard)));
        Assert.Equal(409, Ask(heard => nm.GiveUpSRoad(hash, "1", "", 1, 2, heard)));
    }

    [Fact]
    public void BonusUnitRaisesTheTokens()
    {
        const uint Kuro = 10074;
        Begin();
        MustAnswer(heard => nm.AddChara(new() { ["1"] = new() { type = (uint)GameConfig.PresentItemType.Charactor, num = 1, chara_id = Kuro } }, heard));
        Assert.Equal(200, Climb(Teams(ed.userCharas.Values.First(static chara => chara.chara_id == Kuro).chara_no)));
        TurnBack(5);
        Assert.Equal((1500u, 12u), (Result.tokkouTavolenCoinCorrection, Status.jewel_normal)); // 1.5 × (3 + 5)
    }

    [Fact]
    public void TowerRefusesInvalidTeams()
    {
        Begin();
        foreach (string teams in new[] { Teams(), Teams(Own[0], Own[0]), Teams(12345), "1,2", "" }) Assert.Equal(409, Climb(teams));
        Assert.Equal(460, Ask(heard => nm.StartSolo(Tower, [], 0, 0, 0, 0, 0, 0, 0, heard))); // the tower can't be started like a mission
    }
}
