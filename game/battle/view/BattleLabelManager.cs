using BattleCompute;

/// <summary>The numbers and words that float over the field. None until it is built.</summary>
public partial class BattleLabelManager : RoutineManagerBase
{
    /// <summary>A hit as it is shown: each number runs from its first value to its last.</summary>
    public class DamageParams
    {
        public int fromMainDamage, toMainDamage;
        public int? fromSubDamage, toSubDamage;
        public bool isCritical;

        public DamageParams(int damage) => fromMainDamage = toMainDamage = damage;

        public DamageParams(DamageResult hit)
        {
            (fromMainDamage, toMainDamage) = (hit.mainS, hit.mainE);
            (fromSubDamage, toSubDamage) = (hit.subS, hit.subE);
            isCritical = hit.critical;
        }
    }

    public void Initialize() { }

    public void Destroy() { }

    public void Update() { }
}
