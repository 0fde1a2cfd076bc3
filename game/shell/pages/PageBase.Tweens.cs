using System.Collections;

/// <summary>Whether a page is open, closed or on its way. Tweens that were destroyed don't count.</summary>
public partial class PageBase
{
    /// <summary>One moves or is shown.</summary>
    public bool isTweensOn => Any(static tween => tween.isAlive);

    /// <summary>One moves.</summary>
    public bool isTweenActive => Any(static tween => tween.IsActive);

    /// <summary>One is in place.</summary>
    public bool isPageIn => Any(static tween => tween.getPhase >= 1);

    /// <summary>All are hidden.</summary>
    public bool IsTweensClose => !Any(static tween => tween.getPhase > 0);

    /// <summary>All are in place.</summary>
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

    /// <summary>Lasts until this page and all others that belong to the mode are in place.</summary>
    public IEnumerator isOpenPage()
    {
        while (!IsTweensOpen || !mpb.IsAllPageIn()) yield return null;
    }
}
