namespace Tests.Games;

/// <summary>The battle with which new players start. It runs before any download, from data that comes with the program.</summary>
public sealed class FirstBattleTests() : WalkingTest(hasLessons: true)
{
    private static ExternalData ed => ExternalData.instance;

    /// <summary>The parent of the tutorial's marks: a frame around a unit's plate, and a finger.</summary>
    private static Transform Marks => GameManager.instance.container.unitPanelTopRoot;

    private static List<Vector3> FromThePlate()
    {
        var plate = GameManager.instance.process.selectBuddy.frame.transform;
        List<Vector3> places = [];
        foreach (var mark in Marks) places.Add(plate.ToLocal(mark.position));
        return places;
    }

    private void FightUntil(Func<bool> isThere, string what) => WaitFor(() =>
    {
        Pupil.Fight();
        return isThere();
    }, what);

    private void WaitForTheBattle() => WaitFor(static () => GameManager.instance != null && BattleTutorialManager.instance.isTutorialUpdate, "the guide");

    [Fact]
    public void NewPlayerWinsAndThenHasTheirOwnTeam()
    {
        TakeAName(Touch);
        WaitForTheBattle();
        Assert.Equal((false, 50u), (ed.userInfo.playerData.first_play_flag, ed.getCurrentTeamCharaDatas[0].chara_level));
        Assert.DoesNotContain(ed.userInfo.playerData.u_chara.Values, static unit => unit.chara_level == 1);
        FightUntil(static () => Marks.childCount == 2, "the lesson of the plates");
        World.Step(60);
        var places = FromThePlate();
        Screen.Resize(750, 1500);
        World.Step(3);
        Assert.All(FromThePlate().Zip(places), static place => Assert.Equal(0, (place.First - place.Second).length, 0.01f));
        Screen.Resize(750, 1334);
        FightUntil(static () => SceneManager.IsExsistNowScene(SceneList.SceneDownLoader), "the end of the battle");
        Assert.True(ed.userInfo.playerData.first_play_flag);
        Assert.Equal(1u, ed.getCurrentTeamCharaDatas[0].chara_level);
        AgreeToDownload(Touch);
        WaitFor(static () => !SceneManager.IsExsistNowScene(SceneList.SceneDownLoader)
            || sm.GetNowSceneCache().transitMode == TransitMode.DownLoader_LoginBonus, "the way home");
        Assert.Empty(errors);
    }

    [Fact]
    public void InterruptedFirstBattleRestartsAndCanBeSkipped()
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
        for (int i = 0; i < 12; i++) Pupil.Fight(); // must do nothing while the question is open
        Assert.Equal(GameManager.Phase.Touch, GameManager.instance.GetPhase());
        Touch("rootPageDialogWindow/CommonButton(Clone):2");
        WaitFor(static () => SceneManager.IsExsistNowScene(SceneList.SceneDownLoader), "the download");
        Assert.True(ed.userInfo.playerData.first_play_flag);
        Assert.Equal(3, ed.userInfo.playerData.u_chara.Count);
        Assert.Empty(errors);
    }
}
