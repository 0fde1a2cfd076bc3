using static SceneList;
using static TransitMode;

/// <summary>The buttons of the home page.</summary>
public partial class HomeManager
{
    private static readonly (string button, SceneList scene)[] Ways =
    [
        ("presents", ScenePresentBox), ("achievements", SceneAchievements), ("panelMissionObj", ScenePanelMission), ("mail", SceneMailBox),
    ];

    private void GreyClosedWays()
    {
        foreach (var (button, scene) in Ways) sceneObject.FindBelow(button).Get<UIButton>().isEnabled = Scenes.Exists(scene.ToString());
        sceneObject.FindBelow("join").Get<UIButton>().isEnabled = MultiplayManager.hasRooms;
    }

    public void OnClickPresentBox() => Go(SE_Type.SE_SELECT, PresentBox_Top);

    public void OnClickAchievements() => TutorialPageManager.OpenAchievementTopPage();

    public void OnClickPanelMission() => TutorialPageManager.OpenPanelMissionTopPage();

    public void OnClickNewsButton()
    {
        Play(SE_Type.SE_SELECT);
        if (WebviewPageManager.instance != null) WebviewPageManager.instance.OpenNewsEventWebview();
    }

    public void OnClickMailButton()
    {
        ed.friendListType = ExternalData.FriendListType.MailBox;
        Go(SE_Type.SE_MODE_CHANGE_AUDIO, Friend_Top);
    }

    /// <summary>Joins another player's room. The server may refuse, and then the player is told why.</summary>
    public void OnClickMultiStart()
    {
        if (ed.isNowTutorialPlay) return;
        Play(SE_Type.SE_MODE_CHANGE_AUDIO);
        nm.TapMulti(NetworkManager.TapMultiScene.home_guest_start, answer =>
        {
            if (!NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code)) return;
            MultiplayManager.instance.connectCaller = MultiplayManager.CallerType.Default;
            ed.SetMissionPlayMode(ExternalData.MissionPlayMode.MultiGuest);
            sm.Go(Location_Top_mission_Guest_Setting);
        });
    }

    public void OnHomeScrollRight() => TurnReel(1);
    public void OnHomeScrollLeft() => TurnReel(-1);

    public void OnClickBannerLeft() => dataPageHome.bannerSwapListAdviser.ImageMove(1, false);
    public void OnClickBannerRight() => dataPageHome.bannerSwapListAdviser.ImageMove(-1, true);

    public override void OnClickBackButton()
    {
        if (!ed.isNowTutorialPlay) sm.BackAction();
    }

    public override bool TakesBackKey() => achievementsPopup != null && achievementsPopup.TakesBackKey();

    private void TurnReel(int direction)
    {
        dataPageHome.rollListAdviser.ImageMove(direction);
        Play(SE_Type.SE_SELECT);
    }

    private static void Go(SE_Type sound, TransitMode page)
    {
        Play(sound);
        sm.Go(page);
    }
}
