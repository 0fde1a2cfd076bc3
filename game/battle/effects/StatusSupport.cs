using static GameUtility;

namespace Gimmick;

/// <summary>
/// The common part of all field effects. A field effect belongs to the map, to an item of the league that moves over the field in waves, or to an attack that
/// has left it as a trap. Its phases of waiting and working are counted in turns.
/// </summary>
public abstract partial class StatusSupport(GimmickKind kind, StatusSupport.Pace pace) : IGimmick
{
    /// <summary>When it affects the units inside: not by itself, once a round, or whenever a turn begins.</summary>
    public enum Pace { Never, Round, Turn }

    private Vector2 _mapPosition;
    private int _life, _maxLife, _currentTurn, _repeat, _turn;
    private IEnumerable<CharacterUnit> targetList = [];
    /// <summary>Activates the waves of an item one after another; null for all other field effects.</summary>
    private Controller _ctrl;
    private ExpandType _exType;
    /// <summary>Whether it has affected a unit since its last turn.</summary>
    private bool _grant;
    private bool _enabled = true;

    public Status status { get; private set; } = new();
    public virtual bool isSupport => effectType is Effect.Type.Buff or Effect.Type.Heal;
    public Effect.Type effectType => kind.effectType;
    public Color color => kind.color;
    public virtual int getTrapType => 0;
    public bool isMapGimmick => status.isMapGimmick;
    private bool isDestructible => !status.isInfiniteLife;

    /// <summary>Whether its area must be redrawn.</summary>
    public bool isUpdateDraw { get; set; } = true;

    public bool enabled
    {
        get => _enabled;
        set
        {
            isUpdateDraw |= value != _enabled;
            _enabled = value;
        }
    }

    // ---- creation -----------------------------------------------------------------------------------------------

    public void MapInit(Info info, IEnumerable<CharacterUnit> targets)
    {
        var data = info.data.Clone;
        var isInfinite = !data.turn.minValid;
        Begin(targets, new()
        {
            data = data, maps = [.. info.maps], isMapGimmick = true, isInfiniteTurn = isInfinite, isInfiniteLife = data.life < 0,
            maxLife = Math.Max(1, data.life),
            currentTurn = data.wait.minValid ? -data.wait.Value : 0, turn = isInfinite ? 0 : data.turn.Value, repeat = data.repeat.Value,
        });
    }

    public void WaveInit(Data definition, Wave wave, Vector2 fieldPoint, bool isLast, Controller controller)
    {
        var (data, map) = (definition.Clone, wave.map.Clone);
        var centre = new Vector2(GameManager.mapArea.width, GameManager.mapArea.height) * 0.5f + fieldPoint;
        map.position = centre;
        data.mapPosition = centre + new Vector2(mirrorWorld ? -wave.turnPoint.x : wave.turnPoint.x, wave.turnPoint.y);
        (_ctrl, _exType) = (controller, wave.type);
        controller.Add(this);
        Begin(controller.getTargetList, new()
        {
            data = data, maps = [map], isMapGimmick = true, isInfiniteTurn = isLast, isInfiniteLife = true, maxLife = 1, currentTurn = -1,
            turn = isLast ? 0 : wave.turn.Value,
        });
    }

    /// <summary>The trap is placed where the attack has hit, including any shift of its area.</summary>
    public void TrapInit(
        Data definition, CircleData range, CharacterUnit owner, Vector2 point, IEnumerable<CharacterUnit> defenders, IEnumerable<CharacterUnit> attackers)
    {
        var data = definition.Clone;
        data.mapPosition = point;
        status = new() { data = data };
        var isForDefenders = owner.isDefender == isSupport;
        data.target = isForDefenders ? Target.Defender : Target.Attacker;
        Begin(isForDefenders ? defenders : attackers, new()
        {
            data = data, range = range.CloneRange(), isInfiniteLife = data.life < 0, maxLife = Math.Max(1, data.life), turn = data.turn.Value,
        });
    }

    public void Reflect(Status status, IEnumerable<CharacterUnit> targets) => Begin(targets, status);

    private void Begin(IEnumerable<CharacterUnit> targets, Status status)
    {
        (this.status, targetList) = (status, targets);
        (_life, _maxLife) = (status.data.life, status.maxLife);
        (_currentTurn, _turn, _repeat) = (status.currentTurn, status.turn, status.repeat);
        _mapPosition = isMapGimmick ? GameManager.MapToAreaCenter(status.data.mapPosition) : status.data.mapPosition;
        view = _currentTurn >= 0;
        blend.start = view ? 1 : 0;
        InitStatus();
        if (!isMapGimmick) GetRangePolygon(status.range, _mapPosition.x, -_mapPosition.y, out _vtxs, out _, out _tris);
    }

    /// <summary>Called at the beginning, for kinds that need random values.</summary>
    protected virtual void InitStatus() { }

    /// <summary>Writes the current state into its status.</summary>
    public void Record()
    {
        (status.data.life, status.maxLife) = (_life, _maxLife);
        (status.currentTurn, status.turn, status.repeat) = (_currentTurn, _turn, _repeat);
    }

    // ---- turns --------------------------------------------------------------------------------------------------

    /// <summary>Whether it is active. It still is in the turn in which its time runs out.</summary>
    private bool isEffect =>
        (_ctrl == null || _ctrl.CheckCurrentGimmick(this)) && (status.isInfiniteTurn || (_currentTurn >= 0 && _currentTurn <= _turn));

    private string GetTurnText() => $"{_turn - _currentTurn}";

    public void TurnDecrement()
    {
        if (status.data.isTrap && _grant)
        {
            _currentTurn = _turn;
            _grant = false;
        }
        var isShown = _ctrl == null ? DefaultTurnUpdate() : CtrlTurnUpdate();
        ShowTurn();
        ChangeView(isShown);
    }

    private bool DefaultTurnUpdate()
    {
        _currentTurn++;
        var data = status.data;
        if (data.turn.minValid && _currentTurn >= _turn)
        {
            var pause = data.next.minValid ? data.next : data.wait;
            if (pause.minValid && _repeat > 0)
            {
                _repeat--;
                _currentTurn = -pause.Value;
                _turn = data.turn.Value;
            }
            else _repeat = 0;
        }
        return status.isInfiniteTurn || (_currentTurn >= 0 && _currentTurn < _turn);
    }

    private bool CtrlTurnUpdate()
    {
        if (!_ctrl.CheckCurrentGimmick(this)) return false;
        _currentTurn++;
        if (_currentTurn < _turn || status.isInfiniteTurn) return true;
        _ctrl.Next();
        return false;
    }

    /// <summary>
    /// Returns true if it must be removed now. A trap that has affected a unit is removed at the end of its turn unless it repeats, or at once if it has no
    /// turn limit.
    /// </summary>
    public bool TurnRefresh()
    {
        if (!status.data.isTrap || !_grant) return !status.isInfiniteTurn && _currentTurn >= _turn && _repeat == 0;
        if (_repeat > 0 || (_repeat < 0 && !status.isInfiniteTurn)) return false;
        ChangeView(false);
        return true;
    }

    // ---- affected units -----------------------------------------------------------------------------------------

    private IEnumerable<CharacterUnit> getTargetList => targetList.Where(unit => (unit.ability.info.ignoreGimmick & 1 << (int)status.data.type) == 0);

    protected bool isHit(CharacterUnit unit, Vector2 point) => isEffect && Covers(point) && getTargetList.Contains(unit);

    private bool Covers(Vector2 point)
    {
        if (!isMapGimmick) return IsRange(status.range, point, _mapPosition);
        return status.data.floor || status.collision.Any(box => IsHitBox(point, box.point, box.up, box.scale.x, box.scale.y));
    }

    /// <param name="isForced">Whether to include the units while it isn't active, too.</param>
    private List<CharacterUnit> GetHitUnits(bool isForced = false) =>
        isForced || isEffect ? getTargetList.Where(unit => Covers(unit.mapPosition)).ToList() : [];

    // ---- effects ------------------------------------------------------------------------------------------------

    protected string label => kind.label;
    /// <summary>Its name, with its strength if it has one.</summary>
    protected virtual string detail => label;
    public virtual string icon => kind.icon;

    protected virtual bool isPreviewed => pace != Pace.Never;

    public string GetDetail(CharacterUnit unit, Vector2 point) => isHit(unit, point) ? detail : "";

    public void Simulate(CharacterUnit unit, Vector2 point)
    {
        if (isPreviewed && isHit(unit, point)) SetValue(unit, unit.currentBuddy);
    }

    public virtual void TurnUpdate(GameManager.BuddyUnit buddy, bool use, bool isTurnChange)
    {
        if (pace == Pace.Never || (pace == Pace.Round && !use)) return;
        foreach (var unit in GetHitUnits()) SetValue(unit, buddy);
    }

    /// <param name="buddy">The place whose turn begins, or null.</param>
    protected virtual void SetValue(CharacterUnit unit, GameManager.BuddyUnit buddy)
    {
        Write(unit.gRes);
        unit.gRes.gimmicks.Add(this);
    }

    protected virtual void Write(GimmickResult result) { }

    public void PassiveSet(CharacterUnit unit, BattleScript.PassiveStatus passive)
    {
        if (!isHit(unit, unit.mapPosition)) return;
        Write(passive.gp);
        if (pace == Pace.Never) BattleWitness.Tell(status.data.type);
    }

    /// <summary>Writes what applies while a unit is inside.</summary>
    protected virtual void Write(BattleScript.PassiveStatus.GimmickParam gains) { }

    /// <param name="valid">Whether no other field effect has protected the unit from it.</param>
    public virtual void CheckGrant(bool valid)
    {
        if (valid) Grant();
    }

    protected void Grant()
    {
        _grant = true;
        BattleWitness.Tell(status.data.type);
    }

    protected static string TextToGimmickFormat(string label, float value) => $"{label}:{value:#,0}";

    protected static string TextToGimmickFormatPercent(string label, float value) => $"{label}:{value}%";
}
