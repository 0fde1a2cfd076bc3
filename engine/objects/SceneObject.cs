namespace Engine;

/// <summary>
/// An object in a scene. It has a name, a position in the tree, and components that define its behaviour. New objects are at the top of the tree; <see
/// cref="Transform.SetParent"/> moves them.
/// </summary>
public sealed class SceneObject : LiveObject
{
    private static int lastAge;

    /// <summary>Increases with each new object, so also from the first line of a layout to the last.</summary>
    internal readonly int age = ++lastAge;

    private readonly List<Component> components = [];
    private bool isSelfActive = true;

    /// <summary>Whether the OnCreated hooks have run. Components that are added afterwards start at once.</summary>
    private bool isAwake;

    public SceneObject(string name) : this(name, false) { }

    internal SceneObject(string name, bool isTemplate)
    {
        this.name = name;
        this.isTemplate = isTemplate;
        transform = new Transform();
        Attach(transform);
        if (isTemplate) return;
        isAwake = true;
        World.AddRoot(this);
        RefreshActive();
    }

    public Transform transform { get; }

    /// <summary>Whether the object belongs to a template: it is in no scene, and none of its hooks run.</summary>
    public bool isTemplate { get; private set; }

    /// <summary>Determines which cameras draw the object.</summary>
    public int layer { get; set; }

    /// <summary>The scene in which the object is at the top; null if it has a parent.</summary>
    internal Scene rootOf;

    /// <summary>The object's own flag, without those of the objects above; see <see cref="isActive"/>.</summary>
    public bool isActiveSelf => isSelfActive;

    /// <summary>Whether the object and all above are active, or will be as soon as the OnCreated hooks have run.</summary>
    public bool isActive => isOn || (isSelfActive && !isGone && !isTemplate && (transform.parent is null || transform.parent.sceneObject.isActive));

    /// <summary>Whether the object's components have been switched on.</summary>
    internal bool isOn { get; private set; }

    /// <summary>The names from the top of the tree down to this object, for messages.</summary>
    public string path => transform.parent is null ? name : transform.parent.sceneObject.path + "/" + name;

    public IReadOnlyList<Component> allComponents => components;

    public void SetActive(bool active)
    {
        if (isSelfActive == active) return;
        isSelfActive = active;
        if (isTemplate) return;
        if (active) Wake();
        RefreshActive();
    }

    /// <summary>Sets the layer of this object and all below.</summary>
    public void SetLayer(int value)
    {
        layer = value;
        foreach (var child in transform) child.sceneObject.SetLayer(value);
    }

    // ---- components ---------------------------------------------------------------------------------------------

    public T Add<T>() where T : Component, new() => (T)Add(new T());

    public Component Add(Type type) => Add((Component)Activator.CreateInstance(type));

    private Component Add(Component component)
    {
        Attach(component);
        if (isAwake) Wake(component);
        component.RefreshOn();
        return component;
    }

    /// <summary>Adds a component without calling any hook.</summary>
    internal void Attach(Component component)
    {
        component.sceneObject = this;
        component.hooks = HookSet.Of(component.GetType());
        components.Add(component);
    }

    internal void Forget(Component component) => components.Remove(component);

    /// <summary>Returns the first component of a type, or null.</summary>
    public T Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T found) return found;
        return null;
    }

    public Component Get(Type type)
    {
        foreach (var component in components)
            if (type.IsInstanceOfType(component)) return component;
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new()
    {
        var found = Get<T>();
        return found != null ? found : Add<T>();
    }

    public List<T> GetAll<T>() where T : class => components.OfType<T>().ToList();

    /// <summary>Returns the first component of a type in this object or below, depth first. Inactive objects are skipped by default.</summary>
    public T GetBelow<T>(bool alsoInactive = false) where T : class
    {
        if (!alsoInactive && !isSelfActive) return null;
        var found = Get<T>();
        if (found is not null) return found;
        foreach (var child in transform)
        {
            found = child.sceneObject.GetBelow<T>(alsoInactive);
            if (found is not null) return found;
        }
        return null;
    }

    public List<T> GetAllBelow<T>(bool alsoInactive = false) where T : class
    {
        var found = new List<T>();
        Collect(found, alsoInactive);
        return found;
    }

    internal void Collect<T>(List<T> found, bool alsoInactive) where T : class
    {
        if (!alsoInactive && !isSelfActive) return;
        foreach (var component in components)
            if (component is T match) found.Add(match);
        foreach (var child in transform) child.sceneObject.Collect(found, alsoInactive);
    }

    /// <summary>Returns the nearest component of a type in this object or above, also in inactive ones.</summary>
    public T GetAbove<T>() where T : class
    {
        for (var at = transform; at is not null; at = at.parent)
        {
            var found = at.sceneObject.Get<T>();
            if (found is not null) return found;
        }
        return null;
    }

    /// <summary>Returns the first object with a name, starting with this one, also if it is inactive. Null if there is none.</summary>
    public SceneObject FindBelow(string wanted, StringComparison comparison = StringComparison.Ordinal)
    {
        if (string.Equals(name, wanted, comparison)) return this;
        foreach (var child in transform)
        {
            var found = child.sceneObject.FindBelow(wanted, comparison);
            if (found is not null) return found;
        }
        return null;
    }

    // ---- calls by name ------------------------------------------------------------------------------------------

    /// <summary>Calls the method of that name, with or without the argument, on every component that has one. Returns whether there was any.</summary>
    public bool Send(string method, object argument = null)
    {
        bool answered = false;
        foreach (var component in components.ToArray())
            if (!component.isGone) answered |= Methods.Call(component, method, argument);
        return answered;
    }

    /// <summary>Like <see cref="Send"/>, but for this object and all above.</summary>
    public bool SendUpwards(string method, object argument = null)
    {
        bool answered = false;
        for (var at = transform; at is not null; at = at.parent) answered |= at.sceneObject.Send(method, argument);
        return answered;
    }

    // ---- life cycle ---------------------------------------------------------------------------------------------

    /// <summary>Moves a finished copy into the world, below a parent or at the top. No hooks run yet.</summary>
    internal void Join(Transform parent)
    {
        if (parent is not null) transform.SetParent(parent);
        if (parent is not null && parent.sceneObject.isTemplate) return;
        LeaveTemplate();
        if (parent is null) World.AddRoot(this);
    }

    private void LeaveTemplate()
    {
        isTemplate = false;
        foreach (var child in transform) child.sceneObject.LeaveTemplate();
    }

    /// <summary>Runs the OnCreated hooks that haven't run yet, here and below, except in objects that are inactive.</summary>
    internal void Wake()
    {
        if (!isSelfActive || isTemplate) return;
        isAwake = true;
        for (int i = 0; i < components.Count; i++) Wake(components[i]);
        foreach (var child in transform) child.sceneObject.Wake();
    }

    private static void Wake(Component component)
    {
        if (component.isCreated) return;
        component.isCreated = true;
        if (component.hooks.Has(Hook.Created)) Guard.Run(component, static self => self.CallCreated());
    }

    /// <summary>Switches the object and all below on or off, depending on the flags above.</summary>
    internal void RefreshActive()
    {
        if (isTemplate) return;
        var parent = transform.parent;
        bool shouldBeActive = isSelfActive && !isGone && (parent is null || parent.sceneObject.isOn);
        if (shouldBeActive && !isAwake) Wake(); // its former parent may never have been active
        if (shouldBeActive == isOn) return;
        isOn = shouldBeActive;
        foreach (var component in components.ToArray())
        {
            if (!isOn) component.StopAllRoutines();
            component.RefreshOn();
            if (isOn != shouldBeActive) return; // a hook has changed the state again
        }
        foreach (var child in transform) child.sceneObject.RefreshActive();
    }

    internal void TellBeforeDraw()
    {
        foreach (var component in components)
            if (component.isOn && component.hooks.Has(Hook.BeforeDraw)) Guard.Run(component, static self => self.CallBeforeDraw());
    }

    internal bool hearsDrawing
    {
        get
        {
            foreach (var component in components)
                if (component.isOn && component.hooks.Has(Hook.CameraDrawn)) return true;
            return false;
        }
    }

    internal void TellCameraDrawn()
    {
        for (int i = 0; i < components.Count; i++)
            if (components[i].isOn && components[i].hooks.Has(Hook.CameraDrawn)) Guard.Run(components[i], static self => self.CallCameraDrawn());
    }

    internal void TellParentChanged()
    {
        foreach (var component in components) component.ParentChanged();
        foreach (var child in transform) child.sceneObject.TellParentChanged();
    }

    internal override void Doom()
    {
        base.Doom();
        transform.parent?.RemoveChild(transform);
        World.RemoveRoot(this);
    }

    /// <summary>Destroys the components first, then the children that are left: a hook may have moved a child elsewhere to keep it.</summary>
    internal override void Bury()
    {
        if (isGone) return;
        foreach (var component in components.ToArray()) component.Bury();
        foreach (var child in transform) child.sceneObject.Bury();
        isOn = false;
        base.Bury();
    }
}
