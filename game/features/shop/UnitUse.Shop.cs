/// <summary>Units that can be bought.</summary>
public sealed partial class UnitUse
{
    public static readonly UnitUse Goods = new()
    {
        choose = ShowKind,
        decide = static look =>
        {
            look.isCollider = true;
            look.label = "";
        },
    };
}
