using Net;
using static GameConfig;
using static TransitMode;

/// <summary>Shows how a gain was calculated.</summary>
public partial class LeagueResultPageManager
{
    public enum DetailMode { Rank, Coin, Title }

    private static readonly Dictionary<DetailMode, string>
        titleLngId = new() { [DetailMode.Rank] = "common_name_715", [DetailMode.Coin] = "common_name_768", [DetailMode.Title] = "common_name_718" },
        totalLngId = new() { [DetailMode.Rank] = "common_name_713", [DetailMode.Coin] = "common_name_769", [DetailMode.Title] = "common_name_721" };

    private static readonly Dictionary<LeagueResultType, string> issueHeadTexts = new()
    {
        [LeagueResultType.Win] = "common_name_131", [LeagueResultType.Lose] = "common_name_132", [LeagueResultType.Draw] = "common_name_638",
    };

    [Serializable]
    public class DataPageLeagueResultRewardDetail
    {
        public UILabel pageTitle, totalTitle, totalValue, campaignLabel;
        public SceneObject rankAnchor, coinAnchor, titleAnchor;
        public LeagueResultDetailItem largeItem, smallItem;
        public ResultTokkouIcon tokkouIcon;
    }

    /// <summary>A line of the calculation: a source and its value.</summary>
    /// <param name="valueFormat">Null for the plain number.</param>
    public sealed record DetailData(string title, int value, string valueFormat)
    {
        public string text => value == 0 ? "" : valueFormat == null ? $"{value:#,0}" : valueFormat.Fill(value);
    }

    public DataPageLeagueResultRewardDetail dataPageLeagueResultRewardDetail = new();

    private DetailMode detailMode;

    public void OnClickRankDetail() => ShowDetail(DetailMode.Rank);
    public void OnClickCoinDetail() => ShowDetail(DetailMode.Coin);
    public void OnClickTitleDetail() => ShowDetail(DetailMode.Title);

    private void ShowDetail(DetailMode mode)
    {
        detailMode = mode;
        Play(SE_Type.SE_SELECT);
        sm.Go(LeagueResult_RewardDetail);
    }

    public void OnClickDetailClose() => sm.Go(LeagueResult_Reward);

    private sealed class PageLeagueResultRewardDetail(LeagueResultPageManager manager) : PageBase(manager, manager.rootPageLeagueResultRewardDetail)
    {
        private const string Sum = "[ffff00]";
        private const float LargeStep = 40, SmallStep = 30, Gap = 20;
        private static readonly Color Lost = new(64 / 255f, 178 / 255f, 246 / 255f);

        private readonly DataPageLeagueResultRewardDetail data = manager.dataPageLeagueResultRewardDetail;

        public override bool isOnTransitMode(TransitMode mode) => mode == LeagueResult_RewardDetail;

        public override void Start()
        {
            base.Start();
            backKey = _ => manager.OnClickDetailClose();
            var mode = manager.detailMode;
            (data.pageTitle.text, data.totalTitle.text) = (Say(titleLngId[mode]), Say(totalLngId[mode]));
            foreach (var (own, anchor) in Anchors) anchor.SetActive(own == mode);
            bool isLoss = mode == DetailMode.Rank && result.result == LeagueResultType.Lose;
            var (total, campaign, correction) = mode switch
            {
                DetailMode.Rank => (Settled.ranking_pt.total_pt, Settled.ranking_pt.camp_b, isLoss ? 0 : result.rankingPointCorrection),
                DetailMode.Coin => (Settled.jewel_special.total_pt, Settled.jewel_special.camp_b, result.leagueCoinCorrection),
                _ => (Settled.title_pt.total_pt, Settled.title_pt.camp_b, result.titlePointCorrection),
            };
            ed.GetTokkouValue(correction, total, out uint corrected, out float rate);
            data.totalValue.text = mode == DetailMode.Coin ? $"{corrected:#,0}" : Say("system_664").Fill(corrected);
            data.totalValue.usesGradient = !isLoss;
            data.totalValue.color = isLoss ? Lost : Color.white;
            SetCampaignLable(data.campaignLabel, campaign);
            data.tokkouIcon.sceneObject.SetActive(ed.IsValidTokkouValue(rate));
            if (ed.IsValidTokkouValue(rate)) data.tokkouIcon.SetTokkouIcon(mode == DetailMode.Coin ? 0 : 1, rate);
            var shown = Anchors[mode].transform;
            if (shown.childCount == 0)
                setDetailItem(mode switch { DetailMode.Rank => RankLines(isLoss), DetailMode.Coin => CoinLines(), _ => TitleLines() }, shown);
        }

        private Dictionary<DetailMode, SceneObject> Anchors => new()
        {
            [DetailMode.Rank] = data.rankAnchor, [DetailMode.Coin] = data.coinAnchor, [DetailMode.Title] = data.titleAnchor,
        };

        /// <summary>The first line and each line after a gap are large.</summary>
        private void setDetailItem(DetailData[] lines, Transform anchor)
        {
            float y = 0;
            bool isLarge = true;
            foreach (var line in lines)
            {
                if (line == null)
                {
                    y -= Gap;
                    isLarge = true;
                    continue;
                }
                var item = (isLarge ? data.largeItem : data.smallItem).Copy(anchor);
                item.transform.localPosition = new(0, y);
                item.SetState(line.title, line.text);
                y -= isLarge ? LargeStep : SmallStep;
                isLarge = false;
            }
        }

        // ---- lines; null is a gap -------------------------------------------------------------------------------

        private static string Say(string key) => ed.GetLanguageData(key);

        private static string getIssueText => Say(issueHeadTexts[result.result]);

        private static string Times(string key, uint factor) => Say(key).Fill(GetCampaignValueString(factor));

        /// <summary>A factor raises the sum of all parts before it.</summary>
        private static DetailData[] RankLines(bool isLoss)
        {
            var (points, f, sign) = (Settled.ranking_pt, Say("system_664"), isLoss ? -1 : 1);
            var parts = new DistributeFraction<string>();
            parts.Set("base", points.base_pt);
            parts.Mul("turns", points.turn_b);
            parts.Mul("joined", points.cattack_b);
            parts.Set("streak", points.wins_b);
            parts.Set("luck", points.luck_b);
            parts.Distribute();
            return
            [
                new(Say("common_name_704"), sign * parts.Sum("base", "turns", "joined"), Sum + f), new(getIssueText, sign * parts["base"], f),
                new(Times("common_name_705", points.turn_b), parts["turns"], f), new(Times("common_name_706", points.cattack_b), parts["joined"], f), null,
                new(Say("common_name_709"), parts["streak"], f), null, new(Say("common_name_710"), parts["luck"], f), null,
                new(Say("common_name_698"), sign * parts.Sum(), Sum + f),
            ];
        }

        private static DetailData[] CoinLines()
        {
            var coins = Settled.jewel_special;
            return
            [
                new(getIssueText, (int)coins.base_pt, null), null, new(Say("common_name_709"), (int)coins.wins_b, null), null,
                new(Say("common_name_716"), (int)coins.opponent_b, null), null, new(Say("common_name_707"), (int)coins.league_b, null), null,
                new(Say("common_name_766"), (int)(coins.base_pt + coins.wins_b + coins.opponent_b + coins.league_b), Sum + "{0}"),
            ];
        }

        private static DetailData[] TitleLines()
        {
            var (points, f) = (Settled.title_pt, Say("system_664"));
            var parts = new DistributeFraction<string>();
            parts.Set("base", points.base_pt + points.league_b);
            parts.Mul("joined", points.cattack_b);
            parts.Mul("turns", points.turn_b);
            parts.Set("streak", points.wins_b);
            parts.Set("opponent", points.opponent_b);
            parts.Set("luck", points.luck_b);
            parts.Distribute();
            return
            [
                new(Say("common_name_704"), parts.Sum("base", "joined"), Sum + f), new(getIssueText, (int)points.base_pt, f),
                new(Say("common_name_707"), (int)points.league_b, f),
                new(Times("common_name_706", points.cattack_b), parts["joined"], f), null,
                new(Times("common_name_705", points.turn_b), parts["turns"], f), null,
                new(Say("common_name_709"), parts["streak"], f), null, new(Say("common_name_716"), parts["opponent"], f), null,
                new(Say("common_name_710"), parts["luck"], f), null, new(Say("common_name_701"), parts.Sum(), Sum + f),
            ];
        }
    }
}

/// <summary>A line of the calculation.</summary>
public sealed class LeagueResultDetailItem : LanguageUtil
{
    public UILabel titleLabel, valueLabel;

    /// <param name="value">Empty if it has added nothing.</param>
    public void SetState(string title, string value)
    {
        titleLabel.text = title;
        if (value == "") valueLabel.effect = LabelEffect.None;
        valueLabel.text = value == "" ? "[000000]-" : value;
    }
}
