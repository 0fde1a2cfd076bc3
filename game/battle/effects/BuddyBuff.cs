namespace BattleScript;

/// <summary>The bonus from the partner skill of the other unit at the same place.</summary>
public class BuddyBuff : BaseBuff
{
    public readonly Info info = new();
    /// <summary>The HP that the unit currently gains from it.</summary>
    public int? riseHP;

    public string text { get; }

    public BuddyBuff(PassiveSkill skill) : base(skill.script)
    {
        SetMask(skill);
        FormatTextSetup(skill.nameLangId);
        foreach (var effect in _param) effect.BuddySetup(info);
        text = GetLangText(EffectTexts());
    }

    public void AddBuff(PassiveStatus passive) => _param.AddTo(passive, PassiveType.Buddy);

    public class Info
    {
        public string appendText = "";
        public int heal;
        public float hpRate = 1, atkRate = 1, dmgBoost;
    }
}
