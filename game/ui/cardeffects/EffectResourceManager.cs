using System.Collections;
using System.Text.RegularExpressions;

/// <summary>
/// Adds animated effects to the pictures of cards and icons, and to other parts of a screen. All widgets with the same effect share a controller.
/// </summary>
public sealed partial class EffectResourceManager : SingleObject<EffectResourceManager>
{
    private readonly Dictionary<(AssetType, string), EffectController> cachedEffect = [];

    private static Dictionary<AssetType, Dictionary<string, CardEffectData>> tables => ResourceManager.instance.nguiEffects;

    /// <summary>Adds all effects of a card: the main one and its additional ones.</summary>
    public List<UITexture> SetCardEffect(uint cardImageId, UIImage widget)
    {
        RemoveEffect(AssetType.Card, widget);
        string main = $"card_{cardImageId:D5}";
        if (GetEffect(AssetType.Card, main) == null) return [];
        var names = tables[AssetType.Card].Keys.Where(name => name.StartsWith(main + "_", StringComparison.Ordinal)).Prepend(main);
        return [.. names.SelectMany(name => GetEffect(AssetType.Card, name).SetEffect(widget))];
    }

    public void RemoveEffect(AssetType type, UIImage widget)
    {
        foreach (var ((kind, _), effect) in cachedEffect)
            if (kind == type && effect != null) effect.RemoveEffect(widget);
    }

    /// <summary>Returns null if there is no effect with this name. Its pictures may still be loading.</summary>
    public EffectController GetEffect(AssetType type, string name)
    {
        if (cachedEffect.TryGetValue((type, name), out var known) && known != null) return known;
        if (!tables.TryGetValue(type, out var table) || !table.TryGetValue(name, out var data)) return null;
        var made = new SceneObject(name).Add<EffectController>();
        made.transform.SetParent(transform);
        cachedEffect[(type, name)] = made;
        StartRoutine(Load(made, type, data));
        return made;
    }

    public static void FreeInstanceEffect()
    {
        if (isInstance) instance.FreeEffect();
    }

    /// <summary>Releases the effects that are no longer shown, and the pictures that only they have used.</summary>
    private void FreeEffect()
    {
        var free = cachedEffect.Where(static known => known.Value == null || known.Value.isUnused).ToList();
        foreach (var (key, _) in free) cachedEffect.Remove(key);
        var kept = cachedEffect.Values.SelectMany(static effect => effect.textures).ToHashSet();
        bool isLoading = cachedEffect.Values.Any(static effect => effect.textures.Count == 0); // it may already use some of them
        foreach (var (_, effect) in free)
        {
            if (effect == null) continue;
            foreach (var texture in effect.textures)
                if (texture != null && !isLoading && !kept.Contains(texture)) DestroyImmediate(texture); // the next request loads it again
            Destroy(effect.sceneObject);
        }
    }

    private static IEnumerator Load(EffectController effect, AssetType type, CardEffectData data)
    {
        var found = new Dictionary<string, Texture> { [""] = null };
        string[] pictures = [data.blend1, data.blend2, data.blur, data.blend3], shifts = [data.blurEf1, data.blurEf2, "", data.blurEf3];
        foreach (string name in pictures.Concat(shifts).Append(data.mask).Distinct().Where(static name => name != ""))
        {
            bool isMask = name == data.mask || Regex.IsMatch(name, $@"{type}_\d+", RegexOptions.IgnoreCase);
            yield return AsyncResourceLoad(isMask ? EffectImporter.GetMaskImport(type) : EffectImporter.GetBlendImport, name,
                isMask && type == AssetType.Card, texture => found[name] = texture);
            if (!isMask && found[name] != Texture.white) found[name].wrap = TextureWrap.Repeat; // it scrolls endlessly
        }
        if (effect != null)
            effect.SetProperty(data.param, found[data.mask], [.. pictures.Select(name => name == "" ? Texture.white : found[name])],
                [.. shifts.Select(name => found[name])]);
    }

    /// <summary>The mask of each card has its own bundle. All others of a kind share one.</summary>
    private static IEnumerator AsyncResourceLoad(string folder, string name, bool isAlone, Action<Texture> loaded)
    {
        string place = $"{folder}/{name}", bundle = isAlone ? $"{place}_ne_mask.png" : folder;
        return ABRManager.instance.LoadTextureResourceCacheCoroutine(bundle.ToLowerInvariant(), name, loaded, place);
    }
}

[Offered]
public partial class EffectResourceManager
{
    public UITexture[] SetIconEffect(uint iconId, UIImage widget) => SetOne(AssetType.Icon, $"icon_{iconId:D5}", widget);
    public UITexture[] SetUXEffect(string name, UIImage widget) => SetOne(AssetType.UX, name, widget);

    private UITexture[] SetOne(AssetType type, string name, UIImage widget)
    {
        RemoveEffect(type, widget);
        var effect = GetEffect(type, name);
        return effect == null ? [] : effect.SetEffect(widget);
    }

    public void RemoveEffect(UIImage widget) => Array.ForEach(Enum.GetValues<AssetType>(), type => RemoveEffect(type, widget));
}
