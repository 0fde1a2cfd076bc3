namespace Gimmick;

/// <summary>The colours of field effects.</summary>
public static class Effect
{
    public enum Type { Buff, Debuff, Heal, Damage }

    public static readonly Color BuffColor = Color.Rgb(204, 68, 0), DebuffColor = Color.Rgb(34, 68, 187), HealColor = Color.Rgb(0, 136, 68),
        DamageColor = Color.Rgb(119, 0, 187);

    public static readonly Color cGimmickColor_Poison = Color.Rgb(136, 51, 221);
    public static readonly Color cGimmickColor_ChakraDmg = Color.Rgb(34, 153, 187);
    public static readonly Color cGimmickColor_ChangeBind = Color.Rgb(187, 119, 68);
    public static readonly Color cGimmickColor_Bind = Color.Rgb(68, 102, 170);
    public static readonly Color cGimmickColor_Damage = Color.Rgb(170, 34, 136);
    public static readonly Color cGimmickColor_Heal = Color.Rgb(51, 255, 68);
    public static readonly Color cGimmickColor_AttrBoost = Color.Rgb(255, 0, 0);
    public static readonly Color cGimmickColor_Invalid = Color.Rgb(51, 51, 68);
    public static readonly Color cGimmickColor_Barrier = Color.Rgb(255, 255, 0);
    public static readonly Color cGimmickColor_ScapeGoat = Color.Rgb(153, 238, 187);
    public static readonly Color cGimmickColor_ChakraHeal = cGimmickColor_ScapeGoat;
    public static readonly Color cGimmickColor_ResetDebuff = cGimmickColor_ScapeGoat;
    public static readonly Color cGimmickColor_RandomBuff = cGimmickColor_ScapeGoat;
    public static readonly Color cGimmickColor_DamageReduce = cGimmickColor_ScapeGoat;
    public static readonly Color cGimmickColor_RandomDebuff = cGimmickColor_ScapeGoat;

    [Awaiting("things on the ground that are named in their colour")]
    public static Color GetColor(Type type) => type switch
    {
        Type.Buff => BuffColor,
        Type.Debuff => DebuffColor,
        Type.Heal => HealColor,
        Type.Damage => DamageColor,
        _ => new(0, 0, 1),
    };
}
