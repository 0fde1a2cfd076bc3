using static GameConfig;

/// <summary>The icon of an item that the player can get, with its number.</summary>
public class PresentIconBase : LanguageUtil
{
    private const string Acquired = "prize_acquired_txt";

    public SceneObject Bg, DefaultFrame, BlackFrame;
    public UISprite ItemSprite;
    public UILabel numLabel;
    /// <summary>The stamp on lottery tickets.</summary>
    public TextureString acquisitionText;

    private int ownFontSize;

    protected override void OnCreated() => ownFontSize = numLabel.fontSize;

    /// <param name="countFontSize">0 keeps the icon's own size.</param>
    public void EditItemData(PresentItemType kind, uint seq_id, uint num, int countFontSize)
    {
        Show(GetPresentItemIconName(kind, seq_id), num == 0 ? "" : $"x{num:#,0}", kind == PresentItemType.LotteryTicket);
        numLabel.fontSize = countFontSize > 0 ? countFontSize : ownFontSize;
    }

    public void EditItemData(IPresentItemData item, int countFontSize = 0) => EditItemData(item.ItemType, item.SeqId, item.Num, countFontSize);

    public void EditItemDataExceptNum(IPresentItemData item) => EditItemData(item.ItemType, item.SeqId, 0, 0);

    public void EditItemData(PresentItemType kind) => EditItemData(kind, 0, 0, 0);

    /// <summary>Shows a frame for the player's profile.</summary>
    public void EditItemData(uint frameId) => Show($"item_userinfo_list_frame_{frameId:D2}", "", false);

    public void EditJewelPurchaseItem(int sortNo)
    {
        ItemSprite.spriteName = string.Format(jewelPurchaseIconName, sortNo);
        numLabel.enabled = false;
    }

    private void Show(string sprite, string count, bool isAcquired)
    {
        SetEnable(true);
        ItemSprite.spriteName = sprite;
        var frame = ed.presentIconType;
        Bg.SetActive(frame != ExternalData.PresentIconType.NoFrame);
        DefaultFrame.SetActive(frame == ExternalData.PresentIconType.Default);
        BlackFrame.SetActive(frame == ExternalData.PresentIconType.Black_Frame);
        (numLabel.text, numLabel.enabled) = (count, count != "");
        SetAcquisitionText(isAcquired);
        sceneObject.SetActive(true);
    }

    private void SetAcquisitionText(bool isAcquired)
    {
        acquisitionText.sceneObject.SetActive(isAcquired);
        if (isAcquired) acquisitionText.SetTexture(Acquired);
    }

    private UIWidget[] parts => field ??= [Bg.Get<UIWidget>(), DefaultFrame.Get<UIWidget>(), BlackFrame.Get<UIWidget>(), ItemSprite, numLabel];

    public void SetEnable(bool isEnabled)
    {
        foreach (var part in parts) part.enabled = isEnabled;
    }

    /// <summary>Shows the icon in its colours, or in grey.</summary>
    public void SetActive(bool isActive)
    {
        foreach (var part in parts) part.color = isActive ? Color.white : Color.grey;
    }

    [Offered]
    public void DisableFrame()
    {
        foreach (var frame in (SceneObject[])[Bg, DefaultFrame, BlackFrame]) frame.SetActive(false);
    }
}
