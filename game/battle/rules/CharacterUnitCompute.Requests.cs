namespace BattleCompute;

public partial class CharacterUnitCompute
{
    /// <summary>An effect's wish to give something that lasts.</summary>
    public class BuffParam
    {
        public BuffType? buffType;
        /// <summary>The argument with which the wish begins.</summary>
        public int buffSlot;
        public bool expand;
    }

    /// <summary>All that an attack's effects want of one target.</summary>
    public class DamageInfo : BuffParam
    {
        /// <summary>The main hit as a part of the attack, and those before it.</summary>
        public float? dmgRate;
        public float[] dmgBox;
        /// <summary>A hit of so much, down to so many HP.</summary>
        public int? dmgFix;
        public int fixUnder;
        /// <summary>A hit of this part of the target's HP.</summary>
        public float? dmgPercent;
        /// <summary>The HP that are left.</summary>
        public int? life;
        public bool protectBreak;
        public float absRate;
        public int? heal, chakra;
        public bool noAttribute;
        public float scapeGoatIgnore;
        public bool ignoreRelief;

        public void Init()
        {
            buffType = null;
            buffSlot = fixUnder = 0;
            expand = protectBreak = noAttribute = ignoreRelief = false;
            dmgRate = dmgPercent = null;
            dmgBox = null;
            dmgFix = life = heal = chakra = null;
            absRate = scapeGoatIgnore = 0;
        }
    }

    /// <summary>What the user's lasting effects make of one hit.</summary>
    public class DamageStatus : BuffParam
    {
        public float dmgRate = 1, otherRate = 1, absRate;
        public bool protectBreak;
        public float criticalRate = 1;
        public bool noAttribute, linkDamage, ignoreRelief;
        public int heal, chakra;
    }
}
