using Net;
using static ExternalData.AchievementPopupState;

/// <summary>
/// A window on the home page that announces a task, once nothing else is announced. After the player has closed it, it only appears again when the task is
/// done, or for another task.
/// </summary>
public sealed class AchievementsPopup : LanguageUtil
{
    private const float tweenDuration = 0.5f;
    private static readonly Vector3 startPosition = new(295, 95), endPosition = new(0, 150), Tiny = new(0.01f, 0.01f, 1);

    public SceneObject windowBody, window, ButtonOneParent, ButtonTwoParent, jumpButotn, receiveButton;
    public UILabel titleLabel, headerLabel, progressLabel;
    public AchievementsDescriptionRewards rewardItem;

    private AchievementKeyData key;

    private static ExternalData.AchievementPopupState state { get => ed.beginnerPopupState; set => ed.beginnerPopupState = value; }

    private UITween[] tweens => [windowBody.Get<TweenAlpha>(), window.Get<TweenScale>(), window.Get<TweenPosition>()];

    private static bool isElseTold => UIManager.instance.isStillTelling || TutorialManager.isInstance && TutorialManager.instance.IsOpenAchievementPage();

    public bool isTweensEnabled => Array.Exists(tweens, static tween => tween.enabled);

    /// <returns>False if there is nothing to announce.</returns>
    public bool Open(AchievementKeyData key)
    {
        if (ed.IsReceiveAchievement(key)) return false;
        windowBody.SetActive(false);
        return UpdateAchievementData(key);
    }

    /// <summary>Announces any news, without a task or rewards.</summary>
    public void Open(string title, string header)
    {
        windowBody.SetActive(false);
        (key, state) = (new(), before);
        (titleLabel.text, headerLabel.text, progressLabel.text) = (title, header, "");
        ButtonOneParent.SetActive(true);
        ButtonTwoParent.SetActive(false);
        rewardItem.SetRewardItem(null);
    }

    public bool UpdateAchievementData(AchievementKeyData key)
    {
        if (ed.achievementsDataList.Find(row => row.id == key.achievement_id) is not { } task) return false;
        this.key = key;
        bool isDone = ed.IsCompleteAchievement(key), hasWay = isDone || WayOf(key) != "";
        if (state == closed && (ed.beginnerPopupId != key.achievement_id || ed.isBeginnerPopupDone != isDone)) state = before;
        (ed.beginnerPopupId, ed.isBeginnerPopupDone) = (key.achievement_id, isDone);
        if (ed.achievementsCategoryDataList.Find(row => row.category == task.category) is { } category)
            titleLabel.text = ed.GetLanguageData(category.categoryLangID);
        var progress = ed.getAchievementProgress(task.category);
        string done = progress.id == 0 ? ed.GetAchievementProgressText(task.category)
            : $"{progress.tasks.done:#,0}{ed.GetLanguageData("comnon_name_464")}{progress.tasks.all:#,0}";
        progressLabel.text = $"{ed.GetLanguageData("system_774")} {done}";
        headerLabel.text = ed.GetAchievementTitle(task);
        ButtonOneParent.SetActive(!hasWay);
        ButtonTwoParent.SetActive(hasWay);
        jumpButotn.SetActive(!isDone);
        receiveButton.SetActive(isDone);
        rewardItem.SetRewardItem(task.rewardData);
        if (state == opened) window.transform.localPosition = endPosition; // the home page may have been created again
        return true;
    }

    private static string WayOf(AchievementKeyData key) => ExternalData.GetOpenDataFromMaster(key.achievement_id)?.scene ?? "";

    private void SetTweens()
    {
        var (alpha, scale, place) = (windowBody.Get<TweenAlpha>(), window.Get<TweenScale>(), window.Get<TweenPosition>());
        (alpha.from, alpha.to, scale.from, scale.to, place.from, place.to) = (0, 1, Tiny, Vector3.one, startPosition, endPosition);
        foreach (var tween in tweens)
        {
            tween.duration = tweenDuration;
            tween.PlayForward();
            tween.ResetToBeginning();
        }
        windowBody.Get<UIPanel>().takesTouches = true;
    }

    /// <summary>The window may still be opening, or may be hidden by another one.</summary>
    public void Close()
    {
        state = windowBody.isActive ? closing : closed;
        foreach (var tween in tweens) tween.PlayReverse();
        windowBody.Get<UIPanel>().takesTouches = false; // home's buttons work while the window fades
    }

    /// <summary>The back key first closes the window. Returns false if the window isn't open.</summary>
    public bool TakesBackKey()
    {
        if (!windowBody.isActive) return false;
        if (state == opened) Close();
        return true;
    }

    protected override void OnFrame()
    {
        if (!UIManager.instance.isEndHomePopupAction || key == null) return;
        switch (state)
        {
            case before when (TransitMode)ed.transitParamTo == TransitMode.Home_Home && !isElseTold: // no other page is open over home
                windowBody.SetActive(true);
                SetTweens();
                state = opening;
                break;
            case opening or opened when isElseTold:
                windowBody.SetActive(false);
                state = before;
                break;
            case opening when !isTweensEnabled: state = opened; break;
            case opened when !windowBody.isActiveSelf: state = before; break; // the home page was created again
            case closing when !isTweensEnabled: state = closed; break;
            case closed: windowBody.SetActive(false); break;
        }
    }

    // ---- taps ---------------------------------------------------------------------------------------------------

    public void OnClickAchievementPopupClose() => Close();

    public void OnClickAchievementPopupJump() => UIManager.instance.LoadSceneFromString(WayOf(key));

    public void OnClickAchievementPopupReceive()
    {
        ed.ReceiveAchievements([key], rewards =>
        {
            Close();
            GetAbove<HomeManager>().UpdateHomePresentBoxButton();
            CommonManager.instance.OpenPaymentDialog(ExternalData.PaymentItemType.AchievementReward, "", rewards, null);
        });
    }
}
