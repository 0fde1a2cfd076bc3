using AIPattern;

/// <summary>Reads the master tables, and stores those that <see cref="ExternalData"/> doesn't store itself. Also creates the objects of the screens.</summary>
public partial class ResourceManager : SingleObject<ResourceManager>
{
    public RulesDataAsset.RulesDataMaster rulesData = new();
    public OrderedDictionary<uint, CircleData> circleDatas = new();
    /// <summary>The behaviour of the computer's units, by id.</summary>
    public OrderedDictionary<int, AIPatternList> aiDatas = new();
    public CardTrimmingController cardTrimmingDatas = new();
    public GashaTicketList gashaTicketList = new();
    public GemLimitedList gemLimitedList = new();
    public MatchBonusReward matchBonus = new();
    /// <summary>The effects that move over pictures, by kind and name.</summary>
    public Dictionary<AssetType, Dictionary<string, CardEffectData>> nguiEffects = [];

    /// <summary>The particle effects of each card picture.</summary>
    public OrderedDictionary<int, List<TtPData>> ttpDatas = new();
    public EvoAbilityTree evoAbilityTree = new();
    public HomeHelpDataWrapper hhdWrapper = new();
    public AtlasSpriteDatas atlasSpriteDatas;
    /// <summary>The portraits of the arena's guide.</summary>
    public List<Texture> pvpNabiCharas = [];
    /// <summary>Small pictures that share sheets, and the pictures of home's buttons by their names.</summary>
    public readonly TextureCombiner unitTextureCombiner = new(), stageBannerStoryTextureCombiner = new(), thumbnailTextureCombiner = new(),
        multiStampTextureCombiner = new(), gimmickSymbolTextureCombiner = new(), achievementsCharaIconCombiner = new();
    public readonly Dictionary<string, Texture> homeButtonsTexture = [];
    /// <summary>The events of each stage of the tutorial, by the names of their assets.</summary>
    public OrderedDictionary<string, List<TutorialData>> tutorialData = new();

    /// <summary>Returns the manager. If there is none, creates it with the regions, countries and languages of its template.</summary>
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

    /// <summary>The first access creates the manager, perhaps before the program's own files are open. Later calls then load what is missing.</summary>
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

    /// <summary>Returns the events of a stage of the tutorial, or null if it has none.</summary>
    public List<TutorialData> GetTutorialDataList(int tutorialId) => tutorialData.GetValueOrDefault($"tutorial_{tutorialId}");

    public DataCardTrimming GetCardTrimming(int unitId, TrimmingCardType kind) => cardTrimmingDatas.GetParam(unitId, kind);

    /// <summary>Shown in place of a missing picture.</summary>
    [Offered]
    public Texture errorTexture => Assets.Load<Texture>("Textrue/error");

    [Offered]
    public List<AtlasSprite> GetAtlasSpriteData(int atlasId) =>
        atlasSpriteDatas?.spriteDatas.Find(atlas => atlas.atlasId == atlasId)?.spriteList;
}
