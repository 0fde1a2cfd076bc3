using static CountryListAsset;

/// <summary>The countries that are offered, by their English names. The choice is the player's own country.</summary>
public sealed class InfiniteScrollSelectCountryList : InfiniteScrollCommonListBase<CountryAssetData, InfiniteScrollSelectCountryListItem>
{
    public void Initialize(OrderedDictionary<string, CountryAssetData> countries)
    {
        SetRecords([.. countries.Values.Where(static country => country.isUse)
            .OrderBy(static country => country.english, StringComparer.CurrentCulture)], false);
        FocusItem();
    }

    /// <summary>Who hasn't said yet where he lives begins with the country that his record names, or else with the first.</summary>
    public void FocusItem()
    {
        if (SystemConfig.isJapanRom || max == 0 || ed.userInfo.IsSelectCountry()) return;
        int own = 0;
        for (int i = 0; i < max; i++)
        {
            if (records[i].code == ed.userInfo.country_code) own = i;
        }
        Choose(records[own].code);
        SelectTartgetItem(own);
    }

    public void Choose(string countryCode)
    {
        ed.userInfo.country_code = countryCode;
        Refresh();
    }

    protected override void ShowRecord(InfiniteScrollSelectCountryListItem row, CountryAssetData country)
    {
        row.scrollList = this;
        row.item.SetData(row.listNo, country.code, country.price_code, country.english, country.code == ed.userInfo.country_code);
    }
}
