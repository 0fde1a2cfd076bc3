/// <summary>The cards found so far, by rarity.</summary>
public sealed class UnitDropIconList : Component
{
    private const int RowLength = 5, Cell = 100;

    public UnitDropIconBase iconTemplate;
    /// <summary>Contains a grid for each row, so that a shorter row is centred.</summary>
    public UIGrid uiGrid;

    /// <summary>Shows the number of cards of each rarity. Rarities without cards are left out.</summary>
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
