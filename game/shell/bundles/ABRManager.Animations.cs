using System.Collections;

/// <summary>Animations by their folder and name. Whoever asks always hears, also that there is none.</summary>
public partial class ABRManager
{
    public IEnumerator LoadCommonUXSpriteCoroutine(string assetName, string subFolder, Action<SSController> succeeded) =>
        LoadAnimation(rm.GetCommonUXSpriteAssetPath(subFolder), assetName, succeeded);

    /// <summary>One with words, in the player's language.</summary>
    public IEnumerator LoadLanguageUXSpriteCoroutine(string assetName, string subFolder, Action<SSController> succeeded) =>
        LoadAnimation(rm.GetLanguageUXSpriteAssetPath(subFolder), assetName, succeeded);

    private IEnumerator LoadAnimation(string path, string assetName, Action<SSController> succeeded)
    {
        SceneObject template = null;
        yield return ResourceLoadPackingCoroutine<SceneObject>(path, assetName, "", true, false, true, found => template = found, null);
        succeeded(template == null ? null : template.Get<SSController>());
    }

    public IEnumerator LoadAllCommonUXSpriteCoroutine(string subFolder, Action<SSController[]> succeeded)
    {
        var path = rm.GetCommonUXSpriteAssetPath(subFolder);
        yield return ResourceLoadAllPackingCoroutine(path, true, false, true, succeeded, _ => succeeded([]));
        DeleteMemoryCache(path);
    }
}
