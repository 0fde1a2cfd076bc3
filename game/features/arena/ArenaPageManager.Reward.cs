using static TransitMode;

/// <summary>The rewards for floors, and for places at the end of the month.</summary>
public partial class ArenaPageManager
{
    [Serializable]
    public class DataPageArenaReward
    {
        public InfiniteScrollRewardRankingList scrollList;
        public UISprite floorTab, rankingTab;
        public UILabel rankingLabel;
    }

    public DataPageArenaReward dataPageArenaReward = new();

    private sealed class PageArenaReward(ArenaPageManager manager, Transform root) : PageBase(manager, root)
    {
        private const string TabOn = "tarnwold_tab_on", TabOff = "tarnwold_tab_off";

        private readonly DataPageArenaReward data = manager.dataPageArenaReward;

        public override bool isOnTransitMode(TransitMode mode) => mode is Arena_RewardFloor or Arena_RewardRanking;

        public override void Start()
        {
            base.Start();
            bool isFloors = page == Arena_RewardFloor;
            SetSettingArenaRewardHeader(isFloors);
            data.rankingLabel.text = isFloors ? ed.GetLanguageData("arena_floor", ed.getPlayerPvPFloorCount)
                : TellPlace(ed.getPvPRanking);
            if (isFloors) data.scrollList.ShowFloors();
            else data.scrollList.ShowRanks();
        }

        private void SetSettingArenaRewardHeader(bool isFloors) =>
            (data.floorTab.spriteName, data.rankingTab.spriteName) = isFloors ? (TabOn, TabOff) : (TabOff, TabOn);
    }

    public void OnClickArenaRewardHeader_FloorButton() => OpenRewards(Arena_RewardFloor);
    public void OnClickArenaRewardHeader_RankingButton() => OpenRewards(Arena_RewardRanking);

    private static void OpenRewards(TransitMode rewards)
    {
        Play(SE_Type.SE_SELECT);
        if (page != rewards) sm.Go(rewards);
    }
}
