using static CommonManager;

/// <summary>A lesson has no menu, but it can be skipped.</summary>
public partial class BattlePageManager
{
    private static BattleTutorialManager lesson => BattleTutorialManager.instance;

    private void AskToSkipLesson()
    {
        if (!CommonManager.isInstance || cm.isOpenCommonDialogOpen || isLeaving) return;
        Play(SE_Type.SE_SELECT);
        lesson.Hush(true);
        cm.OpenCommonDialog(CommonDialogType.SkipLesson, close =>
        {
            close();
            SkipLesson();
        }, static close =>
        {
            close();
            lesson.Hush(false);
        });
    }

    /// <summary>A skipped lesson counts as won.</summary>
    private void SkipLesson()
    {
        if (this != null && battle != null) ClearBattleExit();
    }
}
