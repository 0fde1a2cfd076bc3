namespace Engine;

/// <summary>
/// A file of assets. Each is found by its type and its name, ignoring case and extension. Loading an asset twice returns the same object, unless it was
/// destroyed in between. <see cref="BundleForm"/> describes the file format.
/// </summary>
public sealed class Bundle : LiveObject
{
    private sealed record Entry(string name, AssetKind kind, ReadOnlyMemory<byte> data)
    {
        public LiveObject taken;
    }

    private static readonly List<Bundle> All = [];

    private readonly List<Entry> entries = [];
    private readonly Dictionary<(string, AssetKind), Entry> byName = [];

    private Bundle(string name, ReadOnlyMemory<byte> file)
    {
        this.name = name;
        foreach (var (entryName, kind, data) in BundleForm.Read(file))
        {
            var entry = new Entry(entryName, kind, data);
            entries.Add(entry);
            byName.Add((KeyOf(entryName), kind), entry);
        }
        All.Add(this);
    }

    /// <summary>The names of all assets, in the file's order.</summary>
    public IEnumerable<string> assetNames => entries.Select(entry => entry.name);

    // ---- opening ------------------------------------------------------------------------------------------------

    /// <summary>
    /// Opens a bundle file. Returns null if it is missing, can't be read now or is damaged. A damaged file, or one without the expected checksum (0 for any),
    /// is renamed and logged. If the bundle stays open until the program ends, the file is mapped into memory instead of read.
    /// </summary>
    public static Bundle Open(string file, uint checksum = 0, bool stays = false)
    {
        if (!File.Exists(file)) return null;
        ReadOnlyMemory<byte> bytes;
        uint? reckoned = null;
        try
        {
            bytes = stays ? new MappedFile(file).Memory : File.ReadAllBytes(file);
            if (stays) reckoned = BundleForm.Reckon(file);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or ArgumentException) // an empty file can't be mapped
        {
            Log.WarnOnce($"{file} can't be read: {exception.Message}");
            return null;
        }
        string damage = BundleForm.FindDamage(bytes.Span, checksum, reckoned);
        if (damage == null) return new Bundle(file, bytes);
        Folders.KeepAside(file, damage);
        return null;
    }

    /// <summary>Opens a bundle that was downloaded. Returns null if it is damaged.</summary>
    public static Bundle Open(byte[] bytes, string name, uint checksum = 0)
    {
        string damage = BundleForm.FindDamage(bytes, checksum);
        try
        {
            if (damage == null) return new Bundle(name, bytes);
        }
        catch (Exception exception) when (exception is IOException or FormatException or ArgumentException) // nonsense with a correct checksum
        {
            damage = exception.Message;
        }
        Log.Error($"bundle {name} is damaged ({damage})");
        return null;
    }

    /// <summary>Returns a bundle of the program's own content, and opens it if it isn't open yet.</summary>
    public static Bundle OpenPacked(string name)
    {
        string file = Path.Combine(Folders.content, BundleInfo.FileOf(name));
        return All.Find(bundle => bundle.name == file) ?? Open(file);
    }

    // ---- loading ------------------------------------------------------------------------------------------------

    /// <summary>Returns the asset of that name and type, or null.</summary>
    public T Load<T>(string assetName) where T : LiveObject => (T)Load(assetName, typeof(T));

    public bool Has<T>(string assetName) where T : LiveObject => Find(assetName, typeof(T)) != null;

    public LiveObject Load(string assetName, Type type) => Find(assetName, type) is { } entry ? Take(entry) : null;

    /// <summary>The player's language. Layouts refer to the English version of images with text, which is replaced by the one for this language.</summary>
    public static string language { get; set; } = "en";

    /// <summary>
    /// Loads an asset that another asset refers to. It may be in this bundle, in the program's own assets, or in the bundle whose name precedes a colon.
    /// </summary>
    internal LiveObject LoadReferred(string assetName, Type type)
    {
        if (assetName.Split(':') is [var other, var inside])
        {
            var bundle = OpenPacked(InLanguage(other));
            if (bundle == null) bundle = OpenPacked(other);
            return bundle == null ? null : bundle.Load(inside, type);
        }
        var own = Load(assetName, type);
        return own != null ? own : Assets.Load(assetName, type);
    }

    private static string InLanguage(string name) => string.Join('/', name.Split('/').Select(part => part == "en" ? language : part));

    /// <summary>Loads all assets of a type, such as all templates.</summary>
    public List<T> LoadAll<T>() where T : LiveObject => FindAll(typeof(T)).Select(Take).Cast<T>().ToList();

    /// <summary>This method and the next two load without blocking the game.</summary>
    public AssetLoad LoadLater(string assetName, Type type) => Begin(Find(assetName, type) is { } entry ? [entry] : []);

    /// <summary>Loads the asset of that name, and then those below it: "NAME/…".</summary>
    public AssetLoad LoadWithSubAssetsLater(string assetName, Type type) => Begin(FindWithSubAssets(assetName, type));

    public AssetLoad LoadAllLater(Type type) => Begin(FindAll(type));

    private Entry Find(string assetName, Type type)
    {
        string key = KeyOf(assetName);
        foreach (var kind in AssetReader.KindsOf(type))
            if (byName.TryGetValue((key, kind), out var entry)) return entry;
        return null;
    }

    private IEnumerable<Entry> FindWithSubAssets(string assetName, Type type)
    {
        var main = Find(assetName, type);
        string folder = KeyOf(assetName) + "/";
        var below = FindAll(type).Where(entry => entry.name.StartsWith(folder, StringComparison.OrdinalIgnoreCase));
        return main == null ? below : below.Prepend(main);
    }

    private IEnumerable<Entry> FindAll(Type type)
    {
        var kinds = AssetReader.KindsOf(type);
        return entries.Where(entry => kinds.Contains(entry.kind));
    }

    private LiveObject Take(Entry entry)
    {
        if (entry.taken == null) Keep(entry, Read(entry));
        return entry.taken;
    }

    /// <summary>Stores the loaded asset. If two loads have read the same one at the same time, the first is used.</summary>
    private static LiveObject Keep(Entry entry, LiveObject asset) => entry.taken == null ? entry.taken = asset : entry.taken;

    private LiveObject Read(Entry entry)
    {
        var asset = AssetReader.Of(entry.kind).read(entry.data, this, begun => Keep(entry, begun));
        asset.name = entry.name;
        return asset;
    }

    private AssetLoad Begin(IEnumerable<Entry> wanted) => new(wanted.Select(entry => new AssetLoad.Part(
        AssetReader.Of(entry.kind).isIndependent && entry.taken == null ? Errands.Add(Task.Run(() => Read(entry))) : null,
        read => read == null ? Take(entry) : Keep(entry, read))).ToList());

    // ---- unloading ----------------------------------------------------------------------------------------------

    /// <summary>Closes the bundle. The assets loaded from it stay valid, unless they are destroyed, too.</summary>
    public void Unload(bool withAssets = false)
    {
        if (withAssets)
            foreach (var entry in entries) DestroyImmediate(entry.taken);
        DestroyImmediate(this);
    }

    /// <summary>Closes all bundles, for a program that continues with other files.</summary>
    internal static void CloseAll()
    {
        foreach (var bundle in All.ToArray()) bundle.Unload();
    }

    protected override void OnBuried() => All.Remove(this);

    /// <summary>Releases all assets of open bundles that aren't used elsewhere. They are read again when needed.</summary>
    public static void ReleaseUnused()
    {
        var taken = LetGoOfAll();
        GC.Collect(2, GCCollectionMode.Aggressive, blocking: true, compacting: true); // returns the memory to the system
        foreach (var (entry, reference) in taken)
            if (reference.TryGetTarget(out var asset)) entry.taken = asset;
    }

    /// <summary>Has to be a method of its own: local variables of a running method may keep objects alive.</summary>
    private static List<(Entry, WeakReference<LiveObject>)> LetGoOfAll()
    {
        var taken = new List<(Entry, WeakReference<LiveObject>)>();
        foreach (var entry in All.SelectMany(bundle => bundle.entries))
        {
            if (entry.taken is null) continue;
            taken.Add((entry, new WeakReference<LiveObject>(entry.taken)));
            entry.taken = null;
        }
        return taken;
    }

    /// <summary>Converts an asset's name to its lookup key: lower case, without an extension.</summary>
    public static string KeyOf(string assetName)
    {
        int dot = assetName.LastIndexOf('.');
        bool hasExtension = dot > 0 && dot < assetName.Length - 1 && char.IsAsciiLetter(assetName[dot + 1])
            && assetName.AsSpan(dot + 1).IndexOfAnyExcept(LettersAndDigits) < 0;
        return (hasExtension ? assetName[..dot] : assetName).ToLowerInvariant();
    }

    private static readonly System.Buffers.SearchValues<char> LettersAndDigits = System.Buffers.SearchValues.Create("abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789");
}
