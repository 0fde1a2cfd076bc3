using static CommonManager;
using static TransitMode;

/// <summary>A mission that broke off, because the program was closed, can go on where it stood.</summary>
public partial class DownLoaderPageManager
{
    /// <summary>The server is asked first whether it is still open.</summary>
    private void CheckRejoinPage()
    {
        if (ed.IsAvailableMilestone() && ed.GetMissionPlayMode() == ExternalData.MissionPlayMode.Solo && CommonManager.isInstance)
            nm.RejoinMission(ed.userInfo.hash, _ => AskToRejoin(), _ => ToHome());
        else ToHome();
    }

    private static void AskToRejoin() => cm.OpenCommonDialog(CommonDialogType.MissionRejoin, static close =>
    {
        close();
        ed.userInfo.selectMissionData.SetInterrupted(true);
        sm.LoadScene(SceneList.SceneBattle, Battle_Main, false, false, null);
    }, static close =>
    {
        close();
        AskToGiveUp();
    });

    private static void AskToGiveUp() => cm.OpenCommonDialog(CommonDialogType.MissionRejoinConfirm, static close =>
    {
        close();
        ToHome();
    }, static close =>
    {
        close();
        AskToRejoin();
    });

    private static void ToHome() => sm.LoadScene(SceneList.SceneHome, Home_Home, false, false, null);
}
