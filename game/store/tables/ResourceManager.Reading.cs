/// <summary>
/// Converts tables to records. All these methods can run on the worker thread, since they only access the bytes of their asset. If a table can't be read, they
/// throw an exception.
/// </summary>
public partial class ResourceManager
{
    /// <summary>Reads an obfuscated table: a record, a list or a map.</summary>
    public static T ImportBytesData<T>(DataAsset asset) =>
        Json.Read<T>(ObfuscatedText.DecodeToBin(asset.bytes)) ?? throw new InvalidDataException("The table is empty");

    /// <summary>Reads a table that the game can do without. If it is damaged, the result is empty.</summary>
    private static T ImportOrEmpty<T>(DataAsset asset) where T : new()
    {
        try { return ImportBytesData<T>(asset); }
        catch (Exception failure)
        {
            Log.Error($"Table {(asset == null ? typeof(T).Name : asset.name)} can't be read", failure);
            return new();
        }
    }

    /// <summary>Reads an obfuscated table whose rows are in "datas".</summary>
    public static List<T> ImportBytesListData<T>(DataAsset asset) => ImportBytesData<SerializeListData<T>>(asset).datas;

    /// <summary>Returns the bundle of an asset that shares it with others: "&amp;UnitDataBin/UnitList" is in "UnitDataBin".</summary>
    [Offered]
    public static string GetMultiFileAssetBundleName(string assetName) => assetName[..assetName.LastIndexOf('/')].Replace("&", "");

    /// <summary>Returns the rows by their keys. If a key occurs twice, the first row is used.</summary>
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
