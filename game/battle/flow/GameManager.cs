using Gimmick;
using Net;
using Utility;
using static GameConfig;

/// <summary>One battle: everything in it that isn't a unit. It lives as long as its scene.</summary>
public partial class GameManager : Component, BattleLabelManager.IStage
{
    /// <summary>The running battle, or null.</summary>
    public static GameManager instance { get; private set; }

    public GameReferenceContainer container { get; private set; }
    public BattlePageManager bpMng { get; private set; }
    public BattleViewerSetting viewer { get; private set; }
    /// <summary>Loads run only while it is shut, the fight only while it is open.</summary>
    public BattleWipe wipe { get; private set; }
    public BattleMode battleMode { get; set; } = BattleMode.Normal;
    /// <summary>The mode's own way through the battle.</summary>
    public IBattleProcessAccessor process { get; private set; }
    public BattleInterruptedData interruptedData { get; private set; }
    public BattleInfoConnecter connecter => BattleInfoConnecter.instance;

    // ---- its managers -------------------------------------------------------------------------------------------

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

    // ---- what is in it ------------------------------------------------------------------------------------------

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
    /// <summary>The next free number.</summary>
    public int unitCurrentUniqueId;
    /// <summary>What stands before the names of a stage that visits from elsewhere.</summary>
    [Offered]
    public string collaboPrefix { get; private set; } = "";
    /// <summary>How many fight on each side of the arena.</summary>
    public int unitPvPLength = 3;
    /// <summary>The player's units were beaten by the ground.</summary>
    public bool gimmickDead;

    // ---- what it waits for --------------------------------------------------------------------------------------

    /// <summary>Effects that hold the battle up while they are there.</summary>
    [NotKept] public SpriteEffectController floorEffect, finishEffect, healEffect;
    public float timeStop;
    public bool updatePause { get; set; }
    public bool updateAuto { get; private set; }
    /// <summary>The field is dark for a technique.</summary>
    public bool blind { get; private set; }
    /// <summary>A dialog stands over the battle.</summary>
    public bool isDialog;
    /// <summary>The player has given up a league battle, and the server knows.</summary>
    public bool isSendGiveUp;
    /// <summary>Something lies over the plates.</summary>
    public bool updateUnderPause;
}
