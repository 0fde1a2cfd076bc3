using Server;

namespace Tests.Games;

/// <summary>The server stops at each step from the program's start to the home screen. The player is told, and can continue with one button.</summary>
public sealed class StoppedServerTests : WalkingTest
{
    /// <summary>Stops the server before a touch, and restarts it, without its sessions, before the player retries.</summary>
    private void Stopped(string touched)
    {
        road.Shut();
        server.Dispose();
        Touch(touched);
        WaitFor(static () => IsLostShown, $"the notice after {touched}");
        World.Step(60);
        server = LocalServer.Start(folder, hasEditors: true);
        road.Open(server.address);
        TryAgain();
    }

    [Fact]
    public void NewPlayerReachesHomeDespiteServerFailures()
    {
        Walk(Stopped);
        Assert.Equal("Hana", ExternalData.instance.getPlayerName);
        AssertNothingCameTwice();
    }

    /// <summary>Loses each request or answer once. The player retries whenever a notice appears.</summary>
    [Theory]
    [InlineData(BreakingRoad.Loss.Request)]
    [InlineData(BreakingRoad.Loss.Answer)]
    public void RetriedRequestsTakeEffectOnce(BreakingRoad.Loss loss)
    {
        road.losesFirst = loss;
        isPatient = true;
        Walk(Touch);
        var player = ExternalData.instance.userInfo.playerData;
        Assert.Equal(("Hana", 200000001ul, 3000u), (player.player_name, player.public_id, player.u_status.coin));
        AssertNothingCameTwice();

        SettleAtHome();
        GoToDeparture();
        Touch("MissionStartButtonSolo");
        WaitFor(static () => StoryManager.instance.IsPlayingStory, "the story before the mission");
        World.Step(60);
        Touch("skip");
        WaitFor(SceneList.SceneBattle, TransitMode.Battle_Main);
        WaitFor(static () => GameManager.instance.GetPhase() == GameManager.Phase.Touch, "the first turn");
        Assert.Equal(17u, player.u_status.stamina);
        sm.GetPageManager<BattlePageManager>().ClearBattleExit(); // the battle is won
        WaitFor(static () => SceneManager.IsExsistNowScene(SceneList.SceneBattleResult), "the result");
        uint won = (uint)ExternalData.instance.missionResultData.getCoin;
        Assert.True(won > 0);
        Assert.Equal(3000u + won, CoinsAtTheServer());
        (isPatient, road.losesFirst) = (false, BreakingRoad.Loss.None);
        int presents = 0;
        NetworkManager.instance.BoxList(_ => presents = ExternalData.instance.userInfo.boxListData.u_box.Count);
        WaitFor(() => presents > 0, "the box");
        Assert.Equal(4, presents); // two of the login bonus, and one for each kind of reward for the mission's goals
    }

    private uint CoinsAtTheServer()
    {
        bool isTold = false;
        NetworkManager.instance.Player(_ => isTold = true);
        WaitFor(() => isTold, "the player's record");
        return ExternalData.instance.userInfo.playerData.u_status.coin;
    }

    /// <summary>Pictures, lists and bundles are only downloaded once.</summary>
    private void AssertNothingCameTwice() => Assert.Empty(road.Answered.Where(static path => !path.StartsWith("api/") && !path.EndsWith("param.json"))
        .GroupBy(static path => path).Where(static calls => calls.Count() > 1).Select(static calls => $"{calls.Key} {calls.Count()}"));

    /// <param name="ask">Touches a button that sends a request.</param>
    private void Walk(Action<string> ask)
    {
        SignUp(ask);
        WaitFor(() => sm.GetPageManager<DownLoaderPageManager>().dataPageDownLoaderLoginBonus.loginBonusOKButton.isActiveSelf, "the login bonus");
        World.Step(10);
        Touch("loginBonusOKButton");
        WaitFor(SceneList.SceneHome, TransitMode.Home_Home);
    }
}
