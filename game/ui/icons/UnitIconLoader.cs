using System.Collections;

public sealed class UnitIconManager : IconLoadManagerBase<int, UnitIconManager>
{
    protected override IEnumerator OnLoadTextureCoroutine(int imageId, Action<Texture> callback) =>
        ABRManager.instance.LoadUnitIconTextureCoroutine(imageId, true, callback);
}

/// <summary>Loads a unit's portrait.</summary>
public sealed class UnitIconLoader : IconLoaderBase<int, UnitIconManager>
{
    /// <param name="imageId">0 for none.</param>
    public void LoadIconTexture(int imageId, Action callback = null)
    {
        if (imageId > 0) Load(imageId, callback);
        else Show(null, callback);
    }
}
