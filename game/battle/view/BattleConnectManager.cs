/// <summary>Shows partners who strengthen each other. Shows none until it is built.</summary>
public partial class BattleConnectManager : RoutineManagerBase
{
    public bool isUpdate => false;

    public void Initialize() { }

    public void Destroy() { }

    public void Add(CharacterUnit unit) { }

    public void Update() { }

    public void Reset() { }
}
