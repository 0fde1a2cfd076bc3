namespace BattleScript;

/// <summary>What a unit does to all who stand near it, the more the nearer they are. Does nothing until it is built.</summary>
public partial class FieldBuff(CharacterUnit owner) : BaseBuff("")
{
    public readonly Info info = new();
    public uint id;

    public CharacterUnit owner { get; } = owner;
    public CircleData circle { get; private set; } = new();
    public bool isTrap { get; set; }
    /// <summary>It helps friends, it harms foes; both may be true.</summary>
    public bool friendSupport { get; private set; }
    public bool enemySupport { get; private set; }
    public int getRow => row;

    public int GetFixDamage(Vector2 point) => 0;

    public void AddBuffPoint(Vector2 point, ref int heal, ref int chakra) { }

    /// <param name="support">The effects that help, or those that harm.</param>
    public void AddBuff(CharacterUnit unit, PassiveStatus passive, bool support) { }

    public string GetLabel(Vector2 point) => "";

    /// <summary>Values at the rim and at the owner.</summary>
    public class Info
    {
        public int fromFix, toFix, fromHeal, toHeal, fromChakra, toChakra;
        public float dmgBoost;
    }
}
