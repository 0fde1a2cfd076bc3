namespace Engine;

public enum TouchPhase { Began, Resting, Moved, Ended }

/// <summary>A finger on the screen, or the mouse while its button is down. Positions are in pixels from the lower left corner of the window.</summary>
public sealed class Touch
{
    /// <summary>0 for the mouse.</summary>
    public int id { get; internal init; }

    public TouchPhase phase { get; internal set; }
    public Vector2 position { get; internal set; }

    /// <summary>The movement since the previous frame.</summary>
    public Vector2 delta { get; internal set; }

    /// <summary>The movement since the touch began.</summary>
    public Vector2 totalDelta => position - start;

    public Vector2 start { get; internal init; }

    /// <summary>The object on which the touch began. It receives the touch's events until the end, even if the finger leaves it.</summary>
    public SceneObject pressed { get; internal set; }

    /// <summary>The object under the finger.</summary>
    public SceneObject over { get; internal set; }

    /// <summary>Whether the finger has moved too far for a click.</summary>
    public bool isDragging { get; internal set; }

    /// <summary>The camera that shows the touched object.</summary>
    public Camera camera { get; internal set; }
}
