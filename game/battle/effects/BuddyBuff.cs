namespace BattleScript;

/// <summary>What a partner behind gives to the unit in front. Gives nothing until it is built.</summary>
public partial class BuddyBuff(PassiveSkill skill) : BaseBuff(skill.script)
{
    public readonly Info info = new();
    /// <summary>The HP that the present holder has through it.</summary>
    public int? riseHP;

    public string text { get; private set; } = "";

    public void AddBuff(PassiveStatus passive) { }

    public class Info
    {
        public string appendText = "";
        public int heal;
        public float hpRate = 1, atkRate = 1, dmgBoost;
    }
}
