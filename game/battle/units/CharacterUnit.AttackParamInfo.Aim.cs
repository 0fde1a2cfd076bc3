using BattleCompute;
using Gimmick;
using static Skill;

public partial class CharacterUnit
{
    /// <summary>Where an attack aims.</summary>
    public partial class AttackParamInfo
    {
        private const float Degrees = 180 / MathF.PI;

        /// <param name="sample">An area to use instead of the attack's own.</param>
        public void GetSearchPointRot(IEnumerable<CharacterUnit> targets, Vector2 point, out Vector2 searchPoint, out float rotation, CircleData sample = null)
        {
            var area = sample ?? circle;
            var offset = area.OffsetToVector2().FlipY();
            rotation = area.circleAngle;
            var target = rotTarget ? GameUtility.GetNearTarget(point, targets, owner) : null;
            if (target != null && target != owner)
            {
                var away = point - target.mapPosition;
                var turn = MathF.Atan2(-away.x, away.y);
                rotation += turn * Degrees;
                var (sin, cos) = MathF.SinCos(turn);
                offset = new(offset.x * cos - offset.y * sin, offset.x * sin + offset.y * cos);
            }
            searchPoint = point + offset;
        }

        /// <summary>Mirrors the areas, for units that fight from the other side.</summary>
        public void CurrentMirror()
        {
            mirror = true;
            baseCircle.Mirror();
            changeCircle?.Mirror();
        }

        public void UpdateChangeCircle(BuffStatus buffs)
        {
            var change = buffs.GetBuff(BuffType.CircleChange);
            var id = change.isActive ? change.getInt : 0;
            if (id == circleId) return;
            circleId = id;
            changeCircle = id >= 1 ? ExternalData.instance.GetCircleData((uint)id).Clone() : null;
            if (mirror) changeCircle?.Mirror();
        }

        public bool isTargetGimmick(IGimmick gimmick)
        {
            if (!gimmick.CurrentTarget() || !compute.isDamageScript()) return false;
            return gimmick.status.data.target switch
            {
                Target.Defender when owner.isAttacker != gimmick.isSupport => false,
                Target.Attacker when owner.isDefender != gimmick.isSupport => false,
                Target.All => !gimmick.isSupport,
                _ => targetType is TargetType.EnemyAll or TargetType.All or TargetType.Enemy,
            };
        }
    }
}
