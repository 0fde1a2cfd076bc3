public sealed class InfiniteScrollSelectCountryListItem : InfiniteScrollItemBase
{
    public SelectCountryListItem item;
    [NotKept] public InfiniteScrollSelectCountryList scrollList;

    public void OnClickSelectCountryList() => SelectCountryList();

    public void SelectCountryList() => scrollList.CountryListSelectFrame(item.countryCode);
}

/// <summary>The contents of a country's row.</summary>
public sealed class SelectCountryListItem : LanguageUtil
{
    public UILabel countryName;
    /// <summary>Marks the selected row.</summary>
    public UISprite frame;
    [NotKept] public int menuId;
    [NotKept] public string countryCode, currencyCode;

    public void SetData(int menuId, string countryCode, string currencyCode, string countryName, bool isFrame)
    {
        (this.menuId, this.countryCode, this.currencyCode, this.countryName.text) = (menuId, countryCode, currencyCode, countryName);
        SetFrame(isFrame);
    }

    public void SetFrame(bool isFrame) => frame.sceneObject.SetActive(isFrame);
}
