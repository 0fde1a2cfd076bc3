using System.Collections;
using BattleCompute;
using BattleScript;
using static GameUtility;
using static SpriteUserSettingManager;

namespace Gimmick;

/// <summary>What all field effects have in common. Touches nobody until it is built.</summary>
public abstract partial class StatusSupport : IGimmick
{
    protected Vector2 _mapPosition;
    protected int _life, _maxLife, _currentTurn, _repeat, _turn;

    public Status status { get; protected set; } = new();
    public MapObjSort mos { get; protected set; }
    public bool enabled { get; set; } = true;
    public abstract bool isSupport { get; }
    public abstract Effect.Type effectType { get; }
    public bool isMapGimmick => status.isMapGimmick;

    public virtual void MapInit(Info info, IEnumerable<CharacterUnit> targets) => status.data = info.data.Clone;

    public virtual void TrapInit(
        Data data, CircleData range, CharacterUnit owner, Vector2 point, IEnumerable<CharacterUnit> defenders,
        IEnumerable<CharacterUnit> attackers) => status.data = data.Clone;

    public virtual void Reflect(Status status, IEnumerable<CharacterUnit> targets) => this.status = status;

    public void Record() { }

    public void AddLoadList() { }

    public void LoadEndAttachObject(List<MapObjSort> objects, Func<int, Vector2, MapObjSort> create) { }

    public IEnumerator SetFloorEffect(Func<Status, Action<SpriteEffectController[]>, IEnumerator> create) => null;

    public void SetUseImageData(Func<HpBar> createBar, Func<UILabel> createLabel) { }

    public void Update() { }

    public virtual string GetDetail(CharacterUnit unit, Vector2 point) => "";

    public void GetPolygonCount(ref int vertices, ref int triangles) { }

    public void SetPolygon(ref int vertex, ref int triangle, Vector3[] vertices, Vector3[] normals, int[] triangles, Color[] colors) { }

    public void TurnDecrement() { }

    public virtual void TurnUpdate(GameManager.BuddyUnit buddy, bool use, bool isTurnChange) { }

    public bool TurnRefresh() => false;

    public virtual void Simulate(CharacterUnit unit, Vector2 point) { }

    public virtual void PassiveSet(CharacterUnit unit, PassiveStatus passive) { }

    public virtual void CheckGrant(bool valid) { }

    public bool CurrentTarget() => false;

    public void CurrentMark() { }

    public bool DamageRefresh() => false;
}
