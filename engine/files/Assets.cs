namespace Engine;

/// <summary>The assets that are built into the program, by their paths.</summary>
public static class Assets
{
    public const string BundleName = "resources";

    private static readonly Lock Gate = new();

    /// <summary>Where they come from; opened when somebody first asks.</summary>
    public static Bundle bundle
    {
        get
        {
            if (field != null) return field;
            lock (Gate) // the program begins with it while its window opens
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

    /// <summary>An asset that has to be there. A missing one is logged; a picture is then replaced by one that shows it.</summary>
    public static T Load<T>(string path) where T : LiveObject => (T)Load(path, typeof(T));

    public static LiveObject Load(string path, Type type)
    {
        var asset = bundle != null ? bundle.Load(path, type) : null;
        if (asset != null) return asset;
        Log.WarnOnce($"there is no {type.Name} \"{path}\"");
        return type == typeof(Texture) ? Texture.missing : null;
    }

    /// <summary>An asset that may be missing: null then.</summary>
    public static T LoadIfThere<T>(string path) where T : LiveObject => bundle != null ? bundle.Load<T>(path) : null;
}
