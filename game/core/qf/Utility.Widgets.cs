namespace QF;

public static partial class Utility
{
    private const int AllowFontSizeRange = 4;
    private const int LimitLine = 5;

    /// <summary>Sets the alpha of all active widgets in an object and below it.</summary>
    public static void SetAlpha2D(SceneObject target, float alpha)
    {
        foreach (var widget in target.GetAllBelow<UIWidget>()) widget.alpha = alpha;
    }

    /// <summary>
    /// Fits a text into two lines if its font size hardly changes. Otherwise the text gets as many lines as it needs, up to five. Returns whether it needs more
    /// than two. A negative allowance stands for the usual one.
    /// </summary>
    public static bool ChangeExpandLabel(UILabel label, int allowSizeRange)
    {
        int line = label.fontSize + label.spacingY;
        bool isLong = label.text.AsSpan().Count('\n') >= 2;
        if (!isLong)
        {
            Shrink(label, line * 2);
            int allowed = allowSizeRange < 0 ? AllowFontSizeRange : allowSizeRange;
            if (label.finalFontSize >= label.fontSize - allowed) return false;
        }
        label.overflow = LabelOverflow.ResizeHeight;
        int lines = label.height / line;
        if (label.height > line * LimitLine) Shrink(label, line * LimitLine);
        return isLong || lines > 2;
    }

    private static void Shrink(UILabel label, int height)
    {
        label.overflow = LabelOverflow.ShrinkContent;
        label.height = height;
    }

    /// <summary>Destroys an object, and frees the assets that were only used by it.</summary>
    public static void SafeRelease(SceneObject target)
    {
        if (target == null) return;
        LiveObject.DestroyImmediate(target);
        Bundle.ReleaseUnused();
    }
}
