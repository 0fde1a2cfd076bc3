namespace Engine;

/// <summary>Somebody to call: a method of a component by its name, as layouts bind it, or code.</summary>
[Serializable]
public sealed class Callback
{
    public Component target;
    public string method;

    /// <summary>Given to the method if it takes something; text that fits a number or an enumeration is turned into it.</summary>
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

/// <summary>Those who are called when something happens. The list may change while they are being called.</summary>
[Serializable]
public sealed class CallbackList
{
    [Kept] private List<Callback> callbacks = [];

    public int count => callbacks.Count;

    /// <summary>Adds a handler; one that is there already stays the only copy.</summary>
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

    /// <summary>Replaces all handlers by one.</summary>
    public void Set(Action action)
    {
        Clear();
        Add(action);
    }

    public void Set(CallbackList other) => callbacks = [.. other.callbacks];

    /// <summary>Calls everybody. Methods bound by name get <paramref name="given"/> if they take something and have no argument of their own.</summary>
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
