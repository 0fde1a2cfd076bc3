using System.Collections;

namespace Engine;

/// <summary>
/// A behaviour of a scene object. Override only the hooks that you need. In each frame they run in the order in which they are declared here, each for all
/// components before the next one.
/// </summary>
public abstract class Component : LiveObject
{
    [Kept] private bool isEnabled = true;

    /// <summary>The component's positions in the lists of the steps that run in each frame.</summary>
    internal StepPlaces places;

    internal HookSet hooks;
    internal bool isCreated, isOn, isStarted;
    internal List<Routine> routines;

    public SceneObject sceneObject { get; internal set; }

    public Transform transform => sceneObject.transform;

    /// <summary>The name of the component's object.</summary>
    public override string name { get => sceneObject is null ? "" : sceneObject.name; set => sceneObject.name = value; }

    public bool enabled
    {
        get => isEnabled;
        set
        {
            if (isEnabled == value) return;
            isEnabled = value;
            RefreshOn();
        }
    }

    /// <summary>Whether the component is enabled, and its object and all above are active.</summary>
    public bool isActiveAndEnabled => isOn;

    // ---- hooks --------------------------------------------------------------------------------------------------

    /// <summary>Called while the object is created or the component is added.</summary>
    protected virtual void OnCreated() { }

    /// <summary>Called after <see cref="OnCreated"/>, and whenever the component is switched on again.</summary>
    protected virtual void OnEnabled() { }

    /// <summary>Called once, before any other step of the component.</summary>
    protected virtual void OnStart() { }

    /// <summary>Called after <see cref="OnStart"/>, for a start that takes several frames.</summary>
    protected virtual IEnumerator OnStartRoutine() => null;

    protected virtual void OnFixedStep() { }

    protected virtual void OnFrame() { }

    /// <summary>Called after all frame steps, routines and clips.</summary>
    protected virtual void OnAfterFrame() { }

    protected virtual void OnDisabled() { }

    protected virtual void OnDestroyed() { }

    protected virtual void OnPaused(bool isPaused) { }

    protected virtual void OnLowMemory() { }

    /// <summary>Called in an object with a renderer, just before it is drawn.</summary>
    protected virtual void OnBeforeDraw() { }

    /// <summary>Called in an object with a camera, when the camera has drawn.</summary>
    protected virtual void OnCameraDrawn() { }

    internal void CallCreated() => OnCreated();
    internal void CallEnabled() => OnEnabled();
    internal void CallStart() => OnStart();
    internal IEnumerator CallStartRoutine() => OnStartRoutine();
    internal void CallFixedStep() => OnFixedStep();
    internal void CallFrame() => OnFrame();
    internal void CallAfterFrame() => OnAfterFrame();
    internal void CallDisabled() => OnDisabled();
    internal void CallDestroyed() => OnDestroyed();
    internal void CallPaused(bool isPaused) => OnPaused(isPaused);
    internal void CallLowMemory() => OnLowMemory();
    internal void CallBeforeDraw() => OnBeforeDraw();
    internal void CallCameraDrawn() => OnCameraDrawn();

    // ---- other components ---------------------------------------------------------------------------------------

    public T Get<T>() where T : class => sceneObject.Get<T>();
    public T GetBelow<T>(bool alsoInactive = false) where T : class => sceneObject.GetBelow<T>(alsoInactive);
    public List<T> GetAllBelow<T>(bool alsoInactive = false) where T : class => sceneObject.GetAllBelow<T>(alsoInactive);
    public T GetAbove<T>() where T : class => sceneObject.GetAbove<T>();

    // ---- routines -----------------------------------------------------------------------------------------------

    /// <summary>Runs an iterator up to its first yield at once, and then one step per frame while the object is active.</summary>
    public Routine StartRoutine(IEnumerator steps) => World.routines.Start(this, steps);

    public void StopRoutine(Routine routine) => routine?.Stop();

    public void StopAllRoutines()
    {
        if (routines == null) return;
        foreach (var routine in routines.ToArray()) routine.Stop();
    }

    // ---- life cycle ---------------------------------------------------------------------------------------------

    /// <summary>Switches the component on or off, depending on its own flag and the objects above.</summary>
    internal void RefreshOn()
    {
        bool shouldBeOn = isEnabled && isCreated && !isGone && sceneObject.isOn;
        if (shouldBeOn == isOn) return;
        if (shouldBeOn) SwitchOn();
        else SwitchOff();
    }

    private void SwitchOn()
    {
        isOn = true;
        World.Enlist(this);
        SwitchedOn();
        if (hooks.Has(Hook.Enabled)) Guard.Run(this, static self => self.CallEnabled());
    }

    private void SwitchOff()
    {
        isOn = false;
        World.Delist(this);
        SwitchedOff();
        if (hooks.Has(Hook.Disabled)) Guard.Run(this, static self => self.CallDisabled());
    }

    /// <summary>Called when the object, or one above it, has a new parent.</summary>
    internal virtual void ParentChanged() { }

    /// <summary>Called before <see cref="OnEnabled"/>. For components of the engine, whose subclasses may use the hooks themselves.</summary>
    internal virtual void SwitchedOn() { }

    /// <summary>Called before <see cref="OnDisabled"/>.</summary>
    internal virtual void SwitchedOff() { }

    internal override void Doom()
    {
        base.Doom();
        sceneObject.Forget(this);
    }

    internal override void Bury()
    {
        if (isGone) return;
        if (isOn) SwitchOff();
        StopAllRoutines();
        if (isCreated && hooks.Has(Hook.Destroyed)) Guard.Run(this, static self => self.CallDestroyed());
        base.Bury();
    }
}
