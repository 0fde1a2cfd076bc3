using AIPattern;
using BattleCompute;

public partial class CharacterUnit
{
    /// <summary>A unit in the saved battle.</summary>
    public partial class InterruptedUnit
    {
        /// <summary>Whether it contains a unit.</summary>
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

        /// <summary>The unit that waits for <see cref="Setup"/>.</summary>
        private CharacterUnit _unit;

        public void Record(CharacterUnit unit) => Record(unit, unit.mapPosition);

        public void Record(CharacterUnit unit, Vector2 mapPosition)
        {
            isRecord = true;
            (mapPosition_x, mapPosition_y) = (mapPosition.x, mapPosition.y);
            (dir_x, dir_y, reverse) = (unit.dir.x, unit.dir.y, unit.isReverse);
            (uniqueId, chakra, hp) = (unit.uniqueId, unit._chakra, unit.hp);
            (turn, atkTurn, reactiveType) = (unit._Turn, unit._AtkTurn, unit.reactiveType);
            (waveData, hide) = (unit.wave, unit.status.hide);
            buff.Record(unit.buff);
            AI.Record(unit.getAIController);
        }

        /// <summary>Restores only how the unit has appeared.</summary>
        public void ReflectLite(CharacterUnit unit)
        {
            if (isRecord) unit.wave = waveData;
        }

        /// <param name="setupImmediate">If false, the unit waits for <see cref="Setup"/>.</param>
        /// <param name="uniqueId">The next free number, which is raised above the unit's own.</param>
        public void Reflect(CharacterUnit unit, bool setupImmediate, ref int uniqueId)
        {
            if (!isRecord) return;
            unit.mapPosition = unit._viewPosition = new(mapPosition_x, mapPosition_y);
            unit.dir = new(dir_x, dir_y);
            unit.isReverse = reverse;
            unit._chakra = chakra;
            unit.hp = hp;
            unit.UpdateAlive();
            unit.wave = waveData;
            unit.AddReactiveType((AIReactiveType.Flag)reactiveType);
            unit.SetAITurn(turn);
            unit._AtkTurn = atkTurn;
            buff.Reflect(unit.buff);
            AI.Reflect(unit.getAIController);
            unit.status.hide = hide;
            unit.info.uniqueId = this.uniqueId;
            uniqueId = Math.Max(uniqueId, this.uniqueId + 1);
            if (setupImmediate) unit.InterruptionSetUp();
            else _unit = unit;
            if (hp == 0) unit.DestroyResource();
        }

        public void Setup()
        {
            if (_unit != null) _unit.InterruptionSetUp();
            _unit = null;
        }
    }
}
