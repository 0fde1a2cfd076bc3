using System.Collections;
using Net;

/// <summary>Materials that several widgets share to show the same picture. When a screen closes, it releases all materials of its group.</summary>
public partial class ABRManager
{
    public enum CommonTextureType { None, Downloader, CommonBg, GashaDetail, Tips }

    private sealed record ReferencedMaterial(CommonTextureType type, Material material);

    private readonly Dictionary<int, ReferencedMaterial> commonTextureMaterials = [];

    public IEnumerator LoadCommonTextureMaterialCoroutine(CommonTextureType type, int imageId, Action<Material> succeeded)
    {
        if (commonTextureMaterials.TryGetValue(imageId, out var shared)) succeeded?.Invoke(shared.material);
        else
            yield return LoadCommonTextureCoroutine(imageId, texture =>
            {
                commonTextureMaterials.TryAdd(imageId, new(type, ResourceManager.CreateMaterial(texture))); // another load may have finished first
                succeeded?.Invoke(commonTextureMaterials[imageId].material);
            });
    }

    /// <summary>Destroys all materials of a group, even if they are still shown.</summary>
    public void UnloadCommonTextureMaterial(CommonTextureType type)
    {
        foreach (var (imageId, shared) in commonTextureMaterials.Where(entry => entry.Value.type == type).ToList())
        {
            commonTextureMaterials.Remove(imageId);
            shared.material.mainTexture = null;
            DestroyImmediate(shared.material);
        }
    }

    /// <summary>Removes a material from the list. Widgets that show it keep it, and the next request creates a new one.</summary>
    public void UnloadCommonTextureMaterial(int imageId) => commonTextureMaterials.Remove(imageId);

    /// <summary>Clears and destroys a widget whose material has been released.</summary>
    public static void DestroyTextureObject(Transform shown)
    {
        if (shown.Get<UITexture>() is var texture && texture != null) (texture.material, texture.mainTexture) = (null, null);
        shown.SetParent(null, false);
        Destroy(shown.sceneObject);
    }
}

[Offered]
public partial class ABRManager
{
    /// <summary>Loads the pictures that explain a draw.</summary>
    public IEnumerator LoadGashaDetailTexture(GashaFriendData draw, Action<Material[]> succeeded) => LoadGashaDetails(0, succeeded);

    public IEnumerator LoadGashaDetailTexture(GashaRareData draw, Action<Material[]> succeeded) =>
        LoadGashaDetails(draw.gasha_rare_type == 2 && draw.once_consume_num == 0 ? 5 : (int)draw.gasha_rare_type, succeeded);

    private IEnumerator LoadGashaDetails(int group, Action<Material[]> succeeded)
    {
        var materials = new List<Material>();
        for (int i = 1; i <= 7; i++) yield return LoadCommonTextureMaterialCoroutine(CommonTextureType.GashaDetail, int.Parse($"18{group}{i}"), materials.Add);
        succeeded?.Invoke([.. materials]);
    }
}
