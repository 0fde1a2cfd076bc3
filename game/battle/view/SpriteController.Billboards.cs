public abstract partial class SpriteController
{
    /// <summary>The last step of a frame: parts that stay in the middle of the screen are put there. None are until it is built.</summary>
    public static void LastUpdateController() { }

    /// <summary>The first part that has one of the names.</summary>
    public SSPart GetBoneNode(params string[] names) =>
        root == null ? null : names.Select(name => root.partList.Find(part => part.name.Equals(name, StringComparison.OrdinalIgnoreCase))).FirstOrDefault(part => part != null);
}
