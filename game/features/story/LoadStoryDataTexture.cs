/// <summary>A picture of a story, found by its name. Pictures that contain text are loaded in the player's language.</summary>
[Serializable]
public sealed class LoadStoryDataTexture
{
    private static readonly string[] StoryEffectPath = ["", "StoryEffect/Material/EventMaterial"];

    public string name = "";
    /// <summary>Negative for a picture that contains text.</summary>
    public int category;
    public int imageId;
    /// <summary>If it isn't 0, the picture is drawn as light.</summary>
    public int effect;

    /// <summary>Null until it has been loaded.</summary>
    public Texture texture { get; private set; }
    public Material material { get; private set; }

    /// <summary>Loading continues after the story has ended, since others may be waiting for the same picture.</summary>
    public void CreateTexture(Action callback)
    {
        var abr = ABRManager.instance;
        string file = name.Contains(".png") ? name : name + ".png", path = ResourceManager.instance.GetTextureAssetName(Path.GetFileNameWithoutExtension(file));
        abr.StartRoutine(category < 0 ? abr.LoadStringTextureCoroutine(name, Take)
            : abr.LoadTextureResourceCacheCoroutine(path == "" ? file : path, file, Take));

        void Take(Texture loaded)
        {
            texture = loaded;
            if (effect == 0) material = ResourceManager.CreateMaterial(loaded);
            else if (Assets.Load<Material>(StoryEffectPath[effect]) is var light && light != null) material = new Material(light) { mainTexture = loaded };
            callback?.Invoke();
        }
    }

    public void Destroy()
    {
        LiveObject.Destroy(texture);
        (texture, material) = (null, null);
    }
}
