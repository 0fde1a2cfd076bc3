using BattleCompute;
using BattleScript;
using RTPvPChamp;

public partial class CharacterUnit
{
    /// <summary>Everything that changes a unit's values, and the resulting values.</summary>
    public class Status
    {
        public float atkRate = 1, defRate = 1;
        public GameManager.BuddyUnit currentBuddy;
        public BuffStatus buff = new();
        public AbilityBuff ability = new("");
        public FieldBuff field;
        /// <summary>The partner skill of the other unit at the same place. buddy is null while the skill isn't active; buddySample always keeps it.</summary>
        public BuddyBuff buddy, buddySample;
        public bool isConnect, isConnectEffect;
        public ConnectBuff[] connect = [];
        public HideStatus hide = new();
        public readonly BattleRuleController rule = new();
        public readonly DefeatedReceiver defeat = new();
        public AttributeController attrCtrl;
        public readonly PassiveStatus passive = new();

        private int DebuffRise => buff.isDebuff() ? passive.bad_condition_rise : 0;

        public float GetAtkRate() => hide.GetAtkRate(ability) * rule.GetDamage();

        public int GetAtkRise() => passive.atkRise + rule.GetAtkRise() + DebuffRise;

        public float GetAgility(int spd) => passive.speedRate * (spd + rule.GetSpeed()) + passive.speedFix;

        public int GetViewPower(int power) =>
            (int)MathF.Ceiling(GetAtkRate() * (power + DebuffRise + ability.info.viewAtkRise + rule.GetAtkRise()));

        public int GetViewSpeed(int spd) =>
            (int)MathF.Ceiling((ability.info.viewSpdRate * (spd + rule.GetSpeed()) + ability.info.viewSpdFix) * hide.GetSpdRate());

        public float GetCriticalDamage() =>
            passive.critical_damage * buff.GetBuff(BuffType.CriticalDamageUp).getFloat * rule.GetCDamage() * GameUtility.CriticalUp;

        public float GetCriticalRate() => rule.GetCritical();

        public float GetChainRate() => rule.GetChain();

        public float GetFollowRate() => rule.GetFollow();

        public float GetLifeUpRate() => rule.GetLifeUp();

        public int GetPileUpChakra() => rule.GetChakra();

        public int GetAttackCount() => rule.GetAttack();

        public bool IsSkillRange() => rule.IsSkillRange();

        public void TurnUpdateConnectBuff()
        {
            for (var i = connect.Length - 1; i >= 0; i--) connect[i].TurnUpdate();
        }

        /// <summary>Without any units, no partner is active.</summary>
        public void UpdateConnectStatus(IEnumerable<CharacterUnit> deck)
        {
            isConnect = false;
            for (var i = connect.Length - 1; i >= 0; i--)
            {
                if (deck == null) connect[i].ResetUnit();
                else connect[i].SetUnit(deck);
                isConnect |= connect[i].IsActive;
            }
            isConnectEffect &= isConnect;
        }
    }
}
