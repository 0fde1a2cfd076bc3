using Gimmick;
using static BattleInfoConnecter;
using static GameManager;
using static GameUtility;

/// <summary>
/// Turns touches on the field into moves: a finger drags the unit whose turn it is, sees whom it would hit, and lets go. Held on any other
/// unit it shows how far that one reaches.
/// </summary>
public partial class BattleTouchManager : RoutineManagerBase
{
    /// <summary>The area that a potion for a wider reach gives.</summary>
    public const uint ItemRangeId = 8;

    /// <summary>Whom a potion reaches: the attack itself, or all who can join in.</summary>
    public enum ItemRangeMode { Unused, Single, Team }

    private GameManager gm;
    private LineMarker marker;
    private BattleFieldSpot bfSpot;
    private BuddyUnit currentBuddy;
    /// <summary>The unit below the finger: dragged when it has the turn, else inspected.</summary>
    private CharacterUnit selectUnit;
    private CharacterUnit.AttackParamInfo paramInfo;
    private IEnumerable<CharacterUnit> allDeck = [], myDeck = [], targetDeck = [];
    private CircleData itemRange;
    private ItemRangeMode rangeMode;

    /// <summary>Where it would stand, where its attack's area would lie and how that is turned.</summary>
    private Vector2 selectPos, searchPos;
    private float searchRot;
    private Vector2 touchViewPos;
    /// <summary>Whom it would hit; null before the first search.</summary>
    private List<CharacterUnit> searchList;
    private List<IGimmick> searchGimmick = [];

    /// <summary>A move was chosen. It stays until the next reset.</summary>
    public bool isFix { get; private set; }
    /// <summary>Another player's turn: one can look, but not move.</summary>
    public bool spector { get; set; }

    public bool isSelectUnit => selectUnit != null;
    public bool isSelectBuddy => !spector && selectUnit != null && currentBuddy != null && selectUnit == currentBuddy.front;

    private CharacterUnit frontUnit => currentBuddy is { isFront: true } ? currentBuddy.front : null;

    public void Initialize()
    {
        gm = GameManager.instance;
        marker = gm.markerMng.GetMarker();
        allDeck = gm.GetAliveAllUnits();
        itemRange = ExternalData.instance.GetCircleData(ItemRangeId);
        bfSpot = gm.CreateFieldSpot();
        cursorEffects.creator = () => gm.CreateEffect(BattleEffects.Cursor);
        aims.creator = gm.CreateAim;
        fieldLabels.creator = () => gm.CreateFieldSkillLabel(gm.container.panelRoot);
        Reset();
    }

    public void Destroy()
    {
        cursorEffects.Destroy();
        aims.Destroy();
        fieldLabels.Destroy();
        if (pointer != null) LiveObject.Destroy(pointer.sceneObject);
        selectUnit = null;
    }

    public void SetPlayerDeck(IEnumerable<CharacterUnit> units) => myDeck = units;

    public void SetTargetDeck(IEnumerable<CharacterUnit> units) => targetDeck = units;

    public void ChangeItemRangeMode(ItemRangeMode mode) => rangeMode = mode;

    /// <summary>Whose turn it is. What the ground would have done to the last ones is forgotten.</summary>
    public void SetCurrentBuddy(BuddyUnit buddy)
    {
        if (currentBuddy is { isFront: true }) currentBuddy.front.gRes.AllReset();
        if (currentBuddy is { isBack: true }) currentBuddy.back.gRes.AllReset();
        currentBuddy = buddy;
    }

    public ConnectInfo GetSendInfo() => new() { px = selectPos.x, py = selectPos.y };

    /// <summary>A step of a frame while the player chooses.</summary>
    public void TouchUpdate()
    {
        if (input != null) CountRest();
        Update_Control();
        Update_View();
    }

    /// <summary>Hides what only a choice shows.</summary>
    public void Disable()
    {
        cursorEffects.DisableObject();
        aims.DisableObject();
        fieldLabels.DisableObject();
        if (pointer != null) pointer.sceneObject.SetActive(false);
    }

    /// <summary>Nobody is chosen, and nothing is drawn.</summary>
    public void Reset()
    {
        if (selectUnit != null)
        {
            foreach (var unit in allDeck)
            {
                if (unit == selectUnit) unit.ShadowUnitReset(false);
                else unit.ShadowUnitReset_NoEffect();
            }
            selectUnit.mapPosition = selectUnit.viewPosition;
        }
        selectUnit = null;
        isFix = false;
        SetCurrentBuddy(null);
        Disable();
        (searchList, paramInfo, selectParam) = (null, null, null);
        searchGimmick.Clear();
        chainList.Clear();
        fieldSkillList.Clear();
        ResetView();
        rangeMode = ItemRangeMode.Unused;
    }
}
