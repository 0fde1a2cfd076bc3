using System.Collections;

/// <summary>Creates effects from loaded data. When an effect ends, its animation is reused for the next effect of the same name.</summary>
public partial class EffectSpriteCreate : SingleObject<EffectSpriteCreate>
{
    public enum LoadType { System, UX, ExItem, Bg }

    public const string GimmickFormat = "D7";

    private const string cSystemFolder = "System", cExItemFolder = "ExItem";

    /// <summary>Effects without text. All of them are loaded before the battle.</summary>
    private readonly Dictionary<string, SSController> resourceEffectList = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Effects with text that stay loaded after their first use, because they are needed in the middle of a battle.</summary>
    private readonly Dictionary<string, SSController> cachedAssetEffects = new()
    {
        ["sys_0091_rengeki_chou"] = null, ["sys_0110_tuigeki"] = null, ["sys_0113_kyoumei_moji"] = null, ["sys_0114_jiantanshuku"] = null,
        ["sys_0115_count_tarnwold"] = null,
    };

    private readonly Dictionary<LoadType, int> refCounter = new() { [LoadType.UX] = 0, [LoadType.ExItem] = 0 };
    private readonly Dictionary<LoadType, List<SSController>> pools = Enum.GetValues<LoadType>().ToDictionary(type => type, _ => new List<SSController>());

    private static SpriteResourceManager srm => SpriteResourceManager.instance;

    protected override void OnCreated()
    {
        SetInstance(this);
        if (GameManager.instance != null) transform.SetParent(GameManager.instance.transform);
    }

    /// <summary>Hides the pooled animations below this object.</summary>
    protected override void OnStart() => sceneObject.SetActive(false);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        resourceEffectList.Clear();
        cachedAssetEffects.Clear();
    }

    public IEnumerator SystemLoad()
    {
        if (resourceEffectList.Count > 0 || SpriteResourceManager.isBare) yield break;
        SSController[] found = null;
        yield return ABRManager.instance.StartRoutine(ABRManager.instance.LoadAllCommonUXSpriteCoroutine(cSystemFolder, all => found = all));
        while (found == null) yield return null;
        foreach (var template in found) resourceEffectList.TryAdd(template.name, template);
    }

    public bool IsEffect(string name) => !string.IsNullOrEmpty(name) && resourceEffectList.ContainsKey(name);

    // ---- effects ------------------------------------------------------------------------------------------------

    /// <summary>Returns null if there is no effect of this name.</summary>
    public SpriteEffectController CreateEffect(string name) => Ready(GetSystemController(name));

    /// <summary>Creates an effect with text. It may still be loading.</summary>
    public SpriteEffectController CreateSyncEffect(string name)
    {
        var pooled = GetPoolEffect(name, LoadType.UX);
        return pooled != null ? Ready(pooled, LoadType.UX) : CreateSyncEffect(name, cSystemFolder, true, LoadType.UX);
    }

    public SpriteEffectController CreateExItemEffect(string name) => CreateSyncEffect(name, cExItemFolder, false, LoadType.ExItem);

    /// <summary>Creates an effect of a unit's motion, by its name or by the name for the unit's side.</summary>
    public SpriteEffectController CreateUnitEffect(string name, string sideName)
    {
        var found = new[] { name, sideName }.FirstOrDefault(srm.IsEffect);
        var made = found == null ? null : Ready(CloneController(srm.GetEffect(found)));
        if (made != null) made.SetNoCache();
        return made;
    }

    public void AddLoadGimmick(Gimmick.MapPoint point) => AddLoadGimmick(GameUtility.GetGimmickEffectId(point.folderId, point.effectId));

    public void AddLoadGimmick(int effectId) => srm.Add_Gimmick(effectId.ToString(GimmickFormat));

    public SpriteEffectController CreateGimmickEffect(Gimmick.MapPoint point) =>
        CreateGimmickEffect(GameUtility.GetGimmickEffectId(point.folderId, point.effectId));

    public SpriteEffectController CreateGimmickEffect(int effectId) => Ready(CloneController(srm.GetGimmick(effectId.ToString(GimmickFormat))));

    private static SpriteEffectController Ready(SSController root, LoadType type = LoadType.System)
    {
        var made = SpriteResourceManager.CreateControllerObject<SpriteEffectController>(root);
        if (made != null) made.SyncLoadEnd(null, type);
        return made;
    }

    private SSController GetSystemController(string name)
    {
        var pooled = GetPoolEffect(name, LoadType.System);
        return pooled != null ? pooled : CloneController(resourceEffectList.GetValueOrDefault(name ?? ""));
    }

    public static SSController CloneController(SSController template)
    {
        if (template == null) return null;
        var copy = template.Copy();
        copy.sceneObject.name = template.name;
        return copy;
    }

    // ---- effects that are loaded on demand ----------------------------------------------------------------------

    private SpriteEffectController CreateSyncEffect(string name, string subFolder, bool useLanguage, LoadType type)
    {
        var effect = SpriteResourceManager.CreateControllerObject<SpriteEffectController>();
        effect.SyncLoadStart();
        if (SpriteResourceManager.isBare) effect.SyncLoadEnd(null, type);
        else if (cachedAssetEffects.GetValueOrDefault(name) != null) Arrive(effect, cachedAssetEffects[name], null, type);
        else ABRManager.instance.StartRoutine(Load(effect, name, subFolder, useLanguage, type)); // this object is inactive, so it can't run the routine
        return effect;
    }

    private IEnumerator Load(SpriteEffectController effect, string name, string subFolder, bool useLanguage, LoadType type)
    {
        var (abr, template) = (ABRManager.instance, (SSController)null);
        refCounter[type]++;
        yield return useLanguage
            ? abr.LoadLanguageUXSpriteCoroutine(name, subFolder, found => template = found)
            : abr.LoadCommonUXSpriteCoroutine(name, subFolder, found => template = found);
        if (--refCounter[type] <= 0)
        {
            var rm = ResourceManager.instance;
            ABRManager.DeleteMemoryCache(useLanguage ? rm.GetLanguageUXSpriteAssetPath(subFolder) : rm.GetCommonUXSpriteAssetPath(subFolder));
        }
        var stays = cachedAssetEffects.ContainsKey(name);
        if (stays) cachedAssetEffects[name] = template;
        Arrive(effect, template, stays ? null : template, type);
    }

    private static void Arrive(SpriteEffectController effect, SSController template, SSController unloadResource, LoadType type)
    {
        if (effect == null) return;
        effect.InitRoot(CloneController(template));
        effect.SyncLoadEnd(unloadResource, type);
    }

    // ---- pooled animations --------------------------------------------------------------------------------------

    private SSController GetPoolEffect(string name, LoadType type)
    {
        var pool = pools[type];
        var index = pool.FindLastIndex(waiting => waiting != null && waiting.name.Equals(name, StringComparison.OrdinalIgnoreCase));
        if (index < 0) return null;
        var root = pool[index];
        pool.RemoveAt(index);
        root.sceneObject.SetActive(true);
        root.enabled = true;
        root.RecycleInitialize();
        root.show = true;
        return root;
    }

    public void PoolCache(SSController root, LoadType type)
    {
        if (root == null) return;
        root.SetColorAndAddition(Color.white, Color.clear);
        var player = root.cachedSSYWPlayer;
        player.SetPlayType(SSYWPlayer.PlayType.Normal);
        player.SetSyncParent(null);
        player.Stop();
        player.SeekHead();
        root.enabled = false;
        root.transform.SetParent(transform);
        pools[type].Add(root);
    }

    /// <summary>Destroys all pooled animations.</summary>
    public void Refresh()
    {
        foreach (var pool in pools.Values)
        {
            foreach (var root in pool)
            {
                if (root != null) Destroy(root.sceneObject);
            }
            pool.Clear();
        }
    }
}
