using Net;
using static ExternalData;
using AchievementsCategory = DadododAchievementsAsset.AchievementsCategory;
using AchievementsReward = InfiniteScrollAchievementsRewardListItem.AchievementsReward;

/// <summary>The tasks of a category. Those with a waiting reward come first, then the others in their order.</summary>
public sealed class InfiniteScrollAchievementsRewardList : InfiniteScrollCommonListBase<AchievementsReward, InfiniteScrollAchievementsRewardListItem>
{
    private DateTime? firstEnd;

    private static AchievementsCategory category => (AchievementsCategory)ed.achieveCategory;

    /// <summary>Returns the number of tasks.</summary>
    public int Initialize(List<AchievementMasterOpenData> open, bool isNotAchieved)
    {
        bool isTimed = category is AchievementsCategory.Daily or AchievementsCategory.Limited;
        var rows = open.Select(static achievement => new AchievementsReward(achievement, new((uint)achievement.id, category == AchievementsCategory.Daily)))
            .Where(row => ed.IsReceiveAchievement(row.achievementKeyData) != isNotAchieved).ToList();
        firstEnd = rows.Count == 0 ? null : rows.Min(EndOf);
        if (isTimed && isNotAchieved) rows.AddRange(FindOverdue());
        var byOrder = rows.OrderBy(static row => row.achievementsData.priority);
        var ready = byOrder.Where(IsReady);
        if (isTimed)
            ready = ready.OrderBy(static row => ed.GetReceivingExpiryDate(row.achievementKeyData))
                .ThenBy(static row => row.achievementKeyData.achievement_id);
        SetRecords([.. ready, .. byOrder.Where(static row => !IsReady(row))], true);
        return max;
    }

    /// <summary>The reward of a completed task can be received for longer than the task is open.</summary>
    private static DateTime EndOf(AchievementsReward row) => IsReady(row) ? ed.GetReceivingExpiryDate(row.achievementKeyData) ?? row.edDate : row.edDate;

    private static bool IsReady(AchievementsReward row) => ed.IsCompleteAchievement(row.achievementKeyData);

    /// <summary>Returns tasks that have ended, but whose reward can still be received.</summary>
    private static IEnumerable<AchievementsReward> FindOverdue() => ed.getExpiredReceivableAchevementList((int)category)
        .Where(static known => known.achieved_flag != 0)
        .Select(static known => new AchievementsReward(null, new AchievementKeyData(known.achievement_id, known.daily_date)));

    protected override void ShowRecord(InfiniteScrollAchievementsRewardListItem row, AchievementsReward reward) => row.SetData(reward);

    protected override void OnFrame()
    {
        base.OnFrame();
        CheckExpired();
    }

    /// <summary>When a task has ended, says so once, then returns to the list of categories.</summary>
    private void CheckExpired()
    {
        if (firstEnd is not { } end || !ed.IsCloseDateTime(end)) return;
        firstEnd = null;
        if (CommonManager.isInstance) CommonManager.instance.OpenConfirmDialog(CommonManager.ConfirmDialogType.AchievementExpired, static close =>
        {
            close();
            sm.Go(TransitMode.Achievements_PageTopMenu);
        });
    }
}

public partial class InfiniteScrollAchievementsRewardListItem : InfiniteScrollItemBase
{
    public AchievementsRewardListItem item;

    private AchievementsReward achievementsReward;

    public void SetData(AchievementsReward reward)
    {
        achievementsReward = reward;
        item.SetData(reward);
    }

    public void OnClickSelectAchievementsReward()
    {
        ed.achieveSelect = achievementsReward.achievementsData.id;
        ed.SetSawAchievement(achievementsReward.achievementKeyData);
        item.newMark.SetActive(false);
        TutorialManager.instance.OpenAchievementDialog(achievementsReward.achievementsData, achievementsReward.achievementKeyData);
    }
}

/// <summary>A task in the list.</summary>
public sealed class AchievementsRewardListItem : LanguageUtil
{
    public UILabel achievementsTitle, progressLabel, countLabel, timeLabel, expirationDateLabel;
    public UIProgressBar progressBar;
    public SceneObject stamp, newMark;
    public RewardIcon rewardIcon;

    private AchievementsReward reward;
    private bool isTimed, isReady;

    public void SetData(AchievementsReward reward)
    {
        this.reward = reward;
        var (master, key) = (reward.achievementsData, reward.achievementKeyData);
        var category = (AchievementsCategory)master.category;
        isReady = ed.IsCompleteAchievement(key);
        isTimed = category is AchievementsCategory.Daily or AchievementsCategory.Limited && !ed.IsReceiveAchievement(key);
        achievementsTitle.text = ed.GetAchievementTitle(master);
        float ratio = ed.GetAchievementRatio(key);
        progressBar.value = ratio;
        progressLabel.text = ratio >= 1 ? $"[FFEF37]{ed.GetLanguageData("system_576")}[-]" : FormattableString.Invariant($"{ratio * 100:0}%");
        countLabel.text = ed.GetAchievementSteps(key);
        stamp.SetActive(isReady);
        newMark.SetActive(!ed.IsReceiveAchievement(key) && !ed.IsSawAchievement(key));
        rewardIcon.Show(BoxData.FindPickUp(master));
        progressBar.sceneObject.SetActive(!(isTimed && isReady));
        expirationDateLabel.sceneObject.SetActive(isTimed && isReady);
        UpdateTimeText();
    }

    protected override void OnAfterFrame()
    {
        if (isTimed) UpdateTimeText();
    }

    private void UpdateTimeText()
    {
        var end = isReady ? ed.GetReceivingExpiryDate(reward.achievementKeyData) ?? reward.edDate
            : reward.achievementsData.category == (int)AchievementsCategory.Daily ? TimeUtility.GetNow().Date.AddDays(1).AddSeconds(-1) : reward.edDate;
        string text = !isTimed || ed.IsForeverTime(end) || ed.IsCloseDateTime(end) ? "" : ed.GetRemainTime(end);
        if (timeLabel.text != text) timeLabel.text = text;
    }
}
