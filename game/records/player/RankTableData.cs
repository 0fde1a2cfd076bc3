/// <summary>What a player rank needs and allows.</summary>
public class RankTableData
{
    public int rank;
    public uint exp, totalExp;
    public uint cost, stamina;

    public RankTableData Clone() => (RankTableData)MemberwiseClone();
}
