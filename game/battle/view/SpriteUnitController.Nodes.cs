public partial class SpriteUnitController
{
    public Transform waistTransform => transform;
    public Transform safeCameraTransform => transform;
    public Vector3 waistPosition => transform.position;
    public Vector3 headPosition => transform.position;

    // The pictures of its cut-ins; null without one.
    public Texture cutInIcon => null;
    public Texture rareCutInIcon => null;
    public Texture limitedCutInIcon => null;
    public Texture chainIcon => null;

    /// <summary>Shows the parts of its other shape.</summary>
    public void ChangeNode(bool change) { }

    public void SetNode() { }

    /// <summary>Rides on another figure, or on none.</summary>
    public void SetAttach(SpriteUnitController carrier) { }

    public bool isAttachCtrl => false;
}
