using static TransitMode;

/// <summary>What the tower gives: at the top, on each floor, and on each floor once.</summary>
public partial class TowerPageManager
{
    [Serializable]
    public class DataPageTowerReward
    {
        public InfiniteScrollTowerRewardList scrollList;
        public UISprite rewardCompleteButton, rewardMapButton, rewardFirstClearButton;
        public UILabel titleLabel;
        public SceneObject noneText;
    }

    public DataPageTowerReward dataPageTowerReward = new();

    private sealed class PageTowerReward(TowerPageManager manager, Transform root) : PageBase(manager, root)
    {
        private const string TabOn = "tarnwold_tab_on", TabOff = "tarnwold_tab_off";

        private readonly DataPageTowerReward data = manager.dataPageTowerReward;

        public override bool isOnTransitMode(TransitMode mode) => mode is Tower_RewardComplete or Tower_RewardMap or Tower_RewardFirstClear;

        public override void Start()
        {
            base.Start();
            uint mission = ed.selectedTowerMissionId;
            foreach (var (tab, shown) in new[] { (data.rewardCompleteButton, Tower_RewardComplete), (data.rewardMapButton, Tower_RewardMap), (data.rewardFirstClearButton, Tower_RewardFirstClear) })
                tab.spriteName = page == shown ? TabOn : TabOff;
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
    }

    public void OnClickTowerReward_RewardComplete() => OpenRewards(Tower_RewardComplete);
    public void OnClickTowerReward_RewardMap() => OpenRewards(Tower_RewardMap);
    public void OnClickTowerReward_RewardFirstClear() => OpenRewards(Tower_RewardFirstClear);

    private static void OpenRewards(TransitMode rewards)
    {
        PlaySelect();
        if (!TellIfClosed() && page != rewards) Open(rewards);
    }
}
