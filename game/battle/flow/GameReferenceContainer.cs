/// <summary>Everything that the battle's scene is made of, and what is copied from.</summary>
public partial class GameReferenceContainer : Component
{
    /// <summary>How long the curtain takes to shut and to open.</summary>
    public float wipeInTime = 0.5f, wipeOutTime = 1;

    // ---- what is copied -----------------------------------------------------------------------------------------

    public UISprite battleTemplate;
    public UIAtlas commonAtlasTemplate, commonAtlas2Template;
    public UILabel commonLabelTemplate, connectLabelTemplate;
    public BattleChip fieldSkillLabelTemplate;
    public BattleCountdown countdownLabelTemplate;
    public BattleAim aimTemplate;
    public HpBar hpBarTemplate, hpBarPlateTemplate;
    public DamageCountLabel dcLabelTemplate;
    public UISprite dcSpriteTemplate;
    public BattleRangeBlock rangeBlockTemplate;
    public UnitThumbnailBase thumbnailBaseTemplate;
    public CutInLabel cutinLabelTemplate;
    public PolyLine polyLineTemplate;
    public SumiLine sumiLineTemplate;
    public ConnectLine connectLineTemplate;
    public UnitBattleGuage unitBattleGuageTemplate;
    public UnitBattleGuageFrame unitBattleGaugeFrameTemplate;
    public Texture comboSphereTexture, cardDropTexture;
    public BattleLeagueContainer leagueTemplateContainer;

    // ---- panels, and what hangs below them ----------------------------------------------------------------------

    public UIPanel noZoomPanel, unitPanel, overPanel, tutorialTopPanel;
    public UIPanel panelBg, panelCenter, panel, hitPanel, panelHudUnder, panelHud;
    public UILabel dropLabel, mapFloorLabel;
    public TextureString autoIcon;
    public UISprite speedIcon;
    public Transform panelBgRoot, panelCenterRoot, panelRoot, panelHudUnderRoot, panelHudRoot;
    /// <summary>Areas around units are told at their waists, and lie at their feet: whose feet are within is in reach.</summary>
    public Transform reachRoot;
    public Transform zoomRoot, dropRoot, topRoot, unitPanelTopRoot, hudPanelTopRoot;
    public SceneObject AutoPlayPlateObject;
    public BattleAutoPlayPlate AutoPlayPlate;
    public SceneObject CameraRoot;
    public VirtualResolution vrRoot;

    // ---- gauges and words ---------------------------------------------------------------------------------------

    public LifeGaugeAnimator lifeGauge;
    public BattleVSGaugeModule vsLifeGauge;
    public BattleNetworkTimer networkTimer;
    public BattleHelpMessage helpMessage, nextTap;
    /// <summary>Softens the camera's picture.</summary>
    [Optional("nothing: the picture is sharp")] public Component bloom;
    public BattleMultiStampMenu multiStampMenu;
    public SceneObject attributeIcon, stageInfo;
    /// <summary>By team, and by place: three for each team.</summary>
    public Transform[] unitFrameRoots, unitFrameParents;
    /// <summary>Where the plates of an opponent hang.</summary>
    public Transform opponentFrames;
    /// <summary>What moves with the window's edges.</summary>
    public List<Transform> upUiRootList, downUiRootList;
    public BattleVSGauge vsGauge;

    // ---- the map ------------------------------------------------------------------------------------------------

    public int mapFieldHeight = 1050, mapBackTexSize = 1024;
    public Map map;
    public SceneObject mapObjSortTextureTemplate, mapObjSortAnimationTemplate, mapEffectTemplate;
    public Transform mapInCharaRoot, mapEffectBackRoot, mapEffectFloorRoot, mapEffectFrontRoot;
    public BattleTowerManager battleTowerManager;
}
