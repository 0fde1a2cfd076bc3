/// <summary>A reward of the league. One of its items represents it in lists.</summary>
public class RTPvPChampReward : RewardCommon
{
    /// <summary>A <see cref="GameConfig.PresentItemType"/>.</summary>
    public uint itemType;

    public RTPvPChampReward() => units = NewUnits(5);

    public RTPvPChampReward(string name) : this() => this.name = name;

    public RTPvPChampRewardUnit[] GetUnits() => units.Select(unit => new RTPvPChampRewardUnit(unit)).ToArray();

    public int GetUnitCount() => units.Sum(unit => unit.unitNum);

    /// <summary>Returns the amount of the item that represents the reward. Lottery tickets and skip bills never do.</summary>
    public int GetItemTypeItemCount() =>
        (GameConfig.PresentItemType)itemType is GameConfig.PresentItemType.LotteryTicket or GameConfig.PresentItemType.BattleSkipBill ? 0
            : ItemKind.Of((GameConfig.PresentItemType)itemType).CountIn(this);

    public RTPvPChampReward Clone() => CloneAs<RTPvPChampReward>();
}

public class RTPvPChampRewardUnit
{
    public uint uid, ulv = 1;
    public int uexp, uslv = 1, grade = 1;

    public RTPvPChampRewardUnit() { }

    public RTPvPChampRewardUnit(uint id) => uid = id;

    public RTPvPChampRewardUnit(RewardCommon.Unit unit)
    {
        uid = unit.unitId;
        ulv = unit.unitLv;
        grade = unit.grade;
    }
}
