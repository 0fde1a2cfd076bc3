/// <summary>A list in which one entry is chosen.</summary>
public class ChoiceList : Component
{
    public UIGrid table;
    public UIScrollView list;
    public SceneObject rowTemplate;

    private readonly List<ChoiceRow> rows = [];

    [NotKept] public int chosen;

    public void Fill(IEnumerable<string> texts, int first)
    {
        foreach (var row in rows) Destroy(row.sceneObject);
        rows.Clear();
        foreach (string text in texts)
        {
            int index = rows.Count;
            var row = rowTemplate.Copy(table.transform).Get<ChoiceRow>();
            row.Show(text, () => Choose(index));
            rows.Add(row);
        }
        table.Reposition();
        list.ResetPosition();
        Choose(first);
    }

    private void Choose(int index)
    {
        chosen = index;
        for (int i = 0; i < rows.Count; i++) rows[i].frame.SetActive(i == index);
    }
}
