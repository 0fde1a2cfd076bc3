using static GameConfig;

/// <summary>The possible changes of a unit, side by side. The one in the middle is selected.</summary>
public sealed class EvolveSettingRollListAdviser : RollListAdviser
{
    public EvolveSettingListItem itemTemplate;
    public SceneObject leftArrow, rightArrow;

    private List<EvolveSettingListItem> evolveSettingListItems = [];
    private int wanted;

    /// <param name="first">The change that is shown first.</param>
    public void Initialize(List<EvolveType> ways, EvolveType first)
    {
        foreach (var item in evolveSettingListItems) DestroyImmediate(item.sceneObject);
        evolveSettingListItems = ways.ConvertAll(_ => itemTemplate.Copy(contents));
        for (int i = 0; i < ways.Count; i++)
        {
            evolveSettingListItems[i].transform.localPosition = new Vector3(itemSize * i, 0);
            evolveSettingListItems[i].SetDataEvolveSetting(ways[i]);
        }
        max = ways.Count;
        initFlag = max > 0;
        target = wanted = Math.Max(0, ways.IndexOf(first));
        scrollViewScript.enabled = max > 1;
        scrollViewScript.Halt();
        scrollViewScript.InvalidateBounds();
        scrollViewScript.MoveBy(new Vector3(-itemSize * target - scrollView.localPosition.x, 0));
        Choose();
    }

    protected override void OnFrame()
    {
        int before = target;
        base.OnFrame();
        if (target != before) Choose();
        if (ed.isNowTutorialPlay && TutorialManager.isInstance) TutorialManager.instance.ChangeCursorHome(target == wanted);
    }

    private void Choose()
    {
        if (target < evolveSettingListItems.Count) ed.cacheEvolveType = evolveSettingListItems[target].evolveType;
        leftArrow.SetActive(target > 0);
        rightArrow.SetActive(target < max - 1);
    }
}
