using static GameManager;

/// <summary>Lets the two of a place change: their plates slide into each other's place, and whoever waited steps onto the field.</summary>
public partial class BattleChangeManager : RoutineManagerBase
{
    private readonly List<ChangeBuddy> changes = [];

    /// <summary>The fight waits.</summary>
    public bool isChange => changes.Count > 0;

    public void Initialize() { }

    public void Destroy() => changes.Clear();

    /// <summary>True when they change. Who can't only springs back.</summary>
    /// <param name="forceChange">Also while an effect binds them.</param>
    public bool SetChangeBuddy(BuddyUnit buddy, bool forceChange = false)
    {
        if (buddy == null) return false;
        bool isAllowed = buddy.isBack && buddy.back.isAlive && (forceChange || !buddy.isChangeBind);
        changes.Add(new(buddy, isAllowed));
        return isAllowed;
    }

    /// <summary>At once and unseen, when a saved battle is opened.</summary>
    public void NoUpdateChangeBuddy(BuddyUnit buddy)
    {
        if (buddy is not { isBack: true }) return;
        var (front, back) = (buddy.front, buddy.back);
        if (buddy.isFront) back.mapPosition = front.mapPosition;
        front.mapPosition = GameUtility.BackPosition;
        (front.transform.localPosition, back.transform.localPosition) = (back.transform.localPosition, front.transform.localPosition);
        (front.transform.localScale, back.transform.localScale) = (back.transform.localScale, front.transform.localScale);
        Exchange(buddy);
        if (buddy.frame != null) buddy.frame.AttrChange(0);
    }

    private static void Exchange(BuddyUnit buddy)
    {
        (buddy.front, buddy.back) = (buddy.back, buddy.front);
        buddy.change = !buddy.change;
    }

    /// <summary>A step of a frame.</summary>
    public void Update()
    {
        for (int i = changes.Count - 1; i >= 0; i--)
        {
            var change = changes[i];
            if (!change.Update()) continue;
            changes.RemoveAt(i);
            if (change.front != null && !change.cancel) GameManager.instance.ChangeEndMotion(change.front, changes.TrueForAll(other => other.cancel));
        }
    }

    // ---- a finger pulls at a plate ------------------------------------------------------------------------------

    public void SetDrag(BuddyUnit buddy, bool isFront)
    {
        if (buddy != null && !isChange) Dragged(buddy, isFront).DragBuddy(isFront, true, Vector3.zero);
    }

    /// <param name="t">The share of the way to the partner.</param>
    public void Drag(BuddyUnit buddy, bool isFront, float t)
    {
        if (buddy == null || isChange) return;
        Vector2 way = Dragged(buddy, !isFront).transform.localPosition - Dragged(buddy, isFront).transform.localPosition;
        Dragged(buddy, isFront).DragBuddy(isFront, true, way * t);
    }

    public void ResetDrag(BuddyUnit buddy, bool isFront)
    {
        if (buddy != null && !isChange) Dragged(buddy, isFront).DragBuddy(isFront, false, Vector3.zero);
    }

    private static CharacterUnit Dragged(BuddyUnit buddy, bool isFront) => isFront ? buddy.front : buddy.back;
}
