using System.Collections;
using Net;
using static ExternalData;
using static GameConfig;

/// <summary>The mission's own rewards, one after another: goals, coins, and the progress to the next rank. A tap skips the animation.</summary>
public sealed partial class ResultHostDialog : LanguageUtil
{
    private const float CoinSeconds = 0.5f;

    public CommonMissionSpacialRewardItems missionSpacialRewardItems;
    public UILabel MoneyLabel, BonusMoneyRatioLabel, BonusExpRatioLabel, friendPointLabel;
    public ResultRankUp rankUp;
    /// <summary>Coins, experience and, if there was a helper, friend points.</summary>
    public SceneObject ResultReward, friends;

    private bool skip;
    private Routine updateEnumerator;

    public static MissionResultData result => ed.battleMode == BattleMode.Tower ? ed.sroadResultData : ed.missionResultData;

    /// <summary>Shows the rewards, unless it has already started.</summary>
    /// <param name="finished">Called when everything has been shown.</param>
    public void Open(Action finished) => updateEnumerator ??= StartRoutine(Tell(finished));

    public void OnClickDialog()
    {
        skip = true;
        rankUp.OnClickDialog();
    }

    private IEnumerator Tell(Action finished)
    {
        SetUp();
        yield return LightTasks();
        yield return BattleResultPageManager.Grant(PaymentItemType.SubMissionClear, result.mission_sub_event_info);
        if (result.getJewel > 0 && ed.battleMode != BattleMode.Tower)
            yield return BattleResultPageManager.Grant(PaymentItemType.MissionFirstClear,
                [new BoxData { type = (uint)PresentItemType.Jewel, num = (uint)result.getJewel }]);
        skip = false;
        yield return CountCoins();
        bool isOver = false;
        rankUp.StartUp(() => isOver = true);
        while (!isOver) yield return null;
        skip = false;
        finished?.Invoke();
    }

    private void SetUp()
    {
        missionSpacialRewardItems.Initialize(ed.missionId, ed.GetMissionInfo(ed.missionId));
        for (int i = 0; i < result.subMissionFlagBefore.Length; i++)
        {
            bool isOld = result.subMissionFlagBefore[i];
            missionSpacialRewardItems.SetSubMissionEnable(i, isOld);
            if (isOld) Mark(i, isOld, null);
            else if (ed.battleMode == BattleMode.Tower && ed.towerResultType == TowerResultType.Giveup)
                missionSpacialRewardItems.goals[i].SubMissionLabel.text += $"\n[614D3C]{ed.GetLanguageData("result_not_paid")}[-]";
        }
        MoneyLabel.text = "0";
        BonusMoneyRatioLabel.ShowBonus(result.coinBonusRatio);
        BonusExpRatioLabel.ShowBonus(result.expBonusRatio);
        friendPointLabel.text = $"{result.friendPoints:#,0}";
        friends.SetActive(result.friendPoints > 0);
        ResultReward.Get<UIGrid>().Reposition();
        rankUp.Initialize();
        if (result.rankAfter != result.rankBefore) return;
        // Without a new rank, the other parts use its space.
        missionSpacialRewardItems.transform.localPosition -= new Vector3(0, 8);
        ResultReward.transform.localPosition -= new Vector3(0, 40);
        rankUp.transform.localPosition -= new Vector3(0, 74);
    }

    /// <summary>Marks the goals that were reached for the first time.</summary>
    private IEnumerator LightTasks()
    {
        for (int i = 0; i < result.subMissionFlagAfter.Length; i++)
        {
            if (!result.subMissionFlagAfter[i] || result.subMissionFlagBefore.ElementAtOrDefault(i)) continue;
            missionSpacialRewardItems.SetSubMissionEnable(i, true, isNew: true);
            Play(SE_Type.SE_SUB_MISSION_ClEAR);
            bool isOver = false;
            Mark(i, false, () => isOver = true);
            while (!isOver && !skip) yield return null;
        }
    }

    /// <summary>Plays the light around a goal's lantern.</summary>
    private void Mark(int task, bool isOld, Action end) =>
        missionSpacialRewardItems.goals[task].SubMissionSpriteBg.sceneObject.GetOrAdd<MixUXcontroller>().PlayMissionUX(task, isOld, end);

    private IEnumerator CountCoins()
    {
        for (float time = 0; time < CoinSeconds && !skip; time += Time.unscaledDelta)
        {
            MoneyLabel.text = $"{(int)(result.getCoin * time / CoinSeconds):#,0}";
            yield return null;
        }
        MoneyLabel.text = ed.SayWonCoins((int)result.getCoin);
    }
}

/// <summary>Found units and items can be shown here after the rewards, if they have no page of their own.</summary>
[Offered]
public sealed partial class ResultHostDialog
{
    [NotKept] public SceneObject ResultDropsParent;
    [NotKept] public DropViewController dropViewCtrl;

    /// <summary>Only reacts after everything has been shown and the player has tapped once more.</summary>
    public void OnClickStartDropAction()
    {
        if (skip && updateEnumerator is { isDone: true }) updateEnumerator = StartRoutine(ShowDrops());
    }

    private IEnumerator ShowDrops()
    {
        if (ed.dropResultDataList.Count > 0)
        {
            foreach (var part in (SceneObject[])[missionSpacialRewardItems.sceneObject, ResultReward, rankUp.sceneObject]) part.SetActive(false);
            ResultDropsParent.SetActive(true);
            bool isSeen = false;
            dropViewCtrl.SetExitCallback(() => isSeen = true);
            dropViewCtrl.Initialize();
            while (!isSeen) yield return null;
            dropViewCtrl.Close();
        }
        NextScene();
    }

    /// <summary>Players who were met for the first time are shown before.</summary>
    public void NextScene()
    {
        if (ed.isNowTutorialPlay) SceneManager.instance.Go(TransitMode.Home_Home);
        else if (!ed.getFirstMeetingPlayerList.Exists(static player => player is { player_id: not 0 }))
            SceneManager.instance.GetPageManager<BattleResultPageManager>().SetMoveNextScecen();
    }
}
