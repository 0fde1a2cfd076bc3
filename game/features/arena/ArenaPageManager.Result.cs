using System.Collections;
using static ExternalData;
using static GameConfig;
using static TransitMode;

/// <summary>The result of a battle. The points are counted up floor by floor, and a tap speeds this up.</summary>
public partial class ArenaPageManager
{
    [Serializable]
    public class DataPageArenaResult
    {
        public TextureString resultTexture;
        public UISprite resultBgSprite;
        public List<UnitIconBase> unitIcons = [];
        public UILabel resultFloorPointLabel, totalFloorPointLabel, resultCampaignLabel, NotificationRankUpFloorPointLabel,
            BeforeFloorLabel, AfterFloorLabel, RewardLabel;
        public UIProgressBar FloorPointSlider;
        public MixUXcontroller FloorUpObject;
        public ResultTokkouIcon tokkouIcon;
        /// <summary>The reward on the next floor, and the text for players on the last one.</summary>
        public SceneObject reward, RewardLimitLabel, nextCaption;
        public RewardIcon rewardIcon;
        public float StartWaitTime = 0.8f, FillTime = 1, EndWaitLimitTime = 4;
    }

    public DataPageArenaResult dataPageArenaResult = new();

    private PageArenaResult pageArenaResult;

    public void OnClickArenaResult() => pageArenaResult.Hurry();

    private sealed class PageArenaResult(ArenaPageManager manager, Transform root) : PageBase(manager, root)
    {
        private readonly DataPageArenaResult data = manager.dataPageArenaResult;
        private Sequence sequence;
        private bool isHurried;
        private long from;

        private const float UnitWidth = 150;

        private static int top => (int)ed.getPvPFloorMaxCount;

        public override bool isOnTransitMode(TransitMode mode) => mode == Arena_Result;

        public void Hurry() => isHurried = true;

        public override void Start()
        {
            base.Start();
            LockBars(true);
            ed.presentIconType = PresentIconType.Black_Frame;
            isHurried = false;
            sequence = new(UpdateSync());
        }

        public override void End()
        {
            base.End();
            sequence = null;
            ed.presentIconType = PresentIconType.Default;
            LockBars(false);
        }

        public override void Update()
        {
            base.Update();
            sequence?.Step();
        }

        private IEnumerator UpdateSync()
        {
            var result = ed.pvpResultData;
            if (result == null) // the game was closed after the battle
            {
                sm.Go(Arena_Top);
                yield break;
            }
            ed.GetTokkouValue(result.tokkouArenaPoint, result.get_point, out uint gained, out float rate);
            long total = result.u_pvp.pvp_point, shown = from = total - gained;
            int floor = FloorOf(shown);
            data.AfterFloorLabel.text = $"{floor:#,0}";
            ShowTeam(result, rate);
            ShowFloor(floor);
            ShowPoints(floor, shown);
            TellNewRound(from);
            while (cm.isOpenCommonDialogOpen) yield return null;
            yield return Wait(data.StartWaitTime);
            while (true)
            {
                long end = floor < top ? ed.GetFloorMaxPoint((uint)floor) : long.MaxValue;
                yield return Fill(floor, shown, Math.Min(end, total));
                shown = Math.Min(end, total);
                if (total < end) break;
                floor = isHurried ? FloorOf(total) : floor + 1;
                yield return Rise();
                ShowFloor(floor);
                ShowPoints(floor, shown);
            }
            yield return Give(PaymentItemType.PvP_FloorUp, [.. result.pvp_floor_event_dict.Values]);
            yield return Give(PaymentItemType.PvP_PhantomReward,
                [.. result.phantom_win_event_info.Where(static reward => reward.Key != 0).Select(static reward => reward.Value)]);
            isHurried = false;
            yield return Wait(data.EndWaitLimitTime);
            sm.Go(Arena_Top);
        }

        private static int FloorOf(long points) => ed.getPvPPointDatas.FirstOrDefault(floor => floor.Value > points && floor.Key < top, new(top, 0)).Key;

        // ---- display --------------------------------------------------------------------------------------------

        private void ShowTeam(PvPResultData result, float rate)
        {
            bool isWon = result.result == (uint)PvPResultType.Win;
            data.resultTexture.SetTexture(isWon ? "pvp_result_victory_txt" : "pvp_result_defeat_txt");
            data.resultBgSprite.spriteName = isWon ? "08_winfude" : "08_losefude";
            data.tokkouIcon.sceneObject.SetActive(ed.IsValidTokkouValue(rate));
            if (ed.IsValidTokkouValue(rate)) data.tokkouIcon.SetTokkouIcon(1, rate);
            bool hasCampaign = ed.GetPvPCampaigns().TryGetValue(PvPCampaignType.GetPointCampaign, out float more);
            data.resultCampaignLabel.transform.parent.sceneObject.SetActive(hasCampaign);
            if (hasCampaign) data.resultCampaignLabel.text = ed.GetLanguageData(pvpCampaignUIList[PvPCampaignType.GetPointCampaign].text, more);
            var team = result.team.Where(static member => member is { chara_id: not 0 }).ToList();
            for (int i = 0; i < data.unitIcons.Count; i++)
            {
                data.unitIcons[i].sceneObject.SetActive(i < team.Count);
                if (i >= team.Count) continue;
                data.unitIcons[i].transform.localPosition = data.unitIcons[i].transform.localPosition with { x = UnitWidth * (i - (team.Count - 1) / 2f) };
                data.unitIcons[i].EditUnitData(team[i]);
            }
        }

        private void ShowFloor(int floor)
        {
            (data.BeforeFloorLabel.text, data.AfterFloorLabel.text) = (data.AfterFloorLabel.text, $"{floor:#,0}");
            var next = floor >= top ? null : ed.getPvPFloorRewards.Values.FirstOrDefault(reward => reward.floor > floor);
            data.reward.SetActive(next != null);
            data.RewardLimitLabel.SetActive(floor >= top);
            data.nextCaption.SetActive(floor < top);
            if (next == null || Net.BoxData.GetConvertRewardDataToBoxData(next).MinBy(static item => OrderOf(item.ItemType)) is not { } first) return;
            data.rewardIcon.Show(first);
            data.RewardLabel.text = $"{ed.GetLanguageData("arena_floor", next.floor)}: {ed.GetNameAndNumber(first)}";
        }

        /// <summary>If there are several rewards, the first in this order is shown.</summary>
        private static int OrderOf(PresentItemType type) => type switch
        {
            PresentItemType.Jewel or PresentItemType.Coin or PresentItemType.FriendPoint or PresentItemType.GashaTicket => 0,
            PresentItemType.Charactor => 2,
            _ => 1,
        };

        private void ShowPoints(int floor, long points)
        {
            long low = ed.GetFloorMaxPoint((uint)(floor - 1)), high = ed.GetFloorMaxPoint((uint)floor);
            data.resultFloorPointLabel.text = $"+{points - from:N0}";
            data.totalFloorPointLabel.text = $"{points:N0}";
            data.NotificationRankUpFloorPointLabel.text = floor >= top ? "" : $"{high - points:N0}";
            data.FloorPointSlider.value = floor >= top || high <= low ? 1 : (float)(points - low) / (high - low);
        }

        // ---- steps ----------------------------------------------------------------------------------------------

        private IEnumerator Wait(float seconds)
        {
            for (; seconds > 0 && !isHurried; seconds -= Time.delta) yield return null;
        }

        private IEnumerator Fill(int floor, long from, long to)
        {
            for (float share = 0; share < 1 && from < to;)
            {
                share = isHurried ? 1 : Math.Min(1, share + Time.delta / data.FillTime);
                Play(SE_Type.SE_GAUGE_AUDIO);
                ShowPoints(floor, from + (long)(share * (to - from)));
                yield return null;
            }
        }

        private IEnumerator Rise()
        {
            bool isOver = false;
            Play(SE_Type.SE_RANK_UP_AUDIO);
            data.FloorUpObject.PlayFloorUpUX(() => isOver = true);
            while (!isOver) yield return null;
        }

        private static IEnumerator Give(PaymentItemType kind, List<Net.BoxData> rewards)
        {
            if (rewards.Count == 0 || !CommonManager.isInstance) yield break;
            bool isRead = false;
            cm.OpenPaymentDialog(kind, ed.GetLanguageData("system_565"), rewards, () => isRead = true);
            while (!isRead || !cm.isPageOutPaymentDialog) yield return null;
        }

        /// <summary>Shows a reward as that of the next floor.</summary>
        [Offered]
        public void SetRewardItem(Net.BoxData reward, bool isTop)
        {
            data.reward.SetActive(!isTop);
            data.nextCaption.SetActive(!isTop);
            data.RewardLimitLabel.SetActive(isTop);
            if (isTop) return;
            bool isShown = reward?.ItemType is PresentItemType.Charactor or PresentItemType.Jewel or PresentItemType.Coin or PresentItemType.FriendPoint
                or PresentItemType.GashaTicket or PresentItemType.LotteryTicket or PresentItemType.BattleSkipBill;
            data.rewardIcon.Show(isShown ? reward : null, isCounted: false);
            data.RewardLabel.text = reward == null ? "" : ed.GetNameAndNumber(isShown ? ed.GetFullName(reward) : "", reward.num);
        }
    }
}
