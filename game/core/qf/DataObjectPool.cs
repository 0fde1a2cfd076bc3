namespace QF;

/// <summary>An element of a <see cref="DataObjectPoolList{T}"/>. It is in use while its scene object is active.</summary>
public class DataObjectPool : Component
{
    /// <summary>A number that the pool's user can choose freely.</summary>
    public int SeqId { get; set; }

    /// <summary>The element's index in the pool.</summary>
    public int SlotId { get; set; }

    public bool IsUse
    {
        get => sceneObject.isActiveSelf;
        set => sceneObject.SetActive(value);
    }
}
