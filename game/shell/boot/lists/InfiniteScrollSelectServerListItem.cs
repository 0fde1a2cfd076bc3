public sealed class InfiniteScrollSelectServerListItem : InfiniteScrollItemBase
{
    public SelectServerListItem item;
    [NotKept] public InfiniteScrollSelectServerList scrollList;
    [NotKept] public int regionId;

    public void OnClickSelectServerListItem() => scrollList.SetListSelectFrame(regionId);
}

/// <summary>The contents of a server's row.</summary>
public sealed class SelectServerListItem : LanguageUtil
{
    public UILabel label;
    /// <summary>Marks the selected row.</summary>
    public UISprite frame;
    [NotKept] public int menuId;

    public void SetData(int menuId, string title, bool isFrame)
    {
        (this.menuId, label.text) = (menuId, title);
        SetFrame(isFrame);
    }

    public void SetFrame(bool isFrame) => frame.sceneObject.SetActive(isFrame);
}
