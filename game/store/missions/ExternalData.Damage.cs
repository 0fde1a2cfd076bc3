using Net;

/// <summary>
/// The damage that both sides of a battle have dealt. It is stored on the device, so that it is reported even if the program is closed before.
/// </summary>
public partial class ExternalData
{
    private int _damageTo, _damageFrom;

    /// <summary>Setting the value adds to it. Reading the value resets it.</summary>
    public int damageTo
    {
        get => Take(ref _damageTo);
        set => _damageTo += value;
    }

    public int damageFrom
    {
        get => Take(ref _damageFrom);
        set => _damageFrom += value;
    }

    public void DamageReset()
    {
        _damageTo = _damageFrom = 0;
        BattleInterruptedData.ResetDamage();
    }

    public void RecordTotalDamage() => BattleInterruptedData.RecordDamage(_damageFrom, _damageTo);

    public void ReflectTotalDamage() => BattleInterruptedData.ReflectDamage(out _damageFrom, out _damageTo);

    private static int Take(ref int total)
    {
        int taken = Math.Max(0, total);
        total = 0;
        return taken;
    }
}
