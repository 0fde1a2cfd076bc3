/// <summary>The points on a figure that other classes need, and its transformed shape.</summary>
public partial class SpriteUnitController
{
    private const string cChangeParts = "_change";

    private Transform waist, head, tCamera;
    private SSPart attach;
    private SpriteUnitController attachCtrl;
    private bool nodeChange;

    public SSPart getWaistNode { get; private set; }
    public Transform waistTransform => isAttachCtrl && attachCtrl.attach != null ? attachCtrl.attach.transform : waist != null ? waist : transform;
    /// <summary>The point that the camera follows during a technique. Null if the figure has none.</summary>
    [Offered]
    public Transform cameraTransform => tCamera;
    public Transform safeCameraTransform => tCamera != null ? tCamera : waistTransform;
    public Vector3 waistPosition => waist != null ? waist.position : transform.position;
    public Vector3 headPosition => head != null ? head.position : transform.position;

    // The pictures for cut-ins. Null if there is none.
    public Texture cutInIcon { get; private set; }
    public Texture rareCutInIcon { get; private set; }
    public Texture limitedCutInIcon { get; private set; }
    public Texture chainIcon { get; private set; }

    /// <summary>Finds the points among the visible parts.</summary>
    public void SetNode()
    {
        getWaistNode = Find("waist");
        attach = Find("attach");
        (waist, head, tCamera) = (PlaceOf(getWaistNode), PlaceOf(Find("head")), PlaceOf(Find("camera")));

        static Transform PlaceOf(SSPart part) => part == null ? null : part.transform;
    }

    /// <summary>Returns the part with this name, with or without "C_" in front, or else one whose name contains it.</summary>
    private SSPart Find(string name)
    {
        if (root == null) return null;
        var alike = root.partList.FindAll(part => part.name.Contains(name, StringComparison.OrdinalIgnoreCase) && IsShown(part.transform));
        var exact = alike.FindLast(part => part.name == name || part.name == "C_" + name);
        return exact != null ? exact : alike.LastOrDefault();
    }

    private bool IsShown(Transform part)
    {
        for (; part != root.transform; part = part.parent)
        {
            if (!part.sceneObject.isActiveSelf) return false;
        }
        return true;
    }

    private static bool IsChangePart(SSPart part) => part.name.Contains(cChangeParts);

    /// <summary>Replaces parts with those of the transformed shape, or restores the normal ones.</summary>
    public void ChangeNode(bool change)
    {
        if (root == null || nodeChange == change) return;
        nodeChange = change;
        var replaced = root.partList.Where(IsChangePart).Select(part => part.name.Replace(cChangeParts, "")).ToHashSet();
        foreach (var part in root.partList) part.sceneObject.SetActive(IsChangePart(part) ? change : !(change && replaced.Contains(part.name)));
    }

    /// <summary>Lets the figure ride on another one, or on none.</summary>
    public void SetAttach(SpriteUnitController carrier)
    {
        attachCtrl = carrier;
        if (carrier != null || root == null) return;
        root.transform.rotation = Quaternion.identity;
        if (!isActive) root.transform.localPosition = Vector3.zero;
    }

    public bool isAttachCtrl => attachCtrl != null;
}
