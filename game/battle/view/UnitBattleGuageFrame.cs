/// <summary>The frame around a place of the team. Empty until it is built.</summary>
public partial class UnitBattleGuageFrame : Component
{
    /// <summary>Where the partner behind lies.</summary>
    public Transform underFrame;

    public void AttrInit(GameManager.BuddyUnit buddy) { }

    /// <summary>Shows changed attributes after so many seconds.</summary>
    public int AttrChange(float time) => 0;

    /// <summary>Blinks while an attribute is changed: the front unit's or the partner's.</summary>
    public void SetFrontEffect(bool enable, float t) { }

    public void SetBackEffect(bool enable, float t) { }

    public void SetChakuraGateText(CharacterBase.UseAttackType type) { }

    /// <summary>The number over it; 0 for none.</summary>
    public void SetPlayerNumber(int number) { }

    public void SetCloudParent(Transform parent) { }

    /// <summary>It is the place's turn.</summary>
    public void CloudRotate(bool rotate) { }

    public void PushFrame() { }

    public void MultiScaleFrame(float scale) { }
}
