/// <summary>The requirements and limits of a player rank.</summary>
public class RankTableData
{
    public int rank;
    public uint exp, totalExp;
    public uint cost, stamina;

    public RankTableData Clone() => (RankTableData)MemberwiseClone();
}
