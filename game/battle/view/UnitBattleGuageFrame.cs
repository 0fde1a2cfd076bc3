/// <summary>The frame around a place of the team. Empty until it is built.</summary>
public partial class UnitBattleGuageFrame : Component
{
    /// <summary>Where the partner behind lies.</summary>
    public Transform underFrame;
}
