using System.Collections;

/// <summary>After a tap that counts, all further taps are ignored for a while, on any button.</summary>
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
