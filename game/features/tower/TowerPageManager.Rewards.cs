using System.Collections;
using static TransitMode;

/// <summary>The tower's rewards: for reaching the top, for each floor, and for the first time on a floor.</summary>
public partial class TowerPageManager
{
    [Serializable]
    public class DataPageTowerRewardMap
    {
        public InfiniteScrollTowerMapRewardList scrollList;
        public UISprite rewardCompleteButton, rewardMapButton, rewardFirstClearButton;
        public UILabel titleLabel;
        public SceneObject noneText;
    }

    public DataPageTowerRewardMap dataPageTowerRewardMap = new();

    /// <summary>One page for all three kinds of rewards, each with a tab.</summary>
    private sealed class PageTowerRewardMap(TowerPageManager manager, Transform root) : PageBase(manager, root)
    {
        private const string TabOn = "tarnwold_tab_on", TabOff = "tarnwold_tab_off";
        /// <summary>How much closer to the middle the two tabs are without a third one.</summary>
        private const float Nearer = 100;

        private readonly DataPageTowerRewardMap data = manager.dataPageTowerRewardMap;
        /// <summary>The position of the outer tabs if there are three.</summary>
        private readonly float side = manager.dataPageTowerRewardMap.rewardCompleteButton.transform.localPosition.x;

        public override bool isOnTransitMode(TransitMode mode) => mode is Tower_RewardComplete or Tower_RewardMap or Tower_RewardFirstClear;

        public override void Start()
        {
            base.Start();
            SetTowerRewardHeader();
            SetPage();
        }

        private void SetTowerRewardHeader()
        {
            foreach (var (tab, shown) in new[] { (data.rewardCompleteButton, Tower_RewardComplete), (data.rewardMapButton, Tower_RewardMap),
                (data.rewardFirstClearButton, Tower_RewardFirstClear) })
                tab.spriteName = page == shown ? TabOn : TabOff;
            bool hasFirstClears = ed.GetSelectedTowerFirstClearRewards(ed.selectedTowerMissionId).Count > 0;
            data.rewardFirstClearButton.sceneObject.SetActive(hasFirstClears);
            Place(data.rewardMapButton, hasFirstClears ? -side : Nearer - side);
            Place(data.rewardCompleteButton, hasFirstClears ? side : side - Nearer);
        }

        private void SetPage()
        {
            uint mission = ed.selectedTowerMissionId;
            data.titleLabel.text = ed.selectedTowerMissionInfo is { } tower ? ed.GetLanguageData(tower.langMissionTitleId) : "";
            var rewards = page switch
            {
                Tower_RewardComplete => ed.selectedTowerCompleteRewards,
                Tower_RewardFirstClear => ed.GetSelectedTowerFirstClearRewards(mission),
                _ => ed.GetSelectedTowerMapRewards(mission),
            };
            data.scrollList.Initialize(rewards);
            data.noneText.SetActive(rewards.Count == 0);
        }

        private static void Place(UISprite tab, float x) => tab.transform.localPosition = tab.transform.localPosition with { x = x };

        /// <summary>Slides the page out, and in again with the current rewards.</summary>
        [Offered]
        public void ResetPage()
        {
            manager.StartRoutine(Reopen());

            IEnumerator Reopen()
            {
                Turn(false);
                while (!IsTweensClose) yield return null;
                if (!isOn) yield break;
                SetPage();
                Turn(true);
            }

            void Turn(bool isIn) => Array.ForEach(tweens, tween => tween.isOn = isIn);
        }
    }

    public void OnClickTowerReward_RewardComplete() => OpenRewards(Tower_RewardComplete);
    public void OnClickTowerReward_RewardMap() => OpenRewards(Tower_RewardMap);
    public void OnClickTowerReward_RewardFirstClear() => OpenRewards(Tower_RewardFirstClear);

    private static void OpenRewards(TransitMode rewards)
    {
        Play(SE_Type.SE_SELECT);
        if (!TellIfClosed() && page != rewards) sm.Go(rewards);
    }
}
