/// <summary>The cards found so far, by rarity.</summary>
public sealed class UnitDropIconList : Component
{
    private const int RowLength = 5, Cell = 100;

    public UnitDropIconBase iconTemplate;
    /// <summary>Of rows, each with a grid of its own, so that a short one stands in the middle.</summary>
    public UIGrid uiGrid;

    /// <summary>Rarities and how many cards there are of each. Those without any are left out.</summary>
    public void Init(List<int> rarities, List<int> counts)
    {
        ClearGridData();
        foreach (var found in rarities.Zip(counts).Where(static found => found.Second > 0).Chunk(RowLength))
        {
            var row = new SceneObject("row") { layer = sceneObject.layer }.Add<UIGrid>();
            row.transform.SetParent(uiGrid.transform, false);
            (row.cellWidth, row.cellHeight, row.pivot) = (Cell, Cell, Pivot.Center);
            foreach (var (rarity, count) in found) iconTemplate.Copy(row.transform).Init(rarity, count);
            row.Reposition();
        }
        uiGrid.Reposition();
    }

    public void ClearGridData()
    {
        for (int i = uiGrid.transform.childCount; i-- > 0;) LiveObject.DestroyImmediate(uiGrid.transform.GetChild(i).sceneObject);
    }
}
