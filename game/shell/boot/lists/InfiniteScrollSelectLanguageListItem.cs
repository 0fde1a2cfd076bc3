using static Engine.UILabel;

public sealed class InfiniteScrollSelectLanguageListItem : InfiniteScrollItemBase
{
    public SelectLanguageListItem item;
    [NotKept] public InfiniteScrollSelectLanguageList scrollList;

    public void OnClickSelectLanguageList() => scrollList.SetListSelectFrame(item.language);
}

/// <summary>The contents of a language's row.</summary>
public sealed class SelectLanguageListItem : LanguageUtil
{
    public UILabel nameLabel;
    /// <summary>Marks the selected row.</summary>
    public UISprite frame;
    [NotKept] public int menuId;
    [NotKept] public Language language;

    public void SetData(int menuId, Language language, string name, bool isFrame)
    {
        (this.menuId, this.language, nameLabel.text) = (menuId, language, name);
        SetFrame(isFrame);
    }

    public void SetFrame(bool isFrame) => frame.sceneObject.SetActive(isFrame);
}
