/// <summary>The reel of modes. It comes to rest with one of them in the middle.</summary>
public class HomeRollListAdviser : RollListAdviser
{
    [NotKept] public List<HomeListItem> homeListItems = [];

    /// <summary>The mode to which the guide leads; -1 without one.</summary>
    [NotKept] public int wanted = -1;

    public bool isInitialize { get; private set; }

    /// <summary>Numbers the modes, and turns the reel to the one that the player chose last.</summary>
    public void SetIListItem()
    {
        for (int i = 0; i < homeListItems.Count; i++) homeListItems[i].index = i;
        Initialize(UIManager.instance.getHomeReelButtonIndex);
        isInitialize = true;
    }

    /// <summary>Lines the modes up afresh, without a way.</summary>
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

    /// <summary>Whoever is led has pulled another mode to the middle, where nothing would answer him.</summary>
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
