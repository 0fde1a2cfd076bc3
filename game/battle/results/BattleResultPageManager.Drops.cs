using System.Collections;
using Net;
using static ExternalData;
using static GameConfig;
using static TransitMode;

/// <summary>The page with the found units and items, and the buttons to continue.</summary>
public partial class BattleResultPageManager
{
    [Serializable]
    public class DataPageBattleResultGuestReward
    {
        public DropViewController StageDropViewController;
        public DropCompleteController dropCompleteController;
        public UIGrid buttonsGrid;
        public SceneObject nothing, limitedTimes, guest;
        /// <summary>Hidden in lessons, in which nothing can be found.</summary>
        public SceneObject paper;
        public InfiniteScrollLimitedTavolenList limitedGems;
        public UIButton okButton, rematchButton, nextMissionButton;
        public UILabel remainCount;
    }

    public DataPageBattleResultGuestReward dataPageBattleResultGuestReward = new();

    private sealed class PageBattleResultGuestReward(BattleResultPageManager manager, Transform root) : PageBase(manager, root)
    {
        private readonly DataPageBattleResultGuestReward data = manager.dataPageBattleResultGuestReward;
        private Sequence sequence;

        private static DropIntroduction Introduction(DataPageBattleResultGuestReward data) => data.StageDropViewController.introduction;

        public override bool isOnTransitMode(TransitMode mode) => ed.GetMissionPlayMode() switch
        {
            MissionPlayMode.Solo or MissionPlayMode.MultiHost =>
                mode is BattleResult_GuestReward or BattleResult_PaymentDropCompleteReward or BattleResult_StaminaRecovery,
            MissionPlayMode.MultiGuest => mode is BattleResult_GuestReward or BattleResult_PaymentItemReward or BattleResult_PaymentItem,
            _ => false,
        };

        public override void Start()
        {
            base.Start();
            if (sequence != null) return; // the player has come back from a unit's details, or has closed a window
            data.buttonsGrid.sceneObject.SetActive(false);
            var limited = ed.IsOpenStage((uint)ed.stageId) ? ed.GetLimitedMission(ed.missionId) : null;
            data.limitedTimes.SetActive(limited != null);
            if (limited != null) data.remainCount.text = ed.GetLanguageData("common_name_775", limited.count, limited.limitedCount);
            data.dropCompleteController.InitializeBeforeDropViewController();
            data.paper.SetActive(!ed.isNowTutorialPlay);
            bool isNothing = !ed.isNowTutorialPlay && ed.dropResultDataList.Count == 0 && !data.dropCompleteController.ExistCurrentDropLuckRewards();
            data.nothing.SetActive(isNothing);
            data.guest.SetActive(ed.GetMissionPlayMode() == MissionPlayMode.MultiGuest);
            if (isNothing) Lower();
            sequence = new Sequence(Tell());
        }

        /// <summary>Makes the sheet smaller, because there are no cards.</summary>
        private void Lower()
        {
            const int room = 200;
            data.paper.transform.localPosition += new Vector3(0, -room);
            data.paper.GetBelow<UISprite>().height -= room;
        }

        public override void Update()
        {
            base.Update();
            bool isThere = isOn && IsTweensOpen;
            data.StageDropViewController.enabled = isThere; // cards only turn over while the page is visible
            if (isThere) sequence?.Step();
        }

        private IEnumerator Tell()
        {
            var (view, collection) = (data.StageDropViewController, data.dropCompleteController);
            view.SetDropPivot(DropViewController.DropPivot.Top);
            view.SetListLock(true);
            view.SetSyncDropComplete(true);
            view.SetRaresCallback(collection.GetLuckDropRares);
            view.Initialize();
            while (!view.IsWaitDropComplete) yield return null;
            yield return collection.StartBoxIcon(view.GetLastIconPosition());
            view.StartOpenTap();
            while (!view.IsEnd) yield return null;
            yield return collection.StartNormalDrop(view.GetDrops());
            yield return collection.StartLuckDrop(Introduction(data));
            if (ed.IsDropCompleted(ed.missionId) && ed.ExistCurrentDropCompleteRewards() && !DropCompleteController.IsNormalDropSkipped)
                yield return Grant(PaymentItemType.DropComplete, ed.currentDropCompleteRewards.ConvertAll(static reward => reward.boxData));
            yield return OpenTavolenDialog();
            yield return Describe();
            if (!TutorialManager.Tell()) OfferWays(ed.GetMissionPlayMode() == MissionPlayMode.Solo);
        }

        /// <summary>Opens one window after another, for each kind of tokens that was given.</summary>
        private IEnumerator OpenTavolenDialog()
        {
            while (ed.limitedTavolenDropDatas.canOpen && CommonManager.isInstance)
            {
                var mode = ed.GetMissionPlayMode();
                var items = InfiniteScrollLimitedTavolenList.CreateItemDatas(ed.limitedTavolenDropDatas, mode != MissionPlayMode.Solo,
                    mode == MissionPlayMode.MultiHost, MultiplayManager.instance.leftPlayerIdList.Count == 0);
                bool isSeen = items.Count == 0;
                if (!isSeen)
                {
                    Play(SE_Type.SE_SPACIAL_REWARD);
                    cm.OpenNested1Window(data.limitedGems, InfiniteScrollLimitedTavolenList.WindowWidth,
                        InfiniteScrollLimitedTavolenList.GetWindowHeight(items.Count), "result_gems", () => isSeen = true).SetItems(items);
                }
                while (!isSeen) yield return null;
                ed.limitedTavolenDropDatas = ed.limitedTavolenDataQueue.TryDequeue(out var next) ? next : new();
            }
        }

        /// <summary>Some stages are explained at their end, but only once.</summary>
        private static IEnumerator Describe()
        {
            int description = (int)(ed.GetStageData((StageCategory)ed.stageTypeIndex, ed.stageId)?.descriptionId ?? 0);
            if (description == 0 || !ed.userInfo.selectMissionData.isLastMission || ed.userInfo.GetPlayDescriptionCount(description) > 0
                || !TutorialManager.isInstance) yield break;
            bool isRead = false;
            TutorialManager.instance.OpenDescriptionDialog(description, () => isRead = true);
            while (!isRead) yield return null;
        }

        /// <summary>Only players who have fought alone can start a mission from here.</summary>
        private void OfferWays(bool isSolo)
        {
            data.okButton.sceneObject.SetActive(true);
            data.rematchButton.sceneObject.SetActive(isSolo);
            data.nextMissionButton.sceneObject.SetActive(isSolo);
            bool isOpen = ed.IsOpenStage((uint)ed.stageId); // a daily stage or an event may have ended during the battle
            bool isDone = ed.GetMissionInfo(ed.missionId)?.onlyOnce == true;
            data.rematchButton.SetOpen(isOpen && !isDone && ed.GetLimitedMission(ed.missionId)?.CanChallenge() != false,
                ed.GetLanguageData(!isOpen ? "system_522" : isDone ? "result_only_once" : "system_934"));
            data.nextMissionButton.SetOpen(isOpen && IsNextOpen(), ed.GetLanguageData(isOpen ? "result_no_next" : "system_522"));
            data.buttonsGrid.sceneObject.SetActive(true);
            data.buttonsGrid.Reposition();
        }

        /// <summary>Some missions are unlocked by event tokens, and some can only be won a few times a day.</summary>
        private static bool IsNextOpen()
        {
            uint next = ed.GetNextMissionId(ed.GetSelectStageCategoryProgressList(), ed.missionId);
            var stage = ed.GetStageData((StageCategory)ed.stageTypeIndex, ed.stageId);
            if (next == 0 || stage?.subCategory == (int)StageInfo.SubCategory.LimitedTimes || ed.GetLimitedMission(next)?.CanChallenge() == false) return false;
            return !ed.IsJudgmentOpenMission(next) ||
                ed.getPlayerGemLimitedTotalCount(NetworkManager.instance.GetStageLimitedGemId((uint)ed.stageId)) >= ed.GetMissionInfo(next).openJewelLimitedTotalCount;
        }
    }

    /// <summary>Shows what was given, and continues when the player has read it.</summary>
    internal static IEnumerator Grant(PaymentItemType kind, List<BoxData> items, string info = "")
    {
        if (items is not { Count: > 0 } || !CommonManager.isInstance) yield break;
        bool isSeen = false;
        cm.OpenPaymentDialog(kind, info, items, () => isSeen = true);
        while (!isSeen || !cm.isPageOutPaymentDialog) yield return null;
    }
}
