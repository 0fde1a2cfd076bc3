namespace Engine;

/// <summary>
/// A thing in a scene: a name, a place in the tree, and components that make it do something. New objects are at the top of
/// the tree; <see cref="Transform.SetParent"/> moves them.
/// </summary>
public sealed class SceneObject : LiveObject
{
    private static int lastAge;

    /// <summary>Grows from object to object, so from a layout's first line to its last.</summary>
    internal readonly int age = ++lastAge;

    private readonly List<Component> components = [];
    private bool isSelfActive = true;

    /// <summary>The created hooks have run: components added from now on begin at once.</summary>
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

    /// <summary>Belongs to a tree that is only copied: it is in no scene, and none of its hooks ever run.</summary>
    public bool isTemplate { get; private set; }

    /// <summary>Decides which cameras see the object.</summary>
    public int layer { get; set; }

    /// <summary>The scene that has the object at its top; null for one that is below another.</summary>
    internal Scene rootOf;

    /// <summary>The object's own flag; see <see cref="isActive"/>.</summary>
    public bool isActiveSelf => isSelfActive;

    /// <summary>The object and everything above it are active, or will be as soon as the created hooks have run.</summary>
    public bool isActive => isOn || (isSelfActive && !isGone && !isTemplate && (transform.parent is null || transform.parent.sceneObject.isActive));

    /// <summary>The components here have been brought on.</summary>
    internal bool isOn { get; private set; }

    /// <summary>The names from the top down to this object, for messages.</summary>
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

    /// <summary>Sets the layer here and on everything below.</summary>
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

    /// <summary>Puts a component in place without running anything.</summary>
    internal void Attach(Component component)
    {
        component.sceneObject = this;
        component.hooks = HookSet.Of(component.GetType());
        components.Add(component);
    }

    internal void Forget(Component component) => components.Remove(component);

    /// <summary>The first component of a type, or null.</summary>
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

    /// <summary>The first component of a type here or below, depth first; inactive objects count only when asked for.</summary>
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

    /// <summary>The nearest component of a type here or above, whether active or not.</summary>
    public T GetAbove<T>() where T : class
    {
        for (var at = transform; at is not null; at = at.parent)
        {
            var found = at.sceneObject.Get<T>();
            if (found is not null) return found;
        }
        return null;
    }

    /// <summary>The first object with a name here or below, inactive ones included; null when there is none.</summary>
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

    /// <summary>Calls the method of that name, with or without the argument, on every component that has one.</summary>
    public bool Send(string method, object argument = null)
    {
        bool answered = false;
        foreach (var component in components.ToArray())
            if (!component.isGone) answered |= Methods.Call(component, method, argument);
        return answered;
    }

    /// <summary>The same for this object and then each one above it.</summary>
    public bool SendUpwards(string method, object argument = null)
    {
        bool answered = false;
        for (var at = transform; at is not null; at = at.parent) answered |= at.sceneObject.Send(method, argument);
        return answered;
    }

    // ---- life ---------------------------------------------------------------------------------------------------

    /// <summary>Turns a finished template into a part of the world, below a parent or at the top. Nothing runs yet.</summary>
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

    /// <summary>Runs the created hooks that are still due, here and below, except under what is itself switched off.</summary>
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

    /// <summary>Brings the object and everything below on or off to match the flags above.</summary>
    internal void RefreshActive()
    {
        if (isTemplate) return;
        var parent = transform.parent;
        bool shouldBeActive = isSelfActive && !isGone && (parent is null || parent.sceneObject.isOn);
        if (shouldBeActive && !isAwake) Wake(); // it may come from below something that was never switched on
        if (shouldBeActive == isOn) return;
        isOn = shouldBeActive;
        foreach (var component in components.ToArray())
        {
            if (!isOn) component.StopAllRoutines();
            component.RefreshOn();
            if (isOn != shouldBeActive) return; // a hook has changed its mind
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

    /// <summary>Ends the components here first, then whatever is still below: a hook may have moved a child to safety.</summary>
    internal override void Bury()
    {
        if (isGone) return;
        foreach (var component in components.ToArray()) component.Bury();
        foreach (var child in transform) child.sceneObject.Bury();
        isOn = false;
        base.Bury();
    }
}
