namespace BattleCompute;

/// <summary>All that an action does to one unit: it is reckoned at once, shown hit by hit, and then taken.</summary>
public partial class ComputeResult
{
    public ICalculateObject attacker;
    public DamageResult damage;
    /// <summary>The hits before the main one. Absorbed ones are null, here and in the maps.</summary>
    public DamageResult[] dmgBox;
    public int heal, chakra;
    public bool isPush;
    public int abilityChakraHeal;
    public ValueFlag forcedChangeBuddy = new();
    /// <summary>Whose last hit has been shown.</summary>
    public readonly List<ICalculateObject> viewUnit = [];
    public readonly Dictionary<ICalculateObject, DamageResult> chainDamage = [], followDamage = [];
    /// <summary>What the unit takes back from those that it hit, and what it makes of others' hits.</summary>
    public readonly Dictionary<ICalculateObject, int> counterDmg = [], absDmg = [];
    public readonly List<ICalculateObject> buffProtect = [], counterList = [];
    public bool isBuff, isDeBuff, isDeBuffAtk, isReset, isMiss;
    /// <summary>The effects given, by <see cref="BuffType"/>.</summary>
    public readonly Dictionary<int, IBuff> fine = [], bad = [];
    public bool isImmune;
    public int transTurn;
    /// <summary>The unit has taken it.</summary>
    public bool isCompute;

    public class ValueFlag
    {
        public bool flag;
        public int value;
    }

    public void DamageReset()
    {
        abilityChakraHeal = heal = chakra = 0;
        damage = null;
        dmgBox = null;
        forcedChangeBuddy = new();
        chainDamage.Clear();
        followDamage.Clear();
        counterDmg.Clear();
        absDmg.Clear();
        viewUnit.Clear();
        isCompute = false;
    }

    public void Reset()
    {
        DamageReset();
        isPush = false;
        attacker = null;
        buffProtect.Clear();
        counterList.Clear();
        isMiss = isBuff = isDeBuff = isDeBuffAtk = isReset = isImmune = false;
        fine.Clear();
        bad.Clear();
        transTurn = 0;
    }

    /// <summary>The first of a kind stays.</summary>
    public void AddFine(IBuff kind) => fine.TryAdd((int)kind.buffType, kind);

    public void AddBad(IBuff kind) => bad.TryAdd((int)kind.buffType, kind);

    /// <summary>The hit of this attacker that is shown next.</summary>
    public DamageResult GetDamageResult(ICalculateObject attacker)
    {
        if (chainDamage.TryGetValue(attacker, out var hit) || followDamage.TryGetValue(attacker, out hit)) return hit;
        DamageResult next = null;
        for (var i = (dmgBox?.Length ?? 0) - 1; i >= 0 && dmgBox[i] is not { isView: true }; i--) next = dmgBox[i] ?? next;
        return next ?? damage;
    }
}
