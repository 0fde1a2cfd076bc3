/// <summary>The tokens for long combos.</summary>
public class HitCountBonus
{
    public List<HitCountBonusData> hitCountBonusData = [];

    public List<HitCountBonusData> Clone() => hitCountBonusData.Select(row => row.Clone()).ToList();
}

public class HitCountBonusData
{
    public int hit_count = 1;
    public int nor_gem, rare_gem, sp_gem;

    public HitCountBonusData Clone() => (HitCountBonusData)MemberwiseClone();
}
