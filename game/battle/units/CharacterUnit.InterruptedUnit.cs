using AIPattern;
using BattleCompute;

public partial class CharacterUnit
{
    /// <summary>A unit in the saved battle. Keeps nothing until it is built.</summary>
    public partial class InterruptedUnit
    {
        /// <summary>It holds a unit.</summary>
        public bool isRecord;
        public float mapPosition_x, mapPosition_y, dir_x, dir_y;
        public bool reverse;
        public int uniqueId = -1;
        public int chakra, hp;
        public int turn, atkTurn;
        public BuffStatus.InterruptedBuff buff = new();
        public AIPatternController.MileStone AI = new();
        public HideStatus hide = new();
        public Wave waveData = new();
        public int reactiveType;

        public void Record(CharacterUnit unit) => Record(unit, unit.mapPosition);

        public void Record(CharacterUnit unit, Vector2 mapPosition) { }

        /// <summary>Only how it came.</summary>
        public void ReflectLite(CharacterUnit unit) { }

        /// <param name="setupImmediate">Otherwise the unit waits for <see cref="Setup"/>.</param>
        /// <param name="uniqueId">The next free number; it moves past the unit's.</param>
        public void Reflect(CharacterUnit unit, bool setupImmediate, ref int uniqueId) { }

        public void Setup() { }
    }
}
