public abstract partial class SpriteController
{
    private const string cBillBoardNode = "billboard";

    private static readonly List<SpriteController> gCenterList = [];

    /// <summary>Whether some parts stay in the centre of the screen, wherever the animation is.</summary>
    protected bool centerMode;

    protected static void AddCenterController(SpriteController controller)
    {
        if (controller == null || controller.centerMode || controller.root == null) return;
        foreach (var part in controller.root.partList)
        {
            if (!part.name.Equals(cBillBoardNode, StringComparison.OrdinalIgnoreCase)) continue;
            part.zeroPos = controller.centerMode = true;
        }
        if (controller.centerMode && !gCenterList.Contains(controller)) gCenterList.Add(controller);
    }

    /// <summary>Places those parts at the end of a frame, after everything else has moved.</summary>
    public static void LastUpdateController()
    {
        for (var i = gCenterList.Count - 1; i >= 0; i--)
        {
            if (gCenterList[i] == null) gCenterList.RemoveAt(i);
            else if (gCenterList[i].root != null) gCenterList[i].root.UpdateMesh();
        }
    }

    /// <summary>Returns the part for the first name that exists.</summary>
    [Offered]
    public SSPart GetBoneNode(params string[] names) =>
        root == null ? null : names.Select(name => root.partList.Find(part => part.name.Equals(name, StringComparison.OrdinalIgnoreCase)))
            .FirstOrDefault(part => part != null);
}
