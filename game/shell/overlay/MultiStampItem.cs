/// <summary>The picture of a stamp.</summary>
public sealed class MultiStampItem() : TextureCombinerCommon("multistamp", 512, Size)
{
    public const int Size = 128;

    /// <summary>Shows nothing if the stamp is unknown, disabled or without a picture.</summary>
    public void Show(uint stampId) =>
        SetUV((ExternalData.instance.multiStampDataList.Find(stamp => stamp.id == stampId && stamp.enabled > 0)?.imageId ?? 0) - 1);
}

/// <summary>Sends a stamp to all players of the battle.</summary>
public sealed class MultiStampItemButton : Component
{
    public MultiStampItem picture;
    public UILabel text;
    public UIButton button;

    private MultiStampData stamp;

    /// <param name="stamp">If null, the button is hidden.</param>
    public void SetState(MultiStampData stamp)
    {
        this.stamp = stamp;
        sceneObject.SetActive(stamp != null);
        if (stamp == null) return;
        picture.Show((uint)stamp.id);
        text.text = ExternalData.instance.GetLanguageData(stamp.languageId);
    }

    public void OnClickMultiStampSelect() => CommonManager.instance.battleMultiStamp.Send((uint)stamp.id);
}
