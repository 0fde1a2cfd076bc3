/// <summary>
/// Filters that limit an effect to certain units. Letters stand for unit types, and digits for attributes. A mask with all bits means no limit.
/// </summary>
public partial class PlayerParamInfo
{
    private const int Everything = -1, TypeBits = 31, AttributeBits = 30;
    private const int AttributeWithoutLineage = 7;
    private const string And = "と";

    public static void MakeFilterMask(string filter, out int typeMask, out int attrMask)
    {
        typeMask = attrMask = 0;
        foreach (var letter in filter ?? "")
        {
            if (letter is >= 'A' and <= 'Z') typeMask |= 1 << (letter - 'A' + 1);
            if (letter is >= '1' and <= '9') attrMask |= 1 << (letter - '0');
        }
        if (typeMask == 0) typeMask = Everything;
        if (attrMask == 0) attrMask = Everything;
    }

    /// <summary>Returns the filter in words, for the explanations of skills.</summary>
    public string MakeFilterText(int typeMask, int attrMask)
    {
        var parts = new List<string>();
        if (typeMask > 0) parts.Add(string.Join(And, Bits(typeMask, TypeBits).Select(GetTypeNameJP)) + "タイプ");
        if (attrMask > 0) parts.Add(string.Join(And, Bits(attrMask, AttributeBits).Select(NameOfAttribute)));
        return string.Join(And, parts);
    }

    private string NameOfAttribute(int attribute) => GetAttrNameJP(attribute) + (attribute == AttributeWithoutLineage ? "属性" : "系");

    private static IEnumerable<int> Bits(int mask, int last) => Enumerable.Range(1, last).Where(bit => (mask & (1 << bit)) != 0);
}
