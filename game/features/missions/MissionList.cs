/// <summary>A list whose rows are copied from a template.</summary>
public class MissionList : Component
{
    public UIGrid table;
    public UIScrollView list;

    public void Clear()
    {
        foreach (var row in table.transform) DestroyImmediate(row.sceneObject);
    }

    public T Add<T>(T template) where T : Component => template.Copy(table.transform);

    public void Arrange()
    {
        table.Reposition();
        list.ResetPosition();
    }
}
