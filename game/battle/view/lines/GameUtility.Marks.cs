using static CharacterBase;

/// <summary>How attacks are marked on the field.</summary>
public static partial class GameUtility
{
    private static readonly Color Yellow = new(1, 0.92f, 0.016f);

    public static BattleRangeBlock.TextureType GetBlockTexType(UseAttackType type) =>
        type is UseAttackType.Secret or UseAttackType.Limited ? (BattleRangeBlock.TextureType)type : BattleRangeBlock.TextureType.Normal;

    public static Color GetAtkLineColor(UseAttackType type) => type switch
    {
        UseAttackType.Secret => cPurple,
        UseAttackType.Limited => Yellow,
        _ => Color.white,
    };
}
