using static GameConfig;

/// <summary>A mission in the list. It has three sides, which the player switches for all rows at once.</summary>
public class MissionListItem : LanguageUtil
{
    public enum MissionListViewMode { Main, Sub, Reward }

    private const int GoalsForPerfect = 3;
    private static readonly Vector3 DropAlone = new(0, -6), DropLeft = new(-30, -6), DropRight = new(30, -6);

    public UILabel id, missionName, stamina;
    public SceneObject newMark, clearMark, parfect, staminaParent, rankParent;
    public SceneObject MainPanel, SubPanel, RewardPanel;
    /// <summary>For each side: as lamps, as texts, and with their rewards.</summary>
    public List<CommonMissionSpacialRewardItems> goals = [];
    public UISprite itemBg, itemFude, itemAlpha, itemCloud;
    public UILabel rank;
    public Transform dropNormalRoot, dropLuckRoot, dropBgRoot;
    public UISprite dropNormalCheckSprite, dropLuckCheckSprite;
    public UILabel dropCompleteNormalLabel, dropCompleteLuckLabel;
    /// <summary>Shown if everything that the mission can give was found.</summary>
    public SceneObject dropCompletePerfect;
    public SceneObject beginnerMark;
    public UIGrid ruleRoot;
    public MissionRuleIcon ruleIcon;
    /// <summary>Shown if the mission can only be played a limited number of times.</summary>
    public LimitedTimes limitedTimes = new();
    /// <summary>Covers a mission that has to be unlocked with event tokens.</summary>
    public SceneObject notOpen;
    public UILabel openConditionLabel;

    private QF.DataObjectPoolList<MissionRuleIcon> ruleList;
    private ExternalData.LimitedMissionInfo limitedMissionInfo;

    [Serializable]
    public class LimitedTimes
    {
        public SceneObject limitedTimes, lockBanner;
        public UILabel remainCount, remainResetTime;
    }

    public void SetState(InfiniteScrollMissionListItem.Mission row)
    {
        var (missionId, mission, isCleared, stage, limited) = row;
        var category = (StageCategory)stage.category;
        newMark.SetActive(ed.userInfo.IsNewMission(missionId));
        clearMark.SetActive(isCleared);
        SetNumber(category, stage, mission);
        missionName.text = ed.GetLanguageData(mission.langMissionTitleId);
        stamina.text = StaminaText(mission, stage.id);
        staminaParent.SetActive(mission.stamina > 0);
        foreach (var side in goals) side.Initialize(missionId, mission);
        parfect.SetActive(mission.subMission.Count(goal => ed.IsSubMissionClear(missionId, goal.id)) >= GoalsForPerfect);
        Paint(category);
        SetDropComplete(missionId, mission.missionDropComplete);
        SetMissionRule(stage, mission);
        SetLimitedTimes(limited);
    }

    /// <summary>Blue while a campaign halves the cost.</summary>
    public static string StaminaText(MissionInfo mission, int stageId) =>
        ed.IsStaminaHalfCampaign((uint)stageId) ? $"[9DCCE0]{mission.stamina / 2}[-]" : $" {mission.stamina}";

    /// <summary>Events and trials have a rank instead of a number.</summary>
    private void SetNumber(StageCategory category, StageData stage, MissionInfo mission)
    {
        var kind = StageKind.Of(category);
        id.text = kind.isEvent ? "" : kind.isSide ? ed.GetLanguageData("common_name_797", mission.publicID) : $" {stage.publicID:D2}-{mission.publicID:D2}";
        rank.text = mission.difficultyName;
        rankParent.SetActive(kind.isEvent && rank.text != "");
    }

    private void Paint(StageCategory category)
    {
        if (StageKind.Of(category).spine is { } tints)
            (itemBg.color, itemFude.color, itemAlpha.color, itemCloud.color) = (tints[0], tints[1], tints[2], tints[3]);
    }

    /// <summary>Shows how many of the mission's units have joined the player, and whether the luck reward was found.</summary>
    private void SetDropComplete(uint missionId, MissionDropCompleteInfo drops)
    {
        var found = ed.GetMissionDropCompleteData(missionId);
        int targets = drops.dropUnits.Count(static unit => unit != 0), collected = found?.GetDropNormalFlagArray().Count(static flag => flag) ?? 0;
        bool hasLuck = drops.luckDropRewards.Count > 0, isLucky = found?.drop_luck_flag == true;
        dropBgRoot.sceneObject.SetActive(targets > 0 || hasLuck);
        dropCompletePerfect.SetActive((targets > 0 || hasLuck) && collected == targets && isLucky == hasLuck);
        dropNormalRoot.sceneObject.SetActive(targets > 0);
        dropLuckRoot.sceneObject.SetActive(hasLuck);
        dropNormalRoot.localPosition = hasLuck ? DropLeft : DropAlone;
        dropLuckRoot.localPosition = targets > 0 ? DropRight : DropAlone;
        dropCompleteNormalLabel.text = $"{collected:#,0}/{targets:#,0}";
        dropCompleteLuckLabel.text = isLucky ? "1/1" : "0/1";
        dropNormalCheckSprite.spriteName = dropCompleteSpriteName[collected == targets ? DropCompleteSpriteType.NormalMissionCheck
            : DropCompleteSpriteType.NormalMissionUncheck];
        dropLuckCheckSprite.spriteName = dropCompleteSpriteName[isLucky ? DropCompleteSpriteType.LuckCheck : DropCompleteSpriteType.LuckUncheck];
    }

    // ---- restrictions -------------------------------------------------------------------------------------------

    private void SetMissionRule(StageData stage, MissionInfo mission)
    {
        ruleList ??= new(ruleRoot.sceneObject, ruleIcon, StageEnum.SPRITE_NAME_CONDITION.Length + MissionEnum.NAME_ICON_RULE.Length);
        foreach (var icon in ruleList.ObjectPoolList) icon.IsUse = false;
        foreach (string name in GetMissionRuleSprite(stage, mission)) ruleList.FindEntityPool().SetEnable(name);
        ruleRoot.Reposition();
    }

    private static IEnumerable<string> GetMissionRuleSprite(StageData stage, MissionInfo mission) =>
        MissionEnum.GetMissionRuleSpriteName(mission).Prepend(StageEnum.GetPlayModeSpriteName(stage)).Where(static name => name != "");

    private void SetLimitedTimes(ExternalData.LimitedMissionInfo limited)
    {
        limitedMissionInfo = limited;
        limitedTimes.limitedTimes.SetActive(limited != null);
        limitedTimes.lockBanner.SetActive(limited?.CanChallenge() == false);
        if (limited == null) return;
        ShowCount(limited.count);
        limitedTimes.remainResetTime.text = ed.GetLanguageData("system_934");
        limitedTimes.remainResetTime.enabled = limited is { resetType: ExternalData.LimitedMissionInfo.ResetType.Day } && limited.CanResetUntilED();
    }

    private void ShowCount(int count) =>
        limitedTimes.remainCount.text = $"{ed.GetLanguageData("system_940")} {ed.GetLanguageData("common_name_775")}".Fill(count,
            limitedMissionInfo.limitedCount);

    /// <summary>Counts down to the next day. Returns true when the mission can be played again.</summary>
    public bool SetRemainTime()
    {
        if (limitedMissionInfo is not { resetType: ExternalData.LimitedMissionInfo.ResetType.Day } || !limitedTimes.lockBanner.isActiveSelf
            || !limitedMissionInfo.CanResetUntilED()) return false;
        limitedMissionInfo.CalculateTimeLimit();
        if (limitedMissionInfo.isOverResetTime)
        {
            limitedTimes.lockBanner.SetActive(false);
            ShowCount(limitedMissionInfo.limitedCount);
            return true;
        }
        var left = limitedMissionInfo.timeLimit;
        string text = $"{ed.GetLanguageData("system_934")}\n{ed.GetLanguageData("system_935", left.Hours, left.Minutes, left.Seconds)}";
        if (limitedTimes.remainResetTime.text != text) limitedTimes.remainResetTime.text = text;
        return false;
    }

    /// <summary>Returns whether the mission is unlocked. Otherwise it is covered, with the number of event tokens that it needs.</summary>
    public bool SetOpenMissionState(MissionInfo mission, int stageId)
    {
        uint gemId = NetworkManager.instance.GetStageLimitedGemId((uint)stageId), collected = ed.getPlayerGemLimitedTotalCount(gemId);
        bool isLocked = collected < mission.openJewelLimitedTotalCount;
        notOpen.SetActive(isLocked);
        ruleRoot.sceneObject.SetActive(!isLocked);
        if (!isLocked) return true;
        openConditionLabel.text = ed.GetLanguageData("system_1204", ed.GetGemLimitedName(gemId), collected, mission.openJewelLimitedTotalCount);
        foreach (var part in (SceneObject[])[newMark, clearMark, limitedTimes.limitedTimes]) part.SetActive(false);
        return false;
    }

    public void ModeChange(MissionListViewMode mode)
    {
        TurnTo(MainPanel, mode == MissionListViewMode.Main);
        TurnTo(SubPanel, mode == MissionListViewMode.Sub);
        TurnTo(RewardPanel, mode == MissionListViewMode.Reward);
    }

    /// <summary>Fades in the side if it was hidden before.</summary>
    private static void TurnTo(SceneObject side, bool isShown)
    {
        if (side.isActiveSelf == isShown) return;
        side.SetActive(isShown);
        if (!isShown) return;
        var fade = side.Get<TweenAlpha>();
        fade.ResetToBeginning();
        fade.PlayForward();
    }
}
