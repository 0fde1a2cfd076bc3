namespace Engine;

/// <summary>Offers callbacks for all touch events of an object, for layouts and code.</summary>
public class UIEventTrigger : Component
{
    public CallbackList onPress = new();
    public CallbackList onRelease = new();
    public CallbackList onClick = new();
    public CallbackList onDragStart = new();
    public CallbackList onDrag = new();
    public CallbackList onDragEnd = new();
    public CallbackList onDragOver = new();
    public CallbackList onDragOut = new();

    public virtual void OnPress(bool isDown) => (isDown ? onPress : onRelease).Run(sceneObject);
    public virtual void OnClick() => onClick.Run(sceneObject);
    public virtual void OnDragStart() => onDragStart.Run(sceneObject);
    public virtual void OnDrag(Vector2 delta) => onDrag.Run(delta);
    public virtual void OnDragEnd() => onDragEnd.Run(sceneObject);
    public virtual void OnDragOver(SceneObject dragged) => onDragOver.Run(dragged);
    public virtual void OnDragOut(SceneObject dragged) => onDragOut.Run(dragged);
}
