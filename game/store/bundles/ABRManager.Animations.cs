using System.Collections;

/// <summary>Loads animations by folder and name. The callback is always called, with null if there is no such animation.</summary>
public partial class ABRManager
{
    public IEnumerator LoadCommonUXSpriteCoroutine(string assetName, string subFolder, Action<SSController> succeeded) =>
        LoadAnimation(rm.GetCommonUXSpriteAssetPath(subFolder), assetName, succeeded);

    /// <summary>Loads an animation with words, in the player's language.</summary>
    public IEnumerator LoadLanguageUXSpriteCoroutine(string assetName, string subFolder, Action<SSController> succeeded) =>
        LoadAnimation(rm.GetLanguageUXSpriteAssetPath(subFolder), assetName, succeeded);

    private IEnumerator LoadAnimation(string path, string assetName, Action<SSController> succeeded)
    {
        SceneObject template = null;
        yield return ResourceLoadPackingCoroutine<SceneObject>(path, assetName, "", true, false, true, found => template = found, null);
        succeeded(template == null ? null : template.Get<SSController>());
    }

    /// <summary>Loads the animations that the folder's own list contains, in its order.</summary>
    [Offered]
    public IEnumerator LoadPackingUXSpriteCoroutine(string subFolder, Action<SSController[]> succeeded)
    {
        var (path, names, found) = (rm.GetCommonUXSpriteAssetPath(subFolder), "", new List<SSController>());
        yield return ResourceLoadPackingCoroutine<DataAsset>(path, "list.txt", "", true, false, true, list => names = list.text, null);
        foreach (string name in names.Split(['\n', '\r'], StringSplitOptions.RemoveEmptyEntries))
            yield return LoadObfuscatedSSControllerCoroutine(path, $"{name}.prefab", true, false, true, controller =>
            {
                if (controller == null) return;
                controller.name = name;
                found.Add(controller);
            }, null);
        succeeded?.Invoke([.. found]);
        DeleteMemoryCache(path);
    }

    public IEnumerator LoadAllCommonUXSpriteCoroutine(string subFolder, Action<SSController[]> succeeded)
    {
        var path = rm.GetCommonUXSpriteAssetPath(subFolder);
        SSController[] found = [];
        yield return ResourceLoadAllPackingCoroutine<SSController>(path, true, false, true, all => found = all, null);
        succeeded?.Invoke(found);
        DeleteMemoryCache(path);
    }
}
