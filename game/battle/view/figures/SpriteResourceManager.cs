using System.Collections;
using static OnDemandManager;

/// <summary>
/// Loads the parts of figures, cut-ins and map objects. Add the names that are needed, load them, and then get the templates to copy.
/// Loading also releases everything that is no longer needed.
/// </summary>
public partial class SpriteResourceManager : SingleObject<SpriteResourceManager>
{
    /// <summary>Whether battles run without graphics. Figures have no parts then, but their motions have the same length and hits.</summary>
    public static bool isBare { get; set; }

    private readonly Stock<SSController> units = new(SpriteAssetType.Sprite, static () => ExternalData.getSSUnitSpriteList);
    private readonly Stock<Texture> uTexs = new(SpriteAssetType.Texture, static () => ExternalData.getSSUnitTextureList);
    private readonly Stock<SSYWData> uAnims = new(SpriteAssetType.Animation, static () => ExternalData.getSSUnitMotionList);
    private readonly Stock<SSController> effects = new(SpriteAssetType.Effect, static () => ExternalData.getSSEffectList);
    private readonly Stock<Texture> cutins = new(SpriteAssetType.CutIn, static () => ExternalData.getSSCutInTextureList);
    private readonly Stock<SSController> bgs = new(SpriteAssetType.BgSprite, static () => ExternalData.getSSBgSpriteList);
    private readonly Stock<SSController> gimmicks = new(SpriteAssetType.Gimmick, static () => ExternalData.getSSGimmickSpriteList);

    protected override void OnCreated()
    {
        if (GameManager.instance != null) transform.SetParent(GameManager.instance.transform);
        SetInstance(this);
    }

    protected override void OnStart() => sceneObject.SetActive(false);

    // ---- names that are needed ----------------------------------------------------------------------------------

    public void Add_Unit(string name) => units.AddContains(name + "_mock");
    public void Add_UnitTexture(string name) => uTexs.AddContains(name + "_unit");
    public void Add_UnitAnimation(string name) => uAnims.AddContains(name);
    public void Add_Effect(string name) => effects.AddContains(name + "_effect");
    public void Add_CutIn(string name) => cutins.AddContains(name + "_cutin");
    public void Add_RareCutIn(string name) => cutins.AddContains(name + "_rarecutin");
    public void Add_LimitedCutIn(string name) => cutins.AddContains(name + "_sevencutin");
    public void Add_Chain(string name) => cutins.AddContains(name + "_chain");
    public void Add_Bg(string name) => bgs.AddContains(name);
    public void Add_Gimmick(string name) => gimmicks.AddContains(name + "_gimmick");

    private Stock[] all => [units, uTexs, uAnims, effects, cutins, bgs, gimmicks];

    /// <summary>Clears the names that are needed: all of them, or only those of a map.</summary>
    public void ListClear() => Array.ForEach(all, static stock => stock.wanted.Clear());

    public void MapListClear() => Array.ForEach([bgs, gimmicks], static stock => stock.wanted.Clear());

    // ---- loading ------------------------------------------------------------------------------------------------

    /// <summary>Loads one type after another. Everything that a load yields is passed on, so that the routine can also be stepped manually.</summary>
    public IEnumerator LoadAll()
    {
        SpriteUserSettingManager.ResetUserDataDetail();
        Stock[] kinds = isBare ? [uAnims, gimmicks] : all;
        foreach (var kind in kinds)
        {
            for (var load = kind.Load(); load.MoveNext();) yield return load.Current;
        }
    }

    public IEnumerator Load_Effect() => effects.Load();
    public IEnumerator Load_Bg() => bgs.Load();

    /// <summary>Releases the effects of a skill that has ended.</summary>
    public void UnLoadEffect() => effects.Clear();

    // ---- names in the content -----------------------------------------------------------------------------------

    /// <summary>Whether the figure has a texture of its own.</summary>
    public bool IsUniqueUnitList(string name) => units.IsListed(name + "_mock:u");

    // ---- loaded names, including those whose asset failed to load ------------------------------------------------

    public bool IsEffect(string name) => effects.Has(name + "_effect");
    public bool IsBg(string name) => bgs.Has(name);

    // ---- templates; a missing figure or background is replaced by another one, a missing texture is white --------

    public SSController GetUnitSprite(string name) => units.GetOrAny(name + "_mock");
    public Texture GetUnitTexture(string name) => uTexs.Get(name + "_unit") != null ? uTexs.Get(name + "_unit") : Texture.white;
    public SSYWData GetUnitAnimation(string name) => uAnims.Get(name);
    public SSController GetEffect(string name) => effects.Get(name + "_effect");
    public Texture GetCutIn(string name) => cutins.Get(name + "_cutin");
    public Texture GetRareCutIn(string name) => cutins.Get(name + "_rarecutin");
    public Texture GetLimitedCutIn(string name) => cutins.Get(name + "_sevencutin");
    public Texture GetChain(string name) => cutins.Get(name + "_chain");
    public SSController GetBg(string name) => bgs.GetOrAny(name);
    public SSController GetGimmick(string name) => gimmicks.Get(name + "_gimmick");

    // ---- controllers --------------------------------------------------------------------------------------------

    public static T CreateControllerObject<T>() where T : SpriteController, new() => new SceneObject("").Add<T>();

    /// <summary>Returns null if there is no animation.</summary>
    public static T CreateControllerObject<T>(SSController target) where T : SpriteController, new()
    {
        if (target == null) return null;
        var made = new SceneObject(target.name).Add<T>();
        made.InitRoot(target);
        return made;
    }
}

[Offered]
public partial class SpriteResourceManager
{
    /// <summary>Requests only the assets that are already loaded.</summary>
    public void CacheListReplace() => Array.ForEach(all, static stock => stock.KeepAll());

    public bool IsUnitList(string name) => units.IsListed(name + "_mock");
    public bool IsUnitTexList(string name) => uTexs.IsListed(name + "_unit");
    public bool IsEffectList(string name) => effects.IsListed(name + "_effect");
    public bool IsCutInList(string name) => cutins.IsListed(name + "_cutin");
    public bool IsRareCutInList(string name) => cutins.IsListed(name + "_rarecutin");
    public bool IsLimitedCutInList(string name) => cutins.IsListed(name + "_sevencutin");
    public bool IsChainList(string name) => cutins.IsListed(name + "_chain");
    public bool IsGimmickList(string name) => gimmicks.IsListed(name + "_gimmick");

    public bool IsUnitSprite(string name) => units.Has(name + "_mock");
    public bool IsUnitTexture(string name) => uTexs.Has(name + "_unit");
    public bool IsCutIn(string name) => cutins.Has(name + "_cutin");
    public bool IsRareCutIn(string name) => cutins.Has(name + "_rarecutin");
    public bool IsLimitedCutIn(string name) => cutins.Has(name + "_sevencutin");
    public bool IsChain(string name) => cutins.Has(name + "_chain");
    public bool IsGimmick(string name) => gimmicks.Has(name + "_gimmick");

    public IEnumerator Load_Unit() => units.Load();
    public IEnumerator Load_UnitTexture() => uTexs.Load();
    public IEnumerator Load_UnitAnimation() => uAnims.Load();
    public IEnumerator Load_CutIn() => cutins.Load();
    public IEnumerator Load_Gimmick() => gimmicks.Load();
    public bool IsUnitAnimList(string name) => uAnims.IsListed(name);
    public bool IsBgList(string name) => bgs.IsListed(name);
    public bool IsUnitAnimation(string name) => uAnims.Has(name);
}
