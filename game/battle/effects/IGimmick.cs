using System.Collections;
using BattleCompute;
using BattleScript;

namespace Gimmick;

/// <summary>A field effect in battle. It can be hit like a unit.</summary>
public interface IGimmick : ICalculateObject, SpriteUserSettingManager.ICallObject, GameManager.ILostData
{
    Status status { get; }
    /// <summary>What stands on the map for it, or null.</summary>
    MapObjSort mos { get; }
    bool enabled { get; set; }
    /// <summary>Its area must be drawn anew.</summary>
    bool isUpdateDraw { get; set; }
    /// <summary>It helps those whom it reaches.</summary>
    bool isSupport { get; }
    Effect.Type effectType { get; }
    bool isMapGimmick { get; }

    // ---- how it comes; one of these ------------------------------------------------------------------------------

    void MapInit(Info info, IEnumerable<CharacterUnit> targets);
    /// <summary>One wave of a league's field item.</summary>
    void WaveInit(Data data, Wave wave, Vector2 fieldPoint, bool isLast, Controller controller);
    void TrapInit(
        Data data, CircleData range, CharacterUnit owner, Vector2 point, IEnumerable<CharacterUnit> defenders,
        IEnumerable<CharacterUnit> attackers);
    void Reflect(Status status, IEnumerable<CharacterUnit> targets);
    /// <summary>Writes how it stands into its status.</summary>
    void Record();

    // ---- its looks ----------------------------------------------------------------------------------------------

    void AddLoadList();
    /// <param name="objects">Those of the map, or null for what an attack has laid.</param>
    void LoadEndAttachObject(List<MapObjSort> objects, Func<int, Vector2, MapObjSort> create);
    /// <summary>Also finds out where it hits.</summary>
    IEnumerator SetFloorEffect(Func<Status, Action<SpriteEffectController[]>, IEnumerator> create);
    /// <summary>Gives it a bar and a counter, as it needs them.</summary>
    void SetUseImageData();
    /// <summary>A step of a frame.</summary>
    void Update();
    string GetDetail(CharacterUnit unit, Vector2 point);
    /// <summary>The sign that goes with it.</summary>
    string icon { get; }
    void GetPolygonCount(ref int vertices, ref int triangles);
    /// <summary>Writes its area into the mesh of all, and moves on.</summary>
    void SetPolygon(ref int vertex, ref int triangle, Vertex[] vertices, int[] triangles);

    /// <summary>A wave looks whether it has its turn.</summary>
    void CheckViewUpdateController();

    // ---- what it does -------------------------------------------------------------------------------------------

    void TurnDecrement();
    /// <param name="buddy">Whose turn begins; null when a turn ends for all.</param>
    /// <param name="use">What comes once a round is due.</param>
    void TurnUpdate(GameManager.BuddyUnit buddy, bool use, bool isTurnChange);
    /// <summary>True when it goes now.</summary>
    bool TurnRefresh();
    /// <summary>What it would do to a unit at a point.</summary>
    void Simulate(CharacterUnit unit, Vector2 point);
    void PassiveSet(CharacterUnit unit, PassiveStatus passive);
    void CheckGrant(bool valid);

    /// <summary>It can be attacked, and shows it.</summary>
    bool CurrentTarget();
    /// <summary>Marks it as the target.</summary>
    void CurrentMark();
    [Offered]
    bool DamageRefresh();
}
