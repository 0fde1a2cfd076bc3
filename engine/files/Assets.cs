namespace Engine;

/// <summary>The assets that are built into the program, by their paths.</summary>
public static class Assets
{
    public const string BundleName = "resources";

    private static Texture sharedMissing;

    /// <summary>Where they come from; opened when somebody first asks.</summary>
    public static Bundle bundle
    {
        get
        {
            if (field != null) return field;
            string file = Path.Combine(Folders.content, BundleInfo.FileOf(BundleName));
            field = Bundle.Open(file);
            if (field == null) Log.WarnOnce($"{file} is missing: pack the content first");
            return field;
        }
        set;
    }

    /// <summary>Shown in place of a picture that doesn't exist.</summary>
    public static Texture missingPicture => sharedMissing != null ? sharedMissing : sharedMissing = MakeMissingPicture();

    /// <summary>An asset that has to be there. A missing one is logged; a picture is then replaced by one that shows it.</summary>
    public static T Load<T>(string path) where T : LiveObject => (T)Load(path, typeof(T));

    public static LiveObject Load(string path, Type type)
    {
        var asset = bundle != null ? bundle.Load(path, type) : null;
        if (asset != null) return asset;
        Log.WarnOnce($"there is no {type.Name} \"{path}\"");
        return type == typeof(Texture) ? missingPicture : null;
    }

    /// <summary>An asset that may be missing: null then.</summary>
    public static T LoadIfThere<T>(string path) where T : LiveObject => bundle != null ? bundle.Load<T>(path) : null;

    /// <summary>The same without holding up a frame.</summary>
    public static AssetLoad LoadLater<T>(string path) where T : LiveObject => bundle != null ? bundle.LoadLater(path, typeof(T)) : new AssetLoad([]);

    private static Texture MakeMissingPicture()
    {
        const int Size = 16;
        var pixels = new byte[Size * Size * 4];
        for (int i = 0; i < Size * Size; i++)
        {
            bool isDark = (i % Size / 4 + i / Size / 4) % 2 == 0;
            (isDark ? (ReadOnlySpan<byte>)[197, 52, 28, 255] : [252, 244, 225, 255]).CopyTo(pixels.AsSpan(i * 4));
        }
        return new Texture(new Picture(Size, Size, pixels)) { name = "missing", filter = TextureFilter.Point, wrap = TextureWrap.Repeat };
    }
}
