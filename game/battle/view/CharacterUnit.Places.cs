/// <summary>Where a unit is drawn. On the spot where it stands until it is built.</summary>
public partial class CharacterUnit
{
    public virtual Vector2 dir { get => _dir; set => _dir = value; }
    public bool isReverse { get => controller != null && controller.GetReverse(); set { } }

    public Vector2 viewPosition { get => _viewPosition; set => _viewPosition = value; }
    /// <summary>Its middle as the camera sees it.</summary>
    public Vector2 viewCenterPosition => _viewPosition + GameUtility.cCenterOffset;
    public Vector2 collisionPosition => mapPosition;
    public Vector2 platePosition => mapPosition.FlipY();
    public Vector2 WaistTopPosition => mapPosition.FlipY();
    public Vector3 HeadPosition => controller == null ? Vector3.zero : controller.headPosition;
    public Vector3 WaistPosition => controller == null ? Vector3.zero : controller.waistPosition;
    public Transform ControllerTrans => controller == null ? transform : controller.transform;
    public Vector2 getMarkerTransPosition => mapPosition.FlipY();

    /// <summary>Slides from where it is drawn to where it stands.</summary>
    public void UpdatePushPoint() => _viewPosition = mapPosition;

    public void UpdateCtrlPos() => ctrlPos = _viewPosition.FlipY();
}
