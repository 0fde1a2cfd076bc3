using Net;
using Viewer;
using static TransitMode;

namespace Tests.Games;

/// <summary>The game was closed in a battle and has been updated since. The player is told so, and the battle ends as if it were given up.</summary>
public sealed class OutdatedBattleTests : VisitorTest
{
    private const uint Tower = 300101, Floors = 3;

    private const string NewVersion = "99.0.0";

    private static NetworkManager nm => NetworkManager.instance;
    private static ExternalData ed => ExternalData.instance;

    public override void Dispose()
    {
        SystemConfig.appAuthKey.Remove(NewVersion);
        base.Dispose();
    }

    /// <summary>Starts the new version after the day's greeting, and closes the notice about the battle.</summary>
    private static void ComeBack()
    {
        var battle = BattleInterruptedData.Load();
        (battle.version, battle.map.mapIndex) = ("0.1.0", (int)Floors);
        battle.Save();
        ed.userInfo.dateData = new();
        SceneManager.instance.Go(DownLoader_DownLoader);
        StepUntil(static () => CommonManager.instance.IsOpenNotificationConfirmDialog());
        World.Step(40);
        Assert.Contains(CommonManager.instance.pageManager.rootPageConfirmDialogWindow.GetAllBelow<UILabel>(),
            static label => label.text.Contains("The game has been updated"));
        Assert.Null(Finger.Click("rootPageConfirmDialogWindow/CommonButton(Clone)", World.Step));
    }

    [Fact]
    public void TowerPaysTheFloorsThatWereReached()
    {
        Assert.True(ed.SetTowerMissionData());
        ulong[] scouts = [.. ed.userCharas.Values.Select(static scout => scout.chara_no)];
        var before = new BattleInterruptedData { useInterruption = true, map = { mapIndex = 2 } }; // a mission that the player didn't continue
        before.Save();
        MustAnswer(heard => nm.StartSRoad(Tower, string.Join(',', scouts.Concat(new ulong[18 - scouts.Length])), heard));
        Assert.Equal(0, BattleInterruptedData.Load().map.mapIndex);
        uint coins = ed.getPlayerCoin;
        ComeBack();
        StepUntil(static () => SceneManager.IsExsistNowScene(SceneList.SceneBattleResult));
        Assert.Equal(Floors, (uint)ed.GetSRoadProgressMax(Tower));
        Assert.True(ed.getPlayerCoin > coins);
        Assert.Empty(errors);
    }

    [Fact]
    public void MissionReturnsItsStamina()
    {
        uint stamina = ed.userInfo.playerData.u_status.stamina;
        MustAnswer(heard => nm.StartSolo(100101, [], 0, 0, 0, 0, 0, 0, 0, heard));
        Assert.True(ed.userInfo.playerData.u_status.stamina < stamina);
        ed.SetMissionPlayMode(ExternalData.MissionPlayMode.Solo);
        SystemConfig.appAuthKey[NewVersion] = SystemConfig.appAuthKey[NetworkManager.appVersion];
        ComeBack();
        StepUntil(static () => SceneManager.IsExsistNowScene(SceneList.SceneHome));
        Assert.Equal(stamina, ed.userInfo.playerData.u_status.stamina);
        Assert.Empty(errors);
    }

    /// <summary>The game hasn't been updated.</summary>
    [Fact]
    public void InterruptedMissionIsOnlyGivenUpAfterASecondQuestion()
    {
        MustAnswer(heard => nm.StartSolo(100101, [], 0, 0, 0, 0, 0, 0, 0, heard));
        ed.SetMissionPlayMode(ExternalData.MissionPlayMode.Solo);
        new BattleInterruptedData { version = NetworkManager.appVersion }.Save();
        ed.userInfo.dateData = new();
        SceneManager.instance.Go(DownLoader_DownLoader);
        foreach (string answer in (string[])["rootPageDialogWindow/CommonButton(Clone)", "rootPageCustumDialogWindow/CommonButton(Clone)",
            "rootPageDialogWindow/CommonButton(Clone):2"]) // the player declines, reads what would be lost, and continues
        {
            StepUntil(static () => CommonManager.instance.isAnyDialogOpen);
            World.Step(40);
            Assert.Null(Finger.Click(answer, World.Step));
        }
        StepUntil(static () => SceneManager.IsExsistNowScene(SceneList.SceneBattle));
        Assert.True(ed.isInterrupted);
        Assert.Empty(errors);
    }

    [Fact]
    public void ArenaBattleCountsAsLost()
    {
        visitor.Go(Arena_Top);
        MustAnswer(nm.OpponentList);
        ed.PvPOopponentData = ed.getOpponentDatas[0];
        MustAnswer(heard => nm.PvPStart(ed.getOpenPvPId, ed.PvPOopponentData.player_id, [], heard));
        ed.SetMissionPlayMode(ExternalData.MissionPlayMode.PvP);
        ComeBack();
        StepUntil(static () => SceneManager.IsExsistNowScene(SceneList.SceneHome));
        Assert.Equal(1u, ed.userInfo.playerData.u_pvp.Values.Single().lose_count);
        Assert.Empty(errors);
    }
}
