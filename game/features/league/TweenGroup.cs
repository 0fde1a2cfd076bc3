using System.Collections;

/// <summary>
/// All tweens below an object, which are played together to show it. Create it before the object is filled: tweens that are added later, such as lightning on a
/// portrait's frame, may never end.
/// </summary>
public readonly struct TweenGroup(SceneObject root)
{
    private readonly UITween[] tweens = [.. root.GetAllBelow<UITween>(true)];

    /// <summary>Shows the object and waits until all tweens have ended.</summary>
    public IEnumerator Enter()
    {
        root.SetActive(true);
        foreach (var tween in tweens)
        {
            tween.ResetToBeginning();
            tween.PlayForward();
        }
        while (IsMoving()) yield return null;
    }

    private bool IsMoving()
    {
        foreach (var tween in tweens)
            if (tween != null && tween.isActiveAndEnabled && tween.style == TweenStyle.Once) return true;
        return false;
    }
}
