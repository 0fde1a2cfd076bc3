namespace Engine;

/// <summary>Moves an object, or the content of a scroll view, smoothly to a position. Disables itself on arrival, so enabled means "still moving".</summary>
public sealed class UISpring : Component
{
    public Vector3 target;

    /// <summary>The speed; 10 takes about half a second.</summary>
    public float strength = 10;

    public CallbackList onFinished = new();

    public static UISpring Begin(SceneObject moved, Vector3 target, float strength, Action finished = null)
    {
        var spring = moved.GetOrAdd<UISpring>();
        spring.target = target;
        spring.strength = strength;
        spring.onFinished.Clear();
        spring.onFinished.Add(finished, isOnce: true);
        spring.enabled = true;
        return spring;
    }

    protected override void OnFrame()
    {
        var from = transform.localPosition;
        var to = from + (target - from) * (1 - MathF.Exp(-strength * Time.unscaledDelta));
        bool isThere = (target - to).lengthSquared < 0.25f; // half a pixel
        if (isThere) to = target;

        var view = Get<UIScrollView>();
        if (view != null) view.MoveBy(to - from);
        else transform.localPosition = to;
        if (!isThere) return;
        enabled = false;
        onFinished.Run();
    }
}
