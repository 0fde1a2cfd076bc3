using System.Collections;
using System.Text.RegularExpressions;

/// <summary>Puts moving effects over pictures of cards and icons, and over other pieces of a screen. One controller serves all that show the same effect.</summary>
public sealed partial class EffectResourceManager : SingleObject<EffectResourceManager>
{
    private readonly Dictionary<(AssetType, string), EffectController> cachedEffect = [];

    private static Dictionary<AssetType, Dictionary<string, CardEffectData>> tables => ResourceManager.instance.effects;

    /// <summary>All effects of a card: its main one, and those that come with it.</summary>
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

    /// <summary>Null when there is none of the name. Its pictures may still be on their way.</summary>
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

    /// <summary>Lets go of effects that nothing shows any more, and of the pictures that only they had.</summary>
    public static void FreeInstanceEffect()
    {
        if (!isInstance) return;
        var free = instance.cachedEffect.Where(static known => known.Value == null || known.Value.isUnused).ToList();
        foreach (var (key, _) in free) instance.cachedEffect.Remove(key);
        var kept = instance.cachedEffect.Values.SelectMany(static effect => effect.textures).ToHashSet();
        bool isLoading = instance.cachedEffect.Values.Any(static effect => effect.textures.Count == 0); // it may already have some of them
        foreach (var (_, effect) in free)
        {
            if (effect == null) continue;
            foreach (var texture in effect.textures)
                if (texture != null && !isLoading && !kept.Contains(texture)) DestroyImmediate(texture); // whoever asks for it now loads it anew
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
            yield return LoadPicture(isMask ? EffectImporter.GetMaskImport(type) : EffectImporter.GetBlendImport, name, isMask && type == AssetType.Card, texture => found[name] = texture);
            if (!isMask && found[name] != Texture.white) found[name].wrap = TextureWrap.Repeat; // it moves on without end
        }
        if (effect != null)
            effect.SetProperty(data.param, found[data.mask], [.. pictures.Select(name => name == "" ? Texture.white : found[name])],
                [.. shifts.Select(name => found[name])]);
    }

    /// <summary>Each card's mask has a bundle of its own; all others of a kind lie in one.</summary>
    private static IEnumerator LoadPicture(string folder, string name, bool isAlone, Action<Texture> loaded)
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
