using static ExternalData;
using static TransitMode;

/// <summary>The result of a run through the tower: the rewards of all maps, those of new maps, and the experience of the three teams.</summary>
public partial class BattleResultPageManager
{
    [Serializable]
    public class DataPageBattleResultTowerMapReward
    {
        public InfiniteScrollMapRewardList scrollList;
    }

    [Serializable]
    public class DataPageBattleResultTowerGetCharaExp
    {
        public List<TeamCharaExpUpEffectBase> teamItems;
        public UILabel expValueLabel;
        public SceneObject nextButton;
    }

    public DataPageBattleResultTowerMapReward dataPageBattleResultTowerFirstClearReward = new(), dataPageBattleResultTowerMapReward = new();
    public DataPageBattleResultTowerGetCharaExp dataPageBattleResultTowerGetCharaExp = new();

    public void OnSkipTowerGetCharaExp() => dataPageBattleResultTowerGetCharaExp.teamItems.ForEach(static team => team.SkipEffects());

    private sealed class PageBattleResultTowerMapReward(BattleResultPageManager manager, Transform root)
        : PlainPage(manager, root, BattleResult_TowerMapReward, () =>
            manager.dataPageBattleResultTowerMapReward.scrollList.Initialize(ed.sroadResultData.map_event_info));

    private sealed class PageBattleResultTowerFirstClearReward(BattleResultPageManager manager, Transform root) : PageBase(manager, root)
    {
        private bool isCheckCompleteClear;

        public override bool isOnTransitMode(TransitMode mode) => mode == BattleResult_TowerFirstClearReward;

        public override void Start()
        {
            base.Start();
            manager.dataPageBattleResultTowerFirstClearReward.scrollList.Initialize(ed.sroadResultData.map_first_event_info);
        }

        /// <summary>Players who have reached the top get a reward for it, once.</summary>
        public override void Update()
        {
            base.Update();
            if (isCheckCompleteClear || !isOn) return;
            isCheckCompleteClear = true;
            var rewards = ed.sroadResultData.mission_event_info?.Values.Where(static line => line.type != 0).Select(static line => new Net.BoxData(line));
            manager.StartRoutine(Grant(PaymentItemType.TowerComepleteClear, rewards?.ToList(), ed.GetLanguageData("system_565")));
        }
    }

    private sealed class PageBattleResultTowerGetCharaExp(BattleResultPageManager manager, Transform root) : PageBase(manager, root)
    {
        private const int TeamSize = 6;

        private readonly DataPageBattleResultTowerGetCharaExp data = manager.dataPageBattleResultTowerGetCharaExp;
        private bool isTeamItemInitialized, isStarted;

        public override bool isOnTransitMode(TransitMode mode) => mode == BattleResult_TowerGetCharaExp;

        public override void Start()
        {
            base.Start();
            if (isTeamItemInitialized) return;
            isTeamItemInitialized = true;
            data.nextButton.SetActive(false);
            data.expValueLabel.text = $"{manager.totalCharaExp:#,0}";
            var result = ed.sroadResultData;
            for (int team = 0; team < data.teamItems.Count; team++)
            {
                var places = Enumerable.Range(team * TeamSize, TeamSize).Select(place => result.beforeCharas?.ElementAtOrDefault(place));
                data.teamItems[team].Initialize(places, result.afterCharas);
                data.teamItems[team].ShowName(team + 1);
            }
        }

        public override void Update()
        {
            base.Update();
            if (!isOn || !IsTweensOpen || data.nextButton.isActiveSelf) return;
            if (!isStarted) data.teamItems.ForEach(static team => team.StartEffects());
            isStarted = true;
            data.nextButton.SetActive(data.teamItems.TrueForAll(static team => team.IsEffectEnd));
        }
    }
}
