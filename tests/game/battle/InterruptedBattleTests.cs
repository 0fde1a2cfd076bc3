using Net;

namespace Tests;

public sealed class InterruptedBattleTests : WorldTest
{
    [Fact]
    public void SavedBattleSurvivesARestartButNotAnUpdate()
    {
        new BattleInterruptedData { version = NetworkManager.appVersion, useInterruption = true, startUnits = [new(7u), null], map = { missionId = 3 } }.Save();
        NextRun.Begin();
        var battle = BattleInterruptedData.Load();
        Assert.Equal((true, 7u, null, 3u), (BattleInterruptedData.CheckVersion(), battle.startUnits[0].chara_id, battle.startUnits[1], battle.map.missionId));

        battle.version += "1";
        battle.Save();
        Assert.False(BattleInterruptedData.CheckVersion());
        BattleInterruptedData.Destroy();
        Assert.False(BattleInterruptedData.Load().useInterruption);

        Preferences.Set(BattleInterruptedData.ConvertSh256Hex("Interrupted"), "torn");
        Assert.Empty(BattleInterruptedData.Load().startUnits);
        Assert.Single(errors);
    }

    [Theory]
    [InlineData("2,1", 0, 2, 1, 0, 3)]
    [InlineData("1", 5)]
    [InlineData("2", 6)]
    [InlineData("3", 17)]
    public void UsedTowerTeamsAreListedInTheirOrder(string expected, int firstUnit, params int[] used)
    {
        var battle = new BattleInterruptedData { startUnits = new CharaData[18], towerUsedTeams = Array.ConvertAll(used, team => (uint)team) };
        battle.startUnits[firstUnit] = new() { chara_no = 4 };
        Assert.Equal(expected, battle.GetUsedTowerTeam());
    }
}
