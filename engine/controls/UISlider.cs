namespace Engine;

/// <summary>A progress bar whose value the player sets by pressing or dragging.</summary>
public sealed class UISlider : UIProgressBar
{
    /// <summary>Called when the player releases the slider.</summary>
    public CallbackList onDragFinished = new();

    public void OnPress(bool isDown)
    {
        if (isDown) Follow();
        else onDragFinished.Run(value);
    }

    public void OnDrag() => Follow();

    private void Follow()
    {
        var touch = Touches.current;
        if (!isActiveAndEnabled || touch == null || touch.camera == null) return;
        var area = trackArea;
        Vector2 point = Track.transform.ToLocal(touch.camera.ToWorld(touch.position));
        float share = isUpright ? (point.y - area.y) / area.height : (point.x - area.x) / area.width;
        value = isBackwards ? 1 - share : share;
    }
}
