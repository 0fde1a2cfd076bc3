using System.Collections;
using static GameConfig;
using static TransitMode;

/// <summary>What was found, and the ways on.</summary>
public partial class BattleResultPageManager
{
    [Serializable]
    public class DataPageBattleResultGuestReward
    {
        public DropViewController StageDropViewController;
        public DropCompleteController dropCompleteController;
        public UIGrid buttonsGrid;
        public SceneObject nothing, limitedTimes;
        public UIButton rematchButton, nextMissionButton;
        public UILabel remainCount;
    }

    public DataPageBattleResultGuestReward dataPageBattleResultGuestReward = new();

    private sealed class PageBattleResultGuestReward(BattleResultPageManager manager, Transform root) : PageBase(manager, root)
    {
        private readonly DataPageBattleResultGuestReward data = manager.dataPageBattleResultGuestReward;
        private bool isStarted;

        public override bool isOnTransitMode(TransitMode mode) => mode is BattleResult_GuestReward or BattleResult_StaminaRecovery;

        public override void Start()
        {
            base.Start();
            if (isStarted) return; // back from a window over it
            isStarted = true;
            data.buttonsGrid.sceneObject.SetActive(false);
            var limited = ed.GetLimitedMission(ed.missionId);
            data.limitedTimes.SetActive(limited != null);
            if (limited != null) data.remainCount.text = string.Format(ed.GetLanguageData("common_name_775"), limited.count, limited.limitedCount);
            data.dropCompleteController.Initialize();
            data.nothing.SetActive(ed.dropResultDataList.Count == 0 && !data.dropCompleteController.isLucky);
            manager.StartRoutine(Tell());
        }

        private IEnumerator Tell()
        {
            while (!IsTweensOpen) yield return null;
            var (view, collection) = (data.StageDropViewController, data.dropCompleteController);
            yield return view.Lay(ed.dropResultDataList, collection.isLucky ? 1 : 0);
            yield return collection.LayBox(view.GetLastIconPosition());
            yield return view.TurnOver();
            yield return collection.TickOff(view.drops);
            yield return collection.OpenBox(view.introduction);
            if (ed.IsDropCompleted(ed.missionId) && ed.ExistCurrentDropCompleteRewards() && CommonManager.isInstance)
            {
                bool isSeen = false;
                cm.OpenPaymentDialog(ExternalData.PaymentItemType.DropComplete, "", ed.currentDropCompleteRewards.ConvertAll(static reward => reward.boxData), () => isSeen = true);
                while (!isSeen) yield return null;
            }
            OfferWays(ed.GetMissionPlayMode() == ExternalData.MissionPlayMode.Solo);
        }

        /// <summary>Only who has played alone can go on from here.</summary>
        private void OfferWays(bool isSolo)
        {
            data.rematchButton.sceneObject.SetActive(isSolo);
            data.nextMissionButton.sceneObject.SetActive(isSolo);
            data.rematchButton.isEnabled = ed.GetLimitedMission(ed.missionId)?.CanChallenge() != false;
            data.nextMissionButton.isEnabled = IsNextOpen();
            data.buttonsGrid.sceneObject.SetActive(true);
            data.buttonsGrid.Reposition();
        }

        /// <summary>Some missions open with limited gems.</summary>
        private static bool IsNextOpen()
        {
            uint next = ed.GetNextMissionId(ed.GetSelectStageCategoryProgressList(), ed.missionId);
            var stage = ed.GetStageData((StageCategory)ed.stageTypeIndex, ed.stageId);
            if (next == 0 || stage?.subCategory == (int)StageInfo.SubCategory.LimitedTimes) return false;
            return !ed.IsJudgmentOpenMission(next) ||
                ed.getPlayerGemLimitedTotalCount(NetworkManager.instance.GetStageLimitedGemId((uint)ed.stageId)) >= ed.GetMissionInfo(next).openJewelLimitedTotalCount;
        }
    }
}
