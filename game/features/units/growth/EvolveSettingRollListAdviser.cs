using static GameConfig;

/// <summary>The possible changes of a unit, side by side.</summary>
public sealed class EvolveSettingRollListAdviser : RollListAdviser
{
    public EvolveSettingListItem itemTemplate;
    public SceneObject leftArrow, rightArrow;

    private List<EvolveSettingListItem> evolveSettingListItems = [];
    private int wanted;

    public void CreateEvolveSettingListItem(List<EvolveType> ways)
    {
        foreach (var item in evolveSettingListItems) DestroyImmediate(item.sceneObject);
        evolveSettingListItems = ways.ConvertAll(_ => itemTemplate.Copy(contents));
        for (int i = 0; i < ways.Count; i++)
        {
            evolveSettingListItems[i].transform.localPosition = new Vector3(itemSize * i, 0);
            evolveSettingListItems[i].SetDataEvolveSetting(ways[i]);
        }
    }

    /// <param name="first">The change that is shown first.</param>
    public void Initialize_EvolveSetting(EvolveType first)
    {
        max = evolveSettingListItems.Count;
        initFlag = max > 0;
        target = wanted = Math.Max(0, evolveSettingListItems.FindIndex(item => item.evolveType == first));
        scrollViewScript.enabled = max > 1;
        scrollViewScript.Halt();
        scrollViewScript.InvalidateBounds();
        scrollViewScript.MoveBy(new Vector3(-itemSize * target - scrollView.localPosition.x, 0));
        if (max > 0) ed.cacheEvolveType = evolveSettingListItems[target].evolveType;
        OnFinishedEvolveSettingRollEnd();
    }

    protected override void OnFrame()
    {
        int before = target;
        base.OnFrame();
        if (target != before) OnFinishedEvolveSettingRollEnd();
        if (ed.isNowTutorialPlay && TutorialManager.isInstance) TutorialManager.instance.ChangeCursorHome(target == wanted);
    }

    /// <summary>Only a tap on a start button selects another change, because the list may still move under the question that follows.</summary>
    private void OnFinishedEvolveSettingRollEnd()
    {
        leftArrow.SetActive(target > 0);
        rightArrow.SetActive(target < max - 1);
    }
}
