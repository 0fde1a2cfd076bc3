/// <summary>A button of the bar below.</summary>
public partial class CommonFooterObject : Component
{
    /// <summary>Where it is the current one.</summary>
    public SceneList[] scene = [];

    public BoxCollider footerCollider;
}
