/// <summary>The price of limit-break materials: a weight for each rarity, and the price for a weight of 1.</summary>
public class ExLimitMaterialTable
{
    public int price = 64;
    public List<Record> table = [];

    public ExLimitMaterialTable Clone() => new()
    {
        price = price,
        table = table.Select(record => new Record { rare = record.rare, number = record.number }).ToList(),
    };

    public class Record
    {
        public int rare, number;
    }
}
