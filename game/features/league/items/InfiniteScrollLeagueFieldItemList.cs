/// <summary>The field effects on a mission's map.</summary>
public sealed class InfiniteScrollLeagueFieldItemList : Component
{
    public UIGrid rows;
    public FieldItemDescription rowTemplate;
    /// <summary>Shown if there are none.</summary>
    public SceneObject calm;

    public void Initialize(List<GimmickData> kinds)
    {
        foreach (var kind in kinds) rowTemplate.Copy(rows.transform).SetData(kind);
        rows.Reposition();
        calm.SetActive(kinds.Count == 0);
    }
}
