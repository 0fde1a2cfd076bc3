/// <summary>Selects the units that a list shows, by attribute, rarity and type. A new filter excludes all units until its values are set.</summary>
public sealed class UnitFilter
{
    private const int Types = 22, LastRare = 7, FirstSpecial = 90;

    /// <summary>A bit for each value that is shown, starting with the lowest.</summary>
    public int attrs, rares, glimmax, legend;
    public bool[] types = [.. Enumerable.Repeat(true, Types)];

    public static int ConvertToFlag(bool[] args)
    {
        int flags = 0;
        for (int i = 0; i < args.Length; i++)
        {
            if (args[i]) flags |= 1 << i;
        }
        return flags;
    }

    public void SetAttributes(bool[] attributes) => attrs = ConvertToFlag(attributes);
    public void SetRares(bool[] rares) => this.rares = ConvertToFlag(rares);
    public void SetGlimmax(bool[] glimmax) => this.glimmax = ConvertToFlag(glimmax);
    public void SetLegend(bool[] legend) => this.legend = ConvertToFlag(legend);
    public void SetTypes(bool[] types) => types.CopyTo(this.types, 0);

    public bool IsMeets(Unit unit) => IsMaterialMet(unit) && IsTypeMet(unit.charaTypes);

    /// <summary>Materials have no company, so their type isn't checked.</summary>
    public bool IsMaterialMet(Unit unit) => Has(attrs, unit.attr) && IsRareMet(unit);

    private bool IsRareMet(Unit unit)
    {
        if (unit.rare > LastRare) return unit.rare >= FirstSpecial && Has(unit.IsDegMixEnabled() ? glimmax : rares, LastRare + 1);
        return Has(unit.type2 switch { 1 => glimmax, 2 => legend, _ => rares }, unit.rare);
    }

    /// <summary>The first type is always checked, the others up to the first 0. Types from a newer version never match.</summary>
    private bool IsTypeMet(uint[] own)
    {
        for (int i = 0; i < own.Length && (i == 0 || own[i] != 0); i++)
        {
            if (own[i] < types.Length && types[own[i]]) return true;
        }
        return false;
    }

    private static bool Has(int flags, int number) => (flags & 1 << number - 1) != 0;

    public static bool operator ==(UnitFilter left, UnitFilter right) => ReferenceEquals(left, right) || left is not null && right is not null
        && (left.attrs, left.rares, left.glimmax, left.legend) == (right.attrs, right.rares, right.glimmax, right.legend)
        && left.types.SequenceEqual(right.types);

    public static bool operator !=(UnitFilter left, UnitFilter right) => !(left == right);

    public override bool Equals(object other) => ReferenceEquals(this, other);
    public override int GetHashCode() => System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);
}
