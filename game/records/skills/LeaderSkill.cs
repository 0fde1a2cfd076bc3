using static CommonSkillConfig;

/// <summary>The effect that a unit has on its team when it is the leader.</summary>
public class LeaderSkill
{
    public int id;
    public string nameLangId = "", effectLangId = "";
    /// <summary>The condition.</summary>
    public int stateType = (int)StateType.Range, stateParam;
    /// <summary>The effect with its values.</summary>
    public int connectType, connectParam1, connectParam2, connectParam3, connectParam4;

    /// <summary>Returns a mask with a bit for each kind.</summary>
    public static int GetImmuneMask(params ImmuneType[] kinds) => kinds.Aggregate(0, (mask, kind) => mask | 1 << (int)kind);

    public LeaderSkill Clone() => (LeaderSkill)MemberwiseClone();
}

/// <summary>Enumerations that the skills of teams share.</summary>
public static class CommonSkillConfig
{
    /// <summary>The property by which units are identified.</summary>
    public enum StateType { Range = 1, Attribute, Affiliation, Rarity }

    public enum ImmuneType { DownAtk, SlipDamage, NotHealHp, NotAction, NotSkill, NotChange, NotHealChakra }
}
