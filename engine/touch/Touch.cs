namespace Engine;

public enum TouchPhase { Began, Resting, Moved, Ended }

/// <summary>A finger on the screen, or the mouse with its button down. Places are pixels from the window's lower left corner.</summary>
public sealed class Touch
{
    /// <summary>The mouse is 0.</summary>
    public int id { get; internal init; }

    public TouchPhase phase { get; internal set; }
    public Vector2 position { get; internal set; }

    /// <summary>The movement since the frame before.</summary>
    public Vector2 delta { get; internal set; }

    /// <summary>The movement since the finger went down.</summary>
    public Vector2 totalDelta => position - start;

    public Vector2 start { get; internal init; }

    /// <summary>What was touched first: it keeps the touch to its end, wherever the finger goes.</summary>
    public SceneObject pressed { get; internal set; }

    /// <summary>What is under the finger.</summary>
    public SceneObject over { get; internal set; }

    /// <summary>The finger has moved too far for a click.</summary>
    public bool isDragging { get; internal set; }

    /// <summary>The camera whose picture was touched.</summary>
    public Camera camera { get; internal set; }
}
