using Net;
using static GameConfig;

public partial class RewardCommon
{
    /// <summary>
    /// Adds an item that the server reports as received. A different ticket or event token replaces the previous one, and skip bills replace the previous
    /// number.
    /// </summary>
    public void AddInfoData(EventInfoData line)
    {
        var kind = ItemKind.Of((PresentItemType)line.type);
        if (kind.type == PresentItemType.Charactor) AddUnit(line);
        else if (kind.type == PresentItemType.BattleSkipBill) battleSkipBill = (int)line.num;
        else if (kind.amount != null) kind.amount(this) += (int)line.num;
        else if (kind.sort != null)
        {
            uint added = new BoxData(line).SeqId;
            kind.count(this) = kind.sort(this) == added ? kind.count(this) + line.num : line.num;
            kind.sort(this) = added;
        }
    }

    /// <summary>Whether the reward contains anything.</summary>
    public bool isSetParam() => ItemKind.All.Any(kind => kind.IsIn(this));

    /// <summary>Lists the content of the reward, with units last. Tickets and units are listed even if their number is 0.</summary>
    public List<RewardItemType> GetRewardItemTypes()
    {
        var lines = ItemKind.All.Where(IsTold)
            .OrderBy(static kind => kind.type is PresentItemType.GashaTicket or PresentItemType.LotteryTicket or PresentItemType.BattleSkipBill)
            .Select(kind => new RewardItemType((uint)kind.type, kind.sort?.Invoke(this) ?? (uint)kind.CountIn(this), (uint)kind.CountIn(this)));
        var listed = units?.Where(static unit => unit is { unitId: not 0 }) ?? [];
        return [.. lines, .. listed.Select(static unit => new RewardItemType((uint)PresentItemType.Charactor, unit.unitId, (uint)unit.unitNum))];

        bool IsTold(ItemKind kind) => kind.type switch
        {
            PresentItemType.Charactor => false,
            PresentItemType.GashaTicket or PresentItemType.LotteryTicket => kind.sort(this) != 0,
            _ => kind.CountIn(this) > 0,
        };
    }

    /// <summary>Whether all units have a count.</summary>
    public bool IsSafeCheck() => !units.Any(unit => unit.unitId != 0 && unit.unitNum == 0);

    private void AddUnit(EventInfoData line)
    {
        var free = Array.FindIndex(units, unit => unit.unitId == 0);
        if (free >= 0) units[free] = new Unit(line);
    }
}
