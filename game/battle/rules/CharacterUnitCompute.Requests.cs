namespace BattleCompute;

public partial class CharacterUnitCompute
{
    /// <summary>A lasting effect that is to be given.</summary>
    public class BuffParam
    {
        public BuffType? buffType;
        /// <summary>The index of the first argument for this effect.</summary>
        public int buffSlot;
        public bool expand;
    }

    /// <summary>The combined effects of an attack on one target.</summary>
    public class DamageInfo : BuffParam
    {
        /// <summary>The factors of the main hit, and of the hits before it.</summary>
        public float? dmgRate;
        public float[] dmgBox;
        /// <summary>A hit with a fixed damage, and the HP that it leaves at least.</summary>
        public int? dmgFix;
        public int fixUnder;
        /// <summary>A hit that takes this part of the target's HP.</summary>
        public float? dmgPercent;
        /// <summary>The HP that the target has afterwards.</summary>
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

    /// <summary>How the attacker's passive effects change a hit.</summary>
    public class DamageStatus : BuffParam
    {
        public float dmgRate = 1, otherRate = 1, absRate;
        public bool protectBreak;
        public float criticalRate = 1;
        public bool noAttribute, linkDamage, ignoreRelief;
        public int heal, chakra;
    }
}
