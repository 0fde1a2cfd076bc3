using System.Collections;
using Net;
using static AudioManager;
using static CommonManager;
using static ExternalData;
using static GameConfig;

/// <summary>The mission's own reward, one thing after another: goals, coins, and the way to the next rank. A tap hurries it on.</summary>
public sealed class ResultHostDialog : LanguageUtil
{
    /// <summary>A value of a rank, and what the new rank adds to it.</summary>
    [Serializable]
    public class Gain
    {
        public UILabel after, added;

        public void Show(uint before, uint now)
        {
            after.text = $"{now}";
            added.text = now > before ? $"+{now - before}" : "";
        }
    }

    private const float CoinSeconds = 0.5f, ExperienceSeconds = 1, GoalSeconds = 0.5f;

    public MissionGoals missionSpacialRewardItems;
    public SceneObject ResultRankUpParent;
    public UILabel MoneyLabel, GetExpLabel, NowLevelRedLabel, NowLevelNeedExperience, BonusMoneyRatioLabel, BonusExpRatioLabel;
    public UIProgressBar ExpSlider;
    public Gain rankGain = new(), staminaGain = new(), costGain = new();

    private bool skip;
    private Routine updateEnumerator;

    private static CommonManager cm => CommonManager.instance;

    private MissionResultData result => ed.battleMode == BattleMode.Tower ? ed.sroadResultData : ed.missionResultData;

    /// <summary>Shows it from the beginning, unless it runs already.</summary>
    /// <param name="finished">Everything is told.</param>
    public void Open(Action finished) => updateEnumerator ??= StartRoutine(Tell(finished));

    public void OnClickDialog() => skip = true;

    private IEnumerator Tell(Action finished)
    {
        SetUp();
        yield return LightGoals();
        yield return Grant(PaymentItemType.SubMissionClear, result.mission_sub_event_info);
        if (result.getJewel > 0 && ed.battleMode != BattleMode.Tower)
            yield return Grant(PaymentItemType.MissionFirstClear, [new BoxData { type = (uint)PresentItemType.Jewel, num = (uint)result.getJewel }]);
        skip = false;
        yield return Count(CoinSeconds, part => MoneyLabel.text = $"{(int)(result.getCoin * part)}");
        yield return FillRanks();
        if (result.rankBefore < result.rankAfter) yield return TellStamina();
        finished?.Invoke();
    }

    private void SetUp()
    {
        missionSpacialRewardItems.Initialize(ed.missionId, ed.GetMissionInfo(ed.missionId));
        for (int i = 0; i < result.subMissionFlagBefore.Length; i++) missionSpacialRewardItems.SetReached(i, result.subMissionFlagBefore[i]);
        MoneyLabel.text = GetExpLabel.text = "0";
        ShowBonus(BonusMoneyRatioLabel, result.coinBonusRatio);
        ShowBonus(BonusExpRatioLabel, result.expBonusRatio);
        ResultRankUpParent.SetActive(false);
        ShowRank(ed.GetRankTable(result.rankBefore), result.nowExpSum);
    }

    private static void ShowBonus(UILabel label, float ratio)
    {
        label.transform.parent.sceneObject.SetActive(ratio > 1);
        label.text = $"x{ratio:0.##}";
    }

    /// <summary>Those that were reached for the first time.</summary>
    private IEnumerator LightGoals()
    {
        for (int i = 0; i < result.subMissionFlagAfter.Length; i++)
        {
            if (!result.subMissionFlagAfter[i] || result.subMissionFlagBefore.ElementAtOrDefault(i)) continue;
            missionSpacialRewardItems.SetReached(i, true);
            Play(SE_Type.SE_SUB_MISSION_ClEAR);
            var lamp = missionSpacialRewardItems.goals[i].lamp.transform;
            yield return Count(GoalSeconds, part => lamp.localScale = Vector3.one * (1.8f - 0.8f * part));
        }
    }

    // ---- ranks ------------------------------------------------------------------------------------------------------

    private IEnumerator FillRanks()
    {
        float before = result.nowExpSum, total = before + (int)result.getExp;
        for (int rank = result.rankBefore; ; rank++)
        {
            var row = ed.GetRankTable(rank);
            bool isPassed = rank < result.rankAfter && rank < ed.GetLastRank().rank;
            float from = before, to = isPassed ? row.totalExp : total;
            if (to > from) yield return Count(ExperienceSeconds, part =>
            {
                Play(SE_Type.SE_GAUGE_AUDIO);
                ShowRank(row, from + (to - from) * part);
            });
            if (!isPassed) break;
            before = row.totalExp;
            RankUp(ed.GetRankTable(result.rankBefore), ed.GetRankTable(rank + 1));
            yield return Count(ExperienceSeconds, null);
        }
        ShowRank(ed.GetRankTable(result.rankAfter), total);
    }

    /// <summary>Where the player stands within a rank. In the last one there is nothing to reach.</summary>
    private void ShowRank(RankTableData rank, float experience)
    {
        bool isLast = rank.rank >= ed.GetLastRank().rank;
        float missing = isLast ? 0 : Math.Max(0, rank.totalExp - experience);
        NowLevelRedLabel.text = $"{rank.rank}";
        NowLevelNeedExperience.text = $"{(int)missing}";
        ExpSlider.value = isLast || rank.exp == 0 ? 1 : 1 - missing / rank.exp;
        GetExpLabel.text = $"{(int)(experience - result.nowExpSum)}";
    }

    private void RankUp(RankTableData old, RankTableData now)
    {
        ResultRankUpParent.SetActive(true);
        rankGain.Show((uint)old.rank, (uint)now.rank);
        staminaGain.Show(old.stamina, now.stamina);
        costGain.Show(old.cost, now.cost);
        ShowRank(now, now.totalExp - now.exp);
        Play(SE_Type.SE_RANK_UP_AUDIO);
    }

    // ---- what lies over it ------------------------------------------------------------------------------------------

    private static IEnumerator Grant(PaymentItemType kind, List<BoxData> items)
    {
        if (items is not { Count: > 0 } || !CommonManager.isInstance) yield break;
        bool isSeen = false;
        cm.OpenPaymentDialog(kind, "", items, () => isSeen = true);
        while (!isSeen || !cm.isPageOutPaymentDialog) yield return null;
    }

    /// <summary>A new rank fills the bars.</summary>
    private static IEnumerator TellStamina()
    {
        if (!CommonManager.isInstance) yield break;
        bool isSeen = false;
        var notice = ed.getOpenPvPId == 0 ? ConfirmDialogType.BattleResultRankUpStamina
            : ed.getPvPStamina == PVP_STAMINA_MAX ? ConfirmDialogType.BattleResultRankUpStaminaPvPMax : ConfirmDialogType.BattleResultRankUpStaminaPvP;
        cm.OpenConfirmDialog(notice, close =>
        {
            close();
            isSeen = true;
        });
        while (!isSeen || cm.IsOpenNotificationConfirmDialog()) yield return null;
    }

    /// <summary>Runs up to 1; at once if the player is in a hurry.</summary>
    private IEnumerator Count(float seconds, Action<float> show)
    {
        for (float time = 0; time < seconds && !skip; time += Time.unscaledDelta)
        {
            show?.Invoke(time / seconds);
            yield return null;
        }
        show?.Invoke(1);
    }

    private static void Play(SE_Type sound) => AudioManager.instance.SE_UI_play(sound, ed.getSEVolume, false);
}
