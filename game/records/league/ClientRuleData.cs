using static GameUtility;

namespace RTPvPChamp;

/// <summary>A special rule: what it requires of a team, and how it changes the battle values of the units to which it applies.</summary>
public class ClientRuleData : CloneObject<ClientRuleData>
{
    public SpecialRuleData rule = new();
    /// <summary>A bit for each attribute and type to which the rule applies; 0 means that there is no condition.</summary>
    public uint attr, type;
    public MaskType maskType;
    public LuckParam critical = new(), cDamage = new(), damage = new(), lifeUp = new(), chain = new();
    public LuckParam follow = new(), chakra = new(), attack = new(), speedRise = new(), atkRise = new();
    public bool changeRange;

    protected override void DeepCopy(ClientRuleData clone)
    {
        clone.rule = rule.Clone;
        clone.critical = critical.Clone;
        clone.cDamage = cDamage.Clone;
        clone.damage = damage.Clone;
        clone.lifeUp = lifeUp.Clone;
        clone.chain = chain.Clone;
        clone.follow = follow.Clone;
        clone.chakra = chakra.Clone;
        clone.attack = attack.Clone;
        clone.speedRise = speedRise.Clone;
        clone.atkRise = atkRise.Clone;
    }
}

public class SpecialRuleData : CloneObject<SpecialRuleData>
{
    public uint ruleId;
    public string nameJP = "", langID = "";
    /// <summary>A <see cref="RTPvPChampSpecialRuleAsset.StateType"/>.</summary>
    public uint state;
    public string stateValue = "";
}

/// <summary>How the two conditions of a rule combine.</summary>
public enum MaskType { None, Attribute, Type, And, Or }
