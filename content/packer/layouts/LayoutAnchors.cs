namespace Content;

/// <summary>
/// Attaches the edges of a widget or panel to another object: left=window+24 keeps the left edge 24 to the right of the window's left edge, top=window:0.5
/// keeps the top edge at the window's middle, and fill=parent attaches all four edges.
/// </summary>
internal static class LayoutAnchors
{
    public static void Hold(SceneObject target, string key, string text, LayoutScope scope, LayoutValues values)
    {
        var anchors = target.Get<UIWidget>() is { } widget ? widget.anchors
            : target.Get<UIPanel>() is { } panel ? panel.anchors : throw new FormatException($"{target.name} has no edges");
        if (key != "fill")
        {
            bool isFar = key is "right" or "top";
            Set(key switch { "left" => anchors.left, "right" => anchors.right, "top" => anchors.top, _ => anchors.bottom }, text, isFar ? 1 : 0);
            return;
        }
        string[] parts = text.Split(',');
        float inset = parts.Length > 1 ? values.ReadNumber(parts[1]) : 0;
        var place = scope.Find(target, parts[0]).transform;
        anchors.left.Set(place, 0, inset);
        anchors.bottom.Set(place, 0, inset);
        anchors.right.Set(place, 1, -inset);
        anchors.top.Set(place, 1, -inset);

        void Set(Anchor anchor, string where, float relative)
        {
            int sign = where.IndexOfAny(['+', '-'], 1);
            float absolute = sign < 0 ? 0 : values.ReadNumber(where[sign..].TrimStart('+'));
            string[] point = (sign < 0 ? where : where[..sign]).Split(':');
            anchor.Set(scope.Find(target, point[0]).transform, point.Length > 1 ? values.ReadNumber(point[1]) : relative, absolute);
        }
    }
}
