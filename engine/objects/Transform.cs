using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>The position of a scene object in the tree and, relative to its parent, its position, rotation and scale.</summary>
public sealed class Transform : Component
{
    private static readonly Transform[] None = [];

    private Transform[] children = None;
    private int count;
    private bool isShared; // a loop may still enumerate the array

    [Kept] private Vector3 ownPosition;
    [Kept] private Quaternion ownRotation = Quaternion.identity;
    [Kept] private Vector3 ownScale = Vector3.one;
    [Kept] private Vector3 ownAngles;
    [Kept] private bool knowsAngles = true;

    private Matrix toWorld;
    private bool isPlaced, isInverted;

    /// <summary>
    /// Allocated separately, because most objects never need it: thousands of them are visited in each frame, and smaller objects are faster.
    /// </summary>
    private StrongBox<Matrix> toLocal;

    /// <summary>
    /// Changes whenever the object has moved in the world, by itself or with a parent. After each change, read <see cref="localToWorld"/>: otherwise the next
    /// move may not change it.
    /// </summary>
    public int moves { get; private set; }

    public Transform parent { get => parentTransform; set => SetParent(value); }
    private Transform parentTransform;

    public int childCount => count;

    public Transform root
    {
        get
        {
            var top = this;
            while (top.parentTransform is not null) top = top.parentTransform;
            return top;
        }
    }

    public Transform GetChild(int index) => index >= 0 && index < count ? children[index] : throw new ArgumentOutOfRangeException(nameof(index));

    /// <summary>Enumerates the current children. They may be moved or destroyed meanwhile.</summary>
    public ChildEnumerator GetEnumerator()
    {
        isShared = true;
        return new ChildEnumerator(children, count);
    }

    public struct ChildEnumerator(Transform[] children, int count)
    {
        private int index = -1;
        public readonly Transform Current => children[index];
        public bool MoveNext() => ++index < count;
    }

    /// <summary>Moves the object below another one, or to the top if null. By default it keeps its local position, not its position in the world.</summary>
    public void SetParent(Transform target, bool keepWorld = false)
    {
        if (target is not null && target.isGone) target = null;
        if (ReferenceEquals(target, parentTransform)) return;
        for (var above = target; above is not null; above = above.parentTransform)
            if (ReferenceEquals(above, this)) throw new InvalidOperationException($"{sceneObject.path} can't move below itself");

        var (oldPosition, oldRotation, oldScale) = keepWorld ? (position, rotation, worldScale) : default;
        var scene = root.sceneObject.rootOf;
        parentTransform?.RemoveChild(this);
        parentTransform = target;
        if (!sceneObject.isDoomed) target?.AddChild(this);
        World.ParentChanged(sceneObject, target, scene);
        if (keepWorld)
        {
            position = oldPosition;
            rotation = oldRotation;
            var above = target is null ? Vector3.one : target.worldScale;
            localScale = new Vector3(Ratio(oldScale.x, above.x), Ratio(oldScale.y, above.y), Ratio(oldScale.z, above.z));
        }
        Moved();
        sceneObject.RefreshActive();
        sceneObject.TellParentChanged();
    }

    private static float Ratio(float size, float above) => above == 0 ? 0 : size / above;

    /// <summary>The index among the siblings. Setting it moves the object there.</summary>
    public int siblingIndex
    {
        get => parentTransform is null ? 0 : Array.IndexOf(parentTransform.children, this, 0, parentTransform.count);
        set
        {
            if (parentTransform is null || sceneObject.isDoomed) return;
            parentTransform.RemoveChild(this);
            parentTransform.InsertChild(Math.Clamp(value, 0, parentTransform.count), this);
        }
    }

    private void AddChild(Transform child) => InsertChild(count, child);

    private void InsertChild(int index, Transform child)
    {
        if (isShared || count == children.Length)
        {
            Array.Resize(ref children, count == children.Length ? Math.Max(4, count * 2) : children.Length);
            isShared = false;
        }
        Array.Copy(children, index, children, index + 1, count - index);
        children[index] = child;
        count++;
    }

    internal void RemoveChild(Transform child)
    {
        int index = Array.IndexOf(children, child, 0, count);
        if (index < 0) return;
        if (isShared)
        {
            children = (Transform[])children.Clone();
            isShared = false;
        }
        count--;
        Array.Copy(children, index + 1, children, index, count - index);
        children[count] = null;
    }

    public Vector3 localPosition
    {
        get => ownPosition;
        set
        {
            if (ownPosition == value) return;
            ownPosition = value;
            Moved();
        }
    }

    public Quaternion localRotation
    {
        get => ownRotation;
        set
        {
            if (ownRotation == value) return;
            ownRotation = value;
            knowsAngles = false;
            Moved();
        }
    }

    /// <summary>The rotation in degrees. A value that was set is returned unchanged, even beyond 360.</summary>
    public Vector3 localEulerAngles
    {
        get
        {
            if (!knowsAngles)
            {
                ownAngles = ownRotation.eulerAngles;
                knowsAngles = true;
            }
            return ownAngles;
        }
        set
        {
            localRotation = Quaternion.Euler(value);
            ownAngles = value;
            knowsAngles = true;
        }
    }

    public Vector3 localScale
    {
        get => ownScale;
        set
        {
            if (ownScale == value) return;
            ownScale = value;
            Moved();
        }
    }

    public Vector3 position
    {
        get
        {
            ref readonly var matrix = ref localToWorld;
            return new Vector3(matrix.m03, matrix.m13, matrix.m23);
        }
        set => localPosition = parentTransform is null ? value : parentTransform.worldToLocal.Point(value);
    }

    public Quaternion rotation
    {
        get => parentTransform is null ? ownRotation : parentTransform.rotation * ownRotation;
        set => localRotation = parentTransform is null ? value : parentTransform.rotation.inverse * value;
    }

    /// <summary>The product of all scales from the top of the tree down to this object.</summary>
    public Vector3 worldScale => parentTransform is null ? ownScale : parentTransform.worldScale * ownScale;

    public ref readonly Matrix localToWorld
    {
        get
        {
            if (!isPlaced)
            {
                toWorld = Matrix.Place(ownPosition, ownRotation, ownScale);
                if (parentTransform is not null) toWorld = parentTransform.localToWorld * toWorld;
                isPlaced = true;
            }
            return ref toWorld;
        }
    }

    public ref readonly Matrix worldToLocal
    {
        get
        {
            if (!isInverted || !isPlaced)
            {
                toLocal ??= new StrongBox<Matrix>();
                toLocal.Value = localToWorld.inverse;
                isInverted = true;
            }
            return ref toLocal.Value;
        }
    }

    public Vector3 ToWorld(Vector3 localPoint) => localToWorld.Point(localPoint);
    public Vector3 ToLocal(Vector3 worldPoint) => worldToLocal.Point(worldPoint);

    /// <summary>Finds a descendant by a path of names, as "Window/Title". Returns null if there is none.</summary>
    public Transform Find(string path)
    {
        int slash = path.IndexOf('/');
        var first = slash < 0 ? path.AsSpan() : path.AsSpan(0, slash);
        for (int i = 0; i < count; i++)
        {
            if (!first.SequenceEqual(children[i].name)) continue;
            var found = slash < 0 ? children[i] : children[i].Find(path[(slash + 1)..]);
            if (found is not null) return found;
        }
        return null;
    }

    private void Moved()
    {
        moves++;
        // If this object was already marked as moved, so was everything below it.
        bool told = !isPlaced;
        isPlaced = isInverted = false;
        if (told) return;
        for (int i = 0; i < count; i++) children[i].Moved();
    }
}
