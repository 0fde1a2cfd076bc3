using Net;
using static GameConfig;

public partial class RewardCommon
{
    /// <summary>
    /// Adds what the server reports as received. Another kind of ticket or limited gem replaces the one before, and so do skip bills.
    /// </summary>
    public void AddInfoData(EventInfoData line)
    {
        var num = (int)line.num;
        switch ((PresentItemType)line.type)
        {
            case PresentItemType.Charactor: AddUnit(line); break;
            case PresentItemType.Jewel: jewel += num; break;
            case PresentItemType.Gem: gemNormal += num; break;
            case PresentItemType.Gem_Rare: gemRare += num; break;
            case PresentItemType.Gem_Special: gemSpecial += num; break;
            case PresentItemType.Coin: coin += num; break;
            case PresentItemType.FriendPoint: fp += num; break;
            case PresentItemType.GashaTicket: AddKind(ref g_ticket_id, ref g_ticket_num, line.g_ticket_id, line.num); break;
            case PresentItemType.Gem_Limited: AddKind(ref gem_limited_id, ref gem_limited_num, line.id, line.num); break;
            case PresentItemType.LotteryTicket: AddKind(ref lottery_id, ref lottery_num, line.id, line.num); break;
            case PresentItemType.BattleSkipBill: battleSkipBill = num; break;
        }
    }

    /// <summary>Whether there is anything in it.</summary>
    public bool isSetParam() =>
        new[] { jewel, coin, fp, gemNormal, gemRare, gemSpecial, battleSkipBill }.Any(amount => amount >= 1) ||
        (g_ticket_id != 0 && g_ticket_num != 0) || (gem_limited_id != 0 && gem_limited_num != 0) || (lottery_id != 0 && lottery_num != 0) ||
        units.Any(unit => unit.unitId != 0);

    /// <summary>Everything in it, line by line, the units last.</summary>
    public List<RewardItemType> GetRewardItemTypes()
    {
        var lines = new List<RewardItemType>();
        Add(PresentItemType.Jewel, jewel);
        Add(PresentItemType.Coin, coin);
        Add(PresentItemType.FriendPoint, fp);
        Add(PresentItemType.Gem, gemNormal);
        Add(PresentItemType.Gem_Rare, gemRare);
        Add(PresentItemType.Gem_Special, gemSpecial);
        if (gem_limited_num != 0) lines.Add(new((uint)PresentItemType.Gem_Limited, gem_limited_id, gem_limited_num));
        if (g_ticket_id != 0) lines.Add(new((uint)PresentItemType.GashaTicket, g_ticket_id, g_ticket_num));
        if (lottery_id != 0) lines.Add(new((uint)PresentItemType.LotteryTicket, lottery_id, lottery_num));
        Add(PresentItemType.BattleSkipBill, battleSkipBill);
        var listed = units?.Where(unit => unit != null && unit.unitId != 0) ?? [];
        lines.AddRange(listed.Select(unit => new RewardItemType((uint)PresentItemType.Charactor, unit.unitId, (uint)unit.unitNum)));
        return lines;

        void Add(PresentItemType type, int amount)
        {
            if (amount > 0) lines.Add(new((uint)type, (uint)amount));
        }
    }

    /// <summary>Whether every unit comes with a count.</summary>
    public bool IsSafeCheck() => !units.Any(unit => unit.unitId != 0 && unit.unitNum == 0);

    private void AddUnit(EventInfoData line)
    {
        var free = Array.FindIndex(units, unit => unit.unitId == 0);
        if (free >= 0) units[free] = new Unit(line);
    }

    private static void AddKind(ref uint id, ref uint num, uint addedId, uint addedNum)
    {
        num = id == addedId ? num + addedNum : addedNum;
        id = addedId;
    }
}
