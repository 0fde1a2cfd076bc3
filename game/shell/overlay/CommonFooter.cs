/// <summary>The bar below, with a button for each part of the game.</summary>
public partial class CommonFooter : Component
{
    public List<CommonFooterObject> footerObjects = [];

    /// <summary>Lights the button of the scene that is shown.</summary>
    public void SetSceneFooter(bool isOn)
    {
        string current = isOn ? ExternalData.instance.transitParamScene : "";
        foreach (var button in footerObjects) button.Light(current);
    }

    public void SetIconColor(bool isGray)
    {
        foreach (var button in footerObjects) button.SetGray(isGray || !button.isThere);
    }

    public void SetIconEnabled(bool isEnabled)
    {
        foreach (var button in footerObjects)
        {
            if (button != null && button.footerCollider != null) button.footerCollider.enabled = isEnabled;
        }
    }
}
