using System.Collections;
using Net;
using static ExternalData;

/// <summary>A board of panels with tasks. The panels cover a prize, which the player gets when all of them are gone.</summary>
public partial class PanelMissionFieldListItem : LanguageUtil
{
    private const int Columns = 3;

    /// <summary>The button that switches between tasks and rewards. It is covered while it can't be used.</summary>
    public BoxCollider changeRewardTextButtonBoxCollider;
    public UISprite changeRewardTextButtonMask;
    public SceneObject completeStampObj, panelClearEffectObj, panelMissionCardFrameEffectObj, panelMissionEndTimeBg;
    public UILabel panelMissionEndTimeLabel, prizeName, allClearRewardLabel, changeText;
    public UIButton allGetButton;
    public UnitCardBase unitCardBase;
    /// <summary>The picture behind the page's title, for boards that have one.</summary>
    public TextureString bannerTextureString;
    /// <summary>The picture of a prize that isn't a unit.</summary>
    public TextureString allClearItemRewardTexture;
    public Transform panelMissionListParent;
    public PanelMissionListItem panelMissionListItemPrefab;
    public float panelMissionListItemWidth = 234, panelMissionListItemHeight = 230;

    private readonly List<PanelMissionListItem> panels = [];
    private AchievementMasterOpenData prize;
    private List<AchievementMasterOpenData> tasks;
    private bool isRewardText;

    /// <summary>Whether all panels are gone, but the prize hasn't been received yet.</summary>
    public bool isPrizeWaiting => panels.Count == 0 && !ed.IsClearAchievement((uint)prize.id, true);

    private static SceneManager sm => SceneManager.instance;

    /// <param name="open">All tasks of the board, including the one for the prize.</param>
    public void Initialize(AchievementMasterOpenData prize, List<AchievementMasterOpenData> open)
    {
        this.prize = prize;
        tasks = open.FindAll(static task => !ed.IsExsistAllClearRewardData(task.id));
        ShowPrize();
        NameOtherSide();
        string banner = prize.getPanelMissionBannerAssetName;
        bannerTextureString.sceneObject.SetActive(banner != "");
        if (banner != "") bannerTextureString.SetTexture(banner);
        SetPanelMissionEndTime(prize.edDate);
        CreatePanelMissionList();
        SetAllClearStamp(panels.Count == 0);
        if (panels.Count == 0) PlayFrame();
        allGetButton.isEnabled = IsExistClearReward;
    }

    /// <summary>Permanent boards have no end.</summary>
    private void SetPanelMissionEndTime(DateTime end)
    {
        bool isStanding = TimeUtility.IsStandingEvent(end);
        panelMissionEndTimeBg.SetActive(!isStanding);
        panelMissionEndTimeLabel.text = isStanding ? "" : ed.GetLanguageData("system_1235",
            FormattableString.Invariant($"{TimeUtility.CalcTimeDifference(end):yyyy/MM/dd HH:mm}"));
    }

    private void CreatePanelMissionList()
    {
        for (int place = 0; place < tasks.Count; place++)
        {
            if (!ed.IsOpenPanelMission((uint)tasks[place].id, false)) continue; // already received; the other panels keep their places
            var panel = panelMissionListItemPrefab.Copy(panelMissionListParent);
            panel.transform.localPosition = new(place % Columns * panelMissionListItemWidth, -(place / Columns) * panelMissionListItemHeight);
            panel.SetParam(tasks[place].getSettingData, this);
            panels.Add(panel);
        }
    }

    private bool IsExistClearReward => panels.Exists(static panel => panel.isClearStamp);

    private void ShowPrize()
    {
        prizeName.text = ed.GetLanguageData("tasks_prize", ed.GetLanguageData(ed.GetAchievementCategoryTitleId(prize.category)));
        var reward = BoxData.FindPickUp(prize.getSettingData);
        allClearRewardLabel.text = reward == null ? "" : ed.GetFullName(reward);
        string picture = prize.getPanelMissionAllClearRewardItemAssetName;
        allClearItemRewardTexture.sceneObject.SetActive(picture != "");
        unitCardBase.sceneObject.SetActive(picture == "");
        if (picture != "") allClearItemRewardTexture.SetTexture(picture);
        else SetRewardChara(ed.GetUnit(prize.GetPanelMissionAllClearRewardCharaId(0), GameConfig.BattleMode.Normal));
    }

    private void SetRewardChara(Unit unit) => StartRoutine(ABRManager.instance.LoadUnitCardTextureCoroutine(unit.cardImageId, card =>
    {
        LoadEndUnitCardSetup(card, unit);
        unitCardBase.ReflectTrimming(rm.GetCardTrimming((int)unit.id, TrimmingCardType.PanelMission));
    }));

    private void LoadEndUnitCardSetup(Texture card, Unit unit) => unitCardBase.Initialize(card, unit);

    /// <summary>Panels can't be tapped while the boards are moving.</summary>
    public void SetErenabledPanelListItemButtonCollider(bool isEnabled)
    {
        foreach (var panel in panels) panel.Get<BoxCollider>().enabled = isEnabled;
    }

    public void SetAllGetButtonMaskCollider(bool isMasked) => allGetButton.Get<BoxCollider>().enabled = !isMasked;

    // ---- taps ---------------------------------------------------------------------------------------------------

    public void OnClickChangeRewardTextButton()
    {
        isRewardText = !isRewardText;
        NameOtherSide();
        foreach (var panel in panels) panel.SetContentsLabelText(!isRewardText);
    }

    private void NameOtherSide() => changeText.text = ed.GetLanguageData(isRewardText ? "common_name_615" : "tasks_reward");

    public void OnAllGetButton() => Receive(panels.FindAll(static panel => panel.isClearStamp), isTogether: true);

    // ---- rewards ------------------------------------------------------------------------------------------------

    /// <summary>Turns the panels over, then shows all their rewards together.</summary>
    public void Receive(List<PanelMissionListItem> taken, bool isTogether = false) =>
        ed.ReceiveAchievements(taken.ConvertAll(static panel => new AchievementKeyData((uint)panel.panelMissionData.id, false)),
            rewards => StartRoutine(TakeAway(taken, rewards, isTogether)));

    private IEnumerator TakeAway(List<PanelMissionListItem> taken, List<BoxData> rewards, bool isTogether)
    {
        sm.SetTransitMaskCollider(true);
        foreach (var panel in taken[1..]) StartRoutine(panel.OnListItemFadeOut());
        yield return taken[0].OnListItemFadeOut();
        panels.RemoveAll(taken.Contains);
        allGetButton.isEnabled = IsExistClearReward;
        sm.SetTransitMaskCollider(false);
        // The prize for the whole board follows after this window.
        if (isTogether) TutorialManager.instance.OpenReceivedRewards(rewards, CheckAllClear);
        else CommonManager.instance.OpenPaymentDialog(PaymentItemType.PanelMissionClear, ed.GetLanguageData("system_677"), rewards,
            CheckAllClear, "common_name_449");
    }

    /// <summary>Gives the prize if there are no panels left.</summary>
    public void CheckAllClear()
    {
        if (panels.Count == 0) ed.StartCheckAllClearReward(this, prize.getSettingData, null, null);
    }

    public void SetChangeRewardTextButton(bool isEnabled)
    {
        changeRewardTextButtonBoxCollider.enabled = isEnabled;
        changeRewardTextButtonMask.enabled = !isEnabled;
        changeRewardTextButtonMask.sceneObject.SetActive(!isEnabled);
    }

    public void SetAllClearStamp(bool isClear)
    {
        SetChangeRewardTextButton(!isClear);
        completeStampObj.SetActive(isClear);
    }

    /// <summary>Starts when no window is open any more.</summary>
    public IEnumerator PlayAllClear(Action ended)
    {
        sm.SetTransitMaskCollider(true); // also while the last window closes, when the back key would already leave the page
        while (CommonManager.instance.isOpenPaymentDialog || TutorialManager.isInstance && TutorialManager.instance.IsOpenDescriptionPage()) yield return null;
        Play(SE_Type.SE_RANK_UP_AUDIO);
        SetAllClearStamp(true);
        PlayFrame();
        panelClearEffectObj.GetOrAdd<MixUXcontroller>().PlayPanelMissionClearUX(ended);
    }

    /// <summary>Plays the effect around the prize.</summary>
    private void PlayFrame() => panelMissionCardFrameEffectObj.GetOrAdd<MixUXcontroller>().PlayPanelMissionCardUX(null);
}
