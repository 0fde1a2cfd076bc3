using System.Collections;

/// <summary>
/// All tweens below an object, which bring it in together. It is made before the object is filled: what comes later, such as lightning on a
/// portrait's frame, may never end.
/// </summary>
public readonly struct TweenGroup(SceneObject root)
{
    private readonly UITween[] tweens = [.. root.GetAllBelow<UITween>(true)];

    /// <summary>Shows the object and lasts until all of it has come.</summary>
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
