/// <summary>A button of the bar below.</summary>
public partial class CommonFooterObject : Component
{
    /// <summary>Where it leads first, and where it is the current one.</summary>
    public SceneList[] scene = [];
    public TransitMode page;

    public BoxCollider footerCollider;
    public SceneObject footerFlash;
    public UISprite footerIcon;
    public UILabel footerLabel;

    /// <summary>What it leads to can be entered.</summary>
    public bool isThere { get; private set; }

    protected override void OnCreated()
    {
        isThere = Scenes.Exists(scene[0].ToString());
        SetGray(!isThere);
    }

    public void SetGray(bool isGray) => footerIcon.color = footerLabel.color = isGray ? Color.grey : Color.white;

    public void Light(string current) => footerFlash.SetActive(Array.Exists(scene, own => own.ToString() == current));

    public void OnClickFooter()
    {
        if (isThere) UIManager.instance.OnClickFooter(this);
    }
}
