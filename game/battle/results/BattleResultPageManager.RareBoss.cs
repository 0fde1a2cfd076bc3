using System.Collections;
using Net;
using static ExternalData;
using static GameConfig;
using static TransitMode;

/// <summary>The coins of a trial or of the tower: first the maps that have given some, then one sum after another.</summary>
public partial class BattleResultPageManager
{
    [Serializable]
    public class DataPageBattleResultTowerRareBossReward
    {
        public ResultTowerRareBossRewardItem itemPrefab;
        public UIGrid rewardGrid;
        public UIScrollView scrollView;
        public UILabel getRewardTitleLabel, totalCoinLabel, trialClearBonusCampaignLabel;
        public UISprite totalCoinSprite;
        public SceneObject coinEffect, nextButton;
        public ResultTokkouIcon tokkouIcon;
        /// <summary>Sparks where a sum starts to grow.</summary>
        public DropCompleteParticle sparks;
        public List<ResultTowerRareBossReward> sums;
    }

    public DataPageBattleResultTowerRareBossReward dataPageBattleResultTowerRareBossReward = new();

    private bool isSkipSums;

    public void OnSkipTowerRareBossReward() => isSkipSums = true;

    private sealed class PageBattleResultTowerRareBossReward(BattleResultPageManager manager, Transform root) : PageBase(manager, root)
    {
        private const int ItemInPageCount = 4;
        private const string CountUpColorFormat = "[FFFF00]+{0:#,0}";
        private const float ScrollSeconds = 0.6f;

        /// <summary>A value that counts up. If it belongs to the total, it is added there.</summary>
        /// <param name="IsExtra">Whether it is an addition, which is shown with a plus.</param>
        private sealed record Sum(string Title, int Value, bool IsTotal = true, bool IsPaid = true, bool IsExtra = true);

        private readonly DataPageBattleResultTowerRareBossReward data = manager.dataPageBattleResultTowerRareBossReward;
        private readonly List<ResultTowerRareBossRewardItem> rareBossRewardItems = [];

        private static bool isTrial => (TransitMode)ed.transitParamTo == BattleResult_TrialReward;
        private static PresentItemType rewardType => isTrial ? PresentItemType.Gem_Rare : PresentItemType.Gem;
        private static MissionResultData result => isTrial ? ed.missionResultData : ed.sroadResultData;

        public override bool isOnTransitMode(TransitMode mode) => mode is BattleResult_TrialReward or BattleResult_TowerRareBossReward;

        public override void Start()
        {
            base.Start();
            data.nextButton.SetActive(false);
            data.coinEffect.SetActive(false);
            data.tokkouIcon.sceneObject.SetActive(false);
            data.totalCoinLabel.text = "0";
            data.totalCoinSprite.spriteName = GetPresentItemIconName(rewardType, 0);
            data.getRewardTitleLabel.text = ed.GetLanguageData(isTrial ? "system_778" : "common_name_569");
            var campaigns = isTrial ? ed.GetMissionCampaigns((uint)ed.stageId) : new();
            data.trialClearBonusCampaignLabel.ShowBonus(campaigns.GetValueOrDefault(MissionCampaignType.TrialCoinCampaign));
            manager.isSkipSums = false;
            var sums = Sums(ShowMaps());
            for (int i = 0; i < data.sums.Count; i++)
            {
                data.sums[i].sceneObject.SetActive(i < sums.Count);
                if (i >= sums.Count) continue;
                (data.sums[i].title.text, data.sums[i].value.text) = (ed.GetLanguageData(sums[i].Title), "0");
                data.sums[i].SetEnabled(sums[i].IsPaid);
            }
            manager.StartRoutine(Tell(sums));
        }

        /// <summary>Shows the maps that can give something. Returns what they have given.</summary>
        private int ShowMaps()
        {
            foreach (var old in rareBossRewardItems) Component.DestroyImmediate(old.sceneObject);
            rareBossRewardItems.Clear();
            int total = 0;
            foreach (var (mapNo, map) in manager.rareMapRewardInfo)
            {
                var item = data.itemPrefab.Copy(data.rewardGrid.transform);
                rareBossRewardItems.Add(item);
                int won = getRareBossReward(mapNo);
                item.SetState(mapNo, map.eventInfoData, isTrial);
                item.SetActive(won > 0);
                total += won;
                if (won > 0) ed.userInfo.GetTowerTavolenPoint(map.missionId, map.mapId);
                item.SetStamp(ed.userInfo.IsGetTowerTavolenPoint(map.missionId, map.mapId));
            }
            ed.userInfo.Save();
            data.rewardGrid.Reposition();
            data.scrollView.InvalidateBounds();
            data.scrollView.ResetPosition();
            return total;
        }

        /// <summary>The server identifies maps by their number in the mission.</summary>
        private static int getRareBossReward(int mapNo) =>
            (int)(result.rare_map_event_info?.Values.Where(map => map.map_id == mapNo).SelectMany(static map => map.info.Values)
            .FirstOrDefault(static line => line.type == (uint)rewardType)?.num ?? 0);

        private static List<Sum> Sums(int rareMapReward)
        {
            int clear = getRewardValue(result.mission_bonus_event_info, rewardType);
            if (isTrial) return
            [
                new("result_rare_maps", rareMapReward, IsExtra: false), new("result_cleared", clear),
                new("common_name_431", DropCompleteController.GetCurrentDropLuckRewards()?.boxData is { } luck
                    && luck.ItemType == rewardType ? (int)luck.num : 0),
            ];
            var tower = ed.sroadResultData;
            bool isCleared = ed.towerResultType == TowerResultType.Clear;
            return
            [
                new("result_hits", tower.maxHit, IsTotal: false, IsExtra: false), new("result_rare_maps", rareMapReward, IsExtra: false),
                new("result_cleared", clear, IsPaid: isCleared),
                new("result_hit_bonus", getRewardValue(tower.hit_bonus_event_info, rewardType), IsPaid: isCleared),
            ];
        }

        private IEnumerator Tell(List<Sum> sums)
        {
            while (!IsTweensOpen) yield return null;
            yield return ScrollToFirst();
            uint correction = isTrial ? ed.missionResultData.tokkouTrialCoinCorrection : ed.sroadResultData.tokkouTavolenCoinCorrection;
            ed.GetTokkouValue(correction, (uint)sums.Where(static sum => sum.IsTotal).Sum(static sum => sum.Value), out uint paid, out float rate);
            data.tokkouIcon.sceneObject.SetActive(ed.IsValidTokkouValue(rate));
            data.tokkouIcon.SetTokkouValue(rate);
            data.coinEffect.SetActive(paid > 0);
            int total = 0;
            for (int i = 0; i < sums.Count; i++)
            {
                var (sum, line, now) = (sums[i], data.sums[i].value, 0);
                string format = sum.IsExtra && sum.Value != 0 ? CountUpColorFormat : "";
                while (!countUpRewardLabel(manager.isSkipSums, 0, ref now, sum.Value, ref total, format, line, sum.IsTotal ? data.totalCoinLabel : null, false,
                    () => data.sparks.Play(DropCompleteParticle.ParticleType.Open, line.transform.position), () => manager.isSkipSums = false)) yield return null;
            }
            data.totalCoinLabel.text = $"{paid:#,0}";
            data.nextButton.SetActive(true);
        }

        /// <summary>Scrolls to the first map that has given something.</summary>
        private IEnumerator ScrollToFirst()
        {
            int first = rareBossRewardItems.FindIndex(static item => item.isActive);
            float hidden = data.scrollView.bounds.width - data.scrollView.panel.clipArea.width, moved = 0;
            float way = first < ItemInPageCount ? 0 : Math.Min(first * data.rewardGrid.cellWidth, hidden);
            for (float time = 0; moved < way; time += Time.unscaledDelta)
            {
                float now = manager.isSkipSums ? way : way * GameUtility.EaseOutQuad(Math.Min(1, time / ScrollSeconds));
                data.scrollView.MoveBy(new Vector3(moved - now, 0));
                moved = now;
                yield return null;
            }
            manager.isSkipSums = false; // a tap skips only one thing
        }
    }

    /// <summary>Updates a label that counts to its value within a second. Called every frame; returns true when the value is reached.</summary>
    /// <param name="total">Grows or shrinks by the same amount.</param>
    /// <param name="labelFormat">If empty, only the number is shown.</param>
    public static bool countUpRewardLabel(bool isSkip, int from, ref int now, int to, ref int total, string labelFormat, UILabel nowLabel, UILabel totalLabel,
        bool isTotalFormat, Action startCallback, Action endCallback)
    {
        const int MostTotal = 99999999;
        if (to != from && now == from) startCallback?.Invoke();
        int way = (int)MathF.Ceiling(Time.unscaledDelta * Math.Abs(to - from));
        int step = isSkip || Math.Abs(to - now) <= way ? to - now : from < to ? way : -way;
        now += step;
        if (nowLabel != null) nowLabel.text = string.IsNullOrEmpty(labelFormat) ? $"{now:#,0}" : labelFormat.Fill(now);
        if (totalLabel != null)
        {
            total = Math.Clamp(total + step, 0, MostTotal);
            totalLabel.text = isTotalFormat && !string.IsNullOrEmpty(labelFormat) ? labelFormat.Fill(total) : $"{total:#,0}";
        }
        if (now != to) return false;
        endCallback?.Invoke();
        return true;
    }
}
