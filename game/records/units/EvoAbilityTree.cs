/// <summary>The evolution line of each unit, in two parallel lists that are sorted by unit id.</summary>
public class EvoAbilityTree
{
    public List<uint> unitIds = [];
    public List<Contents> evoIds = [];

    public static string GetBinName() => "UnitDataBin/EvolutionAbilityTable";

    public List<uint> Find(uint unitId)
    {
        var index = unitIds.BinarySearch(unitId);
        return index < 0 ? [] : evoIds[index].dat;
    }

    public class Contents
    {
        public List<uint> dat = [];

        public uint this[int index] => dat[index];
    }
}
