using Gimmick;
using Net;
using Utility;
using static GameConfig;

/// <summary>A battle, with everything in it that isn't a unit. It exists until its scene is unloaded.</summary>
public partial class GameManager : Component, BattleLabelManager.IStage
{
    /// <summary>The running battle, or null.</summary>
    public static GameManager instance { get; private set; }

    public GameReferenceContainer container { get; private set; }
    public BattlePageManager bpMng { get; private set; }
    public BattleViewerSetting viewer { get; private set; }
    /// <summary>Routines load only while the wipe is closed, and the fight runs only while it is open.</summary>
    public BattleWipe wipe { get; private set; }
    public BattleMode battleMode { get; set; } = BattleMode.Normal;
    /// <summary>The flow of the battle in its mode.</summary>
    public IBattleProcessAccessor process { get; private set; }
    public BattleInterruptedData interruptedData { get; private set; }
    public BattleInfoConnecter connecter => BattleInfoConnecter.instance;

    // ---- managers -----------------------------------------------------------------------------------------------

    public readonly ActionManager actionMng = new();
    public readonly MarkerManager markerMng = new();
    public readonly BattleTouchManager touchMng = new();
    public readonly BattleLabelManager labelMng = new();
    public readonly BattleWaveManager waveMng = new();
    public readonly BattleChangeManager changeMng = new();
    public readonly BattleClearManager clearMng = new();
    public readonly BattleFailedManager failedMng = new();
    public readonly BattleScreenManager screenMng = new();
    public readonly BattleTimeManager timeMng = new();
    public readonly BattleBoostManager boostMng = new();
    public readonly BattleItemManager itemMng = new();
    public readonly BattleConnectManager connectMng = new();
    public readonly MapManager mapManager = new();

    // ---- contents -----------------------------------------------------------------------------------------------

    /// <summary>The HP that the player's units share.</summary>
    public Counter currentHP { get; private set; } = new();
    public Counter currentMaxHP { get; private set; } = new();
    public readonly BossBoostData friendBossBoost = new(), enemyBossBoost = new();
    public readonly List<IGimmick> gimmicks = [];
    /// <summary>Cards on the field.</summary>
    public readonly List<BattleFieldItem> cards = [];
    private readonly List<CharacterUnit.IUnitData> unitAction = [];
    private readonly List<CharacterUnit.MoveUnitData> moveUnits = [];
    private readonly Queue<CharacterUnit> pushUnits = [];
    private readonly List<ILostData> lostObjects = [];
    private readonly List<ITask> startTasks = [], taskList = [];
    private readonly List<Func<bool>> syncStopper = [];
    private readonly List<Action> syncActions = [];

    public int maxDamage { get; private set; }
    /// <summary>The next free unit number.</summary>
    public int unitCurrentUniqueId;
    /// <summary>The prefix for the names of a collaboration stage.</summary>
    [Offered]
    public string collaboPrefix { get; private set; } = "";
    /// <summary>The number of opposing units in the arena. Each of them acts again after that many turns.</summary>
    public int unitPvPLength = 3;
    /// <summary>Whether field effects have defeated the player's units.</summary>
    public bool gimmickDead;

    // ---- pauses -------------------------------------------------------------------------------------------------

    /// <summary>Effects that stop the battle while they exist.</summary>
    [NotKept] public SpriteEffectController floorEffect, finishEffect, healEffect;
    public float timeStop;
    public bool updatePause { get; set; }
    public bool updateAuto { get; private set; }
    /// <summary>Whether the field is dark because of a technique.</summary>
    public bool blind { get; private set; }
    /// <summary>Whether a dialog is open over the battle.</summary>
    public bool isDialog;
    /// <summary>Whether the player is giving up a league battle, so that nothing else can decide it.</summary>
    public bool isSendGiveUp;
    /// <summary>Whether something covers the plates.</summary>
    public bool updateUnderPause;
}
