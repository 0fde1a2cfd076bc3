using static AbilitySkillAssist.Param;

public static partial class UnitBase
{
    /// <summary>The sum of the effects that a unit's abilities have on it.</summary>
    public sealed partial class AssistParam
    {
        private const int Types = 9, MarkedTypes = 8, FramesPerSecond = 60, MostAttack = 9999999;

        public float assistHP = 1, assistAtk = 1, assistDefMul = 1, resistPoison = 1, assistBoostItem = 1, assistBoostSP;
        public int assistMSP, assistDef, abilityDef, assistAsp, assistRsp, assistRange, assistSpeed, assistCritical, assistDefPlus, resistParalyzed;
        /// <summary>Added before the factors are applied.</summary>
        public int assistAddHp, assistAddAtk;
        public int assistStunHP, assistStunAtk, assistStunFrame, assistResurrectRate, cursedCount;
        public bool isNoDamage, isDamageReturn, isParalyzed, isStunned, isLastStunned, isSkillSeal;
        /// <summary>The values against each type of unit.</summary>
        public readonly float[] assistLimitAtk = [.. Enumerable.Repeat(1f, Types)];
        public readonly int[] assistLimitDef = new int[Types];
        /// <summary>A bit for each immunity, and for each action that affects all targets.</summary>
        public int assistAttribute;
    }

    [Offered]
    public partial class AssistParam
    {
        public int ApplyHp(int hp) => (int)(assistHP * (hp + assistAddHp));

        public int ApplyAtk(int atk) => (int)Math.Clamp(MathF.Floor(assistAtk * (atk + assistAddAtk)), 0, MostAttack);

        public int ApplyResurrectRateDying(int rate) => Math.Clamp(rate + assistResurrectRate, 0, 100);

        public void ApplyAbilitySkill(AbilitySkillAssist assist)
        {
            var (value, whole) = (assist.value, (int)assist.value);
            switch (assist.param)
            {
                case Atk: assistAtk *= value; break;
                case Def: abilityDef += whole; break;
                case Asp: assistAsp += whole; break;
                case Rsp: assistRsp += whole; break;
                case AbilitySkillAssist.Param.Range: assistRange += whole; break;
                case Speed: assistSpeed += whole; break;
                case AbilitySkillAssist.Param.Hp: assistHP *= value; break;
                case Msp: assistMSP += whole; break;
                case LAtk: ForTypes(assist.typeMask, type => assistLimitAtk[type] *= value); break;
                case LDef: ForTypes(assist.typeMask, type => assistLimitDef[type] += whole); break;
                case StunHp: assistStunHP += whole; break;
                case StunAtk: assistStunAtk += whole; break;
                case BoostSp: assistBoostSP += whole; break;
                case BoostItem: assistBoostItem *= value; break;
                case AddHp: assistAddHp += whole; break;
                case AddAtk: assistAddAtk += whole; break;
                case ResistPoison: resistPoison *= value; break;
                case ResistParalysis: resistParalyzed += whole; break;
                case StunTime: assistStunFrame += whole * FramesPerSecond; break;
                case SuperCompensation: assistResurrectRate += whole; break;
                case Critical: assistCritical += whole; break;
                case var other: assistAttribute |= BitsOf(other); break;
            }
        }

        private static void ForTypes(int mask, Action<int> change)
        {
            for (int type = 0; type < MarkedTypes; type++)
                if ((mask & 1 << type) != 0) change(type);
        }

        private static int BitsOf(AbilitySkillAssist.Param param) => param switch
        {
            DisablePoison => 0x1,
            DisableParalysis => 0x2,
            DisableKnockback => 0x4,
            DoubleSkillPoint => 0x8,
            DisableCurse => 0x10,
            DisableAspDown => 0x20,
            DisableDefDown => 0x40,
            DisableRangeDown => 0x80,
            AllAttack => 0x100,
            DisableHate => 0x200,
            AllHeal => 0x800,
            DisableAllParamDown => 0x70F0,
            DisableAllDisease => 0x403,
            _ => 0,
        };

        public int ApplyAsp(int asp) => Math.Clamp(asp + assistAsp, 1, ExternalData.instance.playerParamInfo.aspFrames.Length - 1);
        public int ApplyRsp(int value) => Math.Clamp(value + assistRsp, 0, 9999);
        public int ApplyRange(int range) => Math.Clamp(range + assistRange, 1, 9);
        public int ApplyCritical(int value) => Math.Clamp(value + assistCritical, 0, 100);
        public int ApplyResurrectRateAlive(int rate) => ApplyResurrectRateDying(rate);
        public bool IsAttribute(int bits) => (assistAttribute & bits) != 0;

        public void ApplySupportSkill(PassiveSkillAssist assist)
        {
            for (int i = 0; i < assist.GetParamCount(); i++)
            {
                var (value, whole) = (assist.listValue[i], (int)assist.listValue[i]);
                switch (assist.listParam[i])
                {
                    case PassiveSkillAssist.Param.Atk: assistAtk *= value; break;
                    case PassiveSkillAssist.Param.Hp: assistHP *= value; break;
                    case PassiveSkillAssist.Param.Def: assistDef += whole; break;
                    case PassiveSkillAssist.Param.Asp: assistAsp += whole; break;
                    case PassiveSkillAssist.Param.Rsp: assistRsp += whole; break;
                    case PassiveSkillAssist.Param.Range: assistRange += whole; break;
                    case PassiveSkillAssist.Param.Speed: assistSpeed += whole; break;
                    case PassiveSkillAssist.Param.Msp: assistMSP += whole; break;
                }
            }
        }

        /// <summary>Only whether the unit was stunned is kept, for one turn.</summary>
        public void ResetAssists()
        {
            assistHP = assistAtk = assistDefMul = resistPoison = assistBoostItem = 1;
            assistBoostSP = 0;
            assistMSP = assistDef = abilityDef = assistAsp = assistRsp = assistRange = assistSpeed = assistCritical = assistDefPlus = resistParalyzed = 0;
            assistAddHp = assistAddAtk = assistStunHP = assistStunAtk = assistStunFrame = assistResurrectRate = cursedCount = assistAttribute = 0;
            isLastStunned = isStunned;
            isNoDamage = isDamageReturn = isParalyzed = isStunned = isSkillSeal = false;
            Array.Fill(assistLimitAtk, 1);
            Array.Clear(assistLimitDef);
        }
    }
}
