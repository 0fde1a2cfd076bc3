namespace Gimmick;

/// <summary>The colours of field effects.</summary>
public static partial class Effect
{
    public enum Type { Buff, Debuff, Heal, Damage }

    public static readonly Color BuffColor = Color.Rgb(204, 68, 0), DebuffColor = Color.Rgb(34, 68, 187), HealColor = Color.Rgb(0, 136, 68),
        DamageColor = Color.Rgb(119, 0, 187);

    public static Color GetColor(Type type) => type switch
    {
        Type.Buff => BuffColor,
        Type.Debuff => DebuffColor,
        Type.Heal => HealColor,
        Type.Damage => DamageColor,
        _ => new(0, 0, 1),
    };
}

[Offered]
public static partial class Effect
{
    public static Color cGimmickColor_Poison => GimmickKind.Of(Gimmick.Type.Poison).color;
    public static Color cGimmickColor_ChakraDmg => GimmickKind.Of(Gimmick.Type.ChakraDmg).color;
    public static Color cGimmickColor_ChangeBind => GimmickKind.Of(Gimmick.Type.ChangeBind).color;
    public static Color cGimmickColor_Bind => GimmickKind.Of(Gimmick.Type.Bind).color;
    public static Color cGimmickColor_Damage => GimmickKind.Of(Gimmick.Type.Damage).color;
    public static Color cGimmickColor_Heal => GimmickKind.Of(Gimmick.Type.Heal).color;
    public static Color cGimmickColor_AttrBoost => GimmickKind.Of(Gimmick.Type.AttrBoost).color;
    public static Color cGimmickColor_Invalid => GimmickKind.Of(Gimmick.Type.Invalid).color;
    public static Color cGimmickColor_Barrier => GimmickKind.Of(Gimmick.Type.Barrier).color;
    public static Color cGimmickColor_ScapeGoat => GimmickKind.Of(Gimmick.Type.ScapeGoat).color;
    public static Color cGimmickColor_ChakraHeal => GimmickKind.Of(Gimmick.Type.ChakraHeal).color;
    public static Color cGimmickColor_ResetDebuff => GimmickKind.Of(Gimmick.Type.ResetDebuff).color;
    public static Color cGimmickColor_RandomBuff => GimmickKind.Of(Gimmick.Type.RandomBuff).color;
    public static Color cGimmickColor_DamageReduce => GimmickKind.Of(Gimmick.Type.DamageReduce).color;
    public static Color cGimmickColor_RandomDebuff => GimmickKind.Of(Gimmick.Type.RandomDebuff).color;
}
