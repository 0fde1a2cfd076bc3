/// <summary>Lets the two of a place change. At once until it is built.</summary>
public partial class BattleChangeManager : RoutineManagerBase
{
    public bool isChange => false;

    public void Initialize() { }

    public void Destroy() { }

    public void Update() { }

    /// <summary>True when they change.</summary>
    public bool SetChangeBuddy(GameManager.BuddyUnit buddy, bool forceChange = false)
    {
        if (buddy is not { isBack: true }) return false;
        NoUpdateChangeBuddy(buddy);
        return true;
    }

    public void NoUpdateChangeBuddy(GameManager.BuddyUnit buddy)
    {
        (buddy.front, buddy.back) = (buddy.back, buddy.front);
        buddy.change = !buddy.change;
    }
}
