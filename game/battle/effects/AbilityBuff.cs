using BattleCompute;

namespace BattleScript;

/// <summary>A unit's abilities.</summary>
public class AbilityBuff : BaseBuff
{
    public readonly Info info = new();

    public AbilityBuff(string[] scripts) : this(string.Join('&', scripts)) { }

    public AbilityBuff(string script) : base(script)
    {
        foreach (var effect in _param) effect.AbilitySetup(info);
    }

    public void AddBuff(PassiveStatus passive) => _param.AddTo(passive, PassiveType.Ability);

    public class Info
    {
        private const int Attributes = 5;

        public int heal, hpRise, viewAtkRise, chakraRise;
        public int startUpChakra, startUpChakra_solo, startUpChakra_pvp;
        /// <summary>By <see cref="BuffType"/>.</summary>
        public readonly float[] debuffUp = new float[BuffKind.All.Length];
        public int nextMapHeal, nextMapChakra;
        public bool nextMapDispel;
        /// <summary>Indexed by the attacker's attribute, minus 1.</summary>
        public readonly float[] attrAbs = new float[Attributes], attrCounter = new float[Attributes];
        public bool barrierPass, barrierBreak;
        /// <summary>The new kind of targets for a skill. If negative, the skill keeps its own.</summary>
        public int changeTargetSkill = -1, changeTargetSecret = -1;
        public readonly int changeTargetLimited = -1;
        /// <summary>The chance that a skill costs less, and its cost in that case.</summary>
        public float consumeSkill, consumeSecret;
        public int consumeSCount, consumeSSCount;
        /// <summary>Whether the unit can be pushed, and pursued after a push.</summary>
        public bool blow = true, follow = true;
        /// <summary>A bit for each kind of field effect that doesn't affect the unit.</summary>
        public int ignoreGimmick;
        public float viewSpdRate = 1;
        public int viewSpdFix;
        public readonly List<ValuePer> damagedChakraHeal = [], attackedChakraHeal = [];
        public readonly List<RatePer> atkUpHpLessThan = [], spdUpHpLessThan = [];
        public readonly List<TurnValue> firstAtkUp = [];
        /// <summary>The increase for each defeated unit, and its limit.</summary>
        public readonly List<(float rate, float cap)> buildUp = [], defeatedBuildUp = [];
        public int defeatedDamage, defeatedHeal, defeatedFrontHeal;
    }
}
