using static TransitMode;
using AchievementsCategory = DadododAchievementsAsset.AchievementsCategory;

/// <summary>Shows all rewards that were received together.</summary>
public partial class AchievementsPageManager
{
    /// <summary>More lines are shown in a window that can be scrolled.</summary>
    private const int MostLines = 8;

    [Serializable]
    public sealed class DataPageApplyAllRewardConfirm : CommonDialogSetting
    {
        /// <summary>The text of the window, with a line for each kind of reward.</summary>
        internal string message = "";
    }

    public Transform rootPageApplyAllRewardConfirm;
    public DataPageApplyAllRewardConfirm dataPageApplyAllRewardConfirm = new();

    private sealed class PageApplyAllRewardConfirm(AchievementsPageManager manager, Transform root) : PageBase(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == Achievements_PageApplyAllRewardConfirm;

        public override void Start()
        {
            base.Start();
            backKey = _ => manager.OnClickkReceiveAllRewardConfirmOk();
            var dialog = manager.dataPageApplyAllRewardConfirm;
            dialog.DestoryWindow();
            if (dialog.message.Count(static letter => letter == '\n') > MostLines)
                dialog.CreateScrollWindow(activateRoot.transform, manager.OnClickkReceiveAllRewardConfirmOk, null);
            else dialog.CreateWindow(activateRoot.transform, manager.OnClickkReceiveAllRewardConfirmOk, null);
            dialog.SetState(ed.GetLanguageData("ui_present_0006"), $"{dialog.message}\n{ed.GetLanguageData("system_564")}",
                ed.GetLanguageData("common_name_257"), null, false);
            dialog.UpdateUI();
            LockBars(true);
        }

        public override void End()
        {
            base.End();
            LockBars(false);
        }
    }

    /// <summary>Returns to the page where the rewards were received.</summary>
    public void OnClickkReceiveAllRewardConfirmOk()
    {
        Play(SE_Type.SE_SELECT);
        sm.Go((AchievementsCategory)ed.achieveCategory == AchievementsCategory.Tutorial ? Achievements_PageTopMenu : Achievements_PageListNotAchieved);
    }
}
