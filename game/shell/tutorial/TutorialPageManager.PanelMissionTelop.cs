using System.Collections;
using Net;
using static TransitMode;

/// <summary>A banner that announces a completed task, and disappears by itself.</summary>
public partial class TutorialPageManager
{
    public Transform rootPageAchievementTelop;
    public DataPagePanelMissionTelop dataPagePanelMissionTelop = new(), dataPageAchievementTelop = new();

    /// <summary>One banner for the tasks of panels, and one for all others.</summary>
    public PagePanelMissionTelop pagePanelMissionTelop { get; private set; }
    public PagePanelMissionTelop pageAchievementTelop { get; private set; }

    [Serializable]
    public sealed class DataPagePanelMissionTelop
    {
        public UILabel messageLabel;
    }

    public sealed class PagePanelMissionTelop(TutorialPageManager manager, Transform root, TransitMode own, DataPagePanelMissionTelop data) : PageBase(manager, root)
    {
        private const float displayWait = 3;

        /// <summary>If the page's heading is higher than usual, the banner is, too, so that it doesn't cover the winners' faces.</summary>
        private const float BelowHighHeading = 65;

        private Routine wait;

        public override bool isOnTransitMode(TransitMode mode) => mode == own;

        /// <summary>Does nothing if the player has already received the reward.</summary>
        public void Open(AchievementKeyData key)
        {
            if (ed.IsReceiveAchievement(key)) return;
            var achievement = ed.achievementsDataList.Find(achievement => achievement.id == key.achievement_id);
            if (achievement == null
                || (DadododAchievementsAsset.AchievementsCategory)achievement.category == DadododAchievementsAsset.AchievementsCategory.Tutorial) return;
            data.messageLabel.text = ed.GetLanguageData(achievement.languageTitleId, achievement.value1);
            manager.TransitPage(own);
        }

        public void Close() => manager.TransitPage(Tutorial_None);

        public override void Start()
        {
            base.Start();
            activateRoot.transform.localPosition = new(0, PageBook.Of((TransitMode)nowPage).isHigh ? BelowHighHeading : 0);
            wait = manager.StartRoutine(Leave());
        }

        public override void End()
        {
            manager.StopRoutine(wait);
            base.End();
        }

        private IEnumerator Leave()
        {
            do yield return new WaitSeconds(displayWait);
            while (!isPageIn || isTweenActive);
            Close();
        }
    }
}
