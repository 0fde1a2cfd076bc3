/// <summary>The shop's button. Its badges are shown in turn.</summary>
public sealed class CommonFooterShopObject : CommonFooterObject
{
    /// <summary>The badge pulses once before the next one is shown.</summary>
    public TweenScale badgeTween;
    public List<UITexture> badgeTextures = [];

    private bool[] isBadgesEnable = [];

    /// <summary>-1 if there is none.</summary>
    public int nowBadgeIndex { get; private set; } = -1;

    public void ShowBadges(params bool[] areOn)
    {
        if (nowBadgeIndex >= 0 && areOn.AsSpan().SequenceEqual(isBadgesEnable)) return; // the current badge stays
        isBadgesEnable = areOn;
        Show(Array.IndexOf(areOn, true));
    }

    public void ShowNextBadge()
    {
        if (nowBadgeIndex < 0) return;
        int next = nowBadgeIndex;
        do next = (next + 1) % isBadgesEnable.Length;
        while (!isBadgesEnable[next]);
        Show(next);
    }

    public void OnBadgeTweenFinished() => GetAbove<CommonFooter>().OnBadgeTweenFinished();

    private void Show(int index)
    {
        nowBadgeIndex = index;
        for (int i = 0; i < badgeTextures.Count; i++) badgeTextures[i].sceneObject.SetActive(i == index);
        badgeTween.enabled = false;
        if (index < 0) return;
        badgeTween.ResetToBeginning();
        badgeTween.PlayForward();
    }

    public override bool isEnabled
    {
        set
        {
            base.isEnabled = value;
            foreach (var badge in badgeTextures) (badge.enabled, badge.color) = (isThere, value ? Color.white : Color.grey);
        }
    }
}
