using Net;
using static BattleSkipDropInfoListItem;
using static GameConfig;

/// <summary>A sheet for each skipped battle, and a last one for all battles together.</summary>
public sealed class InfiniteScrollBattleSkipDropInfoList : InfiniteScrollCommonListBase<BattleSkipReward, BattleSkipDropInfoListItem>
{
    /// <summary>In frames, and in pixels.</summary>
    private const int Patience = 20, Nearly = 5;

    private Action<State> changeStateCallback;
    private Action<bool> maskAction, changeGrayOkButton;
    private float lastY;
    private int still;

    public void Initialize(List<BattleSkipReward> battles, Action<State> changeState, Action<bool> mask, Action<bool> grayOkButton)
    {
        (changeStateCallback, maskAction, changeGrayOkButton) = (changeState, mask, grayOkButton);
        SetRecords([.. battles, CreateTotalRewardData(battles)], true);
    }

    /// <summary>The index of the visible sheet.</summary>
    public int NowIndex => contentsHeight > 0 ? Math.Clamp((int)MathF.Round(table.y / contentsHeight), 0, max - 1) : 0;

    public bool IsTotalIndex => NowIndex == max - 1;

    public BattleSkipDropInfoListItem TotalRewardInfo => table.GetAllBelow<BattleSkipDropInfoListItem>().Find(row => row.listNo == max - 1);

    /// <summary>Whether the player can scroll through the sheets.</summary>
    public bool IsEnableScroll
    {
        set => Panel.takesTouches = value;
    }

    /// <summary>Scrolls to the nearest sheet if two are partly visible. The delay is long enough for the next step of a mouse wheel.</summary>
    public void Settle()
    {
        still = Touches.all.Count == 0 && table.y == lastY ? still + 1 : 0;
        lastY = table.y;
        if (still >= Patience && Math.Abs(table.y - contentsHeight * NowIndex) > Nearly) MoveWindowTop(NowIndex);
    }

    protected override void ShowRecord(BattleSkipDropInfoListItem row, BattleSkipReward record) => row.Show(record, this);

    internal void ChangeState(State state) => changeStateCallback(state);

    internal void ChangeOkButtonGrayMode(bool isGray) => changeGrayOkButton(isGray);

    internal void RankUpPopupOpen() => maskAction(true);

    internal void RankUpPopupClose() => maskAction(false);

    /// <summary>Adds up the rewards. The player's progress is taken from the first and the last battle.</summary>
    public static BattleSkipReward CreateTotalRewardData(List<BattleSkipReward> battles)
    {
        var total = new BattleSkipReward { listNo = battles.Count };
        if (battles.Count == 0) return total;
        var (first, last) = (battles[0], battles[^1]);
        (total.beforeExp, total.beforeRank, total.afterRank) = (first.beforeExp, last.beforeRank, last.afterRank);
        (total.coinBonusRatio, total.expBonusRatio, total.teamExpBonusRatio) = (last.coinBonusRatio, last.expBonusRatio, last.teamExpBonusRatio);
        (total.beforeTeamInfo, total.afterTeamInfo) = ([.. last.beforeTeamInfo], [.. last.afterTeamInfo]);
        foreach (var battle in battles)
        {
            total.coin += battle.coin;
            total.exp += battle.exp;
            total.teamExp += battle.teamExp;
            total.trialCoin += battle.trialCoin;
            total.dropResultDataList.AddRange(battle.dropResultDataList);
            total.luckDropCharaList.AddRange(battle.luckDropCharaList);
            foreach (var (id, gem) in battle.limitedCoins)
            {
                if (!total.limitedCoins.TryGetValue(id, out var sum))
                    total.limitedCoins[id] = sum = new JewelLimitedData { jewel_limited_id = gem.jewel_limited_id };
                (sum.num, sum.total_num) = (sum.num + gem.num, gem.total_num);
            }
            foreach (var line in battle.luckDropItemList) AddLuck(total, line);
        }
        return total;
    }

    private static void AddLuck(BattleSkipReward total, EventInfoData line)
    {
        switch ((PresentItemType)line.type)
        {
            case PresentItemType.Jewel: total.jewel += line.num; break;
            case PresentItemType.Gem_Rare: total.trialCoin += line.num; break;
            case PresentItemType.GashaTicket: total.gashaTickets[line.g_ticket_id] = total.gashaTickets.GetValueOrDefault(line.g_ticket_id) + line.num; break;
            default:
                var sum = total.luckDropItemList.Find(other => (other.type, other.id) == (line.type, line.id));
                if (sum == null) total.luckDropItemList.Add(sum = new(0, 0, line.type, 0, line.id));
                sum.num += line.num;
                break;
        }
    }
}
