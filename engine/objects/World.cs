namespace Engine;

/// <summary>All live objects, and the frames in which they run.</summary>
public static class World
{
    private static readonly StepList FixedSteps = new(static component => ref component.places.fixedStep, static component => component.CallFixedStep());
    private static readonly StepList FrameSteps = new(static component => ref component.places.frame, static component => component.CallFrame());
    private static readonly StepList AfterFrameSteps = new(static component => ref component.places.afterFrame, static component => component.CallAfterFrame());

    private static readonly List<Component> Starting = [];
    private static readonly List<LiveObject> Dying = [];
    private static readonly List<(LiveObject target, double time)> DyingLater = [];

    internal static readonly RoutineRunner routines = new();

    /// <summary>Runs one frame. Called by the program and by tests.</summary>
    public static void Step()
    {
        if (Time.isCounted) Errands.Await();
        Time.Advance();
        Scenes.ApplyChanges();
        Keys.Step();
        Touches.Step();
        RunStarts();
        FixedSteps.Walk();
        Body.StepAll();
        RunStarts();
        FrameSteps.Walk();
        routines.Step();
        ClipPlayer.StepAll();
        AudioSource.StepAll();
        RunStarts();
        AfterFrameSteps.Walk();
        BuryAll();
        UIPanel.LayoutAll();
        Preferences.SaveLater();
        Texture.PackWaiting();
    }

    /// <summary>Runs a number of frames.</summary>
    public static void Step(int frames)
    {
        for (int i = 0; i < frames; i++) Step();
    }

    /// <summary>Destroys everything at once and resets the state, for tests and for a restart without a new window.</summary>
    public static void Clear()
    {
        Scenes.Clear();
        BuryAll();
        DyingLater.Clear();
        Starting.Clear();
        routines.Clear();
        FixedSteps.Clear();
        FrameSteps.Clear();
        AfterFrameSteps.Clear();
        Touches.Clear();
        Keys.Clear();
        Time.Restart();
        Errands.Forget();
        GlyphSheet.TimeRestarted();
        Guard.TimeRestarted();
        UIRoot.TimeRestarted();
    }

    /// <summary>Returns the first component of a type in the loaded scenes, or null. Inactive objects are skipped by default.</summary>
    public static T Find<T>(bool alsoInactive = false) where T : class
    {
        foreach (var scene in Scenes.all)
            foreach (var root in scene.roots.all)
            {
                var found = root.GetBelow<T>(alsoInactive);
                if (found is not null) return found;
            }
        return null;
    }

    public static List<T> FindAll<T>(bool alsoInactive = false) where T : class
    {
        var found = new List<T>();
        foreach (var scene in Scenes.all)
            foreach (var root in scene.roots.all)
                root.Collect(found, alsoInactive);
        return found;
    }

    /// <summary>Returns the first active object with a name, or null.</summary>
    public static SceneObject Find(string name)
    {
        foreach (var scene in Scenes.all)
            foreach (var root in scene.roots.all)
            {
                var found = FindActive(root, name);
                if (found != null) return found;
            }
        return null;
    }

    private static SceneObject FindActive(SceneObject at, string name)
    {
        if (!at.isActiveSelf) return null;
        if (at.name == name) return at;
        foreach (var child in at.transform)
        {
            var found = FindActive(child.sceneObject, name);
            if (found != null) return found;
        }
        return null;
    }

    /// <summary>Called when the window loses the focus, or gets it back.</summary>
    public static void Pause(bool isPaused)
    {
        foreach (var component in FindAll<Component>())
            if (component.isOn && component.hooks.Has(Hook.Paused))
                Guard.Run(component, isPaused ? static self => self.CallPaused(true) : static self => self.CallPaused(false));
    }

    public static void TellLowMemory()
    {
        foreach (var component in FindAll<Component>())
            if (component.isOn && component.hooks.Has(Hook.LowMemory)) Guard.Run(component, static self => self.CallLowMemory());
    }

    // ---- steps --------------------------------------------------------------------------------------------------

    internal static void Enlist(Component component)
    {
        var hooks = component.hooks;
        if (!component.isStarted) Starting.Add(component);
        if (hooks.Has(Hook.FixedStep)) FixedSteps.Add(component);
        if (hooks.Has(Hook.Frame)) FrameSteps.Add(component);
        if (hooks.Has(Hook.AfterFrame)) AfterFrameSteps.Add(component);
    }

    internal static void Delist(Component component)
    {
        FixedSteps.Remove(component);
        FrameSteps.Remove(component);
        AfterFrameSteps.Remove(component);
    }

    private static void RunStarts()
    {
        for (int i = 0; i < Starting.Count; i++)
        {
            var component = Starting[i];
            if (component.isStarted || !component.isOn) continue; // an inactive component is added again when it is switched on
            component.isStarted = true;
            if (component.hooks.Has(Hook.Start)) Guard.Run(component, static self => self.CallStart());
            if (component.hooks.Has(Hook.StartRoutine) && component.isOn)
                Guard.Run(component, static self => self.StartRoutine(self.CallStartRoutine()));
        }
        Starting.Clear();
    }

    // ---- top-level objects --------------------------------------------------------------------------------------

    internal static void AddRoot(SceneObject root, Scene scene = null)
    {
        root.rootOf = scene is { isLoaded: true } ? scene : Scenes.current;
        root.rootOf.roots.Add(root);
    }

    internal static void RemoveRoot(SceneObject root) => root.rootOf?.roots.Remove(root);

    internal static void ParentChanged(SceneObject child, Transform parent, Scene scene)
    {
        if (child.isTemplate || child.isDoomed) return;
        RemoveRoot(child);
        if (parent is null) AddRoot(child, scene);
        else child.rootOf = null;
    }

    // ---- destruction --------------------------------------------------------------------------------------------

    internal static void BuryAtFrameEnd(LiveObject target) => Dying.Add(target);

    internal static void BuryNow(LiveObject target)
    {
        Dying.Remove(target);
        target.Bury();
    }

    internal static void DestroyLater(LiveObject target, float delay) => DyingLater.Add((target, Time.now + delay));

    private static void BuryAll()
    {
        for (int i = DyingLater.Count - 1; i >= 0; i--)
        {
            if (Time.now < DyingLater[i].time) continue;
            LiveObject.Destroy(DyingLater[i].target);
            DyingLater.RemoveAt(i);
        }
        for (int i = 0; i < Dying.Count; i++) Dying[i].Bury(); // the list grows if an OnDestroyed hook destroys more objects
        Dying.Clear();
    }
}
