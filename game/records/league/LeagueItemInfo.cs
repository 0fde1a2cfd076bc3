/// <summary>The items of a league season. Masks have a bit for each kind of effect or field effect.</summary>
public partial class LeagueItemInfo : GameUtility.CloneObject<LeagueItemInfo>
{
    public uint seasonId;
    /// <summary>0 stands for all regions.</summary>
    public int regionId;
    public List<BattleItemLeagueData.Info> itemDatas = [];
    public ulong exMask;
    public uint exGimmickMask;
    public int[] exProbs = [], exGimmickProbs = [];
    public BattleItemLeagueData.Info[] exItems = [new()];

    protected override void DeepCopy(LeagueItemInfo clone)
    {
        CloneList(itemDatas, out clone.itemDatas);
        CloneArrayStruct(exProbs, out clone.exProbs);
        CloneArrayStruct(exGimmickProbs, out clone.exGimmickProbs);
        CloneArray(exItems, out clone.exItems);
    }
}

public class RTPvPChampItemInfo : LeagueItemInfo
{
    public RTPvPChampItemInfo ExClone() => (RTPvPChampItemInfo)Clone;
}
