/// <summary>The start, end and shape of a unit's level curve, as stored in the tables.</summary>
public class ExponentParam
{
    public int s = 1;
    public int e = 1;
    public int p;

    private (int s, int e, int p)? taken;

    public ExponentParam() { }

    public ExponentParam(int s, int e, int p)
    {
        this.s = s;
        this.e = e;
        this.p = p;
    }

    /// <summary>Fixes the present values, which the getters return from now on.</summary>
    public void Initialize() => taken = (s, e, p);

    public int GetS() => taken?.s ?? s;
    public int GetE() => taken?.e ?? e;
    public int GetP() => taken?.p ?? p;

    public ExponentParam Clone() => (ExponentParam)MemberwiseClone();

    public static bool operator ==(ExponentParam a, ExponentParam b) =>
        a is null || b is null ? ReferenceEquals(a, b) : (a.s, a.e, a.p) == (b.s, b.e, b.p);

    public static bool operator !=(ExponentParam a, ExponentParam b) => !(a == b);

    public override bool Equals(object other) => this == other as ExponentParam;
    public override int GetHashCode() => HashCode.Combine(s, e, p);
    public override string ToString() => $"s={s},e={e},p={p}";
}
