namespace Engine;

/// <summary>A callback: either code, or a component's method by its name, as layouts define it.</summary>
[Serializable]
public sealed class Callback
{
    public Component target;
    public string method;

    /// <summary>Passed to the method if it has a parameter, and converted to the parameter's type if that is a number or an enum.</summary>
    public string argument;

    [NotKept] public Action action;

    internal bool isOnce;

    internal void Run(object given)
    {
        if (action != null) action();
        else if (target != null && !Methods.Call(target, method, argument ?? given))
            Log.Error($"{target.sceneObject.path}: {target.GetType().Name} has no method {method}");
    }
}

/// <summary>The callbacks for an event. The list may change while they run.</summary>
[Serializable]
public sealed class CallbackList
{
    [Kept] private List<Callback> callbacks = [];

    public int count => callbacks.Count;

    /// <summary>Adds a callback, unless it is already in the list.</summary>
    public void Add(Action action, bool isOnce = false)
    {
        if (action == null || callbacks.Exists(callback => callback.action == action)) return;
        callbacks.Add(new Callback { action = action, isOnce = isOnce });
    }

    public void Add(Component target, string method, string argument = null)
    {
        if (callbacks.Exists(callback => ReferenceEquals(callback.target, target) && callback.method == method && callback.argument == argument)) return;
        callbacks.Add(new Callback { target = target, method = method, argument = argument });
    }

    public void Clear() => callbacks.Clear();

    /// <summary>Replaces all callbacks by one.</summary>
    public void Set(Action action)
    {
        Clear();
        Add(action);
    }

    public void Set(CallbackList other) => callbacks = [.. other.callbacks];

    /// <summary>Runs all callbacks. <paramref name="given"/> is passed to methods that have a parameter and no argument of their own.</summary>
    public void Run(object given = null)
    {
        if (callbacks.Count == 0) return;
        foreach (var callback in callbacks.ToArray())
        {
            if (callback.isOnce) callbacks.Remove(callback);
            try { callback.Run(given); }
            catch (Exception exception)
            {
                if (Guard.IsNews(callback, exception)) Log.Error($"a callback failed: {exception}");
            }
        }
    }
}
