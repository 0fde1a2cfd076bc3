using BattleCompute;
using Gimmick;

public partial class CharacterUnit
{
    /// <summary>One of a unit's attacks: what it does, to whom, and how far it reaches.</summary>
    public partial class AttackParamInfo
    {
        public CharacterUnit owner;
        public Skill.TargetType targetType = Skill.TargetType.EnemyAll;
        /// <summary>Its area turns to the nearest target.</summary>
        public bool rotTarget;
        private CircleData baseCircle = new();
        /// <summary>What an effect has put in its place for a while.</summary>
        private CircleData changeCircle;
        public readonly CharacterUnitCompute compute = new();
        public readonly UseAttackType attackType;

        public AttackParamInfo() { }

        public AttackParamInfo(CharacterUnit owner, Skill skill, UseAttackType attackType)
        {
            (this.owner, this.attackType) = (owner, attackType);
            targetType = (Skill.TargetType)skill.type;
            compute.SetOwner(owner);
            compute.SetSkill(skill, attackType);
            baseCircle = ExternalData.instance.GetCircleData(skill.circleId).Clone();
        }

        /// <summary>The area that counts at the moment.</summary>
        public CircleData circle { get => changeCircle ?? baseCircle; set => baseCircle = value; }

        public UseAttackType atkType => attackType;
        public bool isNoSelf => targetType is Skill.TargetType.MineNoSelf or Skill.TargetType.AllNoSelf;
        /// <summary>It is meant for enemies.</summary>
        public bool isTarget => targetType is Skill.TargetType.EnemyAll or Skill.TargetType.Enemy;
        public string exCounterLabel => compute.getExLabel();
    }
}
