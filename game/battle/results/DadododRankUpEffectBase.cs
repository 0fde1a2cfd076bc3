using System.Collections;
using static CommonManager;
using static GameConfig;

/// <summary>The player's progress to the next rank: the bar fills, and each new rank is celebrated. A tap skips the animation.</summary>
public abstract class DadododRankUpEffectBase : LanguageUtil
{
    /// <summary>A value of the previous rank and of the new one, and the difference.</summary>
    [Serializable]
    public class Gain
    {
        public UILabel before, after, added;

        public void Show(uint then, uint now) => (before.text, after.text, added.text) = ($"{then:#,0}", $"{now:#,0}", $"+{now - then:#,0}");
    }

    private const float FillSeconds = 1;

    /// <summary>The label next says what the number means, or that there is no further rank.</summary>
    public UILabel nowRankLabel, nowRankNeedExpLabel, next;
    [Optional] public UILabel getExpLabel;
    public UIProgressBar expSlider;
    /// <summary>Shows what the new rank brings.</summary>
    public SceneObject resultRankUpParent;
    public MixUXcontroller resultRankUp;
    public Gain rankGain = new(), staminaGain = new(), costGain = new();

    /// <summary>Called before and after the notice that a new rank has refilled the stamina.</summary>
    protected Action rankUpPreOpenAction, rankUpCloseCallback;

    private bool isSkip;
    private Routine updateEnumerator;

    protected abstract int GetBeforeRank { get; }
    protected abstract int GetAfterRank { get; }
    /// <summary>The experience that was gained, and the experience before.</summary>
    protected abstract int GetExp { get; }
    protected abstract float GetBeforeExp { get; }

    public bool IsNowEffect => updateEnumerator is { isDone: false };

    public void StartUp(Action endCallback)
    {
        if (IsNowEffect) return;
        isSkip = false;
        updateEnumerator = StartRoutine(Tell(endCallback));
    }

    public void OnClickDialog() => isSkip = true;

    /// <summary>Shows the player's rank before the battle.</summary>
    public void Initialize()
    {
        resultRankUpParent.SetActive(false);
        ShowRank(ed.GetRankTable(GetBeforeRank), GetBeforeExp);
    }

    protected virtual void PlayRankUpUX(Action end) => resultRankUp.PlayRankUpUX(end);

    private IEnumerator Tell(Action endCallback)
    {
        Initialize();
        float now = GetBeforeExp, end = now + GetExp;
        var row = ed.GetRankTable(GetBeforeRank);
        while (row.rank < GetAfterRank && row.rank < ed.GetLastRank().rank)
        {
            yield return Fill(row, now, row.totalExp);
            var next = ed.GetRankTable(isSkip ? GetAfterRank : row.rank + 1);
            yield return RankUp(row, next);
            (row, now) = (next, next.totalExp - next.exp);
        }
        if (end > now) yield return Fill(row, now, end);
        ShowRank(row, end);
        if (GetBeforeRank < GetAfterRank) yield return TellStamina();
        endCallback?.Invoke();
    }

    private IEnumerator Fill(RankTableData row, float from, float to)
    {
        for (float time = 0; time < FillSeconds && !isSkip; time += Time.unscaledDelta)
        {
            Play(SE_Type.SE_GAUGE_AUDIO);
            ShowRank(row, from + (to - from) * time / FillSeconds);
            yield return null;
        }
        ShowRank(row, to);
    }

    /// <summary>Shows the progress within a rank. In the last rank, there is nothing left to reach.</summary>
    private void ShowRank(RankTableData row, float experience)
    {
        bool isLast = row.rank >= ed.GetLastRank().rank;
        float missing = isLast ? 0 : Math.Max(0, row.totalExp - experience);
        nowRankLabel.text = $"{row.rank:#,0}";
        nowRankNeedExpLabel.text = isLast ? "" : $"{(int)missing:#,0}";
        next.text = ed.GetLanguageData(isLast ? "result_last_rank" : "system_300");
        expSlider.value = isLast || row.exp == 0 ? 1 : 1 - missing / row.exp;
        if (getExpLabel != null) getExpLabel.text = $"{(int)(experience - GetBeforeExp):#,0}";
    }

    private IEnumerator RankUp(RankTableData before, RankTableData now)
    {
        resultRankUpParent.SetActive(true);
        rankGain.Show((uint)before.rank, (uint)now.rank);
        staminaGain.Show(before.stamina, now.stamina);
        costGain.Show(before.cost, now.cost);
        ShowRank(now, now.totalExp - now.exp);
        Play(SE_Type.SE_RANK_UP_AUDIO);
        bool isOver = false;
        PlayRankUpUX(() => isOver = true);
        while (!isOver) yield return null;
    }

    /// <summary>Says that a new rank has refilled the stamina. On the first day, the celebration is enough, because it says so, too.</summary>
    private IEnumerator TellStamina()
    {
        if (!CommonManager.isInstance || ed.isFirstDay) yield break;
        var cm = CommonManager.instance;
        bool isSeen = false;
        rankUpPreOpenAction?.Invoke();
        cm.OpenConfirmDialog(ed.getOpenPvPId == 0 || !ed.hasFoughtInArena ? ConfirmDialogType.BattleResultRankUpStamina
            : ed.getPvPStamina == PVP_OVER_STAMINA_MAX ? ConfirmDialogType.BattleResultRankUpStaminaPvPMax : ConfirmDialogType.BattleResultRankUpStaminaPvP, close =>
        {
            rankUpCloseCallback?.Invoke();
            close();
            isSeen = true;
        });
        while (!isSeen || cm.IsOpenNotificationConfirmDialog()) yield return null;
    }
}

/// <summary>The progress after a mission.</summary>
public sealed class ResultRankUp : DadododRankUpEffectBase
{
    /// <summary>The word "Victory" is where a new rank is celebrated, so it is hidden during the celebration.</summary>
    [NotKept] public SceneObject word;

    private static ExternalData.MissionResultData result => ResultHostDialog.result;

    protected override int GetBeforeRank => result.rankBefore;
    protected override int GetAfterRank => result.rankAfter;
    protected override int GetExp => (int)result.getExp;
    protected override float GetBeforeExp => result.nowExpSum;

    protected override void PlayRankUpUX(Action end)
    {
        word.SetActive(false);
        base.PlayRankUpUX(() =>
        {
            word.SetActive(true);
            end();
        });
    }
}
