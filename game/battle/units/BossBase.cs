/// <summary>A boss whose picture lies on the map, and whose parts fight as units.</summary>
public partial class BossBase
{
    public enum Camp { Friend, Foe }

    public enum Parts { Invalid, Body, Destructible }
}
