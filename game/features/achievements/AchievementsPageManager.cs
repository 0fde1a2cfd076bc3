using System.Collections;
using Net;
using static TransitMode;
using AchievementsCategory = DadododAchievementsAsset.AchievementsCategory;

/// <summary>Tasks by category, and their rewards.</summary>
public partial class AchievementsPageManager : ManagerPageBase
{
    /// <summary>The button that receives all waiting rewards on a page.</summary>
    [Serializable]
    public class DataPageRewardTop
    {
        public UIButton ReceiveButton;
        public SceneObject UnreceivedBadge;
        public UILabel UnreceivedCountLabel;

        public void Show(int count)
        {
            ReceiveButton.isEnabled = count > 0;
            UnreceivedBadge.SetActive(count > 0);
            UnreceivedCountLabel.text = $"{count:#,0}";
        }
    }

    [Serializable]
    public class DataPageListHeader
    {
        public UILabel completeNum;
        public SceneObject tabs, notAchieveChosen, achieveChosen;
    }

    [Serializable]
    public class DataPageListNotAchieved
    {
        public InfiniteScrollAchievementsRewardList achievementsRewardList;
        /// <summary>Shown if the list is empty.</summary>
        public SceneObject MessageBox;
        public UILabel MessageLabel;
    }

    public Transform rootPageTopMenu, rootPageList;
    public DataPageRewardTop dataPageRewardTop = new(), dataPageRewardList = new();
    public InfiniteScrollAchievementsCategoryList achievementsCategoryList;
    public DataPageListHeader dataPageListHeader = new();
    public DataPageListNotAchieved dataPageListNotAchieved = new();

    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneAchievements);
    }

    protected override IEnumerator OnStartRoutine()
    {
        while (!SceneManager.isInitializeCommon) yield return null;
        pages.AddPage(new PageTopMenu(this, rootPageTopMenu));
        pages.AddPage(new PageListNotAchieved(this, rootPageList));
        pages.AddPage(new PageReload(this));
        pages.AddPage(new PageApplyAllRewardConfirm(this, rootPageApplyAllRewardConfirm));
        OpenScene(Achievements_PageTopMenu);
    }

    private TransitMode reLoadTransitMode;

    /// <summary>Opens a page again, unless that is already happening.</summary>
    [Offered]
    public void ReloadPage(TransitMode page)
    {
        if (reLoadTransitMode != Transit_NONE) return;
        reLoadTransitMode = page;
        sm.Go(Achievements_ReloadPage);
    }

    private sealed class PageReload(AchievementsPageManager manager) : PlainPage(manager, null, Achievements_ReloadPage, () =>
    {
        sm.Go(manager.reLoadTransitMode == Transit_NONE ? Achievements_PageTopMenu : manager.reLoadTransitMode);
        manager.reLoadTransitMode = Transit_NONE;
    });

    /// <summary>A page that is updated when the player has received rewards.</summary>
    private abstract class ReceivingPage(AchievementsPageManager manager, Transform root) : PageBase(manager, root)
    {
        protected readonly AchievementsPageManager manager = manager;

        protected abstract void Initialize();

        public override void Start()
        {
            base.Start();
            Initialize();
            ed.achievementListInitEvents += Initialize;
        }

        public override void End()
        {
            base.End();
            ed.achievementListInitEvents -= Initialize;
        }
    }

    private sealed class PageTopMenu(AchievementsPageManager manager, Transform root) : ReceivingPage(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == Achievements_PageTopMenu;

        public override void Start()
        {
            base.Start();
            um.POPUP_StartAchievementQueues();
        }

        protected override void Initialize()
        {
            manager.achievementsCategoryList.Initialize(ed.achievementsCategoryDataList);
            manager.dataPageRewardTop.Show(ed.GetUnreceivedAchievements(IsListed).Count);
        }
    }

    private sealed class PageListNotAchieved(AchievementsPageManager manager, Transform root) : ReceivingPage(manager, root)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode is Achievements_PageListNotAchieved or Achievements_PageListAchieved;

        protected override void Initialize()
        {
            bool isNotAchieve = ed.transitParamTo != (uint)Achievements_PageListAchieved;
            int category = ed.achieveCategory;
            var (header, list) = (manager.dataPageListHeader, manager.dataPageListNotAchieved);
            header.completeNum.text = ed.GetAchievementProgressText(category);
            header.tabs.SetActive((AchievementsCategory)category is not (AchievementsCategory.Daily or AchievementsCategory.Limited));
            header.notAchieveChosen.SetActive(isNotAchieve);
            header.achieveChosen.SetActive(!isNotAchieve);
            int count = list.achievementsRewardList.Initialize(ed.getAchievementsDataList, isNotAchieve);
            list.MessageBox.SetActive(count == 0);
            list.MessageLabel.text = ed.GetLanguageData(isNotAchieve ? "system_786" : "system_785",
                ed.GetLanguageData(ed.getAchievementCategoryTitleId));
            manager.dataPageRewardList.Show(ed.GetUnreceivedAchievements(known => (int)known == category).Count);
            manager.dataPageRewardList.ReceiveButton.sceneObject.SetActive(isNotAchieve);
        }
    }

    // ---- taps ---------------------------------------------------------------------------------------------------

    public void OnClickNotAchieve() => Turn(Achievements_PageListNotAchieved);
    public void OnClickAchieve() => Turn(Achievements_PageListAchieved);

    private static void Turn(TransitMode page)
    {
        Play(SE_Type.SE_SELECT);
        if (ed.transitParamTo != (uint)page) sm.Go(page);
    }

    /// <summary>The rewards of panels are received on a separate page.</summary>
    private static bool IsListed(AchievementsCategory category) => category != AchievementsCategory.Tutorial
        && !ExternalData.IsPanelMissionCategory((int)category);

    public void OnClickReceiveAll() => Receive(ed.GetUnreceivedAchievements(IsListed));

    /// <summary>Also marks the tasks as seen.</summary>
    public void OnClickReceiveCategory()
    {
        int category = ed.achieveCategory;
        var keys = ed.GetUnreceivedAchievements(known => (int)known == category);
        Receive(keys, () => keys.ForEach(ed.SetSawAchievement));
    }

    private void Receive(List<AchievementKeyData> keys, Action received = null)
    {
        Play(SE_Type.SE_SELECT);
        ed.ReceiveAchievements(keys, rewards =>
        {
            received?.Invoke();
            var sum = new ExternalData.ReceiveRewardData();
            sum.AddRewards(rewards);
            dataPageApplyAllRewardConfirm.message = sum.GetMessage();
            sm.Go(Achievements_PageApplyAllRewardConfirm);
        });
    }
}
