using System.Collections;

/// <summary>Ignores further taps for a while after one that counts, on all buttons that use this class.</summary>
public static class ButtonUtility
{
    private static bool flag = true;

    public static void CheckButtonWait(float seconds, Action callback)
    {
        if (!flag) return;
        callback?.Invoke();
        GlobalCoroutine.Go(Wait(seconds));
    }

    private static IEnumerator Wait(float seconds)
    {
        flag = false;
        try
        {
            for (float wait = 0; wait < seconds; wait += Time.delta) yield return null;
        }
        finally { flag = true; }
    }
}
