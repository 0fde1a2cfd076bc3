using static BattleLabelManager;
using static GameUtility;

/// <summary>The numbers and words over the field. None show until it is built.</summary>
public partial class GameManager
{
    /// <summary>An attack's hits begin and end.</summary>
    public void StartDamageLabel() { }

    public void EndDamageLabel() { }

    public void EmitHitLabel(IModuleAccessor attacker, IModuleAccessor defender) { }

    public void EmitDamageLabel(DamageParams damage, IModuleAccessor defender) { }

    public void CreateDamageLabel(int from, int to, IModuleAccessor module) { }

    public void EmitHealLabel(int heal, IModuleAccessor unit) { }

    public void EmitHealLabel(int heal, Vector2 point) { }

    public void EmitMissLabel(Vector2 point) { }

    public void CreateStatusLabel(string text, Vector2 point) { }

    public void CreateBuddyLabel(string text, Vector2 point) { }
}
