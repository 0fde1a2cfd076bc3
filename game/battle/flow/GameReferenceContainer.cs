/// <summary>References to all parts of the battle's scene, and to the templates that are copied.</summary>
public partial class GameReferenceContainer : Component
{
    /// <summary>How long the wipe takes to close and to open, in seconds.</summary>
    public float wipeInTime = 0.5f, wipeOutTime = 1;

    // ---- templates ----------------------------------------------------------------------------------------------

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

    // ---- panels and their contents ------------------------------------------------------------------------------

    public UIPanel noZoomPanel, unitPanel, overPanel, tutorialTopPanel;
    public UIPanel panelBg, panelCenter, panel, hitPanel, panelHudUnder, panelHud;
    public UILabel dropLabel, mapFloorLabel;
    public TextureString autoIcon;
    public UISprite speedIcon;
    public Transform panelBgRoot, panelCenterRoot, panelRoot, panelHudUnderRoot, panelHudRoot;
    /// <summary>The parent of displayed areas. It shifts them from the waists of units to their feet: a unit is in reach if its feet are inside.</summary>
    public Transform reachRoot;
    public Transform zoomRoot, dropRoot, topRoot, unitPanelTopRoot, hudPanelTopRoot;
    public SceneObject AutoPlayPlateObject;
    public BattleAutoPlayPlate AutoPlayPlate;
    public SceneObject CameraRoot;
    public VirtualResolution vrRoot;

    // ---- gauges and texts ---------------------------------------------------------------------------------------

    public LifeGaugeAnimator lifeGauge;
    public BattleVSGaugeModule vsLifeGauge;
    public BattleNetworkTimer networkTimer;
    public BattleHelpMessage helpMessage, nextTap;
    /// <summary>Softens the camera's picture.</summary>
    [Optional("nothing: the picture is sharp")] public Component bloom;
    public BattleMultiStampMenu multiStampMenu;
    public SceneObject attributeIcon, stageInfo;
    /// <summary>By team, and by place (three for each team).</summary>
    public Transform[] unitFrameRoots, unitFrameParents;
    /// <summary>The parent of an opponent's plates.</summary>
    public Transform opponentFrames;
    /// <summary>Elements that move with the upper and the lower edge of the window.</summary>
    public List<Transform> upUiRootList, downUiRootList;
    public BattleVSGauge vsGauge;

    // ---- the map ------------------------------------------------------------------------------------------------

    public int mapFieldHeight = 1050, mapBackTexSize = 1024;
    public Map map;
    public SceneObject mapObjSortTextureTemplate, mapObjSortAnimationTemplate, mapEffectTemplate;
    public Transform mapInCharaRoot, mapEffectBackRoot, mapEffectFloorRoot, mapEffectFrontRoot;
    public BattleTowerManager battleTowerManager;
}
