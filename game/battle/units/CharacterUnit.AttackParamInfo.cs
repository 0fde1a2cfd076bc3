using BattleCompute;
using static Skill;

public partial class CharacterUnit
{
    /// <summary>An attack of a unit: what it does, to whom, and how far it reaches.</summary>
    public partial class AttackParamInfo
    {
        private const int WholeCircle = 360;

        public CharacterUnit owner;
        public TargetType targetType = TargetType.EnemyAll;
        /// <summary>Whether its area turns to the nearest target.</summary>
        [Offered]
        public bool rotTarget;
        private CircleData baseCircle = new();
        /// <summary>The area that an effect has set for a while instead, and its id.</summary>
        private CircleData changeCircle;
        private int circleId;
        [Offered]
        public CircleData changeCirclePreview;
        private bool mirror;
        public readonly CharacterUnitCompute compute = new();
        public readonly UseAttackType attackType;

        public AttackParamInfo() { }

        public AttackParamInfo(CharacterUnit owner, Skill skill, UseAttackType attackType)
        {
            (this.owner, this.attackType) = (owner, attackType);
            compute.SetOwner(owner);
            compute.SetSkill(skill, attackType);
            if (compute.isExCounter()) (baseCircle, targetType) = (new() { param = WholeCircle }, TargetType.Self);
            else (baseCircle, targetType) = (ExternalData.instance.GetCircleData(skill.circleId).Clone(), GetTargetType(skill));
        }

        private TargetType GetTargetType(Skill skill)
        {
            var redirected = attackType switch
            {
                UseAttackType.Skill => owner.ability.info.changeTargetSkill,
                UseAttackType.Secret => owner.ability.info.changeTargetSecret,
                UseAttackType.Limited => owner.ability.info.changeTargetLimited,
                _ => -1,
            };
            return (TargetType)(redirected >= 0 ? redirected : skill.type);
        }

        /// <summary>The current area.</summary>
        public CircleData circle { get => changeCircle ?? baseCircle; set => baseCircle = value; }
        public CircleData ownCircle => baseCircle;

        public UseAttackType atkType => attackType;
        public bool isNoSelf => targetType is TargetType.MineNoSelf or TargetType.AllNoSelf;
        /// <summary>Whether it is meant for enemies.</summary>
        public bool isTarget => targetType is TargetType.EnemyAll or TargetType.Enemy;
        public bool isForFriends => targetType is TargetType.MineAll or TargetType.Mine or TargetType.MineNoSelf;
        /// <summary>Whether it is meant for a single target.</summary>
        public bool isSingle => targetType is TargetType.Mine or TargetType.Enemy;
        public string exCounterLabel => compute.getExLabel();
        public BattleRangeBlock.TextureType getTexType => GameUtility.GetBlockTexType(attackType);
    }
}
