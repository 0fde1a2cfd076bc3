/// <summary>The potions on the field. None lie there until it is built.</summary>
public partial class BattleItemManager : RoutineManagerBase
{
    public void Initialize() { }

    public void Destroy() { }

    public void TurnUpdate() { }

    public void Update() { }

    public IEnumerator<BattleFieldItem> GetEnumerator() => Enumerable.Empty<BattleFieldItem>().GetEnumerator();

    /// <summary>In the saved battle.</summary>
    public partial class MileStone;
}
