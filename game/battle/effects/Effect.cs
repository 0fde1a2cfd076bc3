namespace Gimmick;

/// <summary>How a field effect is coloured.</summary>
public static partial class Effect
{
    public enum Type { Buff, Debuff, Heal, Damage }

    public static Color GetColor(Type type) => type switch
    {
        Type.Buff => new(204 / 255f, 68 / 255f, 0),
        Type.Debuff => new(34 / 255f, 68 / 255f, 187 / 255f),
        Type.Heal => new(0, 136 / 255f, 68 / 255f),
        _ => new(119 / 255f, 0, 187 / 255f),
    };
}
