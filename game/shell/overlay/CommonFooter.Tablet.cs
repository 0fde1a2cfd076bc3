/// <summary>Tall tablets have an additional margin at the bottom. There, the buttons are smaller and placed higher.</summary>
[Offered]
public partial class CommonFooter
{
    private const float BackgroundRise = 20;

    public List<BGData> bgObjects = [];

    public void SetLayout()
    {
        bool isTall = SetCanvasBounds.instance.IsIpadPro3rd();
        foreach (var button in footerObjects)
        {
            if (isTall) button.SetLayout(DeviceOptions.DeviceType.iPad_Pro_12_9_3rd);
            else button.ResetLayout();
        }
        foreach (var piece in bgObjects) piece.SetLayout(isTall ? BackgroundRise : 0);
    }

    /// <summary>A part of the background that becomes higher with the footer.</summary>
    [Serializable]
    public sealed class BGData
    {
        public UISprite target;

        private Vector3 cachePos;
        private int cacheHeight;
        private bool isCache;

        public void SetLayout(float top)
        {
            if (target == null) return;
            if (!isCache) (cachePos, cacheHeight, isCache) = (target.transform.localPosition, target.height, true);
            target.transform.localPosition = cachePos + new Vector3(0, top, 0);
            target.height = cacheHeight + (int)top;
        }
    }
}

[Offered]
public partial class CommonFooterObject
{
    private const float IPAD_PRO_3RD_ICON_SCALE = 0.9f, IPAD_PRO_3RD_ICON_HIGHER = 15;

    private Vector3? cacheDefaultPos;

    public void SetLayout(float scale, float top)
    {
        cacheDefaultPos ??= transform.localPosition;
        transform.localScale = new Vector3(scale, scale, 1);
        transform.localPosition = cacheDefaultPos.Value + new Vector3(0, top, 0);
    }

    public void SetLayout(DeviceOptions.DeviceType device)
    {
        if (device == DeviceOptions.DeviceType.iPad_Pro_12_9_3rd) SetLayout(IPAD_PRO_3RD_ICON_SCALE, IPAD_PRO_3RD_ICON_HIGHER);
    }

    public void ResetLayout() => SetLayout(1, 0);
}
