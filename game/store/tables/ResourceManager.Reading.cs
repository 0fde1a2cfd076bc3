/// <summary>
/// How tables become records. All loaders may run on the worker thread: they touch nothing but their asset's bytes. A table that can't
/// be read throws.
/// </summary>
public partial class ResourceManager
{
    /// <summary>A scrambled table: one record, a list or a map.</summary>
    public static T ImportBytesData<T>(DataAsset asset) =>
        Json.Read<T>(ObfuscatedText.DecodeToBin(asset.bytes)) ?? throw new InvalidDataException("The table is empty");

    /// <summary>The same for a table that the game can do without: one that is damaged keeps nobody out.</summary>
    private static T ImportOrEmpty<T>(DataAsset asset) where T : new()
    {
        try { return ImportBytesData<T>(asset); }
        catch (Exception failure)
        {
            Log.Error($"Table {(asset == null ? typeof(T).Name : asset.name)} can't be read", failure);
            return new();
        }
    }

    /// <summary>A scrambled table with its rows under "datas".</summary>
    public static List<T> ImportBytesListData<T>(DataAsset asset) => ImportBytesData<SerializeListData<T>>(asset).datas;

    /// <summary>The bundle of an asset that shares it with others: "&amp;UnitDataBin/UnitList" lies in "UnitDataBin".</summary>
    [Offered]
    public static string GetMultiFileAssetBundleName(string assetName) => assetName[..assetName.LastIndexOf('/')].Replace("&", "");

    /// <summary>Rows by their keys. Of a key that occurs twice the first row counts.</summary>
    internal static OrderedDictionary<TKey, TValue> Index<TKey, TValue>(IEnumerable<TValue> rows, Func<TValue, TKey> keyOf) =>
        Index(rows, keyOf, row => row);

    internal static OrderedDictionary<TKey, TValue> Index<TRow, TKey, TValue>(
        IEnumerable<TRow> rows, Func<TRow, TKey> keyOf, Func<TRow, TValue> valueOf)
    {
        var index = new OrderedDictionary<TKey, TValue>();
        foreach (var row in rows) index.TryAdd(keyOf(row), valueOf(row));
        return index;
    }
}
