using BattleCompute;
using Gimmick;

public partial class CharacterUnit
{
    /// <summary>Where an attack aims. Straight ahead until it is built.</summary>
    public partial class AttackParamInfo
    {
        public void GetSearchPointRot(IEnumerable<CharacterUnit> targets, Vector2 point, out Vector2 searchPoint, out float rotation, CircleData sample = null) =>
            (searchPoint, rotation) = (point, 0);

        public void CurrentMirror() { }

        public void UpdateChangeCircle(BuffStatus buffs) { }

        public bool isTargetGimmick(IGimmick gimmick) => false;
    }
}
