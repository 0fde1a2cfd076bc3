using System.Collections;
using BattleCompute;
using BattleScript;

namespace Gimmick;

/// <summary>A field effect in battle. It can be hit like a unit.</summary>
public interface IGimmick : ICalculateObject, SpriteUserSettingManager.ICallObject, GameManager.ILostData
{
    Status status { get; }
    /// <summary>The object that represents it on the map, or null.</summary>
    MapObjSort mos { get; }
    bool enabled { get; set; }
    /// <summary>Whether its area must be redrawn.</summary>
    bool isUpdateDraw { get; set; }
    /// <summary>Whether it helps the units that it affects.</summary>
    bool isSupport { get; }
    Effect.Type effectType { get; }
    bool isMapGimmick { get; }

    // ---- creation: one of these is called ------------------------------------------------------------------------

    void MapInit(Info info, IEnumerable<CharacterUnit> targets);
    /// <summary>One wave of a league's field item.</summary>
    void WaveInit(Data data, Wave wave, Vector2 fieldPoint, bool isLast, Controller controller);
    void TrapInit(
        Data data, CircleData range, CharacterUnit owner, Vector2 point, IEnumerable<CharacterUnit> defenders,
        IEnumerable<CharacterUnit> attackers);
    void Reflect(Status status, IEnumerable<CharacterUnit> targets);
    /// <summary>Writes the current state into its status.</summary>
    void Record();

    // ---- appearance ---------------------------------------------------------------------------------------------

    void AddLoadList();
    /// <param name="objects">The objects of the map, or null for a field effect from an attack.</param>
    void LoadEndAttachObject(List<MapObjSort> objects, Func<int, Vector2, MapObjSort> create);
    /// <summary>Creates its graphics on the ground, and reads from them the areas in which it works.</summary>
    IEnumerator SetFloorEffect(Func<Status, Action<SpriteEffectController[]>, IEnumerator> create);
    /// <summary>Creates its HP bar and its counter, if it needs them.</summary>
    void SetUseImageData();
    /// <summary>Called every frame.</summary>
    void Update();
    string GetDetail(CharacterUnit unit, Vector2 point);
    /// <summary>The icon that represents it.</summary>
    string icon { get; }
    void GetPolygonCount(ref int vertices, ref int triangles);
    /// <summary>Writes its area into the shared mesh, and advances the indexes.</summary>
    void SetPolygon(ref int vertex, ref int triangle, Vertex[] vertices, int[] triangles);

    /// <summary>Lets a wave check whether it is active now.</summary>
    void CheckViewUpdateController();

    // ---- effects ------------------------------------------------------------------------------------------------

    void TurnDecrement();
    /// <param name="buddy">The place whose turn begins; null when a turn ends for all.</param>
    /// <param name="use">Whether effects that work once a round are due.</param>
    void TurnUpdate(GameManager.BuddyUnit buddy, bool use, bool isTurnChange);
    /// <summary>Returns true if it must be removed now.</summary>
    bool TurnRefresh();
    /// <summary>Previews what it would do to a unit at a point.</summary>
    void Simulate(CharacterUnit unit, Vector2 point);
    void PassiveSet(CharacterUnit unit, PassiveStatus passive);
    void CheckGrant(bool valid);

    /// <summary>Whether it can be attacked, and has an object that can be marked as the target.</summary>
    bool CurrentTarget();
    /// <summary>Marks it as the target.</summary>
    void CurrentMark();
    [Offered]
    bool DamageRefresh();
}
