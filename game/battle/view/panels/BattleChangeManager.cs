using static GameManager;

/// <summary>Swaps the two units of a place, on their plates and on the field.</summary>
public partial class BattleChangeManager : RoutineManagerBase
{
    private readonly List<ChangeBuddy> changes = [];

    /// <summary>Whether the battle waits for a swap.</summary>
    public bool isChange => changes.Count > 0;

    public void Initialize() { }

    public void Destroy() => changes.Clear();

    /// <summary>Swaps the two units. Returns false if they can't swap. Then they only spring back.</summary>
    /// <param name="forceChange">Whether to swap the units even if an effect prevents it.</param>
    public bool SetChangeBuddy(BuddyUnit buddy, bool forceChange = false)
    {
        if (buddy == null) return false;
        bool isAllowed = buddy.isBack && buddy.back.isAlive && (forceChange || !buddy.isChangeBind);
        changes.Add(new(buddy, isAllowed));
        return isAllowed;
    }

    /// <summary>Swaps the units at once and without animation, while a battle is being set up.</summary>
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

    // ---- dragging a plate ---------------------------------------------------------------------------------------

    public void SetDrag(BuddyUnit buddy, bool isFront)
    {
        if (buddy != null && !isChange) Dragged(buddy, isFront).DragBuddy(isFront, true, Vector3.zero);
    }

    /// <param name="t">The share of the distance to the partner.</param>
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
