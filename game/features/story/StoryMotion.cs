/// <summary>Applies the values that a clip has animated to a widget.</summary>
internal static class StoryMotion
{
    public static void Follow(UIWidget widget, float depth, float rotation)
    {
        widget.depth = (int)depth;
        var turned = new Vector3(0, 0, rotation);
        if (widget.transform.localEulerAngles != turned) widget.transform.localEulerAngles = turned;
    }
}
