using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Calls the game's code. Exceptions are logged with the object's path and don't affect other objects.</summary>
internal static class Guard
{
    /// <summary>An exception that recurs within this number of frames isn't logged again, because a hook may throw in every frame.</summary>
    private const int FramesOfSilence = 60;

    /// <summary>The last frame of each known exception, by its hash.</summary>
    private static readonly Dictionary<int, int> Heard = [];

    public static void Run(Component component, Action<Component> call)
    {
        try { call(component); }
        catch (Exception exception) { Report(component, exception); }
    }

    public static void Report(Component component, Exception exception)
    {
        if (IsNews(component, exception)) Log.Error($"{component.sceneObject?.path} {component.GetType().Name}: {exception}");
    }

    /// <summary>Returns false if the same object has just thrown the same exception.</summary>
    public static bool IsNews(object culprit, Exception exception)
    {
        int trouble = HashCode.Combine(RuntimeHelpers.GetHashCode(culprit), exception.StackTrace);
        bool isKnown = Heard.TryGetValue(trouble, out int last) && Time.frame - last <= FramesOfSilence;
        Heard[trouble] = Time.frame;
        return !isKnown;
    }

    /// <summary>Called when frames are counted from 0 again.</summary>
    public static void TimeRestarted() => Heard.Clear();
}
