using Gimmick;
using static BattleInfoConnecter;
using static GameManager;
using static GameUtility;

/// <summary>
/// Turns touches on the field into moves: the player drags the unit whose turn it is, sees its targets and releases it.
/// Touching any other unit shows that unit's range.
/// </summary>
public partial class BattleTouchManager : RoutineManagerBase
{
    /// <summary>The id of the area that a range potion gives.</summary>
    public const uint ItemRangeId = 8;

    /// <summary>Whether a range potion widens only the attack itself, or also the attacks that can join it.</summary>
    public enum ItemRangeMode { Unused, Single, Team }

    private GameManager gm;
    private LineMarker marker;
    private BattleFieldSpot bfSpot;
    private BuddyUnit currentBuddy;
    /// <summary>The unit below the finger. It is dragged if it is its turn, otherwise inspected.</summary>
    private CharacterUnit selectUnit;
    private CharacterUnit.AttackParamInfo paramInfo;
    private IEnumerable<CharacterUnit> allDeck = [], myDeck = [], targetDeck = [];
    private CircleData itemRange;
    private ItemRangeMode rangeMode;

    /// <summary>Where the unit would be after the move, and where its attack's area would be.</summary>
    private Vector2 selectPos, searchPos;
    private float searchRot;
    private Vector2 touchViewPos;
    /// <summary>The units that the move would hit. Null before the first search.</summary>
    private List<CharacterUnit> searchList;
    private List<IGimmick> searchGimmick = [];

    /// <summary>Whether a move has been chosen. Stays true until the next reset.</summary>
    public bool isFix { get; private set; }
    /// <summary>Whether it is another player's turn. Units can be inspected then, but not moved.</summary>
    private bool spector;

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
        cursorEffects.creator = gm.CreateCursorEffect;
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

    public void SetSpector(bool isOthersTurn) => spector = isOthersTurn;

    public void ChangeItemRangeMode(ItemRangeMode mode) => rangeMode = mode;

    /// <summary>Sets whose turn it is, and clears the simulated field effects of the previous units.</summary>
    public void SetCurrentBuddy(BuddyUnit buddy)
    {
        if (currentBuddy is { isFront: true }) currentBuddy.front.gRes.AllReset();
        if (currentBuddy is { isBack: true }) currentBuddy.back.gRes.AllReset();
        currentBuddy = buddy;
    }

    public ConnectInfo GetSendInfo() => new() { px = selectPos.x, py = selectPos.y };

    /// <summary>Handles touches and updates the view. Called once a frame while the player chooses a move.</summary>
    public void TouchUpdate()
    {
        if (input != null) CountRest();
        Update_Control();
        Update_View();
    }

    /// <summary>Hides everything that is only shown while the player chooses a move.</summary>
    public void Disable()
    {
        cursorEffects.DisableObject();
        aims.DisableObject();
        fieldLabels.DisableObject();
        if (pointer != null) pointer.sceneObject.SetActive(false);
    }

    /// <summary>Clears the selection and everything that is drawn for it.</summary>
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
