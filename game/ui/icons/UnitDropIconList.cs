/// <summary>The cards found so far, by rarity.</summary>
public sealed class UnitDropIconList : Component
{
    public UnitDropIconBase iconTemplate;
    public UIGrid uiGrid;

    /// <summary>Rarities and how many cards there are of each. Those without any are left out.</summary>
    public void Init(List<int> rarities, List<int> counts)
    {
        ClearGridData();
        foreach (var (rarity, count) in rarities.Zip(counts))
        {
            if (count > 0) iconTemplate.Copy(uiGrid.transform).Init(rarity, count);
        }
        uiGrid.Reposition();
    }

    public void ClearGridData()
    {
        for (int i = uiGrid.transform.childCount; i-- > 0;) LiveObject.DestroyImmediate(uiGrid.transform.GetChild(i).sceneObject);
    }
}
