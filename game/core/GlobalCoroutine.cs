using System.Collections;

/// <summary>Runs a routine for code that has no scene object. Each step takes one frame, whatever the routine yields.</summary>
public sealed class GlobalCoroutine : Component
{
    public static void Go(IEnumerator routine)
    {
        var host = new SceneObject(nameof(GlobalCoroutine)).Add<GlobalCoroutine>();
        host.StartRoutine(host.Do(routine));
    }

    public IEnumerator Do(IEnumerator src)
    {
        try
        {
            while (src.MoveNext()) yield return null;
        }
        finally { Destroy(sceneObject); }
    }
}
