using Net;
using static ExternalData;
using static GameConfig;

/// <summary>
/// The result of a skipped battle. The last sheet adds up all battles, and then shows the experience of the player and the team step by step.
/// </summary>
public sealed partial class BattleSkipDropInfoListItem : InfiniteScrollItemBase
{
    public enum State { None, Drop, Exp, Team, Result }

    private const int MAX_ICON_NUM = 10;
    private const float BATTLE_SKIP_DROP_ICON_SIZE = 0.8f;

    public UILabel moneyLabel, moneyCampaignLabel, expLabel, expCampaignLabel, teamExpLabel, teamExpCampaignLabel;
    public BattleSkipDropRewardIcon dropIconPrefab;
    public UIGrid dropIconGrid;
    public SceneObject nothing, leafing;
    public Tween resultInfoTween, dropInfoTween, expInfoTween, teamInfoTween;
    public BattleSkipResultRankUpManager rankUpManager;
    public TeamCharaExpUpEffectBase charaExpUpManager;

    private readonly List<BattleSkipDropRewardIcon> dropIcons = [];
    private State nowState;
    private BattleSkipReward reward;
    private InfiniteScrollBattleSkipDropInfoList scrollList;
    private bool isOkButtonGray, isTeamTold;

    private bool isTotalInfo => reward.listNo == scrollList.max - 1;

    public void Show(BattleSkipReward reward, InfiniteScrollBattleSkipDropInfoList list)
    {
        (this.reward, scrollList, isOkButtonGray, isTeamTold) = (reward, list, false, false);
        moneyLabel.text = ed.SayWonCoins(reward.coin);
        expLabel.text = $"{reward.exp:#,0}";
        teamExpLabel.text = $"{reward.teamExp:#,0}";
        moneyCampaignLabel.ShowBonus(reward.coinBonusRatio);
        expCampaignLabel.ShowBonus(reward.expBonusRatio);
        teamExpCampaignLabel.ShowBonus(reward.teamExpBonusRatio);
        SetDropInfo();
        SetState(State.Drop, true);
    }

    // ---- found units and items ----------------------------------------------------------------------------------

    private void SetDropInfo()
    {
        while (dropIcons.Count < MAX_ICON_NUM)
        {
            dropIcons.Add(dropIconPrefab.Copy(dropIconGrid.transform));
            dropIcons[^1].transform.localScale = new Vector3(BATTLE_SKIP_DROP_ICON_SIZE, BATTLE_SKIP_DROP_ICON_SIZE, 1);
        }
        var shown = Units().Concat(Items()).Take(MAX_ICON_NUM).ToList();
        for (int i = 0; i < dropIcons.Count; i++)
        {
            dropIcons[i].sceneObject.SetActive(i < shown.Count);
            if (i < shown.Count) shown[i](dropIcons[i]);
        }
        dropIconGrid.Reposition();
        nothing.SetActive(shown.Count == 0);
    }

    /// <summary>The sheet for all battles counts the units of each kind.</summary>
    private IEnumerable<Action<BattleSkipDropRewardIcon>> Units()
    {
        if (!isTotalInfo)
            return reward.dropResultDataList.Select(static drop => (Action<BattleSkipDropRewardIcon>)(icon => icon.SetUnit(drop.charaData,
                0, drop.isNew, false)));
        var all = reward.dropResultDataList.Select(static drop => (drop.charaData, drop.isNew))
            .Concat(reward.luckDropCharaList.Select(static line => (charaData: new CharaData(line), isNew: false)));
        return all.GroupBy(static drop => drop.charaData.chara_id).Select(static kind =>
            (Action<BattleSkipDropRewardIcon>)(icon => icon.SetUnit(kind.First().charaData, kind.Count(), kind.Any(static drop => drop.isNew), false)));
    }

    private IEnumerable<Action<BattleSkipDropRewardIcon>> Items()
    {
        if (reward.trialCoin != 0) yield return Item(PresentItemType.Gem_Rare, 0, reward.trialCoin, false);
        foreach (var gem in reward.limitedCoins.Values) yield return Item(PresentItemType.Gem_Limited, gem.jewel_limited_id, gem.num, false);
        if (isTotalInfo)
        {
            foreach (var (ticket, count) in reward.gashaTickets) yield return Item(PresentItemType.GashaTicket, ticket, count, false);
            if (reward.jewel != 0) yield return Item(PresentItemType.Jewel, 0, reward.jewel, false);
        }
        else foreach (var unit in reward.luckDropCharaList) yield return icon => icon.SetUnit(new CharaData(unit), 0, false, true);
        foreach (var line in reward.luckDropItemList)
            yield return Item((PresentItemType)line.type, line.type == (uint)PresentItemType.GashaTicket ? line.g_ticket_id : line.id, line.num, !isTotalInfo);
    }

    private static Action<BattleSkipDropRewardIcon> Item(PresentItemType type, uint id, uint num, bool isLuck) =>
        icon => icon.SetPresentItem(type, id, num, isLuck);

    // ---- step by step -------------------------------------------------------------------------------------------

    private void SetState(State state, bool immediate)
    {
        nowState = state;
        if (state == State.Exp) rankUpManager.StartUp(reward, scrollList.RankUpPopupOpen, scrollList.RankUpPopupClose);
        if (state == State.Team) charaExpUpManager.Initialize(reward.beforeTeamInfo, reward.afterTeamInfo);
        leafing.SetActive(state == State.Result); // otherwise it would look like the first page again
        Move(resultInfoTween, state != State.Team);
        Move(dropInfoTween, state is State.Drop or State.Result);
        Move(expInfoTween, state == State.Exp);
        Move(teamInfoTween, state == State.Team);
        if (isTotalInfo && !immediate) scrollList.ChangeState(state);

        void Move(Tween part, bool isOn)
        {
            if (immediate) part.SetOnImmediate(isOn);
            else part.isOn = isOn;
        }
    }

    protected override void OnFrame()
    {
        if (reward == null) return;
        if (nowState == State.Team && !isTeamTold && !teamInfoTween.IsActive)
        {
            isTeamTold = true;
            charaExpUpManager.StartEffects();
        }
        if (!isTotalInfo || isOkButtonGray == isBusy) return;
        isOkButtonGray = isBusy;
        scrollList.ChangeOkButtonGrayMode(isBusy);
    }

    private bool isBusy => nowState switch
    {
        State.Exp => rankUpManager.IsNowEffect,
        State.Team => !isTeamTold || !charaExpUpManager.IsEffectEnd,
        _ => false,
    };

    /// <summary>Shows the next step.</summary>
    public void NextAction()
    {
        if (!isBusy && nowState is State.Drop or State.Exp or State.Team) SetState(nowState + 1, false);
    }

    /// <summary>Skips the current animation.</summary>
    public void SkipAction()
    {
        if (nowState == State.Exp) rankUpManager.OnClickDialog();
        else if (nowState == State.Team) charaExpUpManager.SkipEffects();
    }
}

/// <summary>The player's progress to the next rank after several battles.</summary>
public sealed class BattleSkipResultRankUpManager : DadododRankUpEffectBase
{
    private BattleSkipDropInfoListItem.BattleSkipReward reward;

    protected override int GetBeforeRank => (int)reward.beforeRank;
    protected override int GetAfterRank => (int)reward.afterRank;
    protected override int GetExp => reward.exp;
    protected override float GetBeforeExp => reward.beforeExp;

    public void StartUp(BattleSkipDropInfoListItem.BattleSkipReward reward, Action open, Action close)
    {
        (this.reward, rankUpPreOpenAction, rankUpCloseCallback) = (reward, open, close);
        StartUp(null);
    }

    protected override void PlayRankUpUX(Action end) => resultRankUp.PlayBattleSkipRankUpUX(end);
}

/// <summary>A unit or an item from a skipped battle.</summary>
public sealed class BattleSkipDropRewardIcon : LanguageUtil
{
    public UnitIconBase unitIconBase;
    public PresentIconBase presentItemIconBase;
    public UILabel numLabel, luckDropLabel;

    /// <param name="count">If 0, no number is shown.</param>
    public void SetUnit(CharaData chara, int count, bool isNew, bool isLuck)
    {
        Show(isUnit: true, isLuck);
        unitIconBase.SetUnitDetail(chara);
        unitIconBase.SetNew(isNew);
        numLabel.text = count > 0 ? $"x{count:#,0}" : "";
    }

    public void SetPresentItem(PresentItemType type, uint id, uint num, bool isLuck)
    {
        Show(isUnit: false, isLuck);
        presentItemIconBase.EditItemData(type, id, 0, 0);
        numLabel.text = $"x{num:#,0}";
    }

    private void Show(bool isUnit, bool isLuck)
    {
        unitIconBase.sceneObject.SetActive(isUnit);
        presentItemIconBase.sceneObject.SetActive(!isUnit);
        luckDropLabel.text = isLuck ? ed.GetLanguageData("system_649") : "";
    }
}
