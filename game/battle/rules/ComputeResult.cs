namespace BattleCompute;

/// <summary>The complete result of an action for one unit. It is calculated at once, shown hit by hit, and then applied to the unit.</summary>
public partial class ComputeResult
{
    public ICalculateObject attacker;
    public DamageResult damage;
    /// <summary>The hits before the main one. Absorbed hits are null, here and in the dictionaries.</summary>
    public DamageResult[] dmgBox;
    public int heal, chakra;
    public bool isPush;
    public int abilityChakraHeal;
    public ValueFlag forcedChangeBuddy = new();
    /// <summary>The attackers whose last hit has been shown.</summary>
    public readonly List<ICalculateObject> viewUnit = [];
    public readonly Dictionary<ICalculateObject, DamageResult> chainDamage = [], followDamage = [];
    /// <summary>The damage that the unit's targets reflect to it, and the HP that it gains from absorbed hits.</summary>
    public readonly Dictionary<ICalculateObject, int> counterDmg = [], absDmg = [];
    /// <summary>The attackers whose bad effects the unit's immunity has stopped, and those that it strikes back.</summary>
    public readonly List<ICalculateObject> buffProtect = [], counterList = [];
    public bool isBuff, isDeBuff, isDeBuffAtk, isReset, isMiss;
    /// <summary>The effects given, by <see cref="BuffType"/>.</summary>
    public readonly Dictionary<int, IBuff> fine = [], bad = [];
    public bool isImmune;
    public int transTurn;
    /// <summary>Whether the result has been applied to the unit.</summary>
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

    /// <summary>Keeps the first effect of each kind.</summary>
    public void AddFine(IBuff kind) => fine.TryAdd((int)kind.buffType, kind);

    public void AddBad(IBuff kind) => bad.TryAdd((int)kind.buffType, kind);

    /// <summary>Returns the hit of this attacker that is shown next.</summary>
    public DamageResult GetDamageResult(ICalculateObject attacker)
    {
        if (chainDamage.TryGetValue(attacker, out var hit) || followDamage.TryGetValue(attacker, out hit)) return hit;
        DamageResult next = null;
        for (var i = (dmgBox?.Length ?? 0) - 1; i >= 0 && dmgBox[i] is not { isView: true }; i--) next = dmgBox[i] ?? next;
        return next ?? damage;
    }
}
