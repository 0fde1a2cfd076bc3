/// <summary>The reel of modes. It always stops with one of them in the middle.</summary>
public class HomeRollListAdviser : RollListAdviser
{
    [NotKept] public List<HomeListItem> homeListItems = [];

    /// <summary>The mode that the current lesson needs, or -1.</summary>
    [NotKept] public int wanted = -1;

    public bool isInitialize { get; private set; }

    /// <summary>Numbers the modes, and turns the reel to the one that the player used last.</summary>
    public void SetIListItem()
    {
        for (int i = 0; i < homeListItems.Count; i++) homeListItems[i].index = i;
        Initialize(UIManager.instance.getHomeReelButtonIndex);
        isInitialize = true;
    }

    /// <summary>Puts all modes back into their places, without an animation.</summary>
    public void ResetPosition()
    {
        if (homeListItems.Count == 0) return;
        scrollViewScript.Halt();
        scrollViewScript.MoveBy(new Vector3(-scrollView.localPosition.x, 0));
        for (int i = 0; i < homeListItems.Count; i++)
        {
            homeListItems[i].transform.localPosition = new Vector3(itemSize * i, 0);
            homeListItems[i].sceneObject.SetActive(true);
        }
        scrollViewScript.InvalidateBounds();
        target = 0;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        centerOnChild.onFinished.Add(ReturnToWanted);
    }

    /// <summary>
    /// During a lesson, returns to the mode that it needs if the player has moved another one to the middle, since that one wouldn't respond.
    /// </summary>
    private void ReturnToWanted()
    {
        if (wanted >= 0 && target != wanted) SetCenterChild(wanted);
    }

    protected override void OnFrame() { }

    protected override void OnAfterFrame()
    {
        if (!isInitialize || max == 0) return;
        target = IndexOf((int)MathF.Round(scrollView.localPosition.x / itemSize), max);
        if (ed.isNowTutorialPlay && TutorialManager.isInstance) TutorialManager.instance.ChangeCursorHome(target == wanted);
    }
}
