using static CountryListAsset;

/// <summary>The available countries, sorted by their English names. The selected one is the player's country.</summary>
public sealed class InfiniteScrollSelectCountryList : InfiniteScrollCommonListBase<CountryAssetData, InfiniteScrollSelectCountryListItem>
{
    public void Initialize(OrderedDictionary<string, CountryAssetData> countries)
    {
        SetRecords([.. countries.Values.Where(static country => country.isUse)
            .OrderBy(static country => country.english, StringComparer.CurrentCulture)], false);
        FocusItem();
    }

    /// <summary>If the player hasn't chosen a country yet, selects the one in the player's record, or else the first.</summary>
    public void FocusItem()
    {
        if (SystemConfig.isJapanRom || max == 0 || ed.userInfo.IsSelectCountry()) return;
        int own = 0;
        for (int i = 0; i < max; i++)
        {
            if (itemDatas[i].code == ed.userInfo.country_code) own = i;
        }
        CountryListSelectFrame(itemDatas[own].code);
        SelectTartgetItem(own);
    }

    public void CountryListSelectFrame(string countryCode)
    {
        ed.userInfo.country_code = countryCode;
        UpdateListState();
    }

    protected override void ShowRecord(InfiniteScrollSelectCountryListItem row, CountryAssetData country)
    {
        row.scrollList = this;
        row.item.SetData(row.listNo, country.code, country.price_code, country.english, country.code == ed.userInfo.country_code);
    }
}
