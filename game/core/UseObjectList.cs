using System.Collections;

/// <summary>
/// Objects that are assigned again in every frame. Between <see cref="Begin"/> and <see cref="End"/>, the caller takes as many as it needs, and the rest are
/// hidden. While the order stays the same, each item gets the same object again.
/// </summary>
public class UseObjectList<T> : IEnumerable<T> where T : Component, new()
{
    public delegate T CreateT();

    private List<T> list = [];
    protected int index;

    public CreateT creator;

    public List<T> getList => list;
    public int Count => list.Count;

    public virtual IEnumerator<T> GetEnumerator() => list.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public virtual void Begin() => index = 0;

    public virtual T Get()
    {
        if (index == list.Count) list.Add(Create());
        else if (list[index] == null) list[index] = Create();
        var taken = list[index++];
        taken.sceneObject.SetActive(true);
        return taken;
    }

    public virtual void End()
    {
        for (; index < list.Count; index++) Hide(list[index]);
    }

    public virtual T Create() => creator != null ? creator() : new SceneObject("obj").Add<T>();

    public virtual void DisableObject()
    {
        for (int i = list.Count - 1; i >= 0; i--) Hide(list[i]);
    }

    public virtual void Destroy()
    {
        for (int i = list.Count - 1; i >= 0; i--)
            if (list[i] != null) LiveObject.Destroy(list[i].sceneObject);
        list = [];
        index = 0;
    }

    private static void Hide(T pooled)
    {
        if (pooled != null) pooled.sceneObject.SetActive(false);
    }
}
