/// <summary>A part of a badge that its owner can animate repeatedly. Each of its tweens may be missing.</summary>
[Offered]
public sealed class SwitchingUIBase : Component
{
    public TweenScale tweenScale;
    public TweenAlpha tweenAlpha;
    public TweenColor tweenColorEx;
    public TweenPosition tweenPosition;
    public UIWidget widget;

    public void RestartTweenAlpha() => Restart(tweenAlpha);
    public void RestartTweenScale() => Restart(tweenScale);
    public void RestartTweenColor() => Restart(tweenColorEx);
    public void RestartTweenPosition() => Restart(tweenPosition);

    public void SetOnFinishedAlpha(Action ended) => Hear(tweenAlpha, ended);
    public void SetOnFinishedScale(Action ended) => Hear(tweenScale, ended);

    /// <param name="ended">Null removes the callbacks.</param>
    /// <returns>False if the part isn't animated, or its animation never ends.</returns>
    public bool SetOnFinishedPosition(Action ended)
    {
        if (ended == null && Ends(tweenPosition)) tweenPosition.onFinished.Clear();
        return Hear(tweenPosition, ended);
    }

    private static bool Ends(UITween tween) => tween != null && tween.style == TweenStyle.Once;

    private static void Restart(UITween tween)
    {
        if (tween == null) return;
        tween.ResetToBeginning();
        tween.PlayForward();
    }

    private static bool Hear(UITween tween, Action ended)
    {
        if (ended != null && Ends(tween)) tween.onFinished.Add(ended);
        return Ends(tween);
    }
}

/// <summary>Shows that a unit's luck or its abilities grow. The first visible part that is animated reports the end.</summary>
[Offered]
public sealed class LuckAbilityItem : Component
{
    public const int LuckUpIndex = 0, AbilityUpIndex = 2;

    public List<SwitchingUIBase> switchingUI = [];

    public void SetOnFinishedOneItem(Action ended)
    {
        foreach (var part in switchingUI)
        {
            bool isSeen = part.sceneObject.isActiveSelf && part.transform.parent.sceneObject.isActiveSelf;
            if (part.SetOnFinishedPosition(isSeen ? ended : null) && isSeen) ended = null;
        }
    }
}
