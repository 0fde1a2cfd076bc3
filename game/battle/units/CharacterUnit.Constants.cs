using System.Text;

public partial class CharacterUnit
{
    public static readonly Vector2 cCenterTutorialPositionOffset = new(0, -100);
    public static readonly Vector3 cHudSpriteOffset = new(0, 55), cStandEfOffset = new(0, 0, -10), cRareEfOffset = new(0, 0, 1);
    /// <summary>Where figures are kept that must not be visible.</summary>
    public static readonly Vector3 cNoMountOffset = new(0, 5000);

    public const float cPushDispT = 0.6f, cPushDispTInv = 1 / cPushDispT;

    /// <summary>The clock by which all units blink, and the resulting brightness.</summary>
    public static float oneLoop { get; private set; }
    public static float oneAddLoop => 0.6f * GameUtility.EaseCircle(oneLoop);

    public static void GlobalUpdate() => oneLoop = (oneLoop + Time.delta) % 1;

    /// <summary>Buffers for texts, which all units share.</summary>
    protected static readonly StringBuilder gBuffLabel = new(), gDebuffLabel = new();
}
