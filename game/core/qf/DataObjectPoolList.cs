namespace QF;

/// <summary>A pool of scene objects, which are switched on and off instead of being created and destroyed.</summary>
public class DataObjectPoolList<T> where T : DataObjectPool, new()
{
    private readonly SceneObject m_ParentObj;
    private readonly List<T> m_ObjectPoolList = [];

    public DataObjectPoolList() { }

    /// <summary>Fills the pool with copies of a built-in template.</summary>
    public DataObjectPoolList(SceneObject parent, string resourcePath, int count)
        : this(parent, Assets.Load<SceneObject>(resourcePath).Get<T>(), count) { }

    public DataObjectPoolList(SceneObject parent, T template, int count)
    {
        m_ParentObj = parent;
        for (int i = 0; i < count; i++) AddObjectEntity(template);
    }

    public DataObjectPoolList(SceneObject parent, int count)
    {
        m_ParentObj = parent;
        if (count < 1) return;
        var first = Utility.Instantiate<T>("entity");
        SetObjectEntity(first);
        for (int i = 1; i < count; i++) AddObjectEntity(first);
    }

    public IReadOnlyList<T> ObjectPoolList => m_ObjectPoolList;

    public T this[int slotId] => m_ObjectPoolList[slotId];

    public T AddObjectEntity(T original)
    {
        var entity = original.Copy();
        SetObjectEntity(entity);
        return entity;
    }

    public void SetObjectEntity(T entity)
    {
        entity.SlotId = m_ObjectPoolList.Count;
        entity.name = typeof(T).FullName + entity.SlotId;
        if (m_ParentObj != null) Utility.SetParentIdentity(m_ParentObj, entity.sceneObject);
        entity.IsUse = false;
        m_ObjectPoolList.Add(entity);
    }

    /// <summary>
    /// Returns the first free element, and switches it on. If there is none, the pool grows by one element, which is returned still free, so the next call
    /// returns it again.
    /// </summary>
    public T FindEntityPool()
    {
        foreach (var entity in m_ObjectPoolList)
        {
            if (entity.IsUse) continue;
            entity.IsUse = true;
            return entity;
        }
        return AddObjectEntity(m_ObjectPoolList[0]);
    }

    public T FindSlot(int slotId) => m_ObjectPoolList.IsValidIndex(slotId) ? m_ObjectPoolList[slotId] : null;

    public T FindSeqId(int seqId)
    {
        foreach (var entity in m_ObjectPoolList)
            if (entity.SeqId == seqId) return entity;
        return null;
    }
}
