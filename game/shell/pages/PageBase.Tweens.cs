using System.Collections;

/// <summary>Whether a page is open, closed or moving. Destroyed tweens are ignored.</summary>
public partial class PageBase
{
    /// <summary>Whether a tween is moving or visible.</summary>
    public bool isTweensOn => Any(static tween => tween.isAlive);

    /// <summary>Whether a tween is moving.</summary>
    public bool isTweenActive => Any(static tween => tween.IsActive);

    /// <summary>Whether a tween is in place.</summary>
    public bool isPageIn => Any(static tween => tween.getPhase >= 1);

    /// <summary>Whether all tweens are hidden.</summary>
    public bool IsTweensClose => !Any(static tween => tween.getPhase > 0);

    /// <summary>Whether all tweens are in place.</summary>
    public bool IsTweensOpen => !Any(static tween => tween.getPhase < 1);

    public void PauseTweens(bool isPause)
    {
        foreach (var tween in tweens ?? [])
        {
            if (tween != null) tween.IsPause = isPause;
        }
    }

    private bool Any(Predicate<Tween> isSo)
    {
        if (tweens == null) return false;
        foreach (var tween in tweens)
        {
            if (tween != null && isSo(tween)) return true;
        }
        return false;
    }
}

[Offered]
public partial class PageBase
{
    public bool isPageOut => IsTweensClose;

    /// <summary>Waits until this page and all others of the mode are in place.</summary>
    public IEnumerator isOpenPage()
    {
        while (!IsTweensOpen || !mpb.IsAllPageIn()) yield return null;
    }
}
