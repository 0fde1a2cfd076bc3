namespace Tests;

public sealed class NextRunTests : WorldTest
{
    [Fact]
    public void ASecondStartKnowsOnlyTheFiles()
    {
        var before = ExternalData.instance;
        Preferences.Save(); // a frame writes nothing while the last test's files are still on their way
        before.userInfo.playerData.player_name = "Mori";
        before.userInfo.Save();
        World.Step(); // it is written with the frame
        before.userInfo.playerData.player_name = "never saved";
        NetworkManager.assetbundleURL = "http://elsewhere/";
        GameConfig.TutorialMissionIds.Add(5);
        TimeUtility.SetServerTime(new(2001, 1, 1));
        var missions = GameConfig.TutorialMissionIds;

        NextRun.Begin();
        Assert.NotSame(before, ExternalData.instance);
        Assert.Equal("Mori", ExternalData.instance.userInfo.playerData.player_name);
        Assert.Equal("", NetworkManager.assetbundleURL);
        Assert.Equal([100001, 100002], missions);
        Assert.Same(missions, GameConfig.TutorialMissionIds);
        Assert.Equal(1, TimeUtility.GetNow().Year); // nobody has told the time yet
    }
}
