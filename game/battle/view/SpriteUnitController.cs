/// <summary>A unit's figure with its motions. Stands still until it is built: every motion is at its end at once.</summary>
public partial class SpriteUnitController : SpriteController
{
    public CharacterUnit owner { get; private set; }
    public override bool isPlayLoop => false;

    private bool reverse;

    public void SetOwner(CharacterUnit unit) => owner = unit;

    public override void SetReverse(bool reverse) => this.reverse = reverse;

    public override bool GetReverse() => reverse;

    /// <summary>The steps of a frame, which the unit asks for.</summary>
    public void BattleUpdate() { }

    public void BattleLateUpdate() { }
}
