using static ExternalData;

namespace BattleCompute;

public partial class ComputeResult
{
    public int totalDamage => AllHits.Sum(hit => hit.total) + counterDmg.Values.Sum();

    public int totalReport => AllHits.Sum(hit => hit.report) + counterDmg.Values.Sum();

    public int maxDamage => AllHits.Select(hit => hit.total).Concat(counterDmg.Values).DefaultIfEmpty().Max();

    public bool lastView => AllHits.Count(hit => !hit.isView) <= 1;

    /// <summary>The main hit counts even after it was shown.</summary>
    [Offered]
    public bool isHit => isBaseHit || JointHits.Any(hit => !hit.isView && hit.isHit);

    public bool isBaseHit => damage is { isHit: true } || LinkedHits.Any(hit => !hit.isView && hit.isHit);

    public int noViewDamage =>
        (damage is { isView: false } ? damage.total + counterDmg.Values.Sum() : 0) +
        LinkedHits.Concat(JointHits).Where(hit => !hit.isView).Sum(hit => hit.total);

    // Absorbed hits are null.
    private IEnumerable<DamageResult> LinkedHits => (dmgBox ?? []).Where(hit => hit != null);
    private IEnumerable<DamageResult> JointHits => chainDamage.Values.Concat(followDamage.Values).Where(hit => hit != null);
    private IEnumerable<DamageResult> AllHits => (damage == null ? [] : new[] { damage }).Concat(LinkedHits).Concat(JointHits);

    // ---- highest damage -----------------------------------------------------------------------------------------

    public void DamageReport(LeagueBattleReport report) => DamageReport(report.mostHost, report.mostGuest);

    public void DamageReport(LeagueBattleReport.UnitReport host, LeagueBattleReport.UnitReport guest)
    {
        if (damage != null) CalcUnit(attacker, damage, host, guest);
        foreach (var hit in LinkedHits) CalcUnit(attacker, hit, host, guest);
        foreach (var (unit, hit) in chainDamage.Concat(followDamage)) CalcUnit(unit, hit, host, guest);
        foreach (var (unit, amount) in counterDmg) CalcUnit(unit, amount, host, guest);
    }

    private static void CalcUnit(
        ICalculateObject unit, DamageResult hit, LeagueBattleReport.UnitReport host, LeagueBattleReport.UnitReport guest)
    {
        if (hit is { exAtkUp: false }) CalcUnit(unit, hit.total, host, guest);
    }

    private static void CalcUnit(ICalculateObject unit, int amount, LeagueBattleReport.UnitReport host, LeagueBattleReport.UnitReport guest)
    {
        var side = unit.isDefender ? host : guest;
        if (amount <= side.damage) return;
        side.damage = amount;
        unit.CalculateReport(ref side.id);
    }
}
