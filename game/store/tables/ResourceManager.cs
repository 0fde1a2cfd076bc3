using AIPattern;

/// <summary>
/// Knows how each master table is written, and keeps those that the game's model doesn't file itself. Makes the objects that screens
/// are built of.
/// </summary>
public partial class ResourceManager : SingleObject<ResourceManager>
{
    public RulesDataAsset.RulesDataMaster rulesData = new();
    public OrderedDictionary<uint, CircleData> circleDatas = new();
    /// <summary>The patterns of the computer's units by id.</summary>
    public OrderedDictionary<int, AIPatternList> aiDatas = new();
    public CardTrimmingController cardTrimmingDatas = new();
    public GashaTicketList gashaTicketList = new();
    public GemLimitedList gemLimitedList = new();
    public MatchBonusReward matchBonus = new();
    /// <summary>What moves over pictures, by their kind and its name.</summary>
    public Dictionary<AssetType, Dictionary<string, CardEffectData>> effects = [];

    /// <summary>The particle effects of each card picture.</summary>
    public OrderedDictionary<int, List<TtPData>> ttpDatas = new();
    public EvoAbilityTree evoAbilityTree = new();
    public HomeHelpDataWrapper hhdWrapper = new();
    public AtlasSpriteDatas atlasSpriteDatas;
    /// <summary>The faces of the arena's navigator.</summary>
    public List<Texture> pvpNabiCharas = [];
    /// <summary>Small pictures that share sheets, and those of home's buttons by their names.</summary>
    public readonly TextureCombiner unitTextureCombiner = new(), stageBannerStoryTextureCombiner = new(), thumbnailTextureCombiner = new(),
        multiStampTextureCombiner = new(), gimmickSymbolTextureCombiner = new(), achievementsCharaIconCombiner = new();
    public readonly Dictionary<string, Texture> homeButtonsTexture = [];
    /// <summary>The events of each stage of the tutorial, under the names of their assets.</summary>
    public OrderedDictionary<string, List<TutorialData>> tutorialData = new();

    /// <summary>The manager with the regions, countries and languages that its template brings.</summary>
    public static ResourceManager Create()
    {
        var present = World.Find<ResourceManager>();
        if (present != null)
        {
            present.TakeShippedTables();
            return present;
        }
        var template = Assets.LoadIfThere<SceneObject>(nameof(ResourceManager));
        if (template != null) CreateObject(template, null).name = nameof(ResourceManager);
        return instance;
    }

    protected override void OnCreated() => TakeShippedTables();

    /// <summary>Whoever is first to ask makes the manager, perhaps before the program's own files are open: later calls make up for it.</summary>
    private void TakeShippedTables()
    {
        if (countryListAsset == null) CopyFromTemplate();
        LoadCountryList();
        LoadLanguageList();
        LoadDefaultLanguageData();
    }

    private void CopyFromTemplate()
    {
        var template = Assets.LoadIfThere<SceneObject>(nameof(ResourceManager));
        if (template == null) return;
        var shipped = template.Get<ResourceManager>();
        (countryListAsset, languageListAsset) = (shipped.countryListAsset, shipped.languageListAsset);
        (regionAssetTST, regionAssetSTG) = (shipped.regionAssetTST, shipped.regionAssetSTG);
        (regionAssetCHK, regionAssetKVQ) = (shipped.regionAssetCHK, shipped.regionAssetKVQ);
    }

    /// <summary>The events of a stage of the tutorial; null for one without.</summary>
    public List<TutorialData> GetTutorialDataList(int tutorialId) => tutorialData.GetValueOrDefault($"tutorial_{tutorialId}");

    public DataCardTrimming GetCardTrimming(int unitId, TrimmingCardType kind) => cardTrimmingDatas.GetParam(unitId, kind);

    /// <summary>For whoever shows that a picture is missing.</summary>
    [Offered]
    public Texture errorTexture => Assets.Load<Texture>("Textrue/error");

    [Offered]
    public List<AtlasSprite> GetAtlasSpriteData(int atlasId) =>
        atlasSpriteDatas?.spriteDatas.Find(atlas => atlas.atlasId == atlasId)?.spriteList;
}
