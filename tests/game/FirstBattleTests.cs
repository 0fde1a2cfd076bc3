namespace Tests.Games;

/// <summary>What a new player meets first: a battle out of what the program brings.</summary>
public sealed class FirstBattleTests() : WalkingTest(hasLessons: true)
{
    private static ExternalData ed => ExternalData.instance;

    private void WaitForTheBattle() => WaitFor(static () => GameManager.instance != null && BattleTutorialManager.instance.isTutorialUpdate, "the guide");

    [Fact]
    public void ANewPlayerWinsItAndHasHisOwnTeamAfterwards()
    {
        TakeAName(Touch);
        WaitForTheBattle();
        Assert.Equal((false, 50u), (ed.userInfo.playerData.first_play_flag, ed.getCurrentTeamCharaDatas[0].chara_level));
        Assert.DoesNotContain(ed.userInfo.playerData.u_chara.Values, static unit => unit.chara_level == 1);
        WaitFor(() =>
        {
            Pupil.Fight();
            return SceneManager.IsExsistNowScene(SceneList.SceneDownLoader);
        }, "the end of the battle");
        Assert.True(ed.userInfo.playerData.first_play_flag);
        Assert.Equal(1u, ed.getCurrentTeamCharaDatas[0].chara_level);
        AgreeToDownload(Touch);
        WaitFor(static () => !SceneManager.IsExsistNowScene(SceneList.SceneDownLoader)
            || sm.GetNowSceneCache().transitMode == TransitMode.DownLoader_LoginBonus, "the way home");
        Assert.Empty(errors);
    }

    [Fact]
    public void WhoLeavesInTheMiddleBeginsAgainAndCanSkipIt()
    {
        TakeAName(Touch);
        WaitForTheBattle();
        ComeBack();
        WaitForTheBattle();
        WaitFor(static () =>
        {
            if (BattleTutorialManager.instance.isTutorialUpdate) Pupil.Fight();
            return GameManager.instance.GetPhase() == GameManager.Phase.Touch && !BattleTutorialManager.instance.isTutorialUpdate;
        }, "his turn");
        Touch("optionMenuObject");
        World.Step(60);
        for (int i = 0; i < 12; i++) Pupil.Fight(); // beneath the question nobody does
        Assert.Equal(GameManager.Phase.Touch, GameManager.instance.GetPhase());
        Touch("rootPageDialogWindow/CommonButton(Clone):2");
        WaitFor(static () => SceneManager.IsExsistNowScene(SceneList.SceneDownLoader), "the way on");
        Assert.True(ed.userInfo.playerData.first_play_flag);
        Assert.Equal(3, ed.userInfo.playerData.u_chara.Count);
        Assert.Empty(errors);
    }
}
