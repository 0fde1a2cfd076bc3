/// <summary>Skill power on its way to a gauge. It arrives at once and unseen until it is built.</summary>
/// <param name="caught">Told what the gauge has reached.</param>
public partial class BattleComboSphere(Func<BattleParticle> create, CharacterUnit owner, Action<int> caught)
{
    private readonly Func<BattleParticle> create = create;
    private readonly CharacterUnit owner = owner;

    public void Collect(int value, Vector2 from) => caught(value);

    /// <summary>Lost power bursts where it was.</summary>
    public void LostEmit(Vector2 from) { }

    /// <summary>The gauge shows this without any sphere.</summary>
    public void UpdateValue(int value) { }

    /// <summary>A step of a frame.</summary>
    public void Update() { }

    public void Destroy() { }
}
