namespace Engine;

/// <summary>The assets that are part of the program, by their paths.</summary>
public static class Assets
{
    public const string BundleName = "resources";

    private static readonly Lock Gate = new();

    /// <summary>The bundle that contains them; opened on first use.</summary>
    public static Bundle bundle
    {
        get
        {
            if (field != null) return field;
            lock (Gate) // the program starts opening it on another thread while its window opens
            {
                if (field != null) return field;
                string file = Path.Combine(Folders.content, BundleInfo.FileOf(BundleName));
                field = Bundle.Open(file, stays: true);
                if (field == null) Log.WarnOnce($"{file} is missing: pack the content first");
                return field;
            }
        }
        set;
    }

    /// <summary>Returns an asset that has to exist. If it is missing, this is logged, and <see cref="Texture.missing"/> replaces a texture.</summary>
    public static T Load<T>(string path) where T : LiveObject => (T)Load(path, typeof(T));

    public static LiveObject Load(string path, Type type)
    {
        var asset = bundle != null ? bundle.Load(path, type) : null;
        if (asset != null) return asset;
        Log.WarnOnce($"there is no {type.Name} \"{path}\"");
        return type == typeof(Texture) ? Texture.missing : null;
    }

    /// <summary>Returns an asset, or null if there is none.</summary>
    public static T LoadIfThere<T>(string path) where T : LiveObject => bundle != null ? bundle.Load<T>(path) : null;
}
