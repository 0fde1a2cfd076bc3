namespace RTPvPChamp;

/// <summary>The effects of a season's special rules on one unit in battle. Without rules, all values are neutral.</summary>
public class BattleRuleController
{
    public const int DEFAULT = 1;

    /// <summary>Provides the attribute that a unit currently has.</summary>
    public interface IAttrAccessor
    {
        int attribute { get; }
    }

    private Unit owner;
    private IAttrAccessor attr;
    private int luck;
    private ClientRuleData[] data;

    public void Set(Unit owner, int luck, ClientRuleData[] data) => Set(owner, null, luck, data);

    public void Set(Unit owner, IAttrAccessor attr, int luck, ClientRuleData[] data) =>
        (this.owner, this.attr, this.luck, this.data) = (owner, attr, luck, data);

    public bool IsValid => owner != null && data != null;

    public ClientRuleData[] GetBaseData() => data;

    // ---- factors and additions ----------------------------------------------------------------------------------

    public float GetCritical() => GetRate(rule => rule.critical, DEFAULT);

    public float GetCDamage() => GetRate(rule => rule.cDamage, DEFAULT);

    public float GetDamage() => GetRate(rule => rule.damage, DEFAULT);

    public float GetLifeUp() => GetRate(rule => rule.lifeUp, DEFAULT);

    public float GetChain() => GetRate(rule => rule.chain, DEFAULT);

    public float GetFollow() => GetRate(rule => rule.follow, DEFAULT);

    public int GetChakra() => GetValue(rule => rule.chakra, DEFAULT);

    public int GetAttack() => GetValue(rule => rule.attack, DEFAULT);

    public int GetSpeed() => GetValue(rule => rule.speedRise, 0);

    public int GetAtkRise() => GetValue(rule => rule.atkRise, 0);

    public bool IsSkillRange() => IsValid && Array.Exists(data, rule => rule.changeRange && IsMask(rule));

    /// <summary>Adds the values of all rules to the neutral value.</summary>
    public float GetRate(Func<ClientRuleData, LuckParam> pick, float neutral)
    {
        if (!IsValid) return neutral;
        foreach (var rule in data)
        {
            if (IsMask(rule)) neutral += pick(rule).GetRate(luck, 0);
        }
        return neutral;
    }

    public int GetValue(Func<ClientRuleData, LuckParam> pick, int neutral)
    {
        if (!IsValid) return neutral;
        foreach (var rule in data)
        {
            if (IsMask(rule)) neutral += pick(rule).GetValue(luck, 0);
        }
        return neutral;
    }

    // ---- the units to which a rule applies ----------------------------------------------------------------------

    /// <summary>A condition without bits is ignored.</summary>
    public bool IsMask(ClientRuleData rule) => rule != null && rule.maskType switch
    {
        MaskType.Attribute => rule.attr == 0 || AttrMask(rule),
        MaskType.Type => rule.type == 0 || TypeMask(rule),
        MaskType.And => (rule.attr == 0 || AttrMask(rule)) && (rule.type == 0 || TypeMask(rule)),
        MaskType.Or => (rule.attr == 0 && rule.type == 0) || AttrMask(rule) || TypeMask(rule),
        _ => true,
    };

    public bool AttrMask(ClientRuleData rule) => Mask(rule.attr, attr?.attribute ?? owner.attr);

    public bool TypeMask(ClientRuleData rule) => Array.Exists(owner.charaTypes, type => type != 0 && Mask(rule.type, (int)type));

    public static bool Mask(uint mask, int value) => (mask & 1u << value) != 0;
}
