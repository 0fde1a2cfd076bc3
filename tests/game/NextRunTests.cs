namespace Tests;

public sealed class NextRunTests : WorldTest
{
    [Fact]
    public void RestartKeepsOnlySavedData()
    {
        var before = ExternalData.instance;
        Preferences.Save(); // a frame writes nothing while files of the previous test are still being written
        before.userInfo.playerData.player_name = "Mori";
        before.userInfo.Save();
        World.Step(); // it is written at the end of the frame
        before.userInfo.playerData.player_name = "never saved";
        NetworkManager.assetbundleURL = "http://elsewhere/";
        GameConfig.TutorialMissionIds.Add(5);
        TimeUtility.SetServerTime(new(2001, 1, 1));
        Assert.True(ExternalData.ClaimMatch());
        var missions = GameConfig.TutorialMissionIds;

        NextRun.Begin();
        Assert.NotSame(before, ExternalData.instance);
        Assert.Equal("Mori", ExternalData.instance.userInfo.playerData.player_name);
        Assert.Equal("", NetworkManager.assetbundleURL);
        Assert.Equal([100001, 100002], missions);
        Assert.Same(missions, GameConfig.TutorialMissionIds);
        Assert.Equal(1, TimeUtility.GetNow().Year); // the server's time isn't known yet
        Assert.True(ExternalData.ClaimMatch()); // no other window plays it
    }
}
