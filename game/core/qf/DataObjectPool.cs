namespace QF;

/// <summary>An element of a <see cref="DataObjectPoolList{T}"/>. It is in use while its scene object is on.</summary>
public class DataObjectPool : Component
{
    /// <summary>Whatever number its user gives it.</summary>
    public int SeqId { get; set; }

    /// <summary>Its place in the pool.</summary>
    public int SlotId { get; set; }

    public bool IsUse
    {
        get => sceneObject.isActiveSelf;
        set => sceneObject.SetActive(value);
    }
}
