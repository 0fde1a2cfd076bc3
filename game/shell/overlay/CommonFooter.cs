/// <summary>The bar below, with a button for each part of the game.</summary>
public partial class CommonFooter : Component
{
    public List<CommonFooterObject> footerObjects = [];

    /// <summary>Lights the button of the scene that is shown.</summary>
    public void SetSceneFooter(bool isOn) { }

    public void SetIconColor(bool isGray) { }
    public void SetIconColorEach(List<bool> areGray) { }

    public void SetIconEnabled(bool isEnabled)
    {
        foreach (var button in footerObjects)
        {
            if (button != null && button.footerCollider != null) button.footerCollider.enabled = isEnabled;
        }
    }

    public void ResetFooter() { }
    public void ForceFooter() { }
}
