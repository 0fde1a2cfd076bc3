using System.Collections;

namespace Engine;

/// <summary>
/// What a scene object can do. Override the hooks that you need; only those are called. Within a frame they run in the
/// order in which they stand here, each for all components before the next begins.
/// </summary>
public abstract class Component : LiveObject
{
    [Kept] private bool isEnabled = true;

    /// <summary>Where the component stands in the lists of those that are visited each frame.</summary>
    internal StepPlaces places;

    internal HookSet hooks;
    internal bool isCreated, isOn, isStarted;
    internal List<Routine> routines;

    public SceneObject sceneObject { get; internal set; }

    public Transform transform => sceneObject.transform;

    /// <summary>The name of the object that carries the component.</summary>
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

    /// <summary>Enabled, and everything above is active.</summary>
    public bool isActiveAndEnabled => isOn;

    // ---- hooks --------------------------------------------------------------------------------------------------

    /// <summary>Runs inside the call that makes the object or adds the component.</summary>
    protected virtual void OnCreated() { }

    /// <summary>Runs after that, and whenever the component comes on again.</summary>
    protected virtual void OnEnabled() { }

    /// <summary>Runs once, before the component's first step of any kind.</summary>
    protected virtual void OnStart() { }

    /// <summary>A start that takes several frames; begins right after <see cref="OnStart"/>.</summary>
    protected virtual IEnumerator OnStartRoutine() => null;

    protected virtual void OnFixedStep() { }

    protected virtual void OnFrame() { }

    /// <summary>Runs when all frame steps, routines and clips are through.</summary>
    protected virtual void OnAfterFrame() { }

    protected virtual void OnDisabled() { }

    protected virtual void OnDestroyed() { }

    protected virtual void OnPaused(bool isPaused) { }

    protected virtual void OnLowMemory() { }

    /// <summary>Runs in a renderer's object just before the renderer is drawn.</summary>
    protected virtual void OnBeforeDraw() { }

    /// <summary>Runs in a camera's object when the camera has drawn.</summary>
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

    /// <summary>Runs an iterator up to its first yield now and then on, one step a frame, while this object is active.</summary>
    public Routine StartRoutine(IEnumerator steps) => World.routines.Start(this, steps);

    public void StopRoutine(Routine routine) => routine?.Stop();

    public void StopAllRoutines()
    {
        if (routines == null) return;
        foreach (var routine in routines.ToArray()) routine.Stop();
    }

    // ---- life ---------------------------------------------------------------------------------------------------

    /// <summary>Brings the component on or off to match its flag and everything above it.</summary>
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

    /// <summary>The object, or something above it, has another parent.</summary>
    internal virtual void ParentChanged() { }

    /// <summary>For the engine's own components, which have work to do beside the hooks of their subclasses.</summary>
    internal virtual void SwitchedOn() { }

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
