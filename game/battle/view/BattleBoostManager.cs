/// <summary>Shows the advantages that the player's side holds. Shows none until it is built.</summary>
public partial class BattleBoostManager : RoutineManagerBase
{
    public void Initialize() { }

    public void Destroy() { }

    public void Update() { }

    public void SetActive(bool isSeen) { }

    public void BoostCheck(BossBoostData boost) { }
}
