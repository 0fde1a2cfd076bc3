/// <summary>The clouds at the top and at the bottom, between the background and the bars.</summary>
public sealed class CommonBgObject : Component
{
    private const float Raised = 85;
    private const float InFront = 20, Behind = -50;

    public Camera camera;
    public SceneObject headerCloudParent, footerCloudParent;

    public void SetHeaderCloud(bool enabled) => headerCloudParent.SetActive(enabled);

    public void SetFooterCloud(bool enabled, bool ishigh)
    {
        footerCloudParent.SetActive(enabled);
        footerCloudParent.transform.localPosition = new Vector3(0, ishigh ? Raised : 0, 0);
    }

    public void SetBgObjectSetting(bool enabledHeader, bool enabledFooter, bool isOverFooter, bool isfooterHigh)
    {
        SetHeaderCloud(enabledHeader);
        SetFooterCloud(enabledFooter, isfooterHigh);
        if (enabledFooter) SetCameraLayer(isOverFooter);
    }

    /// <summary>Draws the clouds in front of the scene or behind it.</summary>
    public void SetCameraLayer(bool isFront) => camera.depth = isFront ? InFront : Behind;

    public void DisableBgObjectSetting() => SetBgObjectSetting(false, false, false, false);
}
