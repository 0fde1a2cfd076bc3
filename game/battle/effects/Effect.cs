namespace Gimmick;

/// <summary>How a field effect is coloured.</summary>
public static partial class Effect
{
    public enum Type { Buff, Debuff, Heal, Damage }
}
