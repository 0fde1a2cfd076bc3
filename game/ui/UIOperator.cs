using System.Collections;

/// <summary>Opens and closes an object by sliding, scaling or fading it. A request during an animation waits until the animation has ended.</summary>
public class UIOperator : Component
{
    public enum eAnime { Slide, Scale, Fade }

    public enum eOperation { Enable, Stop, Idle, Disable }

    public enum eState { Close, Move, Open }

    [NotKept] public eOperation operation;
    [NotKept] public eState state;

    /// <summary>The durations of opening and closing, in seconds.</summary>
    public float animeTimeIn = 1, animeTimeOut = 1;
    public Easing.Equations equationsIn, equationsOut;

    private readonly List<UIWidget> faded = [];
    private eAnime anime;
    private Vector3 from, to;
    private Action enabledCallback, disabledCallback;
    private bool isInitialize;
    private float timer;

    [Offered]
    public void Initialize(eAnime anime, Action enableCallBack, Action disableCallBack) =>
        Initialize(anime, Vector3.zero, Vector3.zero, enableCallBack, disableCallBack);

    public void Initialize(eAnime anime, Vector3 from, Vector3 to, Action enableCallBack, Action disableCallBack)
    {
        (this.anime, this.from, this.to) = (anime, from, to);
        (enabledCallback, disabledCallback) = (enableCallBack, disableCallBack);
        (state, operation, timer, isInitialize) = (eState.Close, eOperation.Idle, 0, true);
        faded.Clear();
        if (anime == eAnime.Fade) faded.AddRange(transform.GetAllBelow<UIWidget>().Where(static widget => widget is UISprite or UILabel));
        else Place(from);
    }

    public void Open(Action enableCallBack = null)
    {
        if (enableCallBack != null) enabledCallback = enableCallBack;
        if (isActiveAndEnabled) StartRoutine(Set(eOperation.Enable));
    }

    /// <summary>Returns a routine that the caller has to run.</summary>
    public IEnumerator Close(Action disableCallBack = null)
    {
        if (disableCallBack != null) disabledCallback = disableCallBack;
        yield return Set(eOperation.Disable);
    }

    private IEnumerator Set(eOperation wanted)
    {
        while (operation != eOperation.Idle) yield return null;
        operation = wanted;
    }

    protected override void OnFrame()
    {
        if (!isInitialize) return;
        switch (operation)
        {
            case eOperation.Enable: Move(equationsIn, animeTimeIn, from, to, 0, 1, eState.Open); break;
            case eOperation.Disable: Move(equationsOut, animeTimeOut, to, from, 1, 0, eState.Close); break;
            case eOperation.Stop: (operation, timer) = (eOperation.Idle, 0); break;
            case eOperation.Idle when anime == eAnime.Slide && disabledCallback != null: Tell(ref disabledCallback); break;
        }
    }

    private void Move(Easing.Equations equation, float duration, Vector3 start, Vector3 end, float startAlpha, float endAlpha, eState atEnd)
    {
        if (timer <= duration)
        {
            if (anime == eAnime.Slide) state = eState.Move;
            float Eased(float a, float b) => Easing.Solution(equation, timer, a, b, duration);
            if (anime == eAnime.Fade) Fade(Eased(startAlpha, endAlpha));
            else Place(new Vector3(Eased(start.x, end.x), Eased(start.y, end.y), 0));
            timer += Time.unscaledDelta;
            return;
        }
        if (anime == eAnime.Fade) Fade(endAlpha);
        else Place(end);
        (operation, state) = (eOperation.Stop, atEnd);
        if (atEnd == eState.Open) enabledCallback?.Invoke();
        else if (anime == eAnime.Slide) Tell(ref disabledCallback);
        else disabledCallback?.Invoke();
    }

    private static void Tell(ref Action callback)
    {
        var told = callback;
        callback = null;
        told?.Invoke();
    }

    private void Place(Vector3 value)
    {
        if (anime == eAnime.Scale) transform.localScale = value;
        else transform.localPosition = value;
    }

    private void Fade(float alpha)
    {
        foreach (var widget in faded)
        {
            if (widget != null) widget.alpha = alpha;
        }
    }
}
