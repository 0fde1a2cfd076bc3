using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Calls the game's code so that its exceptions are logged with the object's path and stop nothing else.</summary>
internal static class Guard
{
    /// <summary>What fails again within so many frames is the same trouble still: a hook that throws in every frame is heard once.</summary>
    private const int FramesOfSilence = 60;

    /// <summary>When each trouble last came up.</summary>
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

    /// <summary>False if somebody has just failed in the same way.</summary>
    public static bool IsNews(object culprit, Exception exception)
    {
        int trouble = HashCode.Combine(RuntimeHelpers.GetHashCode(culprit), exception.StackTrace);
        bool isKnown = Heard.TryGetValue(trouble, out int last) && Time.frame - last <= FramesOfSilence;
        Heard[trouble] = Time.frame;
        return !isKnown;
    }

    /// <summary>The frames are counted from 0 again.</summary>
    public static void TimeRestarted() => Heard.Clear();
}
